import { useWindowDimensions } from 'react-native';

/** Below this height, pages leave out space and pictures, so that their main button is visible without scrolling. */
const SHORT_HEIGHT = 700;

export const useIsShortScreen = () => useWindowDimensions().height < SHORT_HEIGHT;

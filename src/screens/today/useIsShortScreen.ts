import { useWindowDimensions } from 'react-native';

/** Below this height, Today tightens its spacing so that "Log" is visible without scrolling. */
const SHORT_HEIGHT = 700;

export const useIsShortScreen = () => useWindowDimensions().height < SHORT_HEIGHT;

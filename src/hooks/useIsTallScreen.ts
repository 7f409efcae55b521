import { useWindowDimensions } from 'react-native';

const TALL_SCREEN = 740;

/** Whether the screen is tall enough for larger pictures and spacing. */
export const useIsTallScreen = () => useWindowDimensions().height >= TALL_SCREEN;

import { useWindowDimensions } from 'react-native';

const TALL_SCREEN = 740;

/** Whether there is room to spare from top to bottom: for larger pictures, and air around things. */
export const useIsTallScreen = () => useWindowDimensions().height >= TALL_SCREEN;

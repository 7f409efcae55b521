import { useWindowDimensions } from 'react-native';

/** The window as it is now: turning the phone or resizing the browser lays the screen out again. */
export const useWindowSize = useWindowDimensions;

import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The window and its safe area as the app finds them, so that its first page need not wait to be measured. */
export const initialMetrics = initialWindowMetrics;

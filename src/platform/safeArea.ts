import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Lets the first screen render without waiting for the safe area to be measured. */
export const initialMetrics = initialWindowMetrics;

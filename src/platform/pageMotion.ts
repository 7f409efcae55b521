import type { ViewStyle } from 'react-native';

/** Phones animate page changes themselves. */
export const pageMotion: ViewStyle = {};

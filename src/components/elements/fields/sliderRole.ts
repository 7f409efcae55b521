import { Platform } from 'react-native';

/** On iOS, React Native 0.88 gives `role="slider"` no trait, and VoiceOver could not change the value. */
export const sliderRole = Platform.select({
  ios: { accessibilityRole: 'adjustable' },
  default: { role: 'slider' },
} as const);

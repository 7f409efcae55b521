import type { ViewStyle } from 'react-native';

/** A page fades and slides in whenever it is shown again; see public/index.html for the duration. */
export const pageMotion: ViewStyle = {
  animationDuration: 'var(--page-motion, 0s)',
  animationKeyframes: { from: { opacity: 0, transform: 'translateY(8px)' } },
  animationTimingFunction: 'ease-out',
};

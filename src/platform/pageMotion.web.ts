import { StyleSheet } from 'react-native';

/**
 * A page fades and slides in whenever it is shown again; see public/index.html for the duration. The
 * one before it has gone, so it begins at half: from nothing, every change would blink.
 * Keyframes work only in a created style.
 */
export const { pageMotion } = StyleSheet.create({
  pageMotion: {
    animationDuration: 'var(--page-motion, 0s)',
    animationKeyframes: { from: { opacity: 0.5, transform: 'translateY(8px)' } },
    animationTimingFunction: 'ease-out',
  },
});

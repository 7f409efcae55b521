import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Where and how large the content starts, relative to its place. */
export const FADE_OFFSETS = {
  above: { x: 0, y: -16, scale: 1 },
  below: { x: 0, y: 20, scale: 1 },
  right: { x: 20, y: 0, scale: 1 },
  /** Grows in its place, like a tick. */
  small: { x: 0, y: 0, scale: 0.3 },
};
export const FADE_MS = 200;

export type FadeInProps = PropsWithChildren<{
  delay?: number;
  duration?: number;
  from?: keyof typeof FADE_OFFSETS;
  style?: StyleProp<ViewStyle>;
}>;

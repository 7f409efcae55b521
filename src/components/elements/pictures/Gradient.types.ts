import type { ViewProps } from 'react-native';

/** A view whose background is a gradient from top to bottom. */
export type GradientProps = ViewProps & {
  colors: readonly [string, string, ...string[]];
  /** Each colour's position, from 0 to 1; evenly spaced by default. */
  locations?: readonly [number, number, ...number[]];
};

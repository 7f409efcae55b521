import type { Animated, ViewProps } from 'react-native';

export type SlidingViewProps = ViewProps & {
  /** How far it is on its way, from 0 to 1. */
  progress: Animated.Value;
  /** How far below its place the way begins. */
  distance: number;
  /** How far a finger holds it below where it would be. */
  drag: Animated.Value;
};

import type { Animated, ViewProps } from 'react-native';

export type SlidingViewProps = ViewProps & {
  /** From 0 to 1. */
  progress: Animated.Value;
  /** The starting offset below the final position. */
  distance: number;
  /** The additional offset while dragged down. */
  drag: Animated.Value;
};

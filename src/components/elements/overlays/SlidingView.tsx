import { Animated } from 'react-native';
import type { SlidingViewProps } from './SlidingView.types';

/** Slides up into position. */
export function SlidingView({ progress, distance, drag, style, ...props }: SlidingViewProps) {
  const away = progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  const translateY = Animated.add(away, drag);
  return <Animated.View {...props} style={[style, { transform: [{ translateY }] }]} />;
}

import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animateTo, isMotionReduced } from '#/platform/motion';
import { FADE_MS, FADE_OFFSETS, type FadeInProps } from './FadeIn.types';

/** Fades and slides its content in, once. */
export function FadeIn({
  delay = 0,
  duration = FADE_MS,
  from = 'below',
  style,
  children,
}: FadeInProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [firstDelay] = useState(isMotionReduced() ? 0 : delay);
  useEffect(() => {
    const animation = animateTo(opacity, 1, { delay: firstDelay, duration });
    animation.start();
    return () => animation.stop();
  }, [opacity, firstDelay, duration]);

  const move = (start: number, end = 0) =>
    opacity.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  const { x, y, scale } = FADE_OFFSETS[from];
  const transform = [{ translateX: move(x) }, { translateY: move(y) }, { scale: move(scale, 1) }];
  return <Animated.View style={[style, { opacity, transform }]}>{children}</Animated.View>;
}

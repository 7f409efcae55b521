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

  const slide = (start: number) =>
    opacity.interpolate({ inputRange: [0, 1], outputRange: [start, 0] });
  const { x, y } = FADE_OFFSETS[from];
  const transform = [{ translateX: slide(x) }, { translateY: slide(y) }];
  return <Animated.View style={[style, { opacity, transform }]}>{children}</Animated.View>;
}

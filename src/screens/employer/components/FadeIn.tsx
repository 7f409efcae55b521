import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { animateTo, isMotionReduced } from '#/platform/motion';

const DISTANCE = 20;

type FadeInProps = PropsWithChildren<{
  delay?: number;
  duration?: number;
  from?: 'below' | 'right';
  style?: StyleProp<ViewStyle>;
}>;

/** Fades and slides its content in, once. */
export function FadeIn({
  delay = 0,
  duration = 300,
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

  const offset = opacity.interpolate({ inputRange: [0, 1], outputRange: [DISTANCE, 0] });
  const transform = [from === 'below' ? { translateY: offset } : { translateX: offset }];
  return <Animated.View style={[style, { opacity, transform }]}>{children}</Animated.View>;
}

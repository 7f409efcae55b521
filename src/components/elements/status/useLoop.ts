import { useEffect, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { animateTo, isMotionReduced } from '#/platform/motion';

type LoopOptions = {
  duration: number;
  easing: EasingFunction;
  delay?: number;
  /** The fixed value used when reduced motion is on. */
  still?: number;
};

/** An animated value that loops from 0 to 1. */
export function useLoop({ duration, easing, delay = 0, still = 0 }: LoopOptions) {
  const [value] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isMotionReduced()) {
      value.setValue(still);
      return;
    }
    const loop = Animated.loop(animateTo(value, 1, { duration, easing }));
    const start = setTimeout(() => loop.start(), delay);
    return () => {
      clearTimeout(start);
      loop.stop();
    };
  }, [value, duration, easing, delay, still]);

  return value;
}

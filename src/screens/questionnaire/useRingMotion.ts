import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { animateTo, isMotionReduced } from '#/platform/motion';

const FILL_MS = 6000;
const REST_MS = 100;
const FLOURISH_MS = 1000;
const TURN_MS = 6000;

const linear = (value: Animated.Value, duration: number) =>
  animateTo(value, 1, { duration, easing: Easing.linear });

/** The finish ring's animation: it fills steadily, then the flourish appears and rotates. */
export function useRingMotion(isFilling: boolean, onFull: () => void) {
  const [fill] = useState(() => new Animated.Value(0));
  const [flourish] = useState(() => new Animated.Value(0));
  const [turn] = useState(() => new Animated.Value(0));
  const [percentage, setPercentage] = useState(0);
  const isFull = percentage === 100;
  const handleFull = useEffectEvent(onFull);

  useEffect(() => {
    if (!isFilling) return;
    const listener = fill.addListener(({ value }) => setPercentage(Math.round(value * 100)));
    const animation = Animated.sequence([linear(fill, FILL_MS), Animated.delay(REST_MS)]);
    animation.start(({ finished }) => {
      if (finished) handleFull();
    });
    return () => {
      animation.stop();
      fill.removeListener(listener);
    };
  }, [isFilling, fill]);

  useEffect(() => {
    if (!isFull || isMotionReduced()) return;
    const animation = Animated.sequence([
      animateTo(flourish, 1, { duration: FLOURISH_MS, easing: Easing.inOut(Easing.ease) }),
      Animated.loop(linear(turn, TURN_MS)),
    ]);
    animation.start();
    return () => animation.stop();
  }, [isFull, flourish, turn]);

  return { fill, flourish, turn, percentage };
}

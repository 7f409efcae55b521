import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { animateTo, isMotionReduced } from '#/platform/motion';

const COLORS = ['#4dabf7', '#3bc9db', '#38d9a9', '#69db7c'];
const DELAY_MS = 100;
const SWING = Easing.bezier(0.41, -0.15, 0.56, 1.21);
const MOVE_MS = 500;

type LoadingDotsProps = {
  dots?: number;
  /** By index; missing entries use the first default colour. */
  colors?: readonly string[];
  size?: number;
  bounceHeight?: number;
  borderRadius?: number;
  spacing?: number;
  /** Animated instead of the dots. */
  components?: readonly ReactNode[];
};

/** Moves all dots one way, the other way and back, staggered. */
function swing(offsets: readonly Animated.Value[], height: number) {
  const moves = offsets.map((offset, index) => {
    const move = (toValue: number, easing?: (value: number) => number) =>
      animateTo(offset, toValue, { easing, delay: index * DELAY_MS, duration: MOVE_MS });
    return Animated.sequence([move(height, SWING), move(-height, SWING), move(0)]);
  });
  return Animated.parallel(moves);
}

export function LoadingDots({
  components,
  dots = 4,
  colors = COLORS,
  size = 20,
  bounceHeight = 20,
  borderRadius,
  spacing = 4,
}: LoadingDotsProps) {
  const count = components?.length ?? dots;
  const [offsets] = useState(() => Array.from({ length: count }, () => new Animated.Value(0)));
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const appearing = animateTo(opacity, 1, {
      easing: Easing.bezier(0.42, 0, 1, 1),
      duration: MOVE_MS,
    });
    appearing.start();
    if (isMotionReduced()) return;
    // The first swing goes up.
    const swinging = Animated.loop(
      Animated.sequence([swing(offsets, -bounceHeight), swing(offsets, bounceHeight)]),
    );
    swinging.start();
    return () => swinging.stop();
  }, [offsets, opacity, bounceHeight]);

  return (
    <Animated.View style={[styles.row, { opacity }]} aria-hidden>
      {offsets.map((translateY, index) => {
        const place = { marginHorizontal: spacing, transform: [{ translateY }] };
        const backgroundColor = colors[index] ?? COLORS[0];
        const round = { width: size, height: size, borderRadius: borderRadius ?? size / 2 };
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the dots never reorder
          <Animated.View key={index} style={[place, !components && { ...round, backgroundColor }]}>
            {components?.[index]}
          </Animated.View>
        );
      })}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
});

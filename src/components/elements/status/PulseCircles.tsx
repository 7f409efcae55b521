import { Animated, Easing, StyleSheet } from 'react-native';
import { palette } from '#/constants/theme';
import { range } from '#/utils/lists';
import { Col } from '../layout/Col';
import { useLoop } from './useLoop';

type PulseCirclesProps = { numOfCircles?: number; circleSize?: number };

const easing = Easing.inOut(Easing.ease);

/** Circles that grow and fade one second apart; renders `numOfCircles` + 1. */
export const PulseCircles = ({ numOfCircles = 4, circleSize = 250 }: PulseCirclesProps) => (
  <Col.C>
    {range(0, numOfCircles + 1).map((circle) => (
      <PulseCircle key={circle} size={circleSize} delay={circle * 1000} />
    ))}
  </Col.C>
);

function PulseCircle({ size, delay }: { size: number; delay: number }) {
  const value = useLoop({ duration: 4000, easing, delay, still: 0.5 });
  const opacity = value.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <Animated.View
      style={[styles.circle, { width: size, height: size, opacity, transform: [{ scale: value }] }]}
    />
  );
}

const styles = StyleSheet.create({
  circle: { position: 'absolute', borderRadius: 1000, backgroundColor: palette.fadedJade },
});

import { Animated, Easing, StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { useLoop } from '#/components/elements/status/useLoop';
import { palette } from '#/constants/theme';

/** A faster response is not held up by animation frames. */
const PULSE_DELAY_MS = 300;

/** The placeholder of a topic row. Its bars are scaled, as widths cannot animate on the UI thread. */
export function TopicSkeleton() {
  const loop = useLoop({ duration: 800, delay: PULSE_DELAY_MS, easing: Easing.linear, still: 0.5 });
  const pulse = (from: number, to: number) =>
    loop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [from, to, from] });
  const bar = (from: number, to: number) => [
    styles.bar,
    { opacity: pulse(0.4, 1), transform: [{ scaleX: pulse(from, to) }] },
  ];

  return (
    <Col role="progressbar" aria-label="Loading" py={5} style={styles.gap}>
      <Animated.View style={bar(0.05, 0.5)} />
      <Animated.View style={bar(0.05, 0.75)} />
      <Row.L style={styles.gap}>
        <Animated.View style={[styles.avatar, { opacity: pulse(0.5, 1) }]} />
        <Animated.View style={[bar(0.5, 1), styles.actions]} />
      </Row.L>
    </Col>
  );
}

const styles = StyleSheet.create({
  gap: { gap: 10 },
  bar: {
    height: 20,
    borderRadius: 8,
    transformOrigin: 'left',
    backgroundColor: palette.lighterGrey,
  },
  avatar: { width: 40, height: 40, borderRadius: 20, backgroundColor: palette.lighterGrey },
  actions: { flex: 1, height: 30 },
});

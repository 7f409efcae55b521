import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { color } from '#/constants/theme';
import { Circle, Path, Svg } from '#/platform/svg';

const RADIUS = 90;
const STROKE = 16;
const SIZE = 2 * RADIUS + STROKE;
const CENTER = SIZE / 2;
const TOP = `M ${CENTER} ${STROKE / 2} A ${RADIUS} ${RADIUS} 0 0`;
const BOTTOM = `${CENTER} ${SIZE - STROKE / 2}`;

type FinishRingProps = PropsWithChildren<{
  /** How far the ring is filled, from 0 to 1. */
  fill: Animated.Value;
  /** The flourish's entrance, from 0 to 1, and its rotation. */
  flourish: Animated.Value;
  turn: Animated.Value;
}>;

/**
 * Half of the arc, rotated out from behind the other half. Using only rotation lets the native
 * driver run the animation.
 */
function HalfArc({ fill, isSecond }: { fill: Animated.Value; isSecond: boolean }) {
  const rotate = fill.interpolate({
    inputRange: isSecond ? [0.5, 1] : [0, 0.5],
    outputRange: ['0deg', '180deg'],
    extrapolate: 'clamp',
  });
  const side = isSecond ? 0 : CENTER;
  return (
    <View style={[styles.half, { left: side }]}>
      <Animated.View style={[styles.turning, { left: -side, transform: [{ rotate }] }]}>
        <Svg width={SIZE} height={SIZE}>
          <Path
            d={`${TOP} ${isSecond ? 1 : 0} ${BOTTOM}`}
            fill="none"
            stroke={color.primaryBackground}
            strokeWidth={STROKE}
          />
        </Svg>
      </Animated.View>
    </View>
  );
}

/** A ring that fills clockwise from the top, around its children. */
export function FinishRing({ fill, flourish, turn, children }: FinishRingProps) {
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <View style={styles.place}>
      <View style={styles.ring}>
        <Svg width={SIZE} height={SIZE}>
          <Circle
            cx={CENTER}
            cy={CENTER}
            r={RADIUS}
            fill="none"
            stroke={color.unSelected}
            strokeWidth={STROKE}
          />
        </Svg>
        <HalfArc fill={fill} isSecond={false} />
        <HalfArc fill={fill} isSecond />
      </View>
      <Animated.View style={[styles.flourish, { opacity: flourish, transform: [{ rotate }] }]}>
        <Icon type="image" name="finish-ring" width={300} height={290} />
      </Animated.View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { width: 300, height: 300, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', width: SIZE, height: SIZE },
  half: { position: 'absolute', top: 0, width: CENTER, height: SIZE, overflow: 'hidden' },
  turning: { position: 'absolute', top: 0, width: SIZE, height: SIZE },
  flourish: { position: 'absolute' },
});

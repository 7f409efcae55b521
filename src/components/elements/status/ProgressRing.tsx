import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '#/constants/theme';
import { Circle, Svg } from '#/platform/svg';

const STROKE = 10;

type ProgressRingProps = {
  size: number;
  /** From 0 to 1. */
  progress: number;
  color: string;
  children?: ReactNode;
};

/** A circular progress indicator with its children in the centre. */
export function ProgressRing({ size, progress, color: ringColor, children }: ProgressRingProps) {
  const radius = (size - STROKE) / 2;
  const length = 2 * Math.PI * radius;
  const drawn = Math.min(Math.max(progress, 0), 1) * length;
  const ring = { cx: size / 2, cy: size / 2, r: radius, fill: 'none', strokeWidth: STROKE };
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <Svg width={size} height={size} style={StyleSheet.absoluteFill}>
        <Circle {...ring} stroke={color.unSelected} />
        {drawn > 0 && (
          <Circle
            {...ring}
            stroke={ringColor}
            strokeLinecap="round"
            strokeDasharray={[drawn, length]}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        )}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: 'center', justifyContent: 'center' } });

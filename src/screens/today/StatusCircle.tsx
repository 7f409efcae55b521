import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { color, palette, spacing } from '#/constants/theme';

const SIZE = 230;
/** How far the white disc under the ring reaches beyond it. */
const RIM = 10;
const DASHES = 60;

type StatusCircleProps = {
  color: string;
  /** Open while something is still to be done on that day. */
  isOpen?: boolean;
  children?: ReactNode;
};

/** The ring of Today with what stands in it. */
export function StatusCircle({ color: stroke, isOpen = false, children }: StatusCircleProps) {
  const width = isOpen ? 2.5 : 4;
  const radius = (SIZE - width) / 2;
  const dash = (2 * Math.PI * radius) / DASHES;
  return (
    <View style={styles.disc}>
      <Svg width={SIZE} height={SIZE} style={styles.ring}>
        <Circle
          cx={SIZE / 2}
          cy={SIZE / 2}
          r={radius}
          fill="none"
          stroke={stroke}
          strokeWidth={width}
          strokeDasharray={isOpen ? [dash * 0.6, dash * 0.4] : undefined}
        />
      </Svg>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    marginBottom: -spacing[5],
    width: SIZE + 2 * RIM,
    height: SIZE + 2 * RIM,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE,
    backgroundColor: palette.white,
    boxShadow: `0 4px 24px ${color.shadow}`,
  },
  ring: { position: 'absolute', top: RIM, left: RIM },
  content: { width: SIZE - 2 * spacing[6], alignItems: 'center', gap: 2 },
});

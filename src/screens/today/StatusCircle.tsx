import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadingCircle } from '#/components/elements/LoadingCircle';
import { Text, type TextProps } from '#/components/elements/Text';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import { PROTECTION_STATUS } from '#/constants/statuses';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { useFontScale } from '#/hooks/useFontScale';
import { Circle, Svg } from '#/platform/svg';

const SIZE = 230;
/** How far the white disc extends beyond the ring. */
const RIM = 10;
const DASHES = 60;

/** The ring grows with the font scale, up to the screen width. */
function useRingScale() {
  const { width } = useWindowDimensions();
  return useFontScale((width - 2 * screenPadding) / (SIZE + 2 * RIM));
}

/** A line of text in the ring, scaled no more than the ring; renders nothing if empty. */
export function StatusText({ text, ...props }: TextProps) {
  const maxFontSizeMultiplier = useRingScale();
  if (!text) return null;
  return (
    <Text {...props} text={text} textAlign="center" maxFontSizeMultiplier={maxFontSizeMultiplier} />
  );
}

type StatusCircleProps = PropsWithChildren<{
  color?: string;
  /** An action is still due on that day. */
  isOpen?: boolean;
  isLoading?: boolean;
}>;

/** The status ring and its content. */
export function StatusCircle({
  color: stroke = PROTECTION_STATUS.NONE.color,
  isOpen = false,
  isLoading = false,
  children,
}: StatusCircleProps) {
  const size = SIZE * useRingScale();
  const disc = { width: size + 2 * RIM, height: size + 2 * RIM, borderRadius: size };
  if (isLoading) {
    return (
      <CustomTourGuideZone name="circle" style={[styles.disc, disc]}>
        <LoadingCircle title="Updating..." circleSize={size} />
      </CustomTourGuideZone>
    );
  }
  const width = isOpen ? 2.5 : 4;
  const radius = (size - width) / 2;
  const dash = (2 * Math.PI * radius) / DASHES;
  return (
    <CustomTourGuideZone name="circle" style={[styles.disc, disc]}>
      <Svg width={size} height={size} style={styles.ring}>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={radius}
          fill="none"
          stroke={stroke}
          strokeWidth={width}
          strokeDasharray={isOpen ? [dash * 0.6, dash * 0.4] : undefined}
        />
      </Svg>
      <View style={styles.content}>{children}</View>
    </CustomTourGuideZone>
  );
}

const styles = StyleSheet.create({
  disc: {
    // Overlaps the "Log" button.
    marginBottom: -spacing[5],
    padding: RIM,
    backgroundColor: palette.white,
    boxShadow: `0 4px 24px ${color.shadow}`,
  },
  ring: { position: 'absolute', top: RIM, left: RIM },
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: spacing[6],
    // The last line is the longest, and the ring is wider higher up.
    paddingBottom: spacing[5],
  },
});

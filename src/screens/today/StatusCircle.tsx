import {
  type ComponentProps,
  createContext,
  type PropsWithChildren,
  use,
  useLayoutEffect,
  useState,
} from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { useOpenAnimation } from '#/components/elements/overlays/useOpenAnimation';
import { Text, type TextProps } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';
import { PROTECTION_STATUS } from '#/constants/statuses';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { Path, Svg } from '#/platform/svg';
import type { BorderStyle } from '#/records/journeys';
import { LoadingCircle } from './LoadingCircle';

const SIZES = {
  mini: 60,
  tiny: 80,
  small: 80,
  medium: 110,
  large: 200,
  big: 230,
  huge: 256,
  massive: 350,
};
/** How far the white disc extends beyond the ring. */
const RIM = 10;
const DASHES = 60;
/** The drawn share of each dash. */
const DASH_SHARES = { solid: 1, dashed: 0.6, dotted: 0.25 };
const ZOOM_MS = 300;
const FADE_MS = 500;

const RingScale = createContext(1);

/** Text in the ring, scaled no more than the ring; renders nothing if empty. */
export function StatusText({ text, ...props }: TextProps) {
  const scale = use(RingScale);
  if (!text) return null;
  // A line break must not separate a time from its "PM".
  const joined = String(text).replace(/ (?=[AP]M\b)/g, '\u00a0');
  return <Text {...props} text={joined} textAlign="center" maxFontSizeMultiplier={scale} />;
}

type RingProps = Pick<ComponentProps<typeof Path>, 'stroke' | 'strokeWidth' | 'strokeDasharray'> & {
  centre: number;
  radius: number;
  reveal?: Animated.Value;
};

/** Drawn clockwise from the top. */
function Ring({ centre, radius, reveal, ...line }: RingProps) {
  const [drawn, setDrawn] = useState(1);
  useLayoutEffect(() => {
    const listener = reveal?.addListener(({ value }) => setDrawn(value));
    return () => {
      if (listener) reveal?.removeListener(listener);
      setDrawn(1);
    };
  }, [reveal]);

  // An arc that ends where it starts would be empty.
  const angle = 2 * Math.PI * Math.min(drawn, 0.9999);
  const [x, y] = [centre + radius * Math.sin(angle), centre - radius * Math.cos(angle)];
  const arc = `A${radius} ${radius} 0 ${drawn > 0.5 ? 1 : 0} 1 ${x} ${y}`;
  return <Path {...line} fill="none" d={`M${centre} ${centre - radius}${arc}`} />;
}

type StatusCircleProps = PropsWithChildren<{
  size?: keyof typeof SIZES;
  color?: string;
  /** The server sets it while an action is due on that day. */
  borderStyle?: BorderStyle;
  isLoading?: boolean;
  /** Draws the ring while it runs from 0 to 1. */
  reveal?: Animated.Value;
  containerStyle?: StyleProp<ViewStyle>;
}>;

/** The status ring and its content, which waits until the loading ring has zoomed out. */
export function StatusCircle({
  size = 'medium',
  color: stroke = PROTECTION_STATUS.NONE.color,
  borderStyle,
  isLoading = false,
  reveal,
  containerStyle,
  children,
}: StatusCircleProps) {
  const { width } = useWindowDimensions();
  // The ring grows with the font scale, up to the screen width.
  const scale = useFontScale((width - 2 * screenPadding) / (SIZES[size] + 2 * RIM));
  const loadingRing = useOpenAnimation(isLoading, undefined, ZOOM_MS);

  const diameter = SIZES[size] * scale;
  const disc = { width: diameter + 2 * RIM, height: diameter + 2 * RIM, borderRadius: diameter };
  const strokeWidth = borderStyle ? 2.5 : 4;
  const radius = (diameter - strokeWidth) / 2;
  const dash = (2 * Math.PI * radius) / DASHES;
  const share = DASH_SHARES[borderStyle ?? 'solid'];

  return (
    <CustomTourGuideZone
      name="circle"
      aria-live="polite"
      style={[styles.disc, disc, containerStyle]}
    >
      <Svg width={diameter} height={diameter} style={styles.ring}>
        <Ring
          centre={diameter / 2}
          radius={radius}
          reveal={reveal}
          stroke={stroke}
          strokeWidth={strokeWidth}
          strokeDasharray={share < 1 ? [dash * share, dash * (1 - share)] : undefined}
        />
      </Svg>
      {loadingRing.isMounted ? (
        <Animated.View style={[styles.loading, { transform: [{ scale: loadingRing.progress }] }]}>
          <LoadingCircle title="Updating..." circleSize={diameter} />
        </Animated.View>
      ) : (
        children && (
          <RingScale value={scale}>
            <FadeIn from="above" duration={FADE_MS} style={styles.content}>
              {children}
            </FadeIn>
          </RingScale>
        )
      )}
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
  loading: { flex: 1 },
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

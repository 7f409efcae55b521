import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
} from 'react';
import { AccessibilityInfo, Animated, PanResponder, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { palette, spacing } from '#/constants/theme';
import { Circle, G, Path, Svg } from '#/platform/svg';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { useOpenAnimation } from './useOpenAnimation';

type FlashMessage = {
  /** An empty or missing message shows nothing and dismisses the previous one. */
  message?: string;
  description?: string;
  type?: keyof typeof LOOKS;
};

/** Drawn here, since a message about a lost connection can't wait for the other icons. */
const SIGNS = {
  tick: 'M7.5 12.5l3 3l6-6.5',
  mark: 'M12 7v6M12 16.7v.1',
  info: 'M12 11v6M12 7.2v.1',
};

const LOOKS = {
  danger: { background: palette.danger, text: palette.white, sign: SIGNS.mark },
  success: { background: palette.fadedJade, text: palette.white, sign: SIGNS.tick },
  info: { background: palette.info, text: palette.black, sign: SIGNS.info },
  warning: { background: palette.warning, text: palette.black, sign: SIGNS.mark },
};
const SHOWN_MS = 4000;

type Outlets = readonly string[];
type Stage = {
  banner: ReactNode;
  /** The open layers; the message renders in the topmost one, or else on the screen. */
  outlets: Outlets;
  setOutlets: (change: (outlets: Outlets) => Outlets) => void;
};
const StageContext = createContext<Stage>({
  banner: null,
  outlets: [],
  setOutlets: () => undefined,
});

/** Briefly shows each new message at the top of the screen, above any open layer. */
export function FlashMessageHost({ flash, children }: PropsWithChildren<{ flash?: FlashMessage }>) {
  const [lastFlash, setLastFlash] = useState<FlashMessage>();
  const [shown, setShown] = useState<FlashMessage>({});
  const [closed, setClosed] = useState<FlashMessage>();
  const [outlets, setOutlets] = useState<Outlets>([]);

  if (flash !== lastFlash) {
    setLastFlash(flash);
    if (flash?.message) setShown(flash);
    else if (flash?.message === '') setClosed(shown);
  }

  useEffect(() => {
    const { message, description } = shown;
    if (!message) return;
    AccessibilityInfo.announceForAccessibility([message, description].filter(Boolean).join('. '));
    // Closes only its own message: it can fire just after the next one has rendered.
    const end = setTimeout(() => setClosed(shown), SHOWN_MS);
    return () => clearTimeout(end);
  }, [shown]);

  const banner = shown.message && (
    <Banner {...shown} isOpen={shown !== closed} onClose={() => setClosed(shown)} />
  );
  return (
    <StageContext value={{ banner, outlets, setOutlets }}>
      {children}
      {outlets.length === 0 && banner}
    </StageContext>
  );
}

/** Whether a layer covers the screen. */
export const useIsCovered = () => use(StageContext).outlets.length > 0;

/** Renders the message inside an open layer: in a closing one it would be spoken twice. */
export function FlashMessageOutlet({ isOpen }: { isOpen: boolean }) {
  const { banner, outlets, setOutlets } = use(StageContext);
  const id = useId();
  useLayoutEffect(() => {
    setOutlets((others) => [...others, id]);
    return () => setOutlets((others) => others.filter((other) => other !== id));
  }, [id, setOutlets]);
  return isOpen && outlets.at(-1) === id ? banner : null;
}

type BannerProps = FlashMessage & { isOpen: boolean; onClose: () => void };

const SWIPE = 8;

function Banner({ message, description, type = 'danger', isOpen, onClose }: BannerProps) {
  const insets = useSafeAreaInsets();
  // Animated per instance: an animation stops when the banner moves into a layer.
  const { progress, isMounted } = useOpenAnimation(isOpen);
  if (!isMounted) return null;
  const look = LOOKS[type];
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-80, 0] });
  const swipe = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => dy < -SWIPE && -dy > Math.abs(dx),
    onPanResponderGrant: onClose,
  });
  return (
    <Animated.View
      role="alert"
      {...swipe.panHandlers}
      style={[
        styles.layer,
        { backgroundColor: look.background, opacity: progress, transform: [{ translateY }] },
      ]}
    >
      <Touchable onPress={onClose} style={[styles.banner, { paddingTop: insets.top + spacing[3] }]}>
        <Svg width={26} height={26} viewBox="0 0 24 24">
          <G fill="none" stroke={look.text} strokeWidth={2} strokeLinecap="round">
            <Circle cx={12} cy={12} r={10} />
            <Path d={look.sign} />
          </G>
        </Svg>
        <View style={styles.words}>
          <Text weight="semiBold" color={look.text} text={message} />
          {description ? <Text variant="small" color={look.text} text={description} /> : null}
        </View>
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // A press on the header's back button, which it covers, still goes back.
    paddingLeft: 48,
    pointerEvents: 'box-none',
    boxShadow: `0 4px 16px ${palette.outerSpaceA03}`,
  },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[3],
    // Covers the header, also the greeting of Today.
    minHeight: 80,
    paddingRight: spacing[3],
    paddingBottom: spacing[3],
    userSelect: 'none',
  },
  words: { flex: 1 },
});

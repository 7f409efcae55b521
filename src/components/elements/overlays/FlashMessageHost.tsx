import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  use,
  useEffect,
  useId,
  useState,
} from 'react';
import { AccessibilityInfo, Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { palette, spacing } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Text } from '../text/Text';
import { useOpenAnimation } from './useOpenAnimation';

type FlashMessage = {
  /** An empty or missing message shows nothing and dismisses the previous one. */
  message?: string;
  description?: string;
  type?: keyof typeof LOOKS;
};

const LOOKS = {
  danger: { background: palette.danger, text: palette.white },
  success: { background: palette.fadedJade, text: palette.white },
  info: { background: palette.info, text: palette.black },
  warning: { background: palette.warning, text: palette.black },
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
    <Banner {...shown} isOpen={shown !== closed} onPress={() => setClosed(shown)} />
  );
  return (
    <StageContext value={{ banner, outlets, setOutlets }}>
      {children}
      {outlets.length === 0 && banner}
    </StageContext>
  );
}

/** Renders the message inside a layer. */
export function FlashMessageOutlet() {
  const { banner, outlets, setOutlets } = use(StageContext);
  const id = useId();
  useEffect(() => {
    setOutlets((others) => [...others, id]);
    return () => setOutlets((others) => others.filter((other) => other !== id));
  }, [id, setOutlets]);
  return outlets.at(-1) === id ? banner : null;
}

type BannerProps = FlashMessage & { isOpen: boolean; onPress: () => void };

function Banner({ message, description, type = 'danger', isOpen, onPress }: BannerProps) {
  const insets = useSafeAreaInsets();
  // Animated per instance: an animation stops when the banner moves into a layer.
  const { progress, isMounted } = useOpenAnimation(isOpen);
  if (!isMounted) return null;
  const look = LOOKS[type];
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-40, 0] });
  return (
    <View style={[styles.place, { top: insets.top + spacing[2] }]}>
      <Animated.View role="alert" style={{ opacity: progress, transform: [{ translateY }] }}>
        <Touchable onPress={onPress} style={[styles.banner, { backgroundColor: look.background }]}>
          <Text weight="semiBold" textAlign="center" color={look.text} style={styles.message}>
            {message}
          </Text>
          {description ? (
            <Text variant="small" textAlign="center" color={look.text}>
              {description}
            </Text>
          ) : null}
        </Touchable>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Leave the header's corner buttons uncovered. */
  place: {
    position: 'absolute',
    left: 44,
    right: 44,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  banner: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: spacing[4],
    paddingVertical: spacing[2],
    borderRadius: 20,
    boxShadow: `0 4px 16px ${palette.outerSpaceA03}`,
  },
  message: { fontSize: 13 },
});

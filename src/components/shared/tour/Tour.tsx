import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewInstance,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/elements/buttons/Button';
import { Layer } from '#/components/elements/overlays/Layer';
import { useOpenAnimation } from '#/components/elements/overlays/useOpenAnimation';
import { Text } from '#/components/elements/text/Text';
import { cardRadius, palette, spacing } from '#/constants/theme';
import type { HOME_TUTORIAL_TYPE, JOURNEY_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useBusy } from '#/hooks/useBusy';
import { isMotionReduced } from '#/platform/motion';
import { Path, Svg } from '#/platform/svg';
import { useAppDispatch } from '#/store';
import { updateTutorialMisc } from '#/store/entities/app/tutorials';
import { requestOK } from '#/store/results';
import { CustomTourGuideZone } from './CustomTourGuideZone';
import { type Hole, maskPath, textTop } from './spotlight';
import { CANVAS_ZONE, type TourStage, type TourStep, useHoles } from './useHoles';
import { findZone } from './zones';

const BACKDROP = 'rgba(0,0,0,0.8)';
/** A step starts once its zones have stayed in place for this time, so that the page can scroll. */
const REST_MS = 120;
const OPEN_MS = 250;

type TourProps = TourStage & {
  /** Accessibility label. */
  label: string;
  type: typeof HOME_TUTORIAL_TYPE | typeof JOURNEY_TUTORIAL_TYPE;
  steps: TourStep[];
  /** The server has marked the tour as done. */
  onFinished?: () => void;
  /** The tour has ended, finished or not. */
  onClose: () => void;
};

/** A guided tour over a darkened screen. Its layer is all that blocks the screen and the tabs. */
export function Tour({ label, type, steps, onFinished, onClose, ...stage }: TourProps) {
  const dispatch = useAppDispatch();
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [{ width, height }, setCanvas] = useState({ width: window.width, height: window.height });
  const [textHeight, setTextHeight] = useState<number>();
  const [index, setIndex] = useState(0);
  const [isPaused, setIsPaused] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const { isBusy, run } = useBusy();
  const backdrop = useRef<ViewInstance>(null);
  const step = steps[index];
  const { holes, tabHoles } = useHoles(step, stage);

  function close() {
    stage.scrollRef.current?.scrollTo({ y: 0, animated: !isMotionReduced() });
    onClose();
  }

  async function finish() {
    const result = await dispatch(updateTutorialMisc({ data: { type } }));
    if (!requestOK(result, updateTutorialMisc)) return setHasFailed(true);
    onFinished?.();
    close();
  }

  function advance() {
    if (isPaused) return;
    const next = steps.findIndex(
      ({ cutouts }, place) => place > index && findZone(cutouts[0].zone),
    );
    if (next < 0) return run(finish);
    setIndex(next);
    setIsPaused(true);
  }

  const endPause = useEffectEvent(() => {
    setIsPaused(false);
    backdrop.current?.focus();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time starts again when a hole moves.
  useEffect(() => {
    if (!isPaused) return;
    const timer = setTimeout(endPause, REST_MS);
    return () => clearTimeout(timer);
  }, [isPaused, holes]);

  const top = textTop(holes, textHeight ?? 0, {
    top: insets.top,
    bottom: Math.min(height - insets.bottom, ...tabHoles.map(({ y }) => y)),
  });

  return (
    <Layer label={label} onRequestClose={close}>
      <Pressable
        ref={backdrop}
        role="button"
        aria-label="Continue the tour"
        accessibilityHint={step?.text}
        aria-busy={isPaused}
        onPress={advance}
        onLayout={({ nativeEvent }) => setCanvas(nativeEvent.layout)}
        style={styles.backdrop}
      >
        <CustomTourGuideZone name={CANVAS_ZONE}>
          <Svg width={width} height={height}>
            <Path
              d={maskPath(width, height, isPaused ? [] : [...holes, ...tabHoles])}
              fill={BACKDROP}
              fillRule="evenodd"
            />
          </Svg>
        </CustomTourGuideZone>
        {!isPaused && <OpeningHoles holes={[...holes, ...tabHoles]} />}
      </Pressable>
      <View aria-live="polite" style={[styles.tooltip, { top }]}>
        {!isPaused && step && (
          <View
            onLayout={({ nativeEvent }) => setTextHeight(nativeEvent.layout.height)}
            style={styles.words}
          >
            <Text
              weight={700}
              color={palette.white}
              textAlign="center"
              maxFontSizeMultiplier={1.5}
              style={styles.text}
              text={step.text}
            />
            {isBusy && <ActivityIndicator color={palette.white} />}
            {step.hasHint && (
              <Text variant="small" color={palette.white} textAlign="center" mt={2}>
                Tap screen to continue
              </Text>
            )}
          </View>
        )}
      </View>
      {/* Without the server the tour can't be finished, and iOS has no Back button. */}
      {hasFailed && (
        <Button
          variant="white"
          title="Close for now"
          onPress={close}
          containerStyle={[styles.close, { top: insets.top + 96 }]}
        />
      )}
    </Layer>
  );
}

/** Covers a step's holes and fades away. */
function OpeningHoles({ holes }: { holes: Hole[] }) {
  const { progress } = useOpenAnimation(true, undefined, OPEN_MS);
  const opacity = progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return holes.map(({ x, y, radius, ...size }) => (
    <Animated.View
      key={`${x} ${y}`}
      style={[styles.cover, size, { left: x, top: y, borderRadius: radius, opacity }]}
    />
  ));
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, outlineWidth: 0, overflow: 'hidden' },
  cover: { position: 'absolute', backgroundColor: BACKDROP },
  tooltip: { position: 'absolute', left: 0, right: 0, alignItems: 'center', pointerEvents: 'none' },
  /** Has its own background, since in a low window it lies over the hole. */
  words: {
    maxWidth: 320,
    padding: spacing[4],
    borderRadius: cardRadius,
    backgroundColor: palette.outerSpace,
  },
  text: { fontSize: 16, lineHeight: 24 },
  close: { position: 'absolute', alignSelf: 'center' },
});

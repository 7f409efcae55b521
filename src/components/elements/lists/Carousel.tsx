import { type ReactElement, useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { palette } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';

type CarouselProps = {
  /** Accessibility label. */
  label: string;
  /** Each slide needs a key. */
  slides: readonly ReactElement[];
  /** Autoplay interval; autoplay stops on the last slide. */
  stayMs?: number;
  isPlaying?: boolean;
  /** Returns to the first slide after the last. */
  isLooping?: boolean;
  /** Distance of the page dots from the bottom. */
  dotsBottom: number;
};

/** Full-width slides with swiping and optional autoplay. */
export function Carousel({
  label,
  slides,
  stayMs = 5000,
  isPlaying = true,
  isLooping = false,
  dotsBottom,
}: CarouselProps) {
  const { width } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(0);
  const [isHeld, setIsHeld] = useState(false);

  useEffect(() => {
    const next = (current + 1) % slides.length;
    if (!isPlaying || isHeld || isMotionReduced() || !(next || isLooping)) return;
    const turn = () => scroller.current?.scrollTo({ x: next * width, animated: true });
    const timer = setTimeout(turn, stayMs);
    return () => clearTimeout(timer);
  }, [isPlaying, isLooping, isHeld, current, slides.length, stayMs, width]);

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setCurrent(Math.round(nativeEvent.contentOffset.x / width));

  return (
    <View style={StyleSheet.absoluteFill}>
      <ScrollView
        ref={scroller}
        role="group"
        aria-label={label}
        // Focusable, so that the arrow keys scroll it.
        tabIndex={0}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={follow}
        onScrollBeginDrag={() => setIsHeld(true)}
        onScrollEndDrag={() => setIsHeld(false)}
        style={styles.scroller}
        contentContainerStyle={styles.row}
      >
        {slides.map((slide, index) => (
          <View key={slide.key} style={{ width, height: '100%' }}>
            {/* Only the current slide and its neighbours are rendered. */}
            {Math.abs(index - current) <= 1 && slide}
          </View>
        ))}
      </ScrollView>
      <View style={[styles.dots, { bottom: dotsBottom }]}>
        {slides.map(({ key }, index) => (
          <View key={key} style={[styles.dot, index !== current && styles.other]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  /** Draw the focus outline inside the screen edge, visible on a picture. */
  scroller: { outlineColor: palette.white, outlineOffset: -8 },
  row: { height: '100%' },
  dots: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 8,
    pointerEvents: 'none',
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.white },
  other: { opacity: 0.3 },
});

import {
  createContext,
  type ReactElement,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { screenPadding, spacing } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';
import { PagerPage } from './PagerPage';

/** Longer than a page takes to turn. */
const MAX_TURN_MS = 600;

/** Whether a card is the one that its pager shows in the middle. */
export const IsCentredContext = createContext(true);

type PagerProps = {
  /** Accessibility label. */
  label: string;
  /** Each with its key. */
  pages: readonly ReactElement[];
  index: number;
  /** The user has swiped to a page, or `stayMs` has passed. */
  onIndexChange: (index: number) => void;
  /** A page's share of the width. Its neighbours show on either side. */
  pageShare?: number;
  /**
   * Cards are as high as the highest, reach the window's edges, and can all be pressed. Pages fill
   * the height, and only the current one can be used.
   */
  variant?: 'pages' | 'cards';
  isSwipeable?: boolean;
  /** Turns to the next page after this time, unless motion is reduced. */
  stayMs?: number;
  /** The first page follows the last. */
  isLooping?: boolean;
  /** Lets screen readers go on at each new page, also from a button beside the pager. */
  takesFocus?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Pages side by side that snap into place: by touch, arrow keys, or a change of `index`. */
export function Pager({
  label,
  pages,
  index,
  onIndexChange,
  pageShare = 1,
  variant = 'pages',
  isSwipeable = true,
  stayMs,
  isLooping = false,
  takesFocus = false,
  style,
}: PagerProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  /** 0 while another screen covers this one in a browser, which also loses the scroll offset. */
  const [width, setWidth] = useState(0);
  const [isHeld, setIsHeld] = useState(false);
  const pageWidth = width * pageShare;
  const shown = useRef({ index: 0, pageWidth: 0 });
  // What is left of an animated turn to `index`. Pages on the way must not count as swiped to.
  const distance = useRef(0);

  useEffect(() => {
    const last = shown.current;
    const isResized = last.pageWidth !== pageWidth;
    shown.current = { index, pageWidth };
    // A swipe that is switched off half-way is completed here.
    if (pageWidth === 0 || (last.index === index && !isResized && isSwipeable)) return;
    const animated = !isResized && !isMotionReduced();
    distance.current = animated ? Number.POSITIVE_INFINITY : 0;
    scroller.current?.scrollTo({ x: index * pageWidth, animated });
  }, [index, pageWidth, isSwipeable]);

  /** Ends a turn that the browser has interrupted, to show a focused control or after a new layout. */
  function finishTurn() {
    distance.current = 0;
    scroller.current?.scrollTo({ x: index * pageWidth, animated: false });
  }
  const finishLateTurn = useEffectEvent(() => {
    if (distance.current > 0) finishTurn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each turn has the full time.
  useEffect(() => {
    const timer = setTimeout(finishLateTurn, MAX_TURN_MS);
    return () => clearTimeout(timer);
  }, [index, pageWidth]);

  const next = (index + 1) % pages.length;
  const isPlaying = stayMs !== undefined && !isHeld && (next > index || (isLooping && index > 0));
  const turn = useEffectEvent(() => onIndexChange(next));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page has the full time.
  useEffect(() => {
    if (!isPlaying || isMotionReduced()) return;
    const timer = setTimeout(turn, stayMs);
    return () => clearTimeout(timer);
  }, [isPlaying, stayMs, index]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // The offset is still that of another width, or lost.
    if (pageWidth === 0 || Math.abs(nativeEvent.layoutMeasurement.width - width) > 1) return;
    const { x } = nativeEvent.contentOffset;
    const page = Math.max(0, Math.min(Math.round(x / pageWidth), pages.length - 1));
    const left = Math.abs(x - shown.current.index * pageWidth);
    if (left <= distance.current) distance.current = left < 1 ? 0 : left;
    else if (page === shown.current.index) return;
    else if (isSwipeable && distance.current === 0) {
      shown.current.index = page;
      onIndexChange(page);
    } else finishTurn();
  }
  function hold() {
    distance.current = 0;
    setIsHeld(true);
  }
  const release = () => setIsHeld(false);

  const isCards = variant === 'cards';
  return (
    <ScrollView
      ref={scroller}
      role="group"
      aria-label={label}
      // Focusable, so that the arrow keys turn the pages.
      tabIndex={isSwipeable ? 0 : -1}
      horizontal
      scrollEnabled={isSwipeable}
      snapToInterval={pageWidth}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onScroll={follow}
      onScrollBeginDrag={hold}
      onScrollEndDrag={release}
      onTouchMove={hold}
      onTouchEnd={release}
      style={[styles.scroller, isCards ? styles.cards : styles.pages, style]}
      contentContainerStyle={[
        !isCards && styles.fullHeight,
        {
          width: `${100 * ((pages.length - 1) * pageShare + 1)}%`,
          paddingHorizontal: `${50 * (1 - pageShare)}%`,
        },
      ]}
    >
      {pages.map((page, position) =>
        isCards ? (
          <View key={page.key} style={styles.card}>
            <IsCentredContext value={position === index}>{page}</IsCentredContext>
          </View>
        ) : (
          <PagerPage key={page.key} isCurrent={position === index} takesFocus={takesFocus}>
            {page}
          </PagerPage>
        ),
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { scrollSnapType: 'x mandatory' },
  pages: { flex: 1, outlineOffset: -4 },
  cards: { flexGrow: 0, marginHorizontal: -screenPadding },
  fullHeight: { height: '100%' },
  card: { flex: 1, padding: spacing[1], scrollSnapAlign: 'center' },
});

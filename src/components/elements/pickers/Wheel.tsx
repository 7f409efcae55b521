import { useEffect, useRef, useState } from 'react';
import {
  type KeyDownEvent,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { color } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';
import { sliderRole } from '../fields/sliderRole';
import { Text } from '../text/Text';

type WheelProps = {
  /** Accessibility label: "Day", "Month". */
  label: string;
  options: readonly string[];
  /**
   * `options` and those after them that can be typed although another wheel still rules them out. "5 May" can be typed
   * as a number, too.
   */
  typeable?: readonly string[];
  index: number;
  /** Called when the wheel settles on another row, or one is typed. */
  onChange: (index: number, isTyped?: boolean) => void;
  /** Its relative width next to other wheels. */
  flex?: number;
};

const ROW_HEIGHT = 44;
const ROWS = 5;
/** The wheel rests after this time without a scroll event. Not all browsers have an event for it. */
const SETTLE_MS = 120;
/** The longest time that a programmatic scroll takes. A slow device may pause on its way. */
const SCROLL_MS = 600;
/** Keys within this time of each other make one text. */
const TYPING_MS = 1500;
/** Rows moved per key. In a phone's browser, screen readers turn a slider by left and right. */
const STEPS: Record<string, number> = {
  ArrowUp: -1,
  ArrowDown: 1,
  ArrowLeft: -1,
  ArrowRight: 1,
  PageUp: -ROWS,
  PageDown: ROWS,
};

/** A picker wheel, operated by touch, mouse wheel, pressing a row, arrow keys or typing. */
export function Wheel({ label, options, typeable = options, index, onChange, flex }: WheelProps) {
  const scroller = useRef<ScrollViewInstance>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(index);
  const scrollsUntil = useRef(0);
  const isByKey = useRef(false);
  const typed = useRef({ text: '', at: 0 });
  const [, setRests] = useState(0);
  const [isFocused, setIsFocused] = useState(false);
  const last = options.length - 1;

  const scrollToRow = (row: number, animated: boolean) => {
    clearTimeout(resting.current);
    shown.current = row;
    scrollsUntil.current = Date.now() + (animated ? SCROLL_MS : 0);
    scroller.current?.scrollTo({ y: row * ROW_HEIGHT, animated });
  };
  const choose = (row: number) => {
    clearTimeout(resting.current);
    const next = Math.min(Math.max(row, 0), last);
    if (next !== index) onChange(next);
  };

  useEffect(() => {
    // Scroll back if the new row was rejected. Key presses are too fast to animate.
    if (shown.current !== index) scrollToRow(index, !isByKey.current && !isMotionReduced());
    isByKey.current = false;
  });
  useEffect(() => () => clearTimeout(resting.current), []);

  const onScroll = (offset: number) => {
    clearTimeout(resting.current);
    // Ignore rows passed during a programmatic scroll.
    const wait = Math.max(SETTLE_MS, scrollsUntil.current - Date.now());
    resting.current = setTimeout(() => {
      shown.current = Math.round(offset / ROW_HEIGHT);
      choose(shown.current);
      setRests((rests) => rests + 1);
    }, wait);
  };
  /** Waits while several rows fit: 1900, on the way to 1988, has no 29 February. */
  const type = (key: string) => {
    const findRows = (text: string) =>
      typeable.filter((option) => RegExp(`^(\\d+ )?0?${text}`, 'i').test(option));
    const now = Date.now();
    const longer = now - typed.current.at < TYPING_MS ? typed.current.text + key : key;
    // A key that doesn't continue the text begins a new one.
    const text = findRows(longer).length ? longer : key;
    typed.current = { text, at: now };
    const [first, second] = findRows(text);
    if (!first || (second && Number.parseInt(first, 10) !== Number(text))) return;
    clearTimeout(resting.current);
    onChange(typeable.indexOf(first), true);
  };
  const onKeyDown = (event: KeyDownEvent) => {
    const { key, altKey, ctrlKey, metaKey } = event.nativeEvent;
    const step = { ...STEPS, Home: -index, End: last - index }[key];
    const isText = /^[a-z0-9]$/i.test(key);
    if (altKey || ctrlKey || metaKey || (step === undefined && !isText)) return;
    event.preventDefault();
    // A clicked row has the focus, and Enter would choose it again.
    event.currentTarget.focus();
    isByKey.current = true;
    if (step === undefined) type(key);
    else choose(index + step);
  };

  return (
    <View
      accessible
      tabIndex={0}
      {...sliderRole}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={index}
      aria-valuetext={options[index]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        choose(index + (nativeEvent.actionName === 'increment' ? 1 : -1))
      }
      onKeyDown={onKeyDown}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      style={[styles.wheel, { flex }]}
    >
      <View style={[styles.middle, isFocused && styles.focused]} />
      <ScrollView
        ref={scroller}
        tabIndex={-1}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW_HEIGHT}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={() => scrollToRow(shown.current, false)}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // The last event may come when another page has just hidden this one, whose offset is then 0.
          if (layoutMeasurement.height > 0) onScroll(contentOffset.y);
        }}
        style={styles.rows}
        contentContainerStyle={styles.content}
      >
        {options.map((option, row) => (
          <Pressable key={option} tabIndex={-1} onPress={() => choose(row)} style={styles.row}>
            <Text variant="subheading" numberOfLines={1} maxFontSizeMultiplier={1.5}>
              {option}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <View style={[styles.fade, styles.above]} />
      <View style={[styles.fade, styles.below]} />
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { height: ROWS * ROW_HEIGHT, outlineWidth: 0, userSelect: 'none' },
  middle: {
    position: 'absolute',
    top: 2 * ROW_HEIGHT,
    left: 0,
    right: 0,
    height: ROW_HEIGHT,
    borderRadius: 10,
    backgroundColor: color.secondaryBackground,
  },
  focused: { boxShadow: `inset 0 0 0 2px ${color.primaryBackground}` },
  rows: { scrollSnapType: 'y mandatory' },
  content: { paddingVertical: 2 * ROW_HEIGHT },
  row: {
    // A pressed row has the focus, but the wheel shows it.
    outlineWidth: 0,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'center',
  },
  /** Fades the unselected rows. */
  fade: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 2 * ROW_HEIGHT,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
    pointerEvents: 'none',
  },
  above: { top: 0 },
  below: { bottom: 0 },
});

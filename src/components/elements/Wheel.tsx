import { useEffect, useRef, useState } from 'react';
import { type KeyDownEvent, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { color } from '#/constants/theme';
import { isMotionReduced } from '#/platform/motion';
import { Text } from './Text';

type WheelProps = {
  /** What it asks for: "Day", "Month". */
  label: string;
  options: readonly string[];
  index: number;
  /** Told once the wheel rests on another row. */
  onChange: (index: number) => void;
  /** How much of a row's width it takes beside other wheels. */
  flex?: number;
};

const ROW_HEIGHT = 44;
const ROWS = 5;
const REST_MS = 120;
/** How long it may take to turn to a row by itself. */
const TURN_MS = 600;
/** How far the keys turn it. */
const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -ROWS, PageDown: ROWS };

/** Rows of which the middle one is chosen: turned by touch, by the mouse's wheel, by a press on a row or by arrow keys. */
export function Wheel({ label, options, index, onChange, flex }: WheelProps) {
  const scroller = useRef<ScrollView>(null);
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef(index);
  const turnsUntil = useRef(0);
  const isByKey = useRef(false);
  const [, setRests] = useState(0);
  const [isFocused, setIsFocused] = useState(false);
  const last = options.length - 1;

  const turnTo = (row: number, animated: boolean) => {
    clearTimeout(resting.current);
    shown.current = row;
    turnsUntil.current = Date.now() + (animated ? TURN_MS : 0);
    scroller.current?.scrollTo({ y: row * ROW_HEIGHT, animated });
  };
  const choose = (row: number) => {
    clearTimeout(resting.current);
    const next = Math.min(Math.max(row, 0), last);
    if (next !== index) onChange(next);
  };

  useEffect(() => {
    // A row that was turned to but not accepted is left again. Keys are pressed too fast for a turn that is seen.
    if (shown.current !== index) turnTo(index, !isByKey.current && !isMotionReduced());
    isByKey.current = false;
  });
  useEffect(() => () => clearTimeout(resting.current), []);

  const onScroll = (offset: number) => {
    clearTimeout(resting.current);
    // Rows that it passes while it turns by itself are not chosen.
    const wait = Math.max(REST_MS, turnsUntil.current - Date.now());
    resting.current = setTimeout(() => {
      shown.current = Math.round(offset / ROW_HEIGHT);
      choose(shown.current);
      setRests((rests) => rests + 1);
    }, wait);
  };
  const onKeyDown = (event: KeyDownEvent) => {
    const { key } = event.nativeEvent;
    const step = { ...STEPS, Home: -index, End: last - index }[key];
    if (step === undefined) return;
    event.preventDefault();
    isByKey.current = true;
    choose(index + step);
  };

  return (
    <View
      accessible
      tabIndex={0}
      role="slider"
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
        onLayout={() => turnTo(shown.current, false)}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
        style={styles.rows}
        contentContainerStyle={styles.content}
      >
        {options.map((option, row) => (
          <Pressable key={option} tabIndex={-1} onPress={() => choose(row)} style={styles.row}>
            <Text variant="subheading" numberOfLines={1}>
              {option}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <View style={[styles.veil, styles.above]} />
      <View style={[styles.veil, styles.below]} />
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { height: ROWS * ROW_HEIGHT, outlineWidth: 0 },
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
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'center',
  },
  /** The rows around the middle one fade. */
  veil: {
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

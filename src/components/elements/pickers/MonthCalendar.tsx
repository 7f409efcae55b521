import { type ComponentType, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type KeyDownEvent,
  PanResponder,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewInstance,
} from 'react-native';
import { color, palette, weekdayWidth } from '#/constants/theme';
import { hasMouseAndKeyboard } from '#/platform/device';
import { animateTo } from '#/platform/motion';
import {
  addDays,
  addMonths,
  type DateValue,
  formatAs,
  formatDate,
  getMonthDays,
  monthOf,
  today,
} from '#/utils/dates';
import { Touchable } from '../buttons/Touchable';
import { useControlState } from '../fields/useControlState';
import { Icon } from '../icons/Icon';
import { Row } from '../layout/Row';
import { Text } from '../text/Text';
import { CalendarDay, type CalendarDayProps, type DayMark } from './CalendarDay';

export type MonthCalendarProps = {
  /** Any day of the initial month. */
  current?: DateValue;
  minDate?: DateValue;
  maxDate?: DateValue;
  /** Keyed by "YYYY-MM-DD". */
  markedDates?: Record<string, DayMark>;
  onDayPress?: (day: { dateString: string }) => void;
  onMonthChange?: (month: { year: number; month: number }) => void;
  /** Renders a day; the calendar handles presses, keys and accessibility labels. */
  dayComponent?: ComponentType<CalendarDayProps>;
};

const WEEKDAYS = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
const DAY_HEIGHT = 44;
const SWIPE = 40;
/** Short enough to finish before the month's data arrives. */
const SLIDE_MS = 150;
/** Days moved per arrow key. */
const STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -7, ArrowDown: 7 };

const within = (day: string, first: string, last: string) => {
  if (day < first) return first;
  return day > last ? last : day;
};
const monthText = (day: string) => day.slice(0, 7);

/** A month grid; change months by swiping, the arrow buttons or the keyboard. */
export function MonthCalendar({
  current,
  minDate,
  maxDate,
  markedDates = {},
  onDayPress,
  onMonthChange,
  dayComponent: Day = CalendarDay,
}: MonthCalendarProps) {
  const [first, last] = [formatDate(minDate), formatDate(maxDate) || '9999-12-31'];
  /** The keyboard-focused day, whose month is shown. */
  const [focusedDay, setFocusedDay] = useControlState(
    within(today(), first, last),
    formatDate(current) || undefined,
  );
  const cell = useRef<ViewInstance>(null);
  const isByKey = useRef(false);
  const { width } = useWindowDimensions();
  const [slide] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (isByKey.current && focusedDay) cell.current?.focus();
    isByKey.current = false;
  }, [focusedDay]);

  const go = (day: string) => {
    const next = within(day, first, last);
    setFocusedDay(next);
    if (monthText(next) === monthText(focusedDay)) return;
    slide.setValue(next < focusedDay ? -width / 4 : width / 4);
    animateTo(slide, 0, { duration: SLIDE_MS }).start();
    onMonthChange?.(monthOf(next));
  };
  const turn = (months: number) => {
    const day = addMonths(focusedDay, months);
    if (hasMonth(day)) go(day);
  };
  const hasMonth = (day: string) =>
    monthText(day) >= monthText(first) && monthText(day) <= monthText(last);

  const onKeyDown = (event: KeyDownEvent) => {
    const { key } = event.nativeEvent;
    const step = STEPS[key];
    if (step === undefined && key !== 'PageUp' && key !== 'PageDown') return;
    event.preventDefault();
    isByKey.current = true;
    if (step) go(addDays(focusedDay, step));
    else turn(key === 'PageUp' ? -1 : 1);
  };
  const pan = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) =>
      Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
    onPanResponderRelease: (_, { dx }) => {
      if (Math.abs(dx) > SWIPE) turn(dx > 0 ? -1 : 1);
    },
  });

  const now = today();
  const days = getMonthDays(focusedDay);
  const isOutOfRange = (date: string) =>
    date < first || date > last || Boolean(markedDates[date]?.disabled);
  const isInert = (date: string) => isOutOfRange(date) || markedDates[date]?.disableTouchEvent;
  // A disabled day can't take the focus, so the nearest enabled one stands in for it.
  const enabledDays = days.filter((date) => !isInert(date));
  const tabStop = enabledDays.find((date) => date >= focusedDay) ?? enabledDays.at(-1);
  const blanks = Array.from(
    { length: Number(formatAs('d', days[0])) },
    (_, index) => `blank ${index}`,
  );
  const opacity = slide.interpolate({
    inputRange: [-width / 4, 0, width / 4],
    outputRange: [0, 1, 0],
  });

  return (
    <View {...pan.panHandlers} style={styles.calendar}>
      <Row.LR px={2}>
        <Turn
          name="chevron-back"
          aria-label="Previous month"
          disabled={!hasMonth(addMonths(focusedDay, -1))}
          onPress={() => turn(-1)}
        />
        <Text weight={600} aria-live="polite" py={4}>
          {formatAs('MMMM YYYY', focusedDay)}
        </Text>
        <Turn
          name="chevron-forward"
          aria-label="Next month"
          disabled={!hasMonth(addMonths(focusedDay, 1))}
          onPress={() => turn(1)}
        />
      </Row.LR>
      <Row aria-hidden>
        {WEEKDAYS.map((weekday) => (
          <Text
            key={weekday}
            variant="small"
            textAlign="center"
            py={1}
            numberOfLines={1}
            maxFontSizeMultiplier={1.3}
            style={styles.cell}
          >
            {weekday}
          </Text>
        ))}
      </Row>
      <Animated.View
        onKeyDown={onKeyDown}
        style={[styles.days, { opacity, transform: [{ translateX: slide }] }]}
      >
        {blanks.map((blank) => (
          <View key={blank} style={styles.cell} />
        ))}
        {days.map((date, index) => {
          const mark = markedDates[date];
          const isChosen = mark?.selected && !mark.selectedColor;
          return (
            <Touchable
              // Keyed by day number, so that cells are reused across months.
              key={date.slice(-2)}
              ref={date === tabStop ? cell : undefined}
              aria-label={[formatAs('dddd D MMMM YYYY', date), mark?.label, isChosen && 'selected']
                .filter(Boolean)
                .join(', ')}
              disabled={isInert(date)}
              // Roving tabindex: the grid is one tab stop, and arrow keys move between days.
              tabIndex={hasMouseAndKeyboard ? (date === tabStop ? 0 : -1) : undefined}
              onFocus={() => setFocusedDay(date)}
              onPress={() => {
                setFocusedDay(date);
                onDayPress?.({ dateString: date });
              }}
              style={[styles.cell, styles.day]}
            >
              <Day
                date={date}
                day={index + 1}
                mark={mark}
                isToday={date === now}
                isDisabled={isOutOfRange(date)}
              />
            </Touchable>
          );
        })}
      </Animated.View>
    </View>
  );
}

type TurnProps = {
  name: 'chevron-back' | 'chevron-forward';
  'aria-label': string;
  disabled: boolean;
  onPress: () => void;
};

const Turn = (props: TurnProps) => (
  <Icon {...props} size={22} color={props.disabled ? color.textReverse : color.primaryBackground} />
);

const styles = StyleSheet.create({
  calendar: { backgroundColor: palette.white, forcedColorAdjust: 'none' },
  /** `willChange` keeps browsers from repainting the page on every frame of the slide. */
  days: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    // A month has up to six rows; what follows keeps its place.
    minHeight: 6 * DAY_HEIGHT,
    willChange: 'transform, opacity',
  },
  cell: { width: weekdayWidth },
  day: { height: DAY_HEIGHT, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});

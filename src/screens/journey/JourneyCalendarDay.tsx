import { StyleSheet, View } from 'react-native';
import type { CalendarDayProps } from '#/components/elements/pickers/CalendarDay';
import { Text } from '#/components/elements/text/Text';
import { color, palette } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getJourneyCalendarData } from '#/store/entities/journeys/journeyCalendar';

const SIZE = 32;

/** A calendar day, with a ring if selected. */
export function JourneyCalendarDay({ date, day, isToday }: CalendarDayProps) {
  const isChosen = useAppSelector((state) => getChosenDay(state) === date);
  return (
    <View style={[styles.backing, isChosen && styles.chosen]}>
      <DayCircle date={date} day={day} isToday={isToday} />
    </View>
  );
}

/** The day's colours: two share the circle, and a third becomes its border. */
function DayCircle({ date, day, isToday }: Pick<CalendarDayProps, 'date' | 'day' | 'isToday'>) {
  const mark = useAppSelector((state) => getJourneyCalendarData(state)[date]);
  const [first, second, third] = mark?.chartItems ?? [];
  const fill = (!second && first?.color) || mark?.selectedColor;
  const ring = mark?.borderStyle
    ? { borderWidth: 2, borderStyle: mark.borderStyle, borderColor: mark.borderColor }
    : third && { borderWidth: 2, borderColor: third.color };

  return (
    <View
      style={[
        styles.circle,
        !mark && styles.unknown,
        fill && fill !== 'transparent' && { backgroundColor: fill },
        ring,
      ]}
    >
      {second && (
        <View style={[styles.halves, ring && styles.within]}>
          <View style={[styles.half, { backgroundColor: first?.color }]} />
          <View style={[styles.half, { backgroundColor: second.color }]} />
        </View>
      )}
      <Text weight={isToday ? 700 : 400} maxFontSizeMultiplier={1.3}>
        {day}
      </Text>
      {isToday && <View style={[styles.dot, { backgroundColor: mark?.dotColor }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  backing: { padding: 3, borderWidth: 1, borderRadius: SIZE, borderColor: 'transparent' },
  chosen: { borderColor: color.primary, backgroundColor: palette.fadedGrey },
  circle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
  unknown: { opacity: 0.5 },
  halves: {
    position: 'absolute',
    flexDirection: 'row',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    overflow: 'hidden',
  },
  within: { width: SIZE - 4, height: SIZE - 4 },
  half: { flex: 1 },
  dot: { position: 'absolute', bottom: 2, width: 4, height: 4, borderRadius: 2 },
});

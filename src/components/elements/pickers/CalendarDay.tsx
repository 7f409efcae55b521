import { StyleSheet, View } from 'react-native';
import { color, palette } from '#/constants/theme';
import { Text } from '../text/Text';

export type DayMark = {
  selected?: boolean;
  /** Overrides the fill colour of a selected day. */
  selectedColor?: string;
  /** Draws a dot under the number. */
  marked?: boolean;
  dotColor?: string;
  /** Greyed out and not pressable. */
  disabled?: boolean;
  disableTouchEvent?: boolean;
  /** Describes the mark for screen readers. */
  label?: string;
};

/** `date` is "YYYY-MM-DD", `day` the number in the month. */
export type CalendarDayProps = {
  date: string;
  day: number;
  mark?: DayMark;
  isToday: boolean;
  isDisabled: boolean;
};

/** The default day cell of `MonthCalendar`. */
export function CalendarDay({ day, mark, isToday, isDisabled }: CalendarDayProps) {
  const isFilled = mark?.selected;
  const isChosen = isFilled && !mark.selectedColor;
  const fill = isFilled ? (mark.selectedColor ?? color.primaryBackground) : undefined;
  const dayColor = isToday ? color.primaryBackground : color.text;
  return (
    <View style={[styles.circle, { backgroundColor: fill }]}>
      <Text
        weight={isToday || isChosen ? 700 : 400}
        color={isDisabled ? color.textReverse : isChosen ? palette.white : dayColor}
        maxFontSizeMultiplier={1.3}
      >
        {day}
      </Text>
      {mark?.marked && (
        <View style={[styles.dot, { backgroundColor: mark.dotColor ?? color.primaryBackground }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
  dot: { position: 'absolute', bottom: 3, width: 4, height: 4, borderRadius: 2 },
});

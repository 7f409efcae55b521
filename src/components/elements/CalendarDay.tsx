import { StyleSheet, View } from 'react-native';
import { color, palette } from '#/constants/theme';
import { Text } from './Text';

export type DayMark = {
  selected?: boolean;
  /** Fills a selected day in place of the usual colour. */
  selectedColor?: string;
  /** Draws a dot under the number. */
  marked?: boolean;
  dotColor?: string;
  /** Greyed, and not to be pressed. */
  disabled?: boolean;
  disableTouchEvent?: boolean;
  /** What the mark means, for a screen reader. */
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

/** A day of a month as its mark says, unless a page draws its own. */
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

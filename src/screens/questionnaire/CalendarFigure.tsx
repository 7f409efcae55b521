import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Circle } from '#/components/elements/icons/Circle';
import { Row } from '#/components/elements/layout/Row';
import { Label } from '#/components/elements/text/Label';
import { Text } from '#/components/elements/text/Text';
import type { CalendarLabel } from '#/constants/calendarPatterns';
import { color, spacing } from '#/constants/theme';
import { range } from '#/utils/lists';
import { getCalendarFigureColorMap } from '#/utils/patternDays';

type CalendarFigureProps = {
  data: readonly CalendarLabel[];
  size?: { row: number; col: number };
  /** Shown in place of the dots while `data` has no days. */
  placeholder?: string;
  card?: boolean;
};

/** A usage pattern as rows of dots, with a legend. */
export function CalendarFigure({
  data,
  size: { row, col } = { row: 4, col: 7 },
  placeholder = 'Select an option above',
  card = true,
}: CalendarFigureProps) {
  const days = getCalendarFigureColorMap(data);
  const legend = data.filter((entry) => entry === data.find(({ label }) => label === entry.label));

  const figure = (
    <View style={styles.figure}>
      <Row.C style={styles.legend}>
        {legend.map((entry) => (
          <Label
            key={entry.label}
            variant="annotation"
            text={entry.label}
            iconProps={{ color: entry.color }}
          />
        ))}
      </Row.C>
      {days.length > 0 ? (
        <View aria-hidden style={styles.weeks}>
          {range(0, row).map((week) => (
            <Row key={week} style={styles.week}>
              {range(week * col, (week + 1) * col).map((day) => (
                <Circle key={day} color={days[day] ?? '#000'} />
              ))}
            </Row>
          ))}
        </View>
      ) : (
        <Text variant="subheading" color={color.textSecondary} textAlign="center" my={6}>
          {placeholder}
        </Text>
      )}
    </View>
  );
  return card ? <Card>{figure}</Card> : figure;
}

const styles = StyleSheet.create({
  figure: { minHeight: 114, justifyContent: 'center' },
  legend: { flexWrap: 'wrap', columnGap: spacing[4] },
  weeks: { gap: spacing[3], paddingTop: spacing[4] },
  week: { justifyContent: 'space-around' },
});

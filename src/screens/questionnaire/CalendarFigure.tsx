import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/elements/Card';
import { Circle } from '#/components/elements/Circle';
import { Label } from '#/components/elements/Label';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import type { CalendarLabel } from '#/constants/calendarPatterns';
import { color, spacing, weekdayWidth } from '#/constants/theme';
import { getCalendarFigureColorMap } from '#/utils/patternDays';

/** A four-week usage pattern as rows of dots, with a legend. */
export function CalendarFigure({ data }: { data: readonly CalendarLabel[] }) {
  const days = getCalendarFigureColorMap(data);

  return (
    <Card containerStyle={styles.card}>
      <Row.C style={styles.legend}>
        {data.map((entry) => (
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
          {[...days.entries()].map(([day, dayColor]) => (
            <View key={day} style={styles.day}>
              <Circle color={dayColor} />
            </View>
          ))}
        </View>
      ) : (
        <Text variant="subheading" color={color.textSecondary} textAlign="center" my={6}>
          Select an option above
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 138, justifyContent: 'center' },
  legend: { flexWrap: 'wrap', columnGap: spacing[4] },
  weeks: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing[3], paddingTop: spacing[4] },
  day: { width: weekdayWidth, alignItems: 'center' },
});

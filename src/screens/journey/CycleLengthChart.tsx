import { StyleSheet, View } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { Label } from '#/components/elements/text/Label';
import { Text } from '#/components/elements/text/Text';
import { palette, spacing } from '#/constants/theme';
import type { Cycle } from '#/records/cycles';
import { DATE_RANGE_CYCLE_HISTORY, formatAs } from '#/utils/dates';
import { ChartCard } from './ChartCard';
import { averageLength, toWidth } from './cycleLengths';

const formatDay = (day: string) => formatAs(DATE_RANGE_CYCLE_HISTORY, day);

/** Recent cycles as bars that start with the period, and their average length. */
export function CycleLengthChart({ data }: { data: readonly Cycle[] }) {
  const average = averageLength(data);
  const longest = Math.max(...data.map(({ cycleLength }) => cycleLength));

  return (
    <ChartCard title="Cycle length">
      <View style={styles.box}>
        <View style={styles.cycles}>
          {data.map(({ id, periodStartAt, periodEndAt, cycleLength, periodLength }) => (
            <View key={id}>
              <Text variant="small" weight={500} mb={1}>
                {`${formatDay(periodStartAt)} - ${formatDay(periodEndAt)} (${cycleLength} ${cycleLength > 1 ? 'days' : 'day'})`}
              </Text>
              <View style={styles.track}>
                <View
                  style={[styles.bar, styles.cycle, { width: toWidth(cycleLength, longest) }]}
                />
                <View
                  style={[styles.bar, styles.period, { width: toWidth(periodLength, longest) }]}
                />
              </View>
            </View>
          ))}
          {average > 0 && (
            <View style={[styles.average, { left: toWidth(average, longest) }]}>
              <Text maxFontSizeMultiplier={1.3} style={styles.averageText}>
                average
              </Text>
            </View>
          )}
        </View>
      </View>
      <Row.C style={styles.legend}>
        <Label variant="annotation" text="Period" iconProps={{ color: palette.period }} />
        <Label variant="annotation" text="Cycle" iconProps={{ color: palette.lightSilver }} />
      </Row.C>
    </ChartCard>
  );
}

const BAR = 14;

const styles = StyleSheet.create({
  box: {
    paddingHorizontal: spacing[7],
    paddingTop: spacing[8],
    paddingBottom: spacing[5],
    borderWidth: 1,
    borderColor: palette.outerSpaceA01,
  },
  cycles: { gap: spacing[5] },
  track: { height: BAR },
  bar: { position: 'absolute', height: BAR, borderRadius: 10 },
  cycle: { backgroundColor: palette.lightSilver },
  period: { backgroundColor: palette.period },
  average: {
    position: 'absolute',
    top: -spacing[2],
    bottom: -spacing[5],
    width: 1,
    backgroundColor: palette.outerSpaceA03,
  },
  /** Above the line, so that it isn't struck through. */
  averageText: {
    position: 'absolute',
    bottom: '100%',
    left: -30,
    width: 60,
    fontSize: 9,
    textAlign: 'center',
  },
  legend: { gap: spacing[6], marginTop: spacing[4] },
});

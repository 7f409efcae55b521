import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { Label } from '#/components/elements/text/Label';
import { Text } from '#/components/elements/text/Text';
import { color, palette } from '#/constants/theme';
import { Path, Svg } from '#/platform/svg';
import { extractDateTime, formatAs } from '#/utils/dates';
import { ChartCard } from './ChartCard';
import { formatHour, hourRange, hourTicks, plottedHours, type RecordedDay } from './trackRecord';

type TrackRecordChartProps = {
  /** The last seven days, today last. */
  data: readonly RecordedDay[];
  /** A timestamp whose time of day is the usual time. */
  usualTime?: string;
  /** The dots' legend; empty if there are none. */
  activityLabel: string;
  /** Shown in the chart when there are no dots. */
  emptyText: string;
};

const HEIGHT = 220;
const INSET = 20;
const DOT = 16;
const LABEL = 14;
/** Larger text would overflow the axis margins. */
const MAX_FONT_SCALE = 1.2;

/** Plots the log times of the last seven days against the usual time. */
export function TrackRecordChart({
  data,
  usualTime,
  activityLabel,
  emptyText,
}: TrackRecordChartProps) {
  const [width, setWidth] = useState(0);
  const usual = usualTime ? extractDateTime(usualTime).timeInHour : undefined;
  const range = hourRange(data, usual);
  const [least, most] = range;
  const topOf = (hour: number) =>
    INSET + (HEIGHT - 2 * INSET) * (1 - (hour - least) / (most - least));

  const logged = data.filter(({ isActive }) => isActive);
  const times =
    logged.length > 0
      ? `${activityLabel}: ${logged.map(({ dateTime }) => formatAs('dddd H:mm', dateTime)).join(', ')}`
      : emptyText;
  const points = plottedHours(data).map(
    (hour, index) => `${((index + 0.5) * width) / data.length} ${topOf(hour)}`,
  );

  return (
    <ChartCard title="My Track Record">
      <Row
        accessible
        role="img"
        aria-label={usual === undefined ? times : `${times}. Usual Time: ${formatHour(usual)}`}
      >
        <View style={styles.hours}>
          {hourTicks(range).map(
            (hour) =>
              hour > 0 && (
                <Text
                  key={hour}
                  variant="mini"
                  maxFontSizeMultiplier={MAX_FONT_SCALE}
                  style={[styles.hour, { top: topOf(hour) - LABEL / 2 }]}
                >
                  {formatHour(hour)}
                </Text>
              ),
          )}
        </View>
        <View style={styles.plot}>
          <View style={styles.frame}>
            {hourTicks(range).map((hour) => (
              <View key={hour} style={[styles.line, { top: topOf(hour) }]} />
            ))}
            {logged.length === 0 && (
              <View style={styles.empty}>
                <Text
                  variant="small"
                  textAlign="center"
                  color={color.textSecondary}
                  style={styles.emptyText}
                >
                  {emptyText}
                </Text>
              </View>
            )}
          </View>
          {usual !== undefined && <View style={[styles.usual, { top: topOf(usual) }]} />}
          <Row
            onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
            style={styles.days}
          >
            {logged.length > 0 && (
              <Svg width={width} height={HEIGHT} style={styles.curve}>
                <Path
                  d={`M${points.join('L')}`}
                  fill="none"
                  stroke={palette.karry}
                  strokeWidth={2}
                />
              </Svg>
            )}
            {data.map(({ dateTime, isActive }) => {
              const { date, timeInHour } = extractDateTime(dateTime);
              return (
                <View key={date} style={styles.day}>
                  <View style={styles.column}>
                    {isActive && (
                      <View style={[styles.dot, { top: topOf(timeInHour) - DOT / 2 }]} />
                    )}
                  </View>
                  <Text
                    variant="mini"
                    maxFontSizeMultiplier={MAX_FONT_SCALE}
                    mt={3}
                    style={styles.date}
                  >
                    {date}
                  </Text>
                </View>
              );
            })}
          </Row>
        </View>
        <View style={styles.hours}>
          {usual !== undefined && (
            <Text
              variant="mini"
              weight={600}
              color={color.textLighter}
              maxFontSizeMultiplier={MAX_FONT_SCALE}
              style={[styles.usualHour, { top: topOf(usual) - LABEL / 2 }]}
            >
              {formatHour(usual)}
            </Text>
          )}
        </View>
      </Row>
      <Row.C style={styles.legend}>
        {usual !== undefined && (
          <Label
            text="Usual Time"
            iconProps={{
              name: 'horizontal-rule',
              size: 25,
              color: color.primaryBackground,
            }}
          />
        )}
        {logged.length > 0 && (
          <Label
            variant="annotation"
            text={activityLabel}
            iconProps={{ color: palette.karry, borderWidth: 1, borderColor: palette.period }}
          />
        )}
      </Row.C>
    </ChartCard>
  );
}

const styles = StyleSheet.create({
  hours: { width: 34 },
  hour: { position: 'absolute', right: 6 },
  plot: { flex: 1 },
  frame: {
    ...StyleSheet.absoluteFill,
    bottom: undefined,
    height: HEIGHT,
    borderWidth: 0.5,
    borderColor: color.disabledBackground,
  },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 0.5,
    backgroundColor: color.disabledBackground,
  },
  /** Between two grid lines, so that the middle one doesn't cross it. */
  empty: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: (HEIGHT - 2 * INSET) / 4,
  },
  emptyText: { maxWidth: 200, backgroundColor: palette.white },
  usual: {
    position: 'absolute',
    left: 0,
    right: -4,
    height: 1.5,
    backgroundColor: color.primaryBackground,
  },
  usualHour: { position: 'absolute', left: 6 },
  curve: { position: 'absolute' },
  days: { marginHorizontal: 4 },
  day: { flex: 1 },
  column: { height: HEIGHT },
  dot: {
    position: 'absolute',
    alignSelf: 'center',
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 1,
    borderColor: palette.period,
    backgroundColor: palette.karry,
  },
  date: { textAlign: 'center' },
  legend: { flexWrap: 'wrap', columnGap: 16, marginTop: 12 },
});

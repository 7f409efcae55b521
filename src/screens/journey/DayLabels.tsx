import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { getSelectedDateLabels } from '#/store/entities/journeys/journeyCalendar';
import { loadMonth } from '#/store/tracking/trackerRequests';
import { useVisibleMonthState } from './useVisibleMonthState';

/** The selected day's logs, or a retry if the month failed to load. */
export function DayLabels() {
  const dispatch = useAppDispatch();
  const labels = useAppSelector(getSelectedDateLabels);
  const { hasFailed } = useVisibleMonthState();
  if (hasFailed) {
    return <StatusNote text="We couldn't load this month." onRetry={() => dispatch(loadMonth())} />;
  }
  // Reserve the space, so that the content below doesn't move between months.
  if (!labels) return <View style={styles.empty} />;
  if (labels.length === 0) {
    return (
      <Card shadow={false} mt={4} containerStyle={styles.card}>
        <Text>No logs for this date</Text>
      </Card>
    );
  }
  return (
    <Card
      role="list"
      aria-label="Logged on this day"
      shadow={false}
      mt={4}
      containerStyle={styles.card}
    >
      {labels.map(({ key, label, icon }) => (
        <Row.L key={key} role="listitem" pr={2} style={styles.label}>
          <Icon type="image" name={icon} size={22} />
          <Text variant="small" isAutoWrap>
            {label}
          </Text>
        </Row.L>
      ))}
    </Card>
  );
}

/** The card's height with one line of logs. */
const LINE_HEIGHT = 46;

const styles = StyleSheet.create({
  card: {
    minHeight: LINE_HEIGHT,
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing[3],
    backgroundColor: color.secondaryBackground,
  },
  label: { width: '50%', gap: spacing[2] },
  empty: { height: LINE_HEIGHT + spacing[4] },
});

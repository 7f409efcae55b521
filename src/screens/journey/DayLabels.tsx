import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/Card';
import { Icon } from '#/components/elements/Icon';
import { servedIcon } from '#/components/elements/icon/IconName';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { color, spacing } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getSelectedDateLabels } from '#/store/entities/journeys/journeyCalendar';

/** What she logged on the chosen day. */
export function DayLabels() {
  const labels = useAppSelector(getSelectedDateLabels);
  if (!labels) return null;
  return (
    <Card
      role="list"
      aria-label="Logged on this day"
      shadow={false}
      mt={4}
      containerStyle={styles.card}
    >
      {labels.length === 0 && <Text color={color.textSecondary}>No logs for this date</Text>}
      {labels.map(({ label, icon }) => (
        <Row.L key={`${icon} ${label}`} role="listitem" pr={2} style={styles.label}>
          <Icon type="image" name={servedIcon(icon)} size={22} />
          <Text variant="small" isAutoWrap>
            {label}
          </Text>
        </Row.L>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: spacing[3],
    backgroundColor: color.secondaryBackground,
  },
  label: { width: '50%', gap: spacing[2] },
});

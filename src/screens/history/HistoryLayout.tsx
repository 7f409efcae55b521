import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Calendar } from '#/components/elements/pickers/Calendar';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { addDays, formatISOString, today } from '#/utils/dates';

type HistoryLayoutProps = {
  isVisible: boolean;
  searchField: ReactNode;
  /** Called when a range is selected or cleared; the end is exclusive. */
  onRangeChange: (start?: string, end?: string) => void;
  children: ReactNode;
};

type Range = { first: string; last?: string };

/** A history list with a search field and a date range filter. */
export function HistoryLayout({
  isVisible,
  searchField,
  onRangeChange,
  children,
}: HistoryLayoutProps) {
  const [range, setRange] = useState<Range>();
  const [isChoosing, setIsChoosing] = useState(false);

  const choose = (day: string) => {
    if (!range) {
      setRange({ first: day });
      return;
    }
    setRange({ first: range.first, last: day });
    setIsChoosing(false);
    onRangeChange(formatISOString(range.first), formatISOString(addDays(day, 1)));
  };
  const toggleCalendar = () => {
    setRange(undefined);
    setIsChoosing(!isChoosing);
  };
  const clear = () => {
    setRange(undefined);
    onRangeChange();
  };

  return (
    <View style={isVisible ? styles.page : styles.hidden}>
      {searchField}
      {range?.last ? (
        <Row.R style={styles.range}>
          <Text variant="small" isAutoWrap>{`From ${range.first} to ${range.last}`}</Text>
          <Icon name="trash-outline" size={18} aria-label="Clear the range" onPress={clear} />
        </Row.R>
      ) : (
        <Touchable onPress={toggleCalendar} aria-expanded={isChoosing} style={styles.range}>
          <Text variant="small" color={color.textSecondary}>
            Range:{' '}
            <Text variant="small" weight="semiBold" color={color.textLighter}>
              All time
            </Text>
          </Text>
        </Touchable>
      )}
      {isChoosing ? (
        <ScrollView keyboardShouldPersistTaps="handled">
          <Calendar
            headerTitle={range ? 'Select your end date' : 'Select your start date'}
            minDate={range?.first}
            maxDate={today()}
            markedDates={range && { [range.first]: { selected: true } }}
            onDayPress={({ dateString }) => choose(dateString)}
            my={4}
          />
        </ScrollView>
      ) : (
        // A hidden list has no height, so it would keep loading more pages.
        isVisible && children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
  range: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: spacing[3],
    maxWidth: '100%',
    minHeight: 44,
  },
});

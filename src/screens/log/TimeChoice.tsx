import { StyleSheet, View } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { Row } from '#/components/elements/layout/Row';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { SectionTitle } from '#/components/shared/SectionTitle';
import {
  formatDate,
  getCurrentTimeWithDate,
  isToday,
  LONG_DATE_FORMAT,
  setTimeOnDay,
} from '#/utils/dates';
import { earlierOn } from './activityForm';

type TimeChoiceProps = {
  title: string;
  day: string;
  /** Long-acting methods are logged by date, all others by time. */
  asks: 'date' | 'time';
  at: string | undefined;
  onChange: (at: string | undefined) => void;
  disabled: boolean;
};

/** Chooses between now and an earlier date or time. */
export function TimeChoice({ title, day, asks, at, onChange, disabled }: TimeChoiceProps) {
  const hasNow = isToday(day);
  const isEarlier = at !== undefined && !disabled;
  const pick = (picked: Date) =>
    onChange(asks === 'date' ? getCurrentTimeWithDate(picked) : setTimeOnDay(at ?? day, picked));
  // In a sheet that stays open overnight, the time is still one of the evening before.
  const timeFormat = at && formatDate(at) !== day ? 'D MMM, h:mm A' : undefined;

  return (
    <>
      <SectionTitle>{title}</SectionTitle>
      <Row style={styles.row}>
        <Row role="radiogroup" aria-label={title} style={{ width: hasNow ? '50%' : '25%' }}>
          {hasNow && (
            <ToggleRoundIcon
              role="radio"
              label={asks === 'date' ? 'Today' : 'Just now'}
              iconProps={{ name: 'just-now' }}
              isChecked={at === undefined && !disabled}
              disabled={disabled}
              onPress={() => onChange(undefined)}
              containerStyle={styles.cell}
            />
          )}
          <ToggleRoundIcon
            role="radio"
            label="Earlier On"
            iconProps={{ name: 'earlier-on' }}
            isChecked={isEarlier}
            disabled={disabled}
            onPress={() => onChange(earlierOn(day))}
            containerStyle={styles.cell}
          />
        </Row>
        {isEarlier && (
          <View style={styles.picker}>
            <DateTimeSelector
              variant="inline"
              mode={asks}
              format={asks === 'date' ? LONG_DATE_FORMAT : timeFormat}
              defaultValue={at}
              maximumDate={new Date()}
              onSelected={pick}
            />
          </View>
        )}
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  // Large text takes the time to a line of its own.
  row: { flexWrap: 'wrap' },
  cell: { flex: 1 },
  picker: { minWidth: '50%' },
});

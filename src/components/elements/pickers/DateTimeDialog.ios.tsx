import DateTimePicker from '@react-native-community/datetimepicker';
import { color } from '#/constants/theme';
import { type DateTimeDialogProps, PICKER_TITLES } from './DateTimeDialog.types';
import { DateTimeWheels } from './DateTimeWheels';
import { PickerSheet } from './PickerSheet';

/** The native iOS picker; it has no month-and-year mode. */
export function DateTimeDialog(props: DateTimeDialogProps) {
  const { mode, onPick, maximumDate, display, locale, is24Hour, ...sheet } = props;
  if (mode === 'monthYear') return <DateTimeWheels {...props} />;
  return (
    <PickerSheet {...sheet} title={PICKER_TITLES[mode]} onDone={onPick}>
      {(draft, setDraft) => (
        <DateTimePicker
          mode={mode === 'timeHourMinute' ? 'time' : mode}
          value={draft}
          onValueChange={(_, value) => setDraft(value)}
          maximumDate={maximumDate}
          display={display}
          locale={locale ?? (is24Hour ? 'en_GB' : undefined)}
          textColor={color.text}
          accentColor={color.primaryBackground}
        />
      )}
    </PickerSheet>
  );
}

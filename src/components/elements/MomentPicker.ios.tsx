/*
 * Lets the user pick a date, a time or a month. The month goes to the wheels; for the other modes
 * a sheet passes a draft to the native picker, which replaces it on each change, while onPick is
 * handed to the sheet as its onDone.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { color } from '#/constants/theme';
import { MOMENT_TITLES, type MomentPickerProps } from './MomentPicker.types';
import { MomentWheels } from './MomentWheels';
import { PickerSheet } from './PickerSheet';

/** The phone's own wheels; it has none for a month alone. */
export function MomentPicker(props: MomentPickerProps) {
  const { mode, onPick, maximumDate, display, locale, is24Hour, ...sheet } = props;
  if (mode === 'monthYear') return <MomentWheels {...props} />;
  // A given locale wins; without one, is24Hour picks en_GB, where hours run from 00 to 23.
  return (
    <PickerSheet {...sheet} title={MOMENT_TITLES[mode]} onDone={onPick}>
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

import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';
import type { DateTimeDialogProps } from './DateTimeDialog.types';
import { DateTimeWheels } from './DateTimeWheels';

/** The phone's own dialogs, one for the day and one for the time; it has none for a month alone. */
export function DateTimeDialog(props: DateTimeDialogProps) {
  const { mode, isOpen, onClose, value, onPick, maximumDate, is24Hour, display } = props;

  const open = useEffectEvent(() => {
    function ask(part: 'date' | 'time', start: Date) {
      DateTimePickerAndroid.open({
        mode: part,
        value: start,
        maximumDate,
        is24Hour,
        display,
        onDismiss: onClose,
        onValueChange(_, picked) {
          if (mode === 'datetime' && part === 'date') ask('time', picked);
          // The clock offers every time of the last day.
          else onPick(maximumDate && picked > maximumDate ? maximumDate : picked);
        },
      });
    }
    ask(mode === 'date' || mode === 'datetime' ? 'date' : 'time', value);
  });

  useEffect(() => {
    if (isOpen && mode !== 'monthYear') open();
  }, [isOpen, mode]);

  return mode === 'monthYear' ? <DateTimeWheels {...props} /> : null;
}

import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useEffectEvent } from 'react';
import type { DateTimeDialogProps } from './DateTimeDialog.types';
import { DateTimeWheels } from './DateTimeWheels';

const EARLIEST = new Date(1900, 0, 1);

/** The native Android date and time dialogs; there is no month-and-year mode. */
export function DateTimeDialog(props: DateTimeDialogProps) {
  const { mode, isOpen, onClose, value, onPick, maximumDate, is24Hour, display } = props;

  const open = useEffectEvent(() => {
    function ask(part: 'date' | 'time', start: Date) {
      DateTimePickerAndroid.open({
        mode: part,
        value: start,
        // Without it, the dialog refuses days before 1970 once there is a latest date.
        minimumDate: EARLIEST,
        maximumDate,
        is24Hour,
        display,
        onDismiss: onClose,
        onValueChange(_, picked) {
          if (mode === 'datetime' && part === 'date') ask('time', picked);
          // The time dialog ignores maximumDate.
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

import type { AndroidNativeProps, IOSNativeProps } from '@react-native-community/datetimepicker';

export type DateTimeMode = 'date' | 'time' | 'datetime' | 'monthYear' | 'timeHourMinute';

export type DateTimeDialogProps = {
  mode: DateTimeMode;
  isOpen: boolean;
  onClose: () => void;
  /** The initial value. */
  value: Date;
  onPick: (value: Date) => void;
  maximumDate?: Date;
  is24Hour?: boolean;
  /** Native pickers only. */
  display?: IOSNativeProps['display'] & AndroidNativeProps['display'];
  locale?: string;
};

/** The sheet's title and accessibility label. */
export const PICKER_TITLES: Record<DateTimeMode, string> = {
  date: 'Choose a date',
  time: 'Choose a time',
  datetime: 'Choose a date and time',
  monthYear: 'Choose a month',
  timeHourMinute: 'Choose a duration',
};

import type { AndroidNativeProps, IOSNativeProps } from '@react-native-community/datetimepicker';

export type DateTimeMode = 'date' | 'time' | 'datetime' | 'monthYear' | 'timeHourMinute';

export type DateTimeDialogProps = {
  mode: DateTimeMode;
  isOpen: boolean;
  onClose: () => void;
  /** Where it stands when it opens. */
  value: Date;
  onPick: (value: Date) => void;
  maximumDate?: Date;
  is24Hour?: boolean;
  /** For the phone's own pickers. */
  display?: IOSNativeProps['display'] & AndroidNativeProps['display'];
  locale?: string;
};

/** What a picker asks for, above its wheels and to a screen reader. */
export const PICKER_TITLES: Record<DateTimeMode, string> = {
  date: 'Choose a date',
  time: 'Choose a time',
  datetime: 'Choose a date and time',
  monthYear: 'Choose a month',
  timeHourMinute: 'Choose a duration',
};

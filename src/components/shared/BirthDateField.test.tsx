import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BirthDateField } from './BirthDateField';

jest.mock('#/components/elements/pickers/DateTimeDialog', () =>
  jest.requireActual('../elements/pickers/DateTimeDialog.tsx'),
);

/** Singapore's offset until 1982, which the picker knows and the phones' JavaScript engine doesn't. */
const EARLIER_OFFSET_MS = 30 * 60_000;

test.each([undefined, '1965-05-10'])(
  'on Android a day before 1970 can be picked, from %s',
  (value) => {
    jest.spyOn(DateTimePickerAndroid, 'open').mockImplementation((dialog) => {
      const isLongAgo = dialog.value.getFullYear() < 1982;
      const shown = new Date(dialog.value.getTime() - (isLongAgo ? EARLIER_OFFSET_MS : 0));
      const picked = new Date(1965, 5, 15, shown.getHours(), shown.getMinutes()).getTime();
      // The dialog's own earliest date is the start of 1970.
      const taken = Math.max(picked + EARLIER_OFFSET_MS, dialog.minimumDate?.getTime() ?? 0);
      dialog.onValueChange?.({ nativeEvent: { timestamp: taken, utcOffset: 0 } }, new Date(taken));
    });
    const onChange = jest.fn();
    render(<BirthDateField value={value} onChange={onChange} />);
    fireEvent.press(screen.getByRole('button', { name: /Date of Birth/ }));
    expect(onChange).toHaveBeenCalledWith('1965-06-15');
  },
);

import DateTimePicker from '@react-native-community/datetimepicker';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateTimeSelector } from './DateTimeSelector';

jest.useFakeTimers();

test.each([
  ['takes a time before the earliest date', '2026-05-02T09:30', '9 : 30 AM'],
  ['refuses a later one', '2026-05-02T11:00', '8 : 00 AM'],
  ['compares the time of day, on the day that it started with', '2027-01-01T09:30', '9 : 30 AM'],
])('%s', (_, picked, shown) => {
  const onSelected = jest.fn();
  render(
    <DateTimeSelector
      mode="time"
      defaultValue="2026-05-02T08:00"
      earliestDate="2026-05-02T10:00"
      onSelected={onSelected}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Choose a time, 8 : 00 AM' }));
  fireEvent(screen.UNSAFE_getByType(DateTimePicker), 'valueChange', {}, new Date(picked));
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));

  expect(screen.getByRole('button', { name: `Choose a time, ${shown}` })).toBeTruthy();
  expect(onSelected.mock.calls).toEqual(shown === '8 : 00 AM' ? [] : [[new Date(picked)]]);
});

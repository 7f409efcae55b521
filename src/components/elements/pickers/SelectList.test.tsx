import { fireEvent, render, screen } from '@testing-library/react-native';
import { SelectList } from './SelectList';

test('only another option counts as a choice', () => {
  const onChoose = jest.fn();
  const options = ['NRIC', 'Passport'];
  render(
    <SelectList label="ID" placeholder="" disabled={false} {...{ options, onChoose }} chosen={0} />,
  );
  for (const name of options) {
    fireEvent.press(screen.getByRole('combobox'));
    fireEvent.press(screen.getByRole('option', { name }));
  }
  expect(onChoose.mock.calls).toEqual([[1]]);
});

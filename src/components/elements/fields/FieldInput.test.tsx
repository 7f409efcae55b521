import { fireEvent, render, screen } from '@testing-library/react-native';
import { FieldInput } from './FieldInput';

test('a password is masked until the eye icon is pressed', () => {
  render(<FieldInput label="Password" isPassword />);
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(true);
});

test('a full field says how much it takes, unless that is short', () => {
  const { rerender } = render(<FieldInput label="Name" maxLength={30} value="Fern" />);
  expect(screen.queryByText(/takes up to/)).toBeNull();
  const name = 'Fern'.repeat(8).slice(0, 30);
  rerender(<FieldInput label="Name" maxLength={30} value={name} renderErrorMessage={false} />);
  expect(screen.getByText('This field takes up to 30 characters.')).toBeVisible();
  rerender(<FieldInput label="ID Number" maxLength={9} value="S1234567D" />);
  expect(screen.queryByText(/takes up to/)).toBeNull();
});

test('an error is linked to its field', () => {
  const { rerender } = render(
    <FieldInput label="E-mail" errorMessage="Email is not a valid email" />,
  );
  expect(screen.getByRole('alert')).toHaveTextContent('Email is not a valid email');
  rerender(<FieldInput label="E-mail" />);
  expect(screen.queryByRole('alert')).toBeNull();
});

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

test('a field that is full says how much it takes', () => {
  const { rerender } = render(<FieldInput label="Name" maxLength={5} value="Fern" />);
  expect(screen.queryByText(/takes up to/)).toBeNull();
  rerender(<FieldInput label="Name" maxLength={5} value="Ferns" renderErrorMessage={false} />);
  expect(screen.getByText('This field takes up to 5 characters.')).toBeVisible();
});

test('an error is linked to its field', () => {
  const { rerender } = render(
    <FieldInput label="E-mail" errorMessage="Email is not a valid email" />,
  );
  expect(screen.getByRole('alert')).toHaveTextContent('Email is not a valid email');
  rerender(<FieldInput label="E-mail" />);
  expect(screen.queryByRole('alert')).toBeNull();
});

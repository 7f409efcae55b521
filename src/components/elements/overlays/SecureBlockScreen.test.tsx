import { act, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { SecureBlockScreen } from './SecureBlockScreen';

test('an open sheet is hidden from the app switcher snapshot', () => {
  render(<BottomSheet label="Log" isOpen onClose={jest.fn()} />);
  const isCovered = () => screen.UNSAFE_getByType(SecureBlockScreen).children.length > 0;
  const [, emit] = jest.mocked(AppState.addEventListener).mock.lastCall ?? [];

  act(() => emit?.('inactive'));
  expect(isCovered()).toBe(true);
  act(() => emit?.('active'));
  expect(isCovered()).toBe(false);
});

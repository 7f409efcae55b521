import { act, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { BottomSheet } from './BottomSheet';
import { SecureBlockScreen } from './SecureBlockScreen';

const listen = jest.mocked(AppState.addEventListener);
const isCovered = () => screen.UNSAFE_getByType(SecureBlockScreen).children.length > 0;

test('an open sheet is hidden from the app switcher snapshot', () => {
  render(<BottomSheet label="Log" isOpen onClose={jest.fn()} />);
  const [, emit] = listen.mock.lastCall ?? [];
  const change = (state: 'inactive' | 'active') =>
    act(() => {
      AppState.currentState = state;
      emit?.(state);
    });

  change('inactive');
  expect(isCovered()).toBe(true);
  change('active');
  expect(isCovered()).toBe(false);
});

test('the cover goes if the app becomes active between its first render and its subscription', () => {
  AppState.currentState = 'inactive';
  listen.mockImplementationOnce(() => {
    AppState.currentState = 'active';
    return { remove: () => undefined };
  });
  render(<SecureBlockScreen />);
  expect(isCovered()).toBe(false);
});

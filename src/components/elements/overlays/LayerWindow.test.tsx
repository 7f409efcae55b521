import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { withNativeScreen } from '#/platform/nativeScreens';
import { BottomSheet } from './BottomSheet';
import { NativeScreenCover } from './NativeScreenCover';

test('on iOS an open sheet makes way for a native screen and keeps its fields', async () => {
  render(
    <>
      <BottomSheet label="Pay by card" isOpen onClose={jest.fn()}>
        <Text>Card number</Text>
      </BottomSheet>
      <NativeScreenCover />
    </>,
  );
  const field = screen.getByText('Card number');

  let decline: ((error: Error) => void) | undefined;
  const confirm = () => new Promise((_, reject) => (decline = reject));
  const outcome = jest.fn();
  await act(async () => void withNativeScreen(confirm).catch(outcome));
  expect(field).not.toBeVisible();
  expect(screen.getByLabelText('Loading')).toBeVisible();

  await act(async () => decline?.(new Error('Declined')));
  expect(outcome).toHaveBeenCalled();
  expect(field).toBeVisible();
  expect(screen.queryByLabelText('Loading')).toBeNull();
});

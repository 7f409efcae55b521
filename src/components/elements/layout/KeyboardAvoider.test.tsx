import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAvoider } from './KeyboardAvoider';

const Footer = () => <Text>{`${useSafeAreaInsets().bottom} points below`}</Text>;

test('the bottom inset is left out while the keyboard covers it', async () => {
  render(
    <SafeAreaInsetsContext value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <KeyboardAvoider>
        <Footer />
      </KeyboardAvoider>
    </SafeAreaInsetsContext>,
  );
  expect(screen.getByText('34 points below')).toBeVisible();

  const keyboard = { duration: 250, easing: 'keyboard', endCoordinates: { screenY: 500 } };
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', keyboard));
  expect(screen.getByText('0 points below')).toBeVisible();

  await act(async () => DeviceEventEmitter.emit('keyboardWillHide', keyboard));
  expect(screen.getByText('34 points below')).toBeVisible();
});

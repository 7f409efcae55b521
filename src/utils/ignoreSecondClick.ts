import type { GestureResponderEvent } from 'react-native';

/**
 * For a button that opens a page with another button in the same place. The browser shows that page
 * at once, so the second click of a double click would answer it unseen.
 */
export const ignoreSecondClick =
  (onPress: () => void) =>
  ({ nativeEvent }: GestureResponderEvent) => {
    if (!('detail' in nativeEvent && nativeEvent.detail === 2)) onPress();
  };

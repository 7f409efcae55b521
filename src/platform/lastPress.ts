import type { GestureResponderEvent } from 'react-native';

/** Where in the window she pressed last, and when. */
export const lastPress = { x: 0, y: 0, at: 0 };

/** For the root view, through which all touches pass. */
export const pressHandlers = {
  onTouchStart({ nativeEvent }: GestureResponderEvent) {
    lastPress.x = nativeEvent.pageX;
    lastPress.y = nativeEvent.pageY;
    lastPress.at = Date.now();
  },
};

/** For a view whose controls get no press at such a place. */
export const ignorePresses = (isIgnored: (x: number, y: number) => boolean) => ({
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) =>
    isIgnored(nativeEvent.pageX, nativeEvent.pageY),
});

/// <reference types="expo/types" />
import 'react-native';

/** What react-native-web passes on to the browser beyond React Native's own types. */
declare module 'react-native' {
  interface KeyDownEvent {
    nativeEvent: { key: string };
    preventDefault(): void;
  }
  interface ViewProps {
    onKeyDown?: (event: KeyDownEvent) => void;
  }
  interface ViewStyle {
    overflowX?: 'clip';
    overflowY?: 'clip';
    scrollSnapAlign?: 'start' | 'center' | 'end';
    scrollSnapType?: string;
    willChange?: string;
  }
  interface TextStyle {
    textWrap?: 'balance';
  }
}

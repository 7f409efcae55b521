/// <reference types="expo/types" />
import 'react-native';

/** Props and styles that react-native-web supports beyond React Native's types. */
declare module 'react-native' {
  interface KeyDownEvent {
    nativeEvent: { key: string; altKey: boolean; ctrlKey: boolean; metaKey: boolean };
    currentTarget: { focus(): void };
    preventDefault(): void;
  }
  interface ViewProps {
    inert?: boolean;
    lang?: string;
    onKeyDown?: (event: KeyDownEvent) => void;
  }
  interface ViewStyle {
    animationDuration?: string;
    animationKeyframes?: { from: { opacity: number; transform: string } };
    animationTimingFunction?: string;
    backgroundImage?: string;
    /** Keeps colours that mean something, where the system would replace them. */
    forcedColorAdjust?: 'none';
    overflowAnchor?: 'none';
    overflowX?: 'clip';
    overflowY?: 'clip';
    scrollSnapAlign?: 'start' | 'center' | 'end';
    scrollSnapType?: string;
    willChange?: string;
  }
  interface TextStyle {
    caretColor?: string;
    hyphens?: 'auto';
    textWrap?: 'balance' | 'wrap';
    WebkitTextStroke?: string;
  }
}

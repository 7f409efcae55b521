import type { RefObject } from 'react';
import type { GestureResponderEvent, ScrollView } from 'react-native';
import { Button, type ButtonProps } from './Button';

/** By then what the press reveals is drawn. */
const REVEAL_MS = 200;

type ScrollToBottomButtonProps = ButtonProps & { scrollRef?: RefObject<ScrollView | null> };

/** An answer that reveals further questions below, and scrolls to them. */
export function ScrollToBottomButton({ scrollRef, onPress, ...props }: ScrollToBottomButtonProps) {
  const press = (event: GestureResponderEvent) => {
    setTimeout(() => scrollRef?.current?.scrollToEnd({ animated: true }), REVEAL_MS);
    onPress?.(event);
  };
  return <Button {...props} onPress={onPress && press} />;
}

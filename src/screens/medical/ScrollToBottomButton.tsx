import type { RefObject } from 'react';
import type { GestureResponderEvent, ScrollViewInstance } from 'react-native';
import { Button, type ButtonProps } from '#/components/elements/buttons/Button';

/** Long enough for the revealed content to render. */
const REVEAL_MS = 200;

type ScrollToBottomButtonProps = ButtonProps & { scrollRef?: RefObject<ScrollViewInstance | null> };

/** An answer button that scrolls to the follow-up questions it reveals. */
export function ScrollToBottomButton({ scrollRef, onPress, ...props }: ScrollToBottomButtonProps) {
  const press = (event: GestureResponderEvent) => {
    setTimeout(() => scrollRef?.current?.scrollToEnd({ animated: true }), REVEAL_MS);
    onPress?.(event);
  };
  return <Button {...props} onPress={onPress && press} />;
}

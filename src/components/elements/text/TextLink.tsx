import type { KeyboardEvent } from 'react';
import { Text, type TextProps } from './Text';

/** Browsers only activate real links with Enter. */
const onEnter = (press: () => void) => ({
  onKeyDown: ({ key }: KeyboardEvent) => {
    if (key === 'Enter') press();
  },
});

/** A pressable link inside a text. */
export const TextLink = ({ onPress, ...props }: TextProps & { onPress: () => void }) => (
  <Text role="link" weight="semiBold" {...onEnter(onPress)} {...props} onPress={onPress} />
);

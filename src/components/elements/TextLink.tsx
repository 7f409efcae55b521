import type { KeyboardEvent } from 'react';
import { Text, type TextProps } from './Text';

/** Browsers press only real links with the Enter key. */
const onEnter = (press: () => void) => ({
  onKeyDown: ({ key }: KeyboardEvent) => {
    if (key === 'Enter') press();
  },
});

/** Words inside a text that open something. */
export const TextLink = ({ onPress, ...props }: TextProps & { onPress: () => void }) => (
  <Text role="link" weight="semiBold" {...onEnter(onPress)} {...props} onPress={onPress} />
);

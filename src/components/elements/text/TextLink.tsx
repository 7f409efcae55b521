import { Text, type TextProps } from './Text';

/** A pressable link inside a text. */
export const TextLink = (props: TextProps & { onPress: () => void }) => (
  <Text role="link" weight="semiBold" {...props} />
);

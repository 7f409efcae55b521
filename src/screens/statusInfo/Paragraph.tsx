import { Text, type TextProps } from '#/components/elements/text/Text';
import { useJustifiedAlign } from '#/components/elements/text/useJustifiedAlign';

export const Paragraph = (props: TextProps) => <Text textAlign={useJustifiedAlign()} {...props} />;

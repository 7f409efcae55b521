import { Text, type TextProps } from '#/components/elements/Text';
import { useJustifiedAlign } from '#/hooks/useJustifiedAlign';

export const Paragraph = (props: TextProps) => <Text textAlign={useJustifiedAlign()} {...props} />;

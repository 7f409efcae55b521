import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';

/** Why a text cannot be sent yet. */
export const Warning = ({ text }: { text: string }) => (
  <Text role="alert" variant="small" weight={600} color={color.error} mt={1} text={text} />
);

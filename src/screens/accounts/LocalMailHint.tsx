import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { color } from '#/constants/theme';
import { localServer } from '#/platform/localServer';
import { openLink } from '#/store/openLink';

const openMails = () => openLink(`${localServer}/dev#mails`, 'The mails could not be opened at');

/** The local server sends no real email, so this says where to find it. */
export function LocalMailHint() {
  if (localServer === undefined) return null;
  return (
    <Text variant="small" color={color.textSecondary} textAlign="center" mt={5}>
      Trying Nolu on your computer? Your email is at the{' '}
      <TextLink variant="small" color={color.textLighter} text="dev desk" onPress={openMails} />.
    </Text>
  );
}

import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';

export const TelehealthChatScreen = () => (
  <Page preset="scroll" py={4}>
    <Text text="Chat!" />
  </Page>
);

import { Page } from '#/components/elements/Page';
import { Text } from '#/components/elements/Text';

export const TelehealthChatScreen = () => (
  <Page preset="scroll" py={4}>
    <Text text="Chat!" />
  </Page>
);

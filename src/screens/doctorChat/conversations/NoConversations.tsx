import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';

export const NoConversations = () => (
  <Col py={7}>
    <Text textAlign="center" weight="bold" mb={1} text="You don't have any conversations yet" />
    <Text textAlign="center" color={color.textSecondary}>
      {'Start new conversation to speak with doctor.\nAll your conversations will appear here.'}
    </Text>
  </Col>
);

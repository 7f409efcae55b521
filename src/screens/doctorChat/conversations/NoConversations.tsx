import { Col } from '#/components/elements/Col';
import { Loading } from '#/components/elements/Loading';
import { Text } from '#/components/elements/Text';
import { TryAgain } from '#/components/elements/TryAgain';
import { color } from '#/constants/theme';

type Props = { hasLoaded: boolean; loading: boolean | undefined; onRetry: () => void };

/** What stands in place of a conversation list without rows. */
export function NoConversations({ hasLoaded, loading = true, onRetry }: Props) {
  if (!hasLoaded && loading) return <Loading my={9} />;
  if (!hasLoaded) {
    return <TryAgain text="Your conversations could not be loaded." onPress={onRetry} />;
  }
  return (
    <Col py={7}>
      <Text textAlign="center" weight="bold" mb={1} text="You don't have any conversations yet" />
      <Text textAlign="center" color={color.textSecondary}>
        {'Start new conversation to speak with doctor.\nAll your conversations will appear here.'}
      </Text>
    </Col>
  );
}

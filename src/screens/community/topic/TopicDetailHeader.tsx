import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { ParseMentionValues } from '#/components/shared/mentions/ParseMentionValues';
import { color } from '#/constants/theme';
import { useNotification } from '#/hooks/useNotification';
import { trackEvent } from '#/platform/analytics';
import { shareLink } from '#/platform/shareLink';
import type { Topic } from '#/records/community';
import { useAppDispatch } from '#/store';
import { toggleTopicLike } from '#/store/entities/community/topicFlows';
import { report } from '#/store/report';
import { formatLongDateTime } from '#/utils/dates';
import { TRIGGER_MENTION_GROUP, TRIGGER_MENTION_TOPIC } from '#/utils/mentions';
import { AttachedImage } from '../components/AttachedImage';
import { AuthorName, useIsOwn } from '../components/AuthorName';
import { IconButton, LikeButton, MoreButton } from '../components/ItemActions';
import { RoundPicture } from '../components/RoundPicture';
import { COPIED_MESSAGE } from '../constants';
import { AuthorBadges } from './AuthorBadges';
import { ChatWithDoctorButton } from './ChatWithDoctorButton';

const TRIGGERS = [TRIGGER_MENTION_GROUP, TRIGGER_MENTION_TOPIC] as const;

type TopicDetailHeaderProps = { topic: Topic; onPressThreeDots: (topic: Topic) => void };

export function TopicDetailHeader({ topic, onPressThreeDots }: TopicDetailHeaderProps) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const isOwn = useIsOwn(topic);
  const { user } = topic;

  async function share() {
    try {
      const outcome = await shareLink(topic.shareURL);
      if (outcome === 'copied') addMessage(COPIED_MESSAGE, { type: 'success' });
      trackEvent('share_community_topic');
    } catch (error) {
      report(error, 'Sharing a topic failed');
    }
  }

  return (
    <Col role="region" aria-label="Topic" pt={2}>
      <Row.L>
        <RoundPicture uri={user.profilePictureUrl} size={48} />
        <Col.X ml={3}>
          <AuthorName user={user} isOwn={isOwn} />
          <AuthorBadges roleName={user.role.name} isAuthor />
        </Col.X>
      </Row.L>
      <Text variant="small" color={color.textSecondary} mt={2}>
        {formatLongDateTime(topic.createdAt)}
        {topic.editedAt ? ' • Edited' : ''}
      </Text>
      <Col lang={topic.languageDetection}>
        <Text role="heading" variant="subtitle" my={2} text={topic.title} />
        <ParseMentionValues value={topic.description} triggers={TRIGGERS} />
      </Col>
      <AttachedImage images={topic.images} />
      <Row.R my={2}>
        <Row.L.X>{user.role.name === 'Doctor' && <ChatWithDoctorButton />}</Row.L.X>
        {(topic.canEdit || topic.canReport) && (
          <MoreButton onPress={() => onPressThreeDots(topic)} />
        )}
        <IconButton label="Share" name="share-outline" onPress={share} />
        <LikeButton item={topic} size={24} onPress={() => dispatch(toggleTopicLike(topic))} />
      </Row.R>
    </Col>
  );
}

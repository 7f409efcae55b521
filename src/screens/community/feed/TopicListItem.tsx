import { Pressable, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { ParseMentionValues } from '#/components/shared/mentions/ParseMentionValues';
import { color } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import type { Topic } from '#/records/community';
import type { RecordId } from '#/records/RecordId';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { toggleTopicLike } from '#/store/entities/community/topicFlows';
import { selectTopicById } from '#/store/entities/community/topics';
import { getIsEmployee } from '#/store/entities/users/auth';
import {
  TRIGGER_MENTION_GROUP,
  TRIGGER_MENTION_GROUP_TAG,
  TRIGGER_MENTION_PRODUCT,
  TRIGGER_MENTION_TOPIC,
} from '#/utils/mentions';
import { Age } from '../components/Age';
import { AttachedImage } from '../components/AttachedImage';
import { AuthorName, useIsOwn } from '../components/AuthorName';
import { CountButton, LikeButton, MoreButton } from '../components/ItemActions';
import { RoundPicture } from '../components/RoundPicture';

const TRIGGERS = [
  TRIGGER_MENTION_GROUP,
  TRIGGER_MENTION_TOPIC,
  TRIGGER_MENTION_GROUP_TAG,
  TRIGGER_MENTION_PRODUCT,
] as const;

function TitleBadge({ topic }: { topic: Topic }) {
  if (topic.commentedByDoctor || topic.user.role.name === 'Doctor') {
    return <Icon type="image" name="green-doctor-symbol" size={18} ml={2} aria-label="Doctor" />;
  }
  return topic.isPinned && <Icon type="image" name="pinned" size={16} ml={2} aria-label="Pinned" />;
}

type TopicRowProps = { topic: Topic; onPressThreeDots: (topic: Topic) => void };

function TopicRow({ topic, onPressThreeDots }: TopicRowProps) {
  const dispatch = useAppDispatch();
  const isEmployee = useAppSelector(getIsEmployee);
  const isOwn = useIsOwn(topic);
  const fontScale = useFontScale(2);
  const { id, title, user, group, commentsByDoctor } = topic;

  function open() {
    navigate('SCREEN_TOPIC_DETAIL', { topicId: id });
    trackEvent('view_topic_detail', { topicId: String(id), topicName: title });
  }

  return (
    <Col role="article" aria-label={title} pt={5} pb={2} style={styles.row}>
      <Row.L mb={1}>
        <Touchable lang={topic.languageDetection} onPress={open} style={styles.shrinking}>
          <Text variant="subheading" text={title} />
        </Touchable>
        <TitleBadge topic={topic} />
      </Row.L>
      {/* Not a button of its own: it holds links, and the title does the same. */}
      <Pressable lang={topic.languageDetection} accessible={false} tabIndex={-1} onPress={open}>
        <ParseMentionValues value={topic.description} triggers={TRIGGERS} />
      </Pressable>
      <AttachedImage images={topic.images} />
      <Row.LR mt={2} style={styles.foot}>
        <RoundPicture uri={user.profilePictureUrl} size={32} />
        <Col.X ml={2} style={{ minWidth: 110 * fontScale }}>
          <AuthorName user={user} isOwn={isOwn} />
          <Row>
            <Text variant="small" color={color.textSecondary} numberOfLines={1} isAutoWrap>
              {group.name}
            </Text>
            <Text variant="small" color={color.textSecondary} style={styles.age}>
              {' • '}
              <Age of={topic.createdAt} />
            </Text>
          </Row>
        </Col.X>
        <Row style={styles.actions}>
          {!topic.isPinned && <MoreButton onPress={() => onPressThreeDots(topic)} />}
          <CountButton
            label="Replies"
            icon="comment"
            count={topic.statistic.commentCount}
            onPress={open}
          />
          <LikeButton item={topic} onPress={() => dispatch(toggleTopicLike(topic))} />
        </Row>
      </Row.LR>
      {isEmployee && commentsByDoctor > 0 && (
        <Row.R mb={1}>
          <Icon type="image" name="stethoscope" size={16} mr={1} />
          <Text variant="small" weight="semiBold" text={`${commentsByDoctor} provider replies`} />
        </Row.R>
      )}
    </Col>
  );
}

type TopicListItemProps = Omit<TopicRowProps, 'topic'> & { topicId: RecordId };

export function TopicListItem({ topicId, onPressThreeDots }: TopicListItemProps) {
  const topic = useAppSelector((state) => selectTopicById(state, topicId));
  return topic ? <TopicRow topic={topic} onPressThreeDots={onPressThreeDots} /> : null;
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderColor: color.line },
  shrinking: { flexShrink: 1 },
  // Large text takes the actions to a line of their own.
  foot: { flexWrap: 'wrap' },
  actions: { marginLeft: 'auto' },
  age: { flexShrink: 0 },
});

import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { ParseMentionValues } from '#/components/shared/mentions/ParseMentionValues';
import { color } from '#/constants/theme';
import type { CommunityPost } from '#/records/community';
import type { RecordId } from '#/records/RecordId';
import { useAppDispatch, useAppSelector } from '#/store';
import { togglePostLike } from '#/store/entities/community/commentFlows';
import { selectCommunityPostById } from '#/store/entities/community/comments';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Age } from '../components/Age';
import { AttachedImage } from '../components/AttachedImage';
import { AuthorName } from '../components/AuthorName';
import { LikeButton, MoreButton } from '../components/ItemActions';
import { RoundPicture } from '../components/RoundPicture';
import { AuthorBadges } from './AuthorBadges';
import { ChatWithDoctorButton } from './ChatWithDoctorButton';

type CommunityPostListItemProps = {
  postId: RecordId;
  topicAuthorId: number;
  onPressThreeDots: (post: CommunityPost) => void;
};

export function CommunityPostListItem({
  postId,
  topicAuthorId,
  onPressThreeDots,
}: CommunityPostListItemProps) {
  const dispatch = useAppDispatch();
  const post = useAppSelector((state) => selectCommunityPostById(state, postId));
  const country = useAppSelector((state) => getCurrentUser(state).country);
  const isTextLarge = useFontScale(2) > 1;
  if (!post) return null;
  const { user, editedAt } = post;
  const chatButton = user.role.name === 'Doctor' && <ChatWithDoctorButton />;
  const hasFullFoot = editedAt || isTextLarge;

  return (
    <Col
      role="article"
      aria-label={`Comment by ${user.communityUserName}`}
      pl={4}
      pt={4}
      style={styles.row}
    >
      <Row.L mb={2}>
        <RoundPicture uri={user.profilePictureUrl} size={35} />
        <Col.X ml={3}>
          <Row.L style={styles.heading}>
            <AuthorName user={user} />
            <Text variant="small" color={color.textSecondary} style={styles.age}>
              {' • '}
              <Age of={post.createdAt} />
            </Text>
          </Row.L>
          <AuthorBadges
            roleName={user.role.name}
            isAuthor={user.id === topicAuthorId}
            country={country}
          />
        </Col.X>
      </Row.L>
      <ParseMentionValues value={post.content} />
      <AttachedImage images={post.images} isSmall />
      {hasFullFoot && chatButton ? <Row.L mt={2}>{chatButton}</Row.L> : null}
      <Row.R my={1}>
        <Row.L.X>{!hasFullFoot && chatButton}</Row.L.X>
        {editedAt ? <Text variant="small" color={color.textSecondary} text="Edited" /> : null}
        <MoreButton onPress={() => onPressThreeDots(post)} />
        <LikeButton item={post} size={22} onPress={() => dispatch(togglePostLike(post))} />
      </Row.R>
    </Col>
  );
}

const styles = StyleSheet.create({
  row: { borderTopWidth: 1, borderColor: color.line },
  // A long name in large text takes the age to the next line.
  heading: { flexWrap: 'wrap' },
  age: { flexShrink: 0 },
});

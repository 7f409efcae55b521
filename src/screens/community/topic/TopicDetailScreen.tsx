import type { LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SkipLink } from '#/components/elements/buttons/SkipLink';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Page } from '#/components/elements/layout/Page';
import { RestoreFocus } from '#/components/elements/overlays/RestoreFocus';
import { TOPIC_SORTS } from '#/constants/community';
import { COMMENT_SORT_BY } from '#/constants/storageKeys';
import { spacing } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { usePagedList } from '#/hooks/usePagedList';
import { useParams } from '#/hooks/useParams';
import { useReturn } from '#/hooks/useReturn';
import type { CommunityPost, Topic } from '#/records/community';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import {
  commentSource,
  fetchTopicPosts,
  selectCommunityPostById,
  selectCommunityPosts,
  setCommunityPostsSortBy,
} from '#/store/entities/community/comments';
import { fetchTopicById, selectTopicById } from '#/store/entities/community/topics';
import { abbreviateNumber } from '#/utils/text';
import { GroupNameHeader } from '../components/GroupNameHeader';
import { MissingRecord } from '../components/MissingRecord';
import { PagedRows } from '../components/PagedRows';
import { SectionHeader } from '../components/SectionHeader';
import { SortBySelector } from '../components/SortBySelector';
import { useSavedSort } from '../components/useSavedSort';
import { useSelection } from '../components/useSelection';
import { MenuActionsModal } from '../moderation/MenuActionsModal';
import { CommentComposer, type CommentComposerRef } from './CommentComposer';
import { CommunityPostListItem } from './CommunityPostListItem';
import { DeletePostModal } from './DeletePostModal';
import { TopicDetailHeader } from './TopicDetailHeader';
import { useMentionLists } from './useMentionLists';

/** The comment being edited. Meanwhile the header and back gesture are off; leaving ends it. */
function useEditedPost(isFocused: boolean) {
  const navigation = useNavigation();
  const [editedId, setEditedId] = useState(0);
  const editedPost = useAppSelector((state) => selectCommunityPostById(state, editedId));
  if (editedPost && !isFocused) setEditedId(0);

  useEffect(() => {
    navigation.setOptions({ headerShown: !editedPost, gestureEnabled: !editedPost });
  }, [navigation, editedPost]);

  return [editedPost, setEditedId] as const;
}

function TopicDetail({ topic }: { topic: Topic }) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const scroller = useRef<LegendListRef>(null);
  const composer = useRef<CommentComposerRef>(null);
  const source = commentSource(topic.id);
  const comments = useAppSelector((state) => selectCommunityPosts(state).sources[source]);
  const orderBy = useAppSelector((state) => selectCommunityPosts(state).communityPostsSortBy);
  const setSort = useSavedSort(COMMENT_SORT_BY, TOPIC_SORTS, setCommunityPostsSortBy);
  const query = { source, topicId: topic.id, orderBy };
  const list = usePagedList(fetchTopicPosts, query, comments);
  const menu = useSelection<Topic | CommunityPost>();
  const deletion = useSelection<CommunityPost>();
  const [editedPost, setEditedId] = useEditedPost(isFocused);
  const isEditing = editedPost !== undefined;
  const { commentCount } = topic.statistic;
  // Follows the count only when a list opens or closes, so that an open one stays as it is.
  const [listedCount, setListedCount] = useState(commentCount);
  const mentionLists = useMentionLists(topic.id, isFocused, listedCount);

  const updateTopic = () => dispatch(fetchTopicById({ id: topic.id }));
  const refresh = () => list.refresh(updateTopic);

  useReturn(() => {
    inBackground(updateTopic);
    list.update();
  });

  function startEdit({ id }: CommunityPost) {
    setEditedId(id);
    // She may have changed it on another device.
    list.update();
  }

  function handleHidden() {
    // Blocking the topic's author through one of her comments hides the topic too.
    if (menu.item?.userId === topic.userId && navigation.canGoBack()) navigation.goBack();
    else refresh();
  }

  const header = (
    <Col px="screen">
      <TopicDetailHeader topic={topic} onPressThreeDots={menu.open} />
      <Divider />
      <SkipLink title="Write a comment" onPress={() => composer.current?.focus()} />
      <SectionHeader title={`Replies (${abbreviateNumber(commentCount)})`} onRefresh={refresh}>
        <SortBySelector value={orderBy} values={TOPIC_SORTS} onValueChange={setSort} />
      </SectionHeader>
    </Col>
  );

  return (
    <Page px={0}>
      <Col.X
        aria-hidden={isEditing}
        inert={isEditing}
        style={isEditing && { paddingTop: top + spacing[4] }}
      >
        <GroupNameHeader imageUri={topic.group.icon} headerText={topic.group.name} />
        <PagedRows
          ref={scroller}
          ids={comments?.allIds ?? []}
          list={list}
          header={header}
          onRefresh={refresh}
          renderRow={(id) => (
            <CommunityPostListItem
              postId={id}
              topicAuthorId={topic.userId}
              onPressThreeDots={menu.open}
            />
          )}
          emptyText="No replies yet."
          failedText="We couldn't load the replies."
        />
        {isEditing && <View style={styles.backdrop} />}
      </Col.X>
      <CommentComposer
        ref={composer}
        key={editedPost?.id}
        topicId={topic.id}
        mentionLists={mentionLists}
        onToggleList={() => setListedCount(commentCount)}
        editedPost={editedPost}
        onPosted={() => scroller.current?.scrollToIndex({ index: 0, viewPosition: 0.5 })}
        onEditEnd={() => setEditedId(0)}
      />
      {isEditing && <RestoreFocus />}
      {menu.item && (
        <MenuActionsModal
          item={menu.item}
          isOpen={menu.isOpen}
          onClose={menu.close}
          onHidden={handleHidden}
          onEditPost={startEdit}
          onDeletePost={deletion.open}
        />
      )}
      {deletion.item && (
        <DeletePostModal
          post={deletion.item}
          isVisible={deletion.isOpen}
          onClose={deletion.close}
        />
      )}
    </Page>
  );
}

export function TopicDetailScreen() {
  const { topicId, forceRefreshAt } = useParams<'SCREEN_TOPIC_DETAIL'>() ?? {};
  return <TopicById key={topicId} id={Number(topicId)} forceRefreshAt={forceRefreshAt} />;
}

function TopicById({ id, forceRefreshAt }: { id: number; forceRefreshAt?: number | string }) {
  const topic = useAppSelector((state) => selectTopicById(state, id));
  // Fetch it even if it is stored: others may have replied, liked or edited since.
  const fetch = useFetch(fetchTopicById, { id }, forceRefreshAt);

  if (topic && !fetch.isGone) return <TopicDetail topic={topic} />;
  return <MissingRecord noun="topic" fetch={fetch} />;
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});

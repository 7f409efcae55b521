import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useDebounce } from '#/hooks/useDebounce';
import { useFetch } from '#/hooks/useFetch';
import { usePagedList } from '#/hooks/usePagedList';
import { useParams } from '#/hooks/useParams';
import type { CommunityGroup } from '#/records/community';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { toggleMembership } from '#/store/entities/community/groupFlows';
import { fetchGroup, selectCommunityGroupById } from '#/store/entities/community/groups';
import {
  fetchTopicsByGroupId,
  groupSource,
  selectTopicSource,
  selectTopics,
} from '#/store/entities/community/topics';
import { flattenMentions } from '#/utils/mentions';
import { GroupNameHeader } from '../components/GroupNameHeader';
import { MissingRecord } from '../components/MissingRecord';
import { TOPIC_SEARCH_PLACEHOLDER } from '../constants';
import { FeedControls } from '../feed/FeedControls';
import { TopicList } from '../feed/TopicList';

const SEARCH_DELAY_MS = 300;

function MembershipButton({ group }: { group: CommunityGroup }) {
  const dispatch = useAppDispatch();
  const { run } = useBusy();
  return (
    <Touchable onPress={() => run(() => dispatch(toggleMembership(group)))} style={styles.member}>
      <Text variant="subheading" color={color.textLighter}>
        {group.isJoined ? 'Leave Group' : 'Join Group'}
      </Text>
      <Icon type="image" name={group.isJoined ? 'leave-group' : 'plus-join-group'} />
    </Touchable>
  );
}

function GroupDetail({ group }: { group: CommunityGroup }) {
  const [text, setText] = useState('');
  const q = useDebounce(text, SEARCH_DELAY_MS);
  const source = groupSource(group.id);
  const topics = useAppSelector((state) => selectTopicSource(state, source));
  const orderBy = useAppSelector((state) => selectTopics(state).topicSortBy);
  const filters = useAppSelector((state) => selectTopics(state).topicFilters);
  const commentedByDoctor = filters.hasDoctorComments;
  const query = { source, groupId: group.id, q, orderBy, commentedByDoctor };
  const list = usePagedList(fetchTopicsByGroupId, query, topics);
  // All open group pages share one request state.
  const isReplacing = useIsFocused() && list.isLoading && list.isReplacing && !list.isRefreshing;

  const header = (
    <>
      <Col px="screen" mb={2}>
        <GroupNameHeader imageUri={group.icon} headerText={group.name} />
        <MembershipButton group={group} />
        <SearchBar
          placeholder={TOPIC_SEARCH_PLACEHOLDER}
          value={text}
          onChangeText={(typed) => setText(flattenMentions(typed))}
        />
      </Col>
      <FeedControls title="Topics" filter="hasDoctorComments" onRefresh={() => list.refresh()} />
    </>
  );

  return (
    <Page px={0}>
      <TopicList
        ids={isReplacing ? [] : topics?.allIds}
        query={query}
        list={list}
        header={header}
        bottomSpace={96}
      />
      <Col style={styles.floating}>
        <Button
          title={group.isJoined ? 'Start a new topic' : 'Join this group to post a topic'}
          icon={<Icon name="pencil" size={18} color={palette.white} />}
          disabled={!group.isJoined}
          buttonStyle={[styles.newTopic, !group.isJoined && styles.disabled]}
          onPress={() => navigate('SCREEN_COMMUNITY_NEW_TOPIC', { group })}
        />
        <BottomSafeAreaView />
      </Col>
    </Page>
  );
}

export function GroupDetailScreen() {
  const id = Number(useParams<'SCREEN_GROUP_DETAIL'>()?.groupId);
  const group = useAppSelector((state) => selectCommunityGroupById(state, id));
  const fetch = useFetch(fetchGroup, !group && { id });

  if (group) return <GroupDetail key={id} group={group} />;
  return <MissingRecord noun="group" fetch={fetch} />;
}

const styles = StyleSheet.create({
  member: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing[2],
    minHeight: 44,
    marginTop: -spacing[2],
    marginBottom: spacing[2],
  },
  floating: { position: 'absolute', bottom: spacing[1], alignSelf: 'center', maxWidth: '90%' },
  newTopic: { borderRadius: 24, paddingHorizontal: spacing[6] },
  // Opaque, because topics scroll beneath it.
  disabled: { backgroundColor: palette.blackSecondary },
});

import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Col } from '#/components/elements/layout/Col';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { ListStatus } from '#/components/shared/ListStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { usePagedList } from '#/hooks/usePagedList';
import { useRefreshPage } from '#/hooks/useRefreshPage';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { FEEDS, type Feed, getFeedQuery } from '#/store/entities/community/feeds';
import { fetchExploreGroups, fetchMyGroups, groupLists } from '#/store/entities/community/groups';
import { selectTopicSource } from '#/store/entities/community/topics';
import { refreshRegistry } from '#/store/refreshRegistry';
import { GROUPS_FAILED_TEXT } from '../constants';
import { FeedControls } from './FeedControls';
import { GroupsCarousel } from './GroupsCarousel';
import { TopicList } from './TopicList';

const SECTIONS = {
  HOME: {
    title: 'My Feed',
    groupsTitle: 'My Groups',
    noGroupsText: 'You have not joined any groups yet!',
    groupSource: 'MY_GROUPS',
    fetchGroups: fetchMyGroups,
  },
  EXPLORE: {
    title: 'Trending',
    groupsTitle: 'Top Groups',
    noGroupsText: 'Woohoo! You have joined all the existing groups.',
    groupSource: 'EXPLORE_GROUPS',
    fetchGroups: fetchExploreGroups,
  },
} as const;

/** The Home or Explore tab: a carousel of groups above the topics. */
export function CommunityFeed({ feed }: { feed: Feed }) {
  const { request, filter, tab } = FEEDS[feed];
  const { title, groupsTitle, noGroupsText, groupSource, fetchGroups } = SECTIONS[feed];
  const query = useAppSelector((state) => getFeedQuery(state, feed), shallowEqual);
  const topics = useAppSelector((state) => selectTopicSource(state, feed));
  const groups = useAppSelector(groupLists[groupSource]);
  const topicList = usePagedList(request, query, topics);
  const groupList = usePagedList(fetchGroups, { source: groupSource }, groups);

  const refresh = () => topicList.refresh(feed === 'HOME' ? groupList.refresh : undefined);
  const refreshWhenDue = useEffectEvent(() => inBackground(refresh));
  useRefreshPage(tab);
  useEffect(() => {
    refreshRegistry.setPersistedActions(tab, [() => refreshWhenDue()]);
    return () => refreshRegistry.setPersistedActions(tab, []);
  }, [tab]);

  const header = (
    <>
      <Row.LR pl="screen" pr={2} mt={2}>
        <SectionTitle aria-level={1} text={groupsTitle} />
        <ButtonLink title="See all" onPress={() => navigate('SCREEN_COMMUNITY_MANAGE_GROUP')} />
      </Row.LR>
      {groups.data.length > 0 ? (
        <GroupsCarousel groups={groups.data} />
      ) : (
        <Col px="screen" style={styles.noGroups}>
          <ListStatus
            isSection
            list={groupList}
            isEmpty
            emptyText={noGroupsText}
            failedText={GROUPS_FAILED_TEXT}
          />
        </Col>
      )}
      <FeedControls
        title={query.q ? 'Search Results' : title}
        filter={filter}
        // Beside the longer title it would need a line of its own.
        onRefresh={query.q ? undefined : refresh}
      />
    </>
  );

  return (
    <Page px={0}>
      <TopicList
        ids={topics?.allIds}
        query={query}
        list={topicList}
        header={header}
        onRefresh={refresh}
      />
    </Page>
  );
}

// As high as the carousel, so that the feed does not move when the groups arrive.
const styles = StyleSheet.create({ noGroups: { justifyContent: 'center', minHeight: 128 } });

import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/Col';
import { ListStatus } from '#/components/shared/ListStatus';
import { MESSAGES } from '#/constants/messages';
import { screenPadding } from '#/constants/theme';
import type { PagedList } from '#/hooks/usePagedList';
import { useAppSelector } from '#/store';
import type { FeedArgs } from '#/store/entities/community/topics';
import type { Topic } from '#/store/entities/community/types';
import { getIsEmployee } from '#/store/entities/users/auth';
import type { RecordId } from '#/store/schema';
import { useSelection } from '../components/useSelection';
import { TOPICS_FAILED_TEXT } from '../constants';
import { MenuActionsModal } from '../moderation/MenuActionsModal';
import { TopicListItem } from './TopicListItem';
import { TopicSkeleton } from './TopicSkeleton';

function getEmptyText({ q, commentedByDoctor }: FeedArgs, isEmployee: boolean) {
  const texts = MESSAGES.GroupDetailScreen;
  if (q) return texts.noTopicMatchSearch;
  if (!commentedByDoctor) return undefined;
  return isEmployee ? texts.noTopicRepliedByProvider : texts.noTopicCommentedByDoctor;
}

type TopicListProps = {
  ids: RecordId[] | undefined;
  query: FeedArgs;
  list: PagedList;
  header: ReactElement;
  onRefresh: () => void;
  /** Room below the last row, for a floating button. */
  bottomSpace?: number;
};

/** The paged topics of a feed or group, with their actions menu. */
export function TopicList({
  ids = [],
  query,
  list,
  header,
  onRefresh,
  bottomSpace,
}: TopicListProps) {
  const isEmployee = useAppSelector(getIsEmployee);
  const menu = useSelection<Topic>();
  const scroller = useRef<LegendListRef>(null);

  // The feeds' search field stays on screen, however far she has scrolled.
  useEffect(() => {
    if (query.q) scroller.current?.scrollToOffset({ offset: 0, animated: false });
  }, [query.q]);

  return (
    <>
      <LegendList
        ref={scroller}
        data={ids}
        keyExtractor={String}
        recycleItems={false}
        estimatedItemSize={220}
        drawDistance={800}
        renderItem={({ item }) => (
          <Col px="screen">
            <TopicListItem topicId={item} onPressThreeDots={menu.open} />
          </Col>
        )}
        ListHeaderComponent={header}
        ListFooterComponent={
          <Col px="screen" style={{ paddingBottom: bottomSpace ?? screenPadding }}>
            <ListStatus
              list={list}
              isEmpty={ids.length === 0}
              emptyText={getEmptyText(query, isEmployee)}
              failedText={TOPICS_FAILED_TEXT}
              placeholder={<TopicSkeleton />}
            />
          </Col>
        }
        refreshing={list.isRefreshing}
        onRefresh={onRefresh}
        onEndReached={list.loadMore}
        onEndReachedThreshold={2}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.list}
      />
      {menu.item && <MenuActionsModal item={menu.item} isOpen={menu.isOpen} onClose={menu.close} />}
    </>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });

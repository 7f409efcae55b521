import type { LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useRef } from 'react';
import { MESSAGES } from '#/constants/messages';
import type { Topic } from '#/records/community';
import type { RecordId } from '#/records/RecordId';
import { useAppSelector } from '#/store';
import type { FeedArgs } from '#/store/entities/community/topics';
import { getIsEmployee } from '#/store/entities/users/auth';
import { PagedRows, type PagedRowsProps } from '../components/PagedRows';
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

type TopicListProps = Pick<PagedRowsProps, 'list' | 'header' | 'onRefresh' | 'bottomSpace'> & {
  ids: RecordId[] | undefined;
  query: FeedArgs;
};

/** The paged topics of a feed or group, with their actions menu. */
export function TopicList({ ids = [], query, ...rows }: TopicListProps) {
  const isEmployee = useAppSelector(getIsEmployee);
  const menu = useSelection<Topic>();
  const scroller = useRef<LegendListRef>(null);

  // Another search, sort or filter shows its first topics, also in the feed that is out of sight.
  const queryJson = JSON.stringify(query);
  useEffect(() => {
    if (queryJson) scroller.current?.scrollToOffset({ offset: 0, animated: false });
  }, [queryJson]);

  return (
    <>
      <PagedRows
        ref={scroller}
        ids={ids}
        renderRow={(id) => <TopicListItem topicId={id} onPressThreeDots={menu.open} />}
        emptyText={getEmptyText(query, isEmployee)}
        failedText={TOPICS_FAILED_TEXT}
        placeholder={<TopicSkeleton />}
        {...rows}
      />
      {menu.item && <MenuActionsModal item={menu.item} isOpen={menu.isOpen} onClose={menu.close} />}
    </>
  );
}

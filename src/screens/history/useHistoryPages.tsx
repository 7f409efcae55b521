import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { ListStatus } from '#/components/shared/ListStatus';
import { type ListRequest, usePagedList } from '#/hooks/usePagedList';
import type { SourceView } from '#/store/sources';

/** A history list's search, paging and states. */
export function useHistoryPages<Search extends object>(
  request: ListRequest<Search & { source: 'HISTORY_PAGE' }>,
  source: SourceView<object>,
  initial: Search,
  emptyText = 'No Items',
) {
  const [search, setSearch] = useState(initial);
  const query = { ...search, source: 'HISTORY_PAGE' as const };
  // It also reloads on focus: editing a cycle changes its neighbours and the logs.
  const pages = usePagedList(request, query, source, useIsFocused());
  const status = (
    <ListStatus
      list={pages}
      isEmpty={source.data.length === 0}
      emptyText={emptyText}
      failedText="We couldn't load your history."
    />
  );

  return {
    find: (change: Partial<Search>) => setSearch((before) => ({ ...before, ...change })),
    /** Props for the list component. A failed search is reported above the previous one's rows. */
    list: {
      refreshing: pages.isRefreshing,
      onRefresh: () => pages.refresh(),
      onEndReached: pages.loadMore,
      contentContainerStyle: { flexGrow: 1 },
      ListHeaderComponentStyle: source.data.length === 0 ? { flexGrow: 1 } : undefined,
      ListHeaderComponent: pages.isReplacing ? status : undefined,
      ListFooterComponent: (
        <>
          {!pages.isReplacing && status}
          <BottomSafeAreaView />
        </>
      ),
    },
  };
}

import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Loading } from '#/components/elements/Loading';
import { Text } from '#/components/elements/Text';
import { TryAgain } from '#/components/elements/TryAgain';
import { color } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch } from '#/store';
import type { Paginator } from '#/store/sources';
import type { AppThunk } from '#/store/ThunkApi';

type Page = { source: 'HISTORY_PAGE'; page: number; isLoadMore: boolean };
type Request<Search> = ((args: Search & Page) => AppThunk<Promise<unknown>>) & {
  typePrefix: string;
};

type EmptyProps = { text: string; loading: boolean; error?: string | null; onRetry: () => void };

/** A list's loading, failed or empty state. */
function Empty({ text, loading, error, onRetry }: EmptyProps) {
  if (loading) return <Loading my={7} />;
  if (error) return <TryAgain text="We can't read your history at the moment." onPress={onRetry} />;
  return (
    <Text textAlign="center" color={color.textSecondary} my={7}>
      {text}
    </Text>
  );
}

/**
 * Paginates a history list: loads page 1 when the search changes, and the next page at the end of
 * the list.
 */
export function useHistoryPages<Search extends object>(
  request: Request<Search>,
  paginator: Paginator | undefined,
  initial: Search,
  emptyText = 'No Items',
) {
  const dispatch = useAppDispatch();
  const { loading = false, error } = useRequestState(request);
  const [search, setSearch] = useState(initial);
  const isFocused = useIsFocused();

  // Also reload on focus: editing a cycle changes its neighbours and the logs.
  useEffect(() => {
    if (!isFocused) return;
    dispatch(request({ ...search, source: 'HISTORY_PAGE', page: 1, isLoadMore: false }));
  }, [dispatch, request, search, isFocused]);

  const append = (page: number) =>
    dispatch(request({ ...search, source: 'HISTORY_PAGE', page, isLoadMore: true }));

  /** Changes the search, or reloads it when called without changes. */
  const find = (change: Partial<Search> = {}) => setSearch((before) => ({ ...before, ...change }));

  return {
    find,
    /** After a deletion the next page's first row moves up, and would otherwise be skipped. */
    refill: () => {
      if (paginator?.nextPage) append(paginator.currentPage);
    },
    /** Props for the list component. */
    list: {
      refreshing: loading,
      onRefresh: () => find(),
      onEndReached: () => {
        if (paginator?.nextPage && !loading) append(paginator.nextPage);
      },
      ListEmptyComponent: (
        <Empty text={emptyText} loading={loading} error={error} onRetry={() => find()} />
      ),
    },
  };
}

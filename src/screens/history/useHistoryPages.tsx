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

/** What stands in a list without rows: they are on their way, could not be read, or there are none. */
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
 * One of her histories, page by page: the first one whenever she looks for something else, the next
 * as she reaches the list's end.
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

  useEffect(() => {
    dispatch(request({ ...search, source: 'HISTORY_PAGE', page: 1, isLoadMore: false }));
  }, [dispatch, request, search]);

  /** Looks for something else, or without a change for the same once more. */
  const find = (change: Partial<Search> = {}) => setSearch((before) => ({ ...before, ...change }));

  return {
    find,
    /** For the list that draws them. */
    list: {
      refreshing: loading,
      onRefresh: () => find(),
      onEndReached: () => {
        const page = paginator?.nextPage;
        if (!page || loading) return;
        dispatch(request({ ...search, source: 'HISTORY_PAGE', page, isLoadMore: true }));
      },
      ListEmptyComponent: (
        <Empty text={emptyText} loading={loading} error={error} onRetry={() => find()} />
      ),
    },
  };
}

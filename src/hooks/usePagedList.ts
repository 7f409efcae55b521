import { useEffect, useState } from 'react';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch } from '#/store';
import type { AppThunk, PageArgs } from '#/store/ThunkApi';

type ListRequest<Query> = ((args: Query & PageArgs) => AppThunk<Promise<unknown>>) & {
  typePrefix: string;
};

type ListSource = { paginator?: { nextPage: number }; lastRequestAt?: number };

export type PagedList = ReturnType<typeof usePagedList>;

/** Fetches the first page whenever the query changes, and further pages on request. */
export function usePagedList<Query extends object>(
  request: ListRequest<Query>,
  query: Query,
  source: ListSource | undefined,
  isEnabled = true,
) {
  const dispatch = useAppDispatch();
  const { loading = false, error, firstPage = true } = useRequestState(request);
  const [isPulled, setIsPulled] = useState(false);
  // Compared by value, so that callers can pass an object literal.
  const queryJson = JSON.stringify(query);

  useEffect(() => {
    if (isEnabled) dispatch(request({ ...JSON.parse(queryJson), page: 1, isLoadMore: false }));
  }, [dispatch, request, queryJson, isEnabled]);

  const load = (page = 1) => dispatch(request({ ...query, page, isLoadMore: page > 1 }));
  const nextPage = source?.paginator?.nextPage;

  async function refresh(before?: () => Promise<unknown>) {
    setIsPulled(true);
    await before?.();
    await load();
    setIsPulled(false);
  }

  return {
    isLoading: loading || (!error && source?.lastRequestAt === undefined),
    isFirstPage: firstPage,
    hasFailed: Boolean(error) && !loading,
    isRefreshing: isPulled,
    refresh,
    /** Like `refresh`, without its spinner. */
    reload: () => load(),
    retry: () => load(firstPage ? 1 : nextPage || 1),
    loadMore() {
      // The failure notice changes the list's height, which would request the page again and again.
      if (nextPage && !loading && !error) load(nextPage);
    },
  };
}

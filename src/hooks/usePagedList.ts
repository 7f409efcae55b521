import { useEffect, useState } from 'react';
import { useRequestState } from '#/hooks/useRequestState';
import { useReturn } from '#/hooks/useReturn';
import { useAppDispatch } from '#/store';
import { inBackground } from '#/store/background';
import { isLoading } from '#/store/isLoading';
import type { AppThunk, PageArgs } from '#/store/ThunkApi';

type ListPaginator = { nextPage: number; totalItems?: number };
type Response = { payload?: { paginator?: ListPaginator } };
export type ListRequest<Query> = ((args: Query & PageArgs) => AppThunk<Promise<Response>>) & {
  typePrefix: string;
};

type ListSource = { paginator?: ListPaginator; lastRequestAt?: number };

/** An older list is updated when she returns to it. */
const FRESH_SECONDS = 60;

export type PagedList = ReturnType<typeof usePagedList>;

/**
 * Fetches the first page whenever the query changes, and further pages on request. When she returns
 * to an old list, its first page is fetched again, and the other rows stay.
 */
export function usePagedList<Query extends object>(
  request: ListRequest<Query>,
  query: Query,
  source: ListSource | undefined,
  isEnabled = true,
) {
  const dispatch = useAppDispatch();
  const { loading = false, error, firstPage = true, isLoadMore = false } = useRequestState(request);
  const [isPulled, setIsPulled] = useState(false);
  // Compared by value, so that callers can pass an object literal.
  const queryJson = JSON.stringify(query);

  useEffect(() => {
    if (isEnabled) dispatch(request({ ...JSON.parse(queryJson), page: 1, isLoadMore: false }));
  }, [dispatch, request, queryJson, isEnabled]);

  const load = (page = 1, isLoadMore = false) => dispatch(request({ ...query, page, isLoadMore }));
  const { nextPage, totalItems = 0 } = source?.paginator ?? {};

  /** Fetches the first page, unless that is under way, and keeps the rows of later pages. */
  const update = () =>
    inBackground(() => dispatch((_, getState) => !isLoading(getState(), request) && load(1, true)));

  useReturn(() => {
    // Negative once a fast clock has been put right.
    const age = Date.now() / 1000 - (source?.lastRequestAt ?? 0);
    if (isEnabled && Math.abs(age) > FRESH_SECONDS) update();
  });

  async function loadNext(page: number) {
    const { payload } = await load(page, true);
    const total = payload?.paginator?.totalItems ?? totalItems;
    // Others have deleted rows, so that some have moved to the page before.
    if (total < totalItems && page > 1) await load(page - 1, true);
  }

  /** Also sends the requests for what stands above the list. */
  async function refresh(header?: () => Promise<unknown>) {
    setIsPulled(true);
    await Promise.all([header?.(), load()]);
    setIsPulled(false);
  }

  return {
    isLoading: loading || (!error && source?.lastRequestAt === undefined),
    isLoadingMore: loading && !firstPage,
    /** Whether the latest request replaces the rows shown, or adds to them. */
    isReplacing: !isLoadMore,
    hasFailed: Boolean(error) && !loading,
    isRefreshing: isPulled,
    refresh,
    /** Like `refresh`, without its spinner. */
    reload: () => load(),
    update,
    retry: () => load(firstPage ? 1 : nextPage || 1, isLoadMore),
    loadMore() {
      // The failure notice changes the list's height, which would request the page again and again.
      if (nextPage && !loading && !error) loadNext(nextPage);
    },
  };
}

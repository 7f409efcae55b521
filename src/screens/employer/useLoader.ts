import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

type Paging = { page: number; isLoadMore: boolean };
type Load = (paging: Paging) => Promise<{ meta: { requestStatus: string } }> | undefined;

type Options = {
  /** What is asked for; a change loads the first page again. */
  query?: string | number;
  nextPage?: number;
  reloadsOnFocus?: boolean;
};

type Outcome = Pick<Options, 'query'> & { page: number; hasFailed: boolean };

export type Loader = ReturnType<typeof useLoader>;

/** Runs a screen's request and tracks the latest one. `load` may return nothing to skip it. */
export function useLoader(load: Load, { query, nextPage, reloadsOnFocus }: Options = {}) {
  const isActive = useIsFocused() || !reloadsOnFocus;
  const [outcome, setOutcome] = useState<Outcome>();
  const latest = useRef(0);

  async function loadPage(page: number) {
    latest.current += 1;
    const request = latest.current;
    setOutcome(undefined);
    const result = await load({ page, isLoadMore: page > 1 });
    const hasFailed = result?.meta.requestStatus === 'rejected';
    if (latest.current === request) setOutcome({ query, page, hasFailed });
  }

  const loadFirstPage = useEffectEvent((_query: Options['query']) => loadPage(1));
  useEffect(() => {
    if (isActive) loadFirstPage(query);
  }, [isActive, query]);

  const isLoading = !outcome || outcome.query !== query;
  const hasFailed = !isLoading && outcome.hasFailed;
  return {
    isLoading,
    hasFailed,
    retry: () => loadPage(outcome?.page ?? 1),
    /** Pull to refresh and paging, for a `FlatList`. */
    listProps: {
      refreshing: false,
      onRefresh: () => loadPage(1),
      onEndReachedThreshold: 1,
      onEndReached() {
        if (nextPage && !isLoading && !hasFailed) loadPage(nextPage);
      },
    },
  };
}

import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchNfwInsights,
  getInsightList,
  type InsightSource,
} from '#/store/entities/employer/nfwInsights';
import type { InsightType } from '#/store/entities/employer/types';
import { useLoader } from '../useLoader';
import { useSearch } from '../useSearch';

/** A searchable, paged list of the sections that have insights of this type. */
export function useInsightList(source: InsightSource, type?: InsightType) {
  const dispatch = useAppDispatch();
  const list = useAppSelector((state) => getInsightList(state, source, type));
  const { search, field } = useSearch('Search for an insight...');
  const loader = useLoader(
    (paging) => dispatch(fetchNfwInsights({ source, ...paging, type, search })),
    { query: `${type}/${search}`, nextPage: list.nextPage },
  );
  // An insight leaves the saved list as soon as she unsaves it.
  const sections = list.sections
    .map(({ items = [], ...section }) => ({
      ...section,
      items: items.filter(({ isSaved }) => type !== 'saved' || isSaved !== false),
    }))
    .filter(({ items }) => items.length > 0);

  return { sections, search, field, loader };
}

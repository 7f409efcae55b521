import { usePagedList } from '#/hooks/usePagedList';
import type { InsightType } from '#/records/employer';
import { useAppSelector } from '#/store';
import {
  fetchNfwInsights,
  getInsightList,
  type InsightSource,
} from '#/store/entities/employer/nfwInsights';
import { useSearch } from '../useSearch';

/** A searchable, paged list of the sections that have insights of this type. */
export function useInsightList(source: InsightSource, type?: InsightType) {
  const stored = useAppSelector((state) => getInsightList(state, source, type));
  const { search, field } = useSearch('Search for an insight...');
  const list = usePagedList(fetchNfwInsights[source], { type, search }, stored);
  // An insight leaves the saved list as soon as she unsaves it.
  const sections = stored.sections
    .map(({ items = [], ...section }) => ({
      ...section,
      items: items.filter(({ isSaved }) => type !== 'saved' || isSaved !== false),
    }))
    .filter(({ items }) => items.length > 0);

  return { sections, search, field, list };
}

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { ListLoading } from '#/components/elements/status/ListLoading';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { spacing } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import { cleanNfwAllInsights, itemsOf } from '#/store/entities/employer/nfwInsights';
import { SearchPage } from '../components/SearchPage';
import { useColumnCount } from '../useColumnCount';
import { InsightCard } from './InsightCard';
import { useInsightList } from './useInsightList';

/** All insights in one grid. */
export function NFWInsightCategoriesScreen() {
  const dispatch = useAppDispatch();
  const columns = useColumnCount();
  const { sections, search, field, list } = useInsightList('ALL_INSIGHTS');
  // The next visit starts without a search, so it must not show these results.
  useEffect(
    () => () => {
      dispatch(cleanNfwAllInsights());
    },
    [dispatch],
  );

  return (
    <SearchPage title="Insights" search={search} field={field}>
      <View style={styles.grid}>
        <PagedFlatList
          list={list}
          data={itemsOf(sections)}
          key={columns}
          numColumns={columns}
          renderItem={({ item }) => (
            <FadeIn style={[styles.cell, { width: `${100 / columns}%` }]}>
              <InsightCard insight={item} style={styles.square} />
            </FadeIn>
          )}
          emptyText={search && 'No insights found'}
          placeholder={
            <View style={styles.placeholder}>
              <ListLoading isGrid />
            </View>
          }
          failedText="We couldn't load the insights."
        />
      </View>
    </SearchPage>
  );
}

const styles = StyleSheet.create({
  /** Not the list's own style, which browsers also apply to its refresh control. */
  grid: { flex: 1, marginHorizontal: -spacing[4] / 2 },
  cell: { padding: spacing[4] / 2 },
  placeholder: { paddingHorizontal: spacing[4] / 2 },
  square: { aspectRatio: 1 },
});

import { useEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { spacing } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import { cleanNfwAllInsights, itemsOf } from '#/store/entities/employer/nfwInsights';
import { FadeIn } from '../components/FadeIn';
import { LoadStatus } from '../components/LoadStatus';
import { SearchPage } from '../components/SearchPage';
import { InsightCard } from './InsightCard';
import { useInsightList } from './useInsightList';

/** All insights in one grid. */
export function NFWInsightCategoriesScreen() {
  const dispatch = useAppDispatch();
  const { sections, search, field, loader } = useInsightList('ALL_INSIGHTS');
  // The next visit starts without a search, so it must not show these results.
  useEffect(
    () => () => {
      dispatch(cleanNfwAllInsights());
    },
    [dispatch],
  );

  return (
    <SearchPage title="Insights" search={search} field={field}>
      <FlatList
        {...loader.listProps}
        data={itemsOf(sections)}
        numColumns={2}
        keyboardShouldPersistTaps="handled"
        style={styles.grid}
        renderItem={({ item }) => (
          <FadeIn style={styles.cell}>
            <InsightCard insight={item} style={styles.square} />
          </FadeIn>
        )}
        ListFooterComponent={
          <LoadStatus
            loader={loader}
            subject="The insights"
            isEmpty={sections.length === 0}
            empty={search ? 'No insights found' : undefined}
          />
        }
      />
    </SearchPage>
  );
}

const styles = StyleSheet.create({
  grid: { marginHorizontal: -spacing[4] / 2 },
  cell: { width: '50%', padding: spacing[4] / 2 },
  square: { aspectRatio: 1 },
});

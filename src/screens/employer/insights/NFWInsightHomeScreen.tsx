import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Col } from '#/components/elements/layout/Col';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Screen } from '#/components/elements/layout/Screen';
import { Strip } from '#/components/elements/lists/Strip';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { ListLoading } from '#/components/elements/status/ListLoading';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { SectionTitle } from '#/components/shared/SectionTitle';
import type { IconName } from '#/constants/IconName';
import { screenPadding, spacing } from '#/constants/theme';
import type { InsightType } from '#/records/employer';
import { navigate } from '#/routing/navigate';
import { GetCareHeader } from '../components/GetCareHeader';
import { ToggleChip } from '../components/ToggleChip';
import { InsightStrip } from './InsightCard';
import { useInsightList } from './useInsightList';

type Filter = { label: string; value: InsightType; icon?: IconName; selectedIcon?: IconName };

const INSIGHT_CATEGORY_LIST: Filter[] = [
  { label: 'Discover', value: 'discover' },
  { label: 'Saved', value: 'saved', icon: 'saved', selectedIcon: 'saved-white' },
  { label: 'Recent', value: 'recent', icon: 'recent', selectedIcon: 'recent-white' },
];

export function NFWInsightHomeScreen() {
  const [type, setType] = useState<InsightType>('discover');
  const { sections, search, field, list } = useInsightList('INSIGHT_HOME', type);
  const hint = type === 'saved' ? 'Insights that you save will show here' : undefined;

  return (
    <Col.X>
      <Wallpaper />
      <GetCareHeader
        title="Insights"
        description="Educational content tailored to your profile & interests"
        search={field}
      />
      <Screen unsafe>
        <FadeIn style={styles.filters}>
          <Strip>
            {INSIGHT_CATEGORY_LIST.map(({ label, value, icon, selectedIcon }) => (
              <ToggleChip
                key={value}
                title={label}
                isSelected={value === type}
                icon={value === type ? selectedIcon : icon}
                onPress={() => setType(value)}
              />
            ))}
            <ToggleChip
              title="All Categories"
              onPress={() => navigate('SCREEN_NFW_INSIGHT_CATEGORIES')}
            />
          </Strip>
        </FadeIn>
        <PagedFlatList
          list={list}
          data={sections}
          initialNumToRender={2}
          maxToRenderPerBatch={1}
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <FadeIn>
              <SectionTitle mb={0} text={item.name} />
              <InsightStrip insights={item.items} />
            </FadeIn>
          )}
          emptyText={search ? 'No insights found' : hint}
          placeholder={<ListLoading isGrid />}
          failedText="We couldn't load the insights."
        />
      </Screen>
    </Col.X>
  );
}

const styles = StyleSheet.create({
  filters: { paddingHorizontal: screenPadding, paddingTop: spacing[1] },
  list: { paddingHorizontal: screenPadding, paddingBottom: spacing[2] },
});

import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Col } from '#/components/elements/Col';
import type { IconName } from '#/components/elements/icon/IconName';
import { Screen } from '#/components/elements/Screen';
import { Strip } from '#/components/elements/Strip';
import { Wallpaper } from '#/components/elements/Wallpaper';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { screenPadding, spacing } from '#/constants/theme';
import { navigate } from '#/navigation/navigate';
import type { InsightType } from '#/store/entities/employer/types';
import { FadeIn } from '../components/FadeIn';
import { GetCareHeader } from '../components/GetCareHeader';
import { LoadStatus } from '../components/LoadStatus';
import { ToggleChip } from '../components/ToggleChip';
import { InsightStrip } from './InsightCard';
import { useInsightList } from './useInsightList';

type Filter = { label: string; value: InsightType; icon?: IconName; selectedIcon?: IconName };

const FILTERS: Filter[] = [
  { label: 'Discover', value: 'discover' },
  { label: 'Saved', value: 'saved', icon: 'saved', selectedIcon: 'saved-white' },
  { label: 'Recent', value: 'recent', icon: 'recent', selectedIcon: 'recent-white' },
];

export function NFWInsightHomeScreen() {
  const [type, setType] = useState<InsightType>('discover');
  const { sections, search, field, loader } = useInsightList('INSIGHT_HOME', type);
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
        <Col px="screen" pt={1}>
          <Strip>
            {FILTERS.map(({ label, value, icon, selectedIcon }) => (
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
        </Col>
        <FlatList
          {...loader.listProps}
          data={sections}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.list}
          renderItem={({ item }) => (
            <FadeIn>
              <SectionTitle mb={0} text={item.name} />
              <InsightStrip insights={item.items} />
            </FadeIn>
          )}
          ListFooterComponent={
            <LoadStatus
              loader={loader}
              subject="The insights"
              isEmpty={sections.length === 0}
              empty={search ? 'No insights found' : hint}
            />
          }
        />
      </Screen>
    </Col.X>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: screenPadding, paddingBottom: spacing[2] },
});

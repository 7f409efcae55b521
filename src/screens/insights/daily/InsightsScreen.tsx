import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Page } from '#/components/elements/layout/Page';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { useAppSelector } from '#/store';
import { fetchInsights, getInsightSlides, getInsights } from '#/store/entities/insights/insights';
import { InsightDeck } from './InsightDeck';

const GRADIENT = [palette.cream, `${palette.cream}00`] as const;

export function InsightsScreen() {
  const groups = useAppSelector(getInsights);
  const slides = useAppSelector(getInsightSlides);

  const { isLoading, hasFailed, retry } = useFetch(fetchInsights, {});

  useEffect(() => trackCustomAttributesDateTimeMoE('INSIGHTS_VIEW'), []);

  return (
    <Page unsafe={false} px={0} gradientColors={GRADIENT}>
      <View style={styles.header}>
        <Text variant="title" style={styles.title} text="Custom Daily Insights" />
        <Icon type="image" name="insight-top-right-icons" size={100} />
      </View>
      {hasFailed && <TryAgain text="We couldn't load your insights." onPress={retry} />}
      {groups.length > 0 && <InsightDeck groups={groups} slides={slides} />}
      {groups.length === 0 && isLoading && <ScreenLoading />}
      {groups.length === 0 && !isLoading && !hasFailed && (
        <Text textAlign="center" color={color.textSecondary} ma={5}>
          Log a symptom to get your first insights.
        </Text>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[5],
    paddingHorizontal: screenPadding,
    paddingTop: spacing[2],
  },
  title: { flex: 1 },
});

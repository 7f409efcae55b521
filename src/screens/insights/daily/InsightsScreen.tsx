import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Page } from '#/components/elements/layout/Page';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { palette, screenPadding, spacing } from '#/constants/theme';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useFetch } from '#/hooks/useFetch';
import { useToday } from '#/hooks/useToday';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { useAppSelector } from '#/store';
import { fetchInsights, getInsightSlides, getInsights } from '#/store/entities/insights/insights';
import { InsightDeck } from './InsightDeck';

const GRADIENT = [palette.cream, `${palette.cream}00`] as const;

export function InsightsScreen() {
  const groups = useAppSelector(getInsights);
  const slides = useAppSelector(getInsightSlides);

  // The tips change with the day and with her method.
  const trigger = `${useToday(() => true)} ${useContMethodKey()}`;
  const { isLoading, hasFailed, retry } = useFetch(fetchInsights, {}, trigger);

  useEffect(() => trackCustomAttributesDateTimeMoE('INSIGHTS_VIEW'), []);

  return (
    <Page unsafe={false} px={0} gradientColors={GRADIENT}>
      <View style={styles.header}>
        <Text variant="title" style={styles.title} text="Custom Daily Insights" />
        <Icon type="image" name="insight-top-right-icons" size={100} />
      </View>
      {hasFailed && (
        <StatusNote
          picture={groups.length > 0 ? undefined : 'cloud-off'}
          text="We couldn't load your insights."
          onRetry={retry}
        />
      )}
      {groups.length > 0 && <InsightDeck groups={groups} slides={slides} />}
      {groups.length === 0 && isLoading && <ScreenLoading />}
      {groups.length === 0 && !isLoading && !hasFailed && (
        <StatusNote picture="plant" text="Log a symptom to get your first insights." />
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

import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Page } from '#/components/elements/layout/Page';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { Text } from '#/components/elements/text/Text';
import { RetryRead } from '#/components/shared/RetryRead';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchInsights, getInsightSlides, getInsights } from '#/store/entities/insights/insights';
import { InsightDeck } from './InsightDeck';

const GRADIENT = [palette.cream, `${palette.cream}00`] as const;

export function InsightsScreen() {
  const dispatch = useAppDispatch();
  const groups = useAppSelector(getInsights);
  const slides = useAppSelector(getInsightSlides);

  useEffect(() => {
    trackCustomAttributesDateTimeMoE('INSIGHTS_VIEW');
    dispatch(fetchInsights());
  }, [dispatch]);

  return (
    <Page unsafe={false} px={0} gradientColors={GRADIENT}>
      <View style={styles.header}>
        <Text variant="title" style={styles.title} text="Custom Daily Insights" />
        <Icon type="image" name="insight-top-right-icons" size={100} />
      </View>
      <RetryRead request={fetchInsights} read={fetchInsights()} what="your insights" />
      {groups.length > 0 ? <InsightDeck groups={groups} slides={slides} /> : <NoInsights />}
    </Page>
  );
}

function NoInsights() {
  const { loading = true, error } = useRequestState(fetchInsights);

  if (loading) return <ScreenLoading />;
  if (error) return null;
  return (
    <Text textAlign="center" color={color.textSecondary} ma={5}>
      Log a symptom to get your first insights.
    </Text>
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

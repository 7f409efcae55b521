import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { ProgressCircleCard } from '#/components/elements/cards/ProgressCircleCard';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { RetryLoad } from '#/components/shared/RetryLoad';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, screenPadding } from '#/constants/theme';
import type { JourneyStat } from '#/records/journeys';
import { useAppSelector } from '#/store';
import { getShowsPeriods, selectJourneys } from '#/store/entities/journeys/journeys';
import { loadRecentStats, loadStats } from '#/store/tracking/trackerRequests';
import { getStatColorByIndex } from '#/utils/colors';

const getStatProgress = ({ data }: JourneyStat, denominator: number) =>
  denominator === 0 ? 0 : (data.value / denominator) * 100;

/** Adherence statistics, recent and all-time. */
export function JourneyStats() {
  const [isAllTime, setIsAllTime] = useState(true);
  const showsPeriods = useAppSelector(getShowsPeriods);
  const stats = useAppSelector((state) =>
    isAllTime ? selectJourneys(state).statsAllTime : selectJourneys(state).statsSinceLastMonth,
  );

  return (
    <View>
      <Row.LR style={styles.head}>
        <SectionTitle>My Journey</SectionTitle>
        <Row style={styles.spans}>
          <ToggleButton
            size="normal"
            title={showsPeriods ? 'Last 90 days' : 'Last 30 days'}
            selected={!isAllTime}
            onPress={() => setIsAllTime(false)}
          />
          <ToggleButton
            size="normal"
            title="All-time"
            selected={isAllTime}
            onPress={() => setIsAllTime(true)}
          />
        </Row>
      </Row.LR>
      {stats?.length === 0 && (
        <Text color={color.textSecondary}>Nothing to count yet. Each log adds to it.</Text>
      )}
      {isAllTime ? (
        <RetryLoad load={loadStats} what="your statistics" />
      ) : (
        <RetryLoad load={loadRecentStats} what="your statistics" />
      )}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={[styles.cards, !stats && styles.placeholder]}
        contentContainerStyle={styles.row}
      >
        {stats?.map((stat, index) => (
          <ProgressCircleCard
            key={stat.label}
            label={stat.label}
            amount={stat.data.value}
            unit={stat.data.caption}
            description={stat.description}
            color={stat.color ?? getStatColorByIndex(index)}
            symbol={
              stat.isShowSymbol && stat.fullRingSymbol
                ? `yourney-${stat.fullRingSymbol}`
                : undefined
            }
            progress={getStatProgress(
              stat,
              isAllTime ? stat.allTimeDenominator : stat.monthlyDenominator,
            )}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  /** At large font sizes the range options wrap below the title. */
  head: { flexWrap: 'wrap' },
  spans: { flexShrink: 1, flexWrap: 'wrap', columnGap: 8 },
  /** Scroll edge to edge. */
  cards: { marginHorizontal: -screenPadding },
  /** Matches the height of the loaded cards. */
  placeholder: { height: 184 },
  row: { paddingHorizontal: screenPadding - 4 },
});

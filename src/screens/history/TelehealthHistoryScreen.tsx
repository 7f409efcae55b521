import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Page } from '#/components/elements/layout/Page';
import { HorizontalOptions } from '#/components/elements/pickers/HorizontalOptions';
import { screenPadding, spacing } from '#/constants/theme';
import { TRACK_VALUES } from '#/constants/trackers';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useParams } from '#/hooks/useParams';
import { navigate } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import { getTracksBoth } from '#/store/entities/users/auth';
import { HistoryOrders } from './HistoryOrders';
import { HistoryUserActivityLog } from './HistoryUserActivityLog';
import { HistoryUserSymptomLogs } from './HistoryUserSymptomLogs';

const HORIZONTAL_OPTIONS = {
  LOGS: { label: 'Logs', value: 'Logs', key: 1 },
  PERIOD_CYCLE: { label: 'Period Cycle', value: 'Period', key: 4 },
  SYMTOMS: { label: 'Symptoms', value: 'Symptoms', key: 2 },
  ORDERS: { label: 'Orders', value: 'Orders', key: 3 },
};
const { LOGS, PERIOD_CYCLE, SYMTOMS, ORDERS } = HORIZONTAL_OPTIONS;

/** Tabs for the log and order histories. */
export function TelehealthHistoryScreen() {
  const params = useParams<'SCREEN_TELEHEALTH_HISTORY'>();
  const [selectedCategory, setSelectedCategory] = useState(params?.selectedCategory ?? LOGS.value);

  const tracksBoth = useAppSelector(getTracksBoth);
  const tracksPeriods = useContMethodKey() === TRACK_VALUES.PERIOD || tracksBoth;

  return (
    <Page style={styles.content}>
      <HorizontalOptions
        categories={[LOGS, ...(tracksPeriods ? [PERIOD_CYCLE] : []), SYMTOMS, ORDERS]}
        selectedCategory={selectedCategory}
        onPress={(value) => {
          if (value === PERIOD_CYCLE.value) navigate('STACK_CYCLE_HISTORY');
          else setSelectedCategory(value);
        }}
        style={styles.tabs}
        contentContainerStyle={styles.row}
      />
      <HistoryUserActivityLog isVisible={selectedCategory === LOGS.value} />
      <HistoryUserSymptomLogs isVisible={selectedCategory === SYMTOMS.value} />
      <HistoryOrders isVisible={selectedCategory === ORDERS.value} />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing[2] },
  /** Scroll edge to edge. */
  tabs: { flexGrow: 0, flexShrink: 0, marginHorizontal: -screenPadding },
  row: { paddingHorizontal: screenPadding - spacing[1] },
});

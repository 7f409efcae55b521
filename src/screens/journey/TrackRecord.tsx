import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Text } from '#/components/elements/text/Text';
import { RetryLoad } from '#/components/shared/RetryLoad';
import { METHOD_ACTIVITY_CHART_MAP } from '#/constants/activityLogs';
import { cardRadius, color, palette, spacing } from '#/constants/theme';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  getActivityLabel,
  getChartLogsData,
  getIsChartRead,
} from '#/store/entities/activityLogs/activityLogs';
import { getCurrentUser } from '#/store/entities/users/auth';
import { startMethodChange } from '#/store/tracking/setUp';
import { loadLogTimes } from '#/store/tracking/trackerRequests';
import { ChartCard } from './ChartCard';
import { TrackRecordChart } from './TrackRecordChart';
import { withUsualTime } from './trackRecord';

/** When the method was taken or changed; users without one are prompted to add it. */
export function TrackRecord() {
  const dispatch = useAppDispatch();
  const method = useContMethodKey() ?? 'NONE';
  const { userAnswer } = useAppSelector(getCurrentUser);
  const data = useAppSelector(getChartLogsData);
  const activityLabel = useAppSelector(getActivityLabel);
  const isRead = useAppSelector(getIsChartRead);
  const isTimed = METHOD_ACTIVITY_CHART_MAP[method].length > 0;
  const usualTime = isTimed ? userAnswer?.data?.dailyAt : undefined;

  if (!isTimed && method !== 'NONE') {
    return (
      <ChartCard title="My Track Record">
        <Text textAlign="center" color={color.textSecondary}>
          Your method needs no set time of day, so there is nothing to record here
        </Text>
      </ChartCard>
    );
  }
  return (
    <View>
      <TrackRecordChart
        data={withUsualTime(data, usualTime)}
        usualTime={usualTime}
        activityLabel={activityLabel}
        emptyText={isRead ? 'No times to show for the last 7 days' : ''}
      />
      {isTimed && <RetryLoad load={loadLogTimes} what="your track record" />}
      {method === 'NONE' && (
        <View style={styles.cover}>
          <View style={styles.panel}>
            <Text textAlign="center">Select a contraceptive method to access this feature</Text>
            <Button title="Get Started" onPress={() => dispatch(startMethodChange())} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: cardRadius,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  panel: {
    width: '80%',
    gap: spacing[5],
    padding: spacing[6],
    borderRadius: cardRadius,
    backgroundColor: palette.white,
  },
});

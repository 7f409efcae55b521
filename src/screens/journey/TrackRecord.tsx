import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/Button';
import { Text } from '#/components/elements/Text';
import { METHOD_ACTIVITY_CHART_MAP } from '#/constants/activityLogs';
import { cardRadius, palette, spacing } from '#/constants/theme';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useAppDispatch, useAppSelector } from '#/store';
import { getActivityLabel, getChartLogsData } from '#/store/entities/activityLogs/activityLogs';
import { getCurrentUser } from '#/store/entities/users/auth';
import { startMethodChange } from '#/store/tracking/setUp';
import { TrackRecordChart } from './TrackRecordChart';

const NOTHING_TIMED = 'Your method needs no log at a time of day, so nothing is drawn here';
const NOTHING_LOGGED = 'Nothing logged in the last 7 days';

/** When she took or changed what she uses; who uses nothing is shown the way to a method. */
export function TrackRecord() {
  const dispatch = useAppDispatch();
  const method = useContMethodKey() ?? 'NONE';
  const { userAnswer } = useAppSelector(getCurrentUser);
  const data = useAppSelector(getChartLogsData);
  const activityLabel = useAppSelector(getActivityLabel);
  const isTimed = METHOD_ACTIVITY_CHART_MAP[method].length > 0;

  return (
    <View>
      <TrackRecordChart
        data={data}
        usualTime={isTimed ? userAnswer?.data?.dailyAt : undefined}
        activityLabel={activityLabel}
        emptyText={isTimed ? NOTHING_LOGGED : NOTHING_TIMED}
      />
      {method === 'NONE' && (
        <View style={styles.cover}>
          <View style={styles.panel}>
            <Text textAlign="center">Select a contraceptive method to access this feature</Text>
            <Button title="Get Started" onPress={() => dispatch(startMethodChange)} />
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

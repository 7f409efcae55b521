import type { StyleProp, ViewStyle } from 'react-native';
import { ViewSwitch } from '#/components/elements/pickers/ViewSwitch';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import { fetchProtectionStatuses } from '#/store/entities/protectionStatuses/protectionStatuses';
import { getTracksBoth } from '#/store/entities/users/auth';
import { refreshTrackerMisc } from '#/store/tracking/refreshTracker';

/** Switches between the period and contraception views, for users who track both. */
export function JourneySwitch({ style }: { style?: StyleProp<ViewStyle> }) {
  const dispatch = useAppDispatch();
  const isPeriodView = useAppSelector(getIsPeriodView);
  const tracksBoth = useAppSelector(getTracksBoth);
  const reads = [useRequestState(refreshTrackerMisc), useRequestState(fetchProtectionStatuses)];
  if (!tracksBoth) return null;

  return (
    <ViewSwitch
      isPeriodView={isPeriodView}
      isLoading={reads.some(({ loading }) => loading)}
      onSwitch={() => dispatch(refreshTrackerMisc())}
      style={style}
    />
  );
}

import { useRequestState } from '#/hooks/useRequestState';
import { useAppSelector } from '#/store';
import {
  fetchJourneyByMonth,
  getIsMonthLoaded,
  selectJourneys,
} from '#/store/entities/journeys/journeys';

/** The loading and error state of the visible month, while it has no data. */
export function useVisibleMonthState() {
  const isMissing = useAppSelector(
    (state) => !getIsMonthLoaded(state, selectJourneys(state).journeyMonthYear),
  );
  const { loading, error } = useRequestState(fetchJourneyByMonth);
  return {
    isMissing,
    isLoading: isMissing && loading === true,
    hasFailed: isMissing && Boolean(error),
  };
}

import { useRequestState } from '#/hooks/useRequestState';
import { useAppSelector } from '#/store';
import { getJourneyCalendarData } from '#/store/entities/journeys/journeyCalendar';
import { fetchJourneyByMonth, selectJourneys } from '#/store/entities/journeys/journeys';

/** The loading and error state of the visible month, while it has no data. */
export function useVisibleMonthState() {
  const days = useAppSelector(getJourneyCalendarData);
  const { month, year } = useAppSelector((state) => selectJourneys(state).journeyMonthYear);
  const { loading, error } = useRequestState(fetchJourneyByMonth);
  const isMissing = !days[`${year}-${String(month).padStart(2, '0')}-01`];
  return {
    isMissing,
    isLoading: isMissing && loading === true,
    hasFailed: isMissing && Boolean(error),
  };
}

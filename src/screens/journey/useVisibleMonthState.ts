import { useRequestState } from '#/hooks/useRequestState';
import { useAppSelector } from '#/store';
import { getJourneyCalendarData } from '#/store/entities/journeys/journeyCalendar';
import { fetchJourneyByMonth, selectJourneys } from '#/store/entities/journeys/journeys';

/** How the month that the calendar shows gets on, until its days are here. */
export function useVisibleMonthState() {
  const days = useAppSelector(getJourneyCalendarData);
  const { month, year } = useAppSelector((state) => selectJourneys(state).journeyMonthYear);
  const { loading, error } = useRequestState(fetchJourneyByMonth);
  const isMissing = !days[`${year}-${String(month).padStart(2, '0')}-01`];
  return { isAwaited: isMissing && loading === true, hasFailed: isMissing && Boolean(error) };
}

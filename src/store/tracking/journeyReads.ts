import { METHOD_ACTIVITY_CHART_MAP } from '#/constants/activityLogs';
import { SHOW_PERIOD_KEY } from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import { attempt } from '#/store/attempt';
import { fetchChartData } from '#/store/entities/activityLogs/activityLogs';
import { fetchCycleHistorys } from '#/store/entities/cycles/cycles';
import {
  fetchJourneyByMonth,
  fetchJourneyByWeek,
  fetchJourneyProgress,
  fetchJourneyStats,
  fetchJourneyStatsSinceMonths,
  getShowsPeriods,
  getViewMethodKey,
  selectJourneys,
  setIsShowPeriodJourney,
} from '#/store/entities/journeys/journeys';
import { getMethodKey } from '#/store/entities/users/auth';
import type { AppDispatch, AppThunk } from '#/store/ThunkApi';
import { ago, getTodayWindow } from '#/utils/dates';

/** A request for the view that is current when it is dispatched. */
export type Read = AppThunk<Promise<unknown>>;

/** The days around today, for the strip on Today. */
export const readWeek: Read = (dispatch, getState) =>
  dispatch(fetchJourneyByWeek({ ...getTodayWindow(), methodKey: getViewMethodKey(getState()) }));

/** The month shown on Journey. */
export const readMonth: Read = (dispatch, getState) => {
  const { month, year } = selectJourneys(getState()).journeyMonthYear;
  return dispatch(fetchJourneyByMonth({ month, year, methodKey: getViewMethodKey(getState()) }));
};

export const readProgress: Read = (dispatch, getState) =>
  dispatch(fetchJourneyProgress({ methodKey: getViewMethodKey(getState()) }));

export const readStats: Read = (dispatch, getState) =>
  dispatch(fetchJourneyStats({ methodKey: getViewMethodKey(getState()) }));

/** The statistics of the last 30 days, or of 90 where periods are shown; today is one of them. */
export const readRecentStats: Read = (dispatch, getState) =>
  dispatch(
    fetchJourneyStatsSinceMonths({
      startDate: ago(getShowsPeriods(getState()) ? 89 : 29, 'day'),
      methodKey: getViewMethodKey(getState()),
    }),
  );

/** The data of Journey's chart: recent cycles, or recent log times. */
export const readChart: Read = (dispatch, getState) => {
  if (getShowsPeriods(getState())) {
    return dispatch(
      fetchCycleHistorys({
        source: 'JOURNEY_PAGE',
        page: 1,
        limit: 5,
        isLoadMore: false,
        sortBy: 'asc',
      }),
    );
  }
  const method = getMethodKey(getState());
  return dispatch(fetchChartData({ values: method ? METHOD_ACTIVITY_CHART_MAP[method] : [] }));
};

/** The requests for Journey's content below the calendar, in order. */
export const BELOW_MONTH: readonly Read[] = [readChart, readProgress, readStats, readRecentStats];

/** Switches the period view on or off and persists the choice. */
export const showPeriodView = (value: boolean) => (dispatch: AppDispatch) => {
  dispatch(setIsShowPeriodJourney({ value }));
  attempt('keeping the view', () => savedValues.set(SHOW_PERIOD_KEY, value));
};

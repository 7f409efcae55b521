import type { UnknownAction } from '@reduxjs/toolkit';
import { METHOD_ACTIVITY_CHART_MAP } from '#/constants/activityLogs';
import { fetchActionPlans } from '#/store/entities/actionPlans/actionPlans';
import { fetchChartData, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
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
} from '#/store/entities/journeys/journeys';
import {
  fetchProtectionStatusByDate,
  fetchProtectionStatuses,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { getMethodKey } from '#/store/entities/users/auth';
import type { RootState } from '#/store/state';
import type { AppThunk } from '#/store/ThunkApi';
import { ago, getTodayWindow, today } from '#/utils/dates';

type Request<Args> = { typePrefix: string } & ((args: Args) => AppThunk<Promise<UnknownAction>>);

/**
 * The requests for what the tracker shows. Each `load…` sends a `fetch…` with the arguments of the
 * view and day that are current when it is dispatched, and shares its request state.
 */
const createLoad = <Args>(fetch: Request<Args>, getArgs: (state: RootState) => Args) =>
  Object.assign(
    (): AppThunk<Promise<UnknownAction>> => (dispatch, getState) =>
      dispatch(fetch(getArgs(getState()))),
    { typePrefix: fetch.typePrefix },
  );

const getView = (state: RootState) => ({ methodKey: getViewMethodKey(state) });

export const loadStatus = createLoad(fetchProtectionStatuses, getView);

/** The status of the selected day. */
export const loadStatusOfDay = createLoad(fetchProtectionStatusByDate, (state) => ({
  date: getChosenDay(state) ?? today(),
  ...getView(state),
}));

export const loadActionPlans = createLoad(fetchActionPlans, getView);

/** The days around today, for the strip on Today. */
export const loadWeek = createLoad(fetchJourneyByWeek, (state) => ({
  ...getTodayWindow(),
  ...getView(state),
}));

/** The month shown on Journey. */
export const loadMonth = createLoad(fetchJourneyByMonth, (state) => {
  const { month, year } = selectJourneys(state).journeyMonthYear;
  return { month, year, ...getView(state) };
});

export const loadProgress = createLoad(fetchJourneyProgress, getView);

export const loadStats = createLoad(fetchJourneyStats, getView);

/** The statistics of the last 30 days, or of 90 where periods are shown; today is one of them. */
export const loadRecentStats = createLoad(fetchJourneyStatsSinceMonths, (state) => ({
  startDate: ago(getShowsPeriods(state) ? 89 : 29, 'day'),
  ...getView(state),
}));

/** Recent cycles, for Journey's chart in the period view. */
export const loadCycles = createLoad(fetchCycleHistorys, () => ({
  source: 'JOURNEY_PAGE' as const,
  page: 1,
  limit: 5,
  isLoadMore: false,
  sortBy: 'asc' as const,
}));

/** Recent log times, for Journey's chart in the contraception view. */
export const loadLogTimes = createLoad(fetchChartData, (state) => {
  const method = getMethodKey(state);
  return {
    values: method ? METHOD_ACTIVITY_CHART_MAP[method] : [],
    startDateTime: ago(1, 'week'),
  };
});

/** Journey's content below the calendar. */
export const loadBelowMonth = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const loadChart = getShowsPeriods(getState()) ? loadCycles : loadLogTimes;
  const loads = [loadChart, loadProgress, loadStats, loadRecentStats];
  return Promise.all(loads.map((load) => dispatch(load())));
};

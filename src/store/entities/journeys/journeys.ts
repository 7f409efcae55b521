import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { TRACK_VALUES } from '#/constants/trackers';
import type { Journey, JourneyProgress, JourneyStat, OfView } from '#/records/journeys';
import { ENDPOINTS } from '#/store/endpoints';
import { getMethodKey, getTracksBoth } from '#/store/entities/users/auth';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { monthOf, today } from '#/utils/dates';

type JourneysState = {
  /** The visible month. Days without a record may be missing. */
  byMonthData: Journey;
  /** The month of `byMonthData`; undefined until loaded. */
  loadedMonth?: Month;
  /** The days around today. */
  weekDaysData: Journey;
  progress: JourneyProgress;
  /** Both are undefined until loaded. */
  statsAllTime?: JourneyStat[];
  /** Of the last 30 days, or in the period view of the last 90. */
  statsSinceLastMonth?: JourneyStat[];
  /** The stored preference; read `getIsPeriodView` for the view in effect. */
  isShowPeriodJourney: boolean;
  journeyMonthYear: { month: number; year: number };
};

type Range = { startDate: string; endDate: string };
type Month = { month: number; year: number };

const api = new ThunkApi('journey');

export const fetchJourneyByMonth = api.fetchOne<OfView & Month, Journey>(
  ENDPOINTS.JOURNEYS,
  'byMonth',
  { withoutNormalize: true },
);
/** A request of its own, so that the week's outcome never hides the month's. */
export const fetchJourneyByWeek = api.fetchOne<OfView & Range, Journey>(
  ENDPOINTS.JOURNEYS,
  'byWeek',
  { withoutNormalize: true },
);
export const fetchJourneyProgress = api.fetchOne<OfView, JourneyProgress>(
  `${ENDPOINTS.JOURNEYS}/progress`,
  'progress',
  { withoutNormalize: true },
);
export const fetchJourneyStats = api.fetch<OfView, JourneyStat[]>(
  `${ENDPOINTS.JOURNEYS}/stats`,
  'stats',
  { withoutNormalize: true },
);
export const fetchJourneyStatsSinceMonths = api.fetch<
  OfView & { startDate: string },
  JourneyStat[]
>(`${ENDPOINTS.JOURNEYS}/stats`, 'stats/months', { withoutNormalize: true });

const initialState: JourneysState = {
  byMonthData: {},
  weekDaysData: {},
  progress: {},
  isShowPeriodJourney: false,
  journeyMonthYear: monthOf(today()),
};

const slice = createSlice({
  name: 'journeys',
  initialState,
  reducers: {
    setIsShowPeriodJourney(state, { payload }: PayloadAction<{ value: boolean }>) {
      if (payload.value === state.isShowPeriodJourney) return;
      state.isShowPeriodJourney = payload.value;
      // Data of one view must not appear under the titles of the other.
      state.byMonthData = {};
      state.loadedMonth = undefined;
      state.progress = {};
      state.statsAllTime = undefined;
      state.statsSinceLastMonth = undefined;
    },
    setJourneyMonthYear(state, { payload }: PayloadAction<Month>) {
      state.journeyMonthYear = payload;
    },
  },
  extraReducers(builder) {
    builder
      .addCase(fetchJourneyByMonth.fulfilled, (state, { payload, meta }) => {
        state.byMonthData = payload;
        state.loadedMonth = meta.arg;
      })
      .addCase(fetchJourneyByWeek.fulfilled, (state, { payload }) => {
        state.weekDaysData = payload;
      })
      .addCase(fetchJourneyProgress.fulfilled, (state, { payload }) => {
        state.progress = payload;
      })
      .addCase(fetchJourneyStats.fulfilled, (state, { payload }) => {
        state.statsAllTime = payload.filter(({ data }) => data);
      })
      .addCase(fetchJourneyStatsSinceMonths.fulfilled, (state, { payload }) => {
        state.statsSinceLastMonth = payload.filter(({ data }) => data);
      });
  },
});

export const { setIsShowPeriodJourney, setJourneyMonthYear } = slice.actions;
export const selectJourneys = registerSlice(slice);

export function getIsMonthLoaded(state: RootState, { month, year }: Month) {
  const { loadedMonth } = selectJourneys(state);
  return loadedMonth?.month === month && loadedMonth.year === year;
}

/** Only users who track both a method and periods can switch to the period view. */
export const getIsPeriodView = (state: RootState) =>
  selectJourneys(state).isShowPeriodJourney && getTracksBoth(state);

/** The `methodKey` parameter for the current view. */
export const getViewMethodKey = (state: RootState) =>
  getIsPeriodView(state) ? TRACK_VALUES.PERIOD : undefined;

/** True in the period view, and for users who track only periods. */
export const getShowsPeriods = (state: RootState) =>
  getIsPeriodView(state) || getMethodKey(state) === TRACK_VALUES.PERIOD;

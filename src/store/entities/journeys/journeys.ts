import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { color } from '#/constants/theme';
import { TRACK_VALUES } from '#/constants/trackers';
import { ENDPOINTS } from '#/store/endpoints';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getMethodKey, getTracksBoth } from '#/store/entities/users/auth';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { monthOf, today } from '#/utils/dates';
import type { Journey, JourneyDay, JourneyProgress, JourneyStat, OfView } from './types';

export type JourneysState = {
  /** The month on view. */
  byMonthData: Journey;
  /** The days around today. */
  weekDaysData: Journey;
  progress: JourneyProgress;
  /** Both are absent until they have been read. */
  statsAllTime?: JourneyStat[];
  /** Of the last month, or in the period view of the last three. */
  statsSinceLastMonth?: JourneyStat[];
  /** She last chose the period view; only `getIsPeriodView` knows whether that counts. */
  isShowPeriodJourney: boolean;
  journeyMonthYear: { month: number; year: number };
};

type Range = { startDate: string; endDate: string };
type Month = { month: number; year: number };

const api = new ThunkApi('journey');

export const fetchJourneyByMonth = api.fetchOne<OfView & Partial<Range & Month>, Journey>(
  ENDPOINTS.JOURNEYS,
  'byMonth',
  { withoutNormalize: true, field: ({ startDate }) => (startDate ? 'week' : 'month') },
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
      state.isShowPeriodJourney = payload.value;
    },
    setJourneyMonthYear(state, { payload }: PayloadAction<Month>) {
      state.journeyMonthYear = payload;
    },
  },
  extraReducers(builder) {
    builder
      .addCase(fetchJourneyByMonth.fulfilled, (state, { payload, meta }) => {
        if (meta.arg?.startDate) state.weekDaysData = payload;
        else state.byMonthData = payload;
      })
      .addCase(fetchJourneyProgress.fulfilled, (state, { payload }) => {
        state.progress = payload;
      })
      .addCase(fetchJourneyStats.fulfilled, (state, { payload }) => {
        state.statsAllTime = payload;
      })
      .addCase(fetchJourneyStatsSinceMonths.fulfilled, (state, { payload }) => {
        state.statsSinceLastMonth = payload;
      });
  },
});

export const { setIsShowPeriodJourney, setJourneyMonthYear } = slice.actions;
export const journeysReducer = slice.reducer;

/** The period view is open to those who track both; the others have but one view. */
export const getIsPeriodView = (state: RootState) =>
  state.journeys.isShowPeriodJourney && getTracksBoth(state);

/** What requests name the view by. */
export const getViewMethodKey = (state: RootState) =>
  getIsPeriodView(state) ? TRACK_VALUES.PERIOD : undefined;

/** Whether she sees her periods: in their view, or because she tracks nothing else. */
export const getShowsPeriods = (state: RootState) =>
  getIsPeriodView(state) || getMethodKey(state) === TRACK_VALUES.PERIOD;

const getMonthDays = ({ journeys }: RootState) => journeys.byMonthData.calendar?.dates;
const getLegend = ({ journeys }: RootState) => journeys.byMonthData.calendar?.journeyCalendarLabels;

const toMarkedDay = ({ key, journeyCalendarLabel: label, ...day }: JourneyDay) => ({
  value: key,
  /** The day is something of its own, for example a new pack. */
  selected: Boolean(label?.value),
  selectedColor: label?.color,
  dotColor: label?.value === 'NEW_PACK' ? 'white' : color.text,
  borderStyle: label?.border,
  borderColor: label?.borderColor,
  disableTouchEvent: day.isFuture === true,
  chartItems: day.chartItems ?? [],
});

/** The month's days as the calendar draws them; which one is chosen `getChosenDay` knows. */
export const getJourneyCalendarData = createSelector(
  [getMonthDays, getLegend],
  (days = {}, legend = {}): Record<string, MarkedDay> =>
    Object.fromEntries(
      Object.entries(days).map(([date, day]) => {
        const label = legend[day.journeyCalendarLabel?.value ?? '']?.label;
        return [date, { ...toMarkedDay(day), label }];
      }),
    ),
);
type MarkedDay = ReturnType<typeof toMarkedDay> & {
  /** What the legend calls it. */
  label?: string;
};

/** The calendar's legend. */
export const getJourneyCalendarLabels = createSelector([getLegend], (legend = {}) =>
  Object.values(legend)
    .toSorted((a, b) => a.order - b.order)
    .map(({ label, border, borderColor, ...entry }) => ({
      label,
      color: entry.color,
      borderStyle: border,
      borderColor,
    })),
);

/** The strip of days on Today. */
export const getWeekDaysData = createSelector(
  [
    ({ journeys }: RootState) => journeys.weekDaysData.calendar?.dates,
    ({ journeys }: RootState) => journeys.weekDaysData.calendar?.journeyCalendarLabels,
  ],
  (days = {}, legend = {}) =>
    Object.values(days).map(({ key, journeyCalendarLabel: label }) => ({
      value: key,
      label: legend[label?.value ?? '']?.label,
      color: label?.color,
      bgColor: label?.bgColor,
      borderStyle: label?.border,
      borderColor: label?.borderColor,
    })),
);

type DayLabel = { label: string; icon: string };

/** What she logged on a day, each thing once: logs, then symptoms, then benefits. */
function labelsOf({ logs = [], symptoms = [], benefits = [] }: JourneyDay) {
  const labels = new Map<string, DayLabel>();
  for (const [position, { label, icon, data }] of logs.entries()) {
    if (!label || !icon) continue;
    const names = data?.map(({ name }) => name).join(', ');
    labels.set(names ? `log ${label}-${position}` : `log ${label}`, {
      label: names || label,
      icon,
    });
  }
  for (const { symptom } of symptoms) labels.set(`symptom ${symptom.name}`, toLabel(symptom));
  for (const { benefit } of benefits) labels.set(`benefit ${benefit.name}`, toLabel(benefit));
  return [...labels.values()];
}

const toLabel = ({ name, icon }: { name: string; icon: string }): DayLabel => ({
  label: name,
  icon,
});

/** What she logged on the chosen day; nothing is known of it while another month is on view. */
export const getSelectedDateLabels = createSelector([getMonthDays, getChosenDay], (days, day) => {
  const chosen = days?.[day ?? ''];
  return chosen && labelsOf(chosen);
});

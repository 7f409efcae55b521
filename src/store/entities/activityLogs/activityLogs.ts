import { createSelector, type PayloadAction } from '@reduxjs/toolkit';
import { isPeriodCode, METHOD_ACTIVITY_CHART_MAP } from '#/constants/activityLogs';
import type { ActivityLog, LogNotice, NewActivityLog } from '#/records/activityLogs';
import type { OfView } from '#/records/journeys';
import type { RecordId } from '#/records/RecordId';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { getMethodKey } from '#/store/entities/users/auth';
import { createSchema } from '#/store/schema';
import { addIdsToSources, upsertManyMutably } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type OfDraft, type PageArgs, ThunkApi } from '#/store/ThunkApi';
import {
  addDays,
  formatDate,
  formatIOString,
  formatShortDateTime,
  getCurrentTimeWithDate,
  isToday,
  today,
} from '#/utils/dates';

const SOURCES = ['RECENT', 'CHART', 'HISTORY_PAGE'] as const;

const schema = createSchema<ActivityLog>('userActivityLogs', {
  getAccessors: ({ activityAt }) => ({ $activityAtText: formatShortDateTime(activityAt) }),
});
export const activityLogApi = new ThunkApi('userActivityLog', schema);

type Search = PageArgs & {
  source: (typeof SOURCES)[number];
  q?: string;
  startDateTime?: string;
  endDateTime?: string;
  values?: readonly string[];
};

export const fetchUserActivityLogs = activityLogApi.fetch<Search>(ENDPOINTS.USER_ACTIVITY_LOGS);
/** The last three, for the log sheet. A request of its own, so that its outcome never shows in the history. */
export const fetchRecentActivityLogs = activityLogApi.fetch<object>(
  ENDPOINTS.USER_ACTIVITY_LOGS,
  'recent',
  { fixedParams: { limit: 3, isNewLogs: true, source: 'RECENT' } },
);
export const fetchChartData = activityLogApi.fetch<{
  values: readonly string[];
  startDateTime: string;
}>(ENDPOINTS.USER_ACTIVITY_LOGS, 'chartData', { fixedParams: { limit: 500, source: 'CHART' } });

export const addUserActivityLog = activityLogApi.post<OfView & OfDraft & { data: NewActivityLog }>(
  ENDPOINTS.USER_ACTIVITY_LOGS,
);
export const updateUserActivityLog = activityLogApi.put<{
  activityLogId: RecordId;
  data: { note: string; activityAt: string };
}>(`${ENDPOINTS.USER_ACTIVITY_LOGS}/:activityLogId`);
export const deleteUserActivityLog = activityLogApi.delete<{ id: RecordId }>(
  `${ENDPOINTS.USER_ACTIVITY_LOGS}/:id`,
  'userActivityLog',
);

/** Fetches the notices to show before a log is stored. */
export const checkNotificationOnSubmit = new ThunkApi('checkNotification').post<
  { data: { selectedOptions: string[]; activityAt: string } },
  LogNotice[]
>(ENDPOINTS.LOG_NOTIFICATIONS_SUBMIT, 'onSubmit', { withoutNormalize: true });

type ExtraState = {
  /** The selected day, as an instant; undefined until Today is first shown. */
  dateLogAt?: string;
};

const extraState: ExtraState = {};

const activityLogs = createFamily({
  key: 'userActivityLogs',
  schema,
  sources: SOURCES,
  storedFrom: [
    fetchUserActivityLogs,
    fetchRecentActivityLogs,
    fetchChartData,
    addUserActivityLog,
    updateUserActivityLog,
  ],
  removedBy: [deleteUserActivityLog],
  merge: upsertManyMutably,
  extraState,
  reducers: {
    setDateLogAt(state, { payload }: PayloadAction<string>) {
      state.dateLogAt = payload;
    },
  },
  extraReducers(builder) {
    builder.addCase(addUserActivityLog.fulfilled, (state, { payload, meta }) => {
      const isPeriod = isPeriodCode(meta.arg.data.value);
      const lists = isPeriod ? ['RECENT', 'CHART', 'HISTORY_PAGE'] : ['RECENT', 'CHART'];
      addIdsToSources(state, payload.normalized.result, lists);
    });
  },
});

export const { setDateLogAt } = activityLogs.actions;

/** Selects the day to view and log for: today with the current time, another day from its start. */
export const chooseDay = (day: string) =>
  setDateLogAt(formatIOString(isToday(day) ? new Date() : day));

export const selectUserActivityLogById = activityLogs.selectById;
export const { HISTORY_PAGE: getActivityLogsHistories } = activityLogs.lists;

export const get3RecentActivityLogs = createSelector([activityLogs.lists.RECENT], ({ data }) =>
  data.slice(0, 3),
);

export const getDateLogAt = (state: RootState) => activityLogs.selectState(state).dateLogAt;

/** The selected day, "YYYY-MM-DD"; undefined until Today is first shown. */
export const getChosenDay = createSelector(
  [getDateLogAt],
  (dateLogAt) => dateLogAt && formatDate(dateLogAt),
);

/** The logs that the chart plots for the user's method. */
const getPlottedLogs = createSelector([activityLogs.lists.CHART, getMethodKey], ({ data }, key) => {
  const codes = key ? METHOD_ACTIVITY_CHART_MAP[key] : [];
  return data.filter(({ value }) => codes.includes(value));
});

/** The last seven days, oldest first, each with the time of its last log. */
export const getChartLogsData = createSelector([getPlottedLogs], (logs) => {
  const byTime = logs.map(({ activityAt }) => activityAt).sort();
  const lastOfDay = new Map(byTime.map((time) => [formatDate(time), time]));
  return Array.from({ length: 7 }, (_, index) => {
    const day = addDays(today(), index - 6);
    const loggedAt = lastOfDay.get(day);
    return { dateTime: loggedAt ?? getCurrentTimeWithDate(day), isActive: loggedAt !== undefined };
  });
});

/** Whether the chart data has loaded, so that an empty chart means "no logs". */
export const getIsChartRead = (state: RootState) =>
  activityLogs.lists.CHART(state).lastRequestAt !== undefined;

/** The label of the plotted logs, in which the first of a pack has its own. */
export const getActivityLabel = createSelector(
  [getPlottedLogs],
  (logs) => (logs.find(({ isNewPack }) => !isNewPack) ?? logs[0])?.label ?? '',
);

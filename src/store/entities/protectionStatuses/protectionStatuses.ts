import { createSelector, createSlice } from '@reduxjs/toolkit';
import type { OfView } from '#/records/journeys';
import type { ProtectionStatus, ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { ENDPOINTS } from '#/store/endpoints';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getShowsPeriods, getViewMethodKey } from '#/store/entities/journeys/journeys';
import { registerSlice } from '#/store/registerSlice';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { formatDate, today } from '#/utils/dates';

/** The day and view that a status belongs to. */
type About = OfView & { day: string };

type ProtectionStatusesState = {
  /** Today's. */
  data: ProtectionStatusAnswer;
  dataIsAbout?: About;
  /** The status of the last requested day; may be only a headline. */
  statusByDate?: About & {
    status: ProtectionStatus;
    progress: ProtectionStatusAnswer['myProgress'];
  };
  /** A change was saved, but the status could not be reloaded after it. */
  isStale?: boolean;
};

export const protectionStatusApi = new ThunkApi('protectionStatus');

export const fetchProtectionStatuses = protectionStatusApi.fetchOne<OfView, ProtectionStatusAnswer>(
  ENDPOINTS.PROTECTION_STATUSES,
  'fetchProtectionStatuses',
  { withoutNormalize: true },
);
export const fetchProtectionStatusByDate = protectionStatusApi.fetchOne<
  OfView & { date: string },
  ProtectionStatusAnswer
>(`${ENDPOINTS.PROTECTION_STATUSES}/upper`, 'fetchProtectionStatusByDate', {
  withoutNormalize: true,
});

const slice = createSlice({
  name: 'protectionStatuses',
  initialState: { data: {} } as ProtectionStatusesState,
  reducers: {
    removeStatusByDate(state) {
      state.statusByDate = undefined;
    },
    removeStatuses: (): ProtectionStatusesState => ({ data: {} }),
    markStatusStale(state) {
      state.isStale = true;
    },
  },
  extraReducers(builder) {
    builder
      .addCase(fetchProtectionStatuses.fulfilled, (state, { payload, meta }) => {
        // Without a method, the answer may have no status.
        state.data = { ...payload, protectionStatus: payload.protectionStatus ?? {} };
        state.isStale = false;
        state.dataIsAbout = { day: today(), methodKey: meta.arg?.methodKey };
        // This response is newer than the stored status for today.
        if (state.statusByDate?.day === today()) state.statusByDate = undefined;
      })
      .addCase(fetchProtectionStatusByDate.fulfilled, (state, { payload, meta }) => {
        if (!meta.arg) return;
        const { date, methodKey } = meta.arg;
        const { protectionStatus: status = {}, myProgress: progress } = payload;
        state.statusByDate = { day: formatDate(date), methodKey, status, progress };
      });
  },
});

export const { markStatusStale, removeStatusByDate, removeStatuses } = slice.actions;
export const selectProtectionStatuses = registerSlice(slice);

/** Today's status in the current view; undefined until loaded. */
const getAnswer = createSelector(
  [selectProtectionStatuses, getViewMethodKey],
  ({ data, dataIsAbout }, view) => (dataIsAbout?.methodKey === view ? data : undefined),
);

/** The status of the selected day; undefined until loaded. */
export const getProtectionStatus = createSelector(
  [selectProtectionStatuses, getAnswer, getViewMethodKey, getShowsPeriods, getChosenDay],
  (
    { dataIsAbout, statusByDate },
    answer,
    view,
    showsPeriods,
    day = today(),
  ): ProtectionStatus | undefined => {
    const latest = answer?.protectionStatus;
    if (statusByDate?.day !== day || statusByDate.methodKey !== view) {
      return dataIsAbout?.day === day ? latest : undefined;
    }
    const { upperStatus, ...rest } = statusByDate.status;
    const isHeadlineAlone =
      upperStatus && Object.values(rest).every((value) => value === undefined);
    if (!isHeadlineAlone) return statusByDate.status;
    if (day === today()) return latest && { ...latest, upperStatus };
    // Today's verdict says nothing about another day. How regular her cycles are does.
    const message = showsPeriods ? latest?.message : undefined;
    return { upperStatus, status: { value: 'NONE', hideLabel: true }, message };
  },
);

export const getIsStatusStale = (state: RootState) =>
  selectProtectionStatuses(state).isStale === true;

/** The selected day's place in the pack or cycle; today's until it has loaded. */
export const getMyProgress = createSelector(
  [selectProtectionStatuses, getAnswer, getViewMethodKey, getChosenDay],
  ({ statusByDate }, answer, view, day = today()) => {
    const isOfDay = statusByDate?.day === day && statusByDate.methodKey === view;
    return (isOfDay ? statusByDate.progress : undefined) ?? answer?.myProgress;
  },
);

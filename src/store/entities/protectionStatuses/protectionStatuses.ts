import { createSelector, createSlice } from '@reduxjs/toolkit';
import { ENDPOINTS } from '#/store/endpoints';
import type { OfView } from '#/store/entities/journeys/types';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { formatDate, isToday, today } from '#/utils/dates';
import type { ProtectionStatus, ProtectionStatusAnswer } from './types';

export type ProtectionStatusesState = {
  /** Today's. */
  data: ProtectionStatusAnswer;
  /** That of the day that was last asked for: a full one, or a headline alone. */
  statusByDate?: { day: string; status: ProtectionStatus };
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
  },
  extraReducers(builder) {
    builder
      .addCase(fetchProtectionStatuses.fulfilled, (state, { payload, meta }) => {
        if (meta.isLate) return;
        state.data = payload;
        // What was known of today is older.
        if (state.statusByDate?.day === today()) state.statusByDate = undefined;
      })
      .addCase(fetchProtectionStatusByDate.fulfilled, (state, { payload, meta }) => {
        if (meta.isLate || !meta.arg) return;
        const { protectionStatus: status = {} } = payload;
        state.statusByDate = { day: formatDate(meta.arg.date), status };
      });
  },
});

export const { removeStatusByDate } = slice.actions;
export const protectionStatusesReducer = slice.reducer;

/** What the ring shows: the chosen day's status, and while it is on its way what stood there before. */
export const getProtectionStatus = createSelector(
  [
    ({ protectionStatuses }: RootState) => protectionStatuses.data.protectionStatus,
    ({ protectionStatuses }: RootState) => protectionStatuses.statusByDate,
    ({ userActivityLogs }: RootState) => userActivityLogs.dateLogAt,
  ],
  (ofToday = {}, ofDay, dateLogAt): ProtectionStatus => {
    const isTodayChosen = !dateLogAt || isToday(dateLogAt);
    if (!ofDay || (isTodayChosen && ofDay.day !== today())) return ofToday;
    const isHeadlineAlone = Object.keys(ofDay.status).length === 1;
    return isHeadlineAlone ? { ...ofToday, ...ofDay.status } : ofDay.status;
  },
);

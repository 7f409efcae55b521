import { isFulfilled, type UnknownAction } from '@reduxjs/toolkit';
import { afterPaint } from '#/platform/scheduling';
import { inBackground } from '#/store/background';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getIsPeriodView } from '#/store/entities/journeys/journeys';
import {
  markStatusStale,
  protectionStatusApi,
  removeStatusByDate,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { forgetRequestsAhead } from '#/store/httpClient';
import { refreshRegistry } from '#/store/refreshRegistry';
import type { AppThunk } from '#/store/ThunkApi';
import { today } from '#/utils/dates';
import { showPeriodView } from './showPeriodView';
import {
  loadActionPlans,
  loadBelowMonth,
  loadMonth,
  loadStatus,
  loadStatusOfDay,
  loadWeek,
} from './trackerRequests';

/** Reloads Journey after a short delay, and again when it next gains focus. */
export const scheduleJourneyReload = (): AppThunk => (dispatch) =>
  refreshRegistry.setActions('REFRESH_JOURNEYS', [
    () => dispatch(loadMonth()),
    () => dispatch(loadBelowMonth()),
  ]);

const loadAfterStatus = protectionStatusApi.misc('refreshAroundRing', async ({ dispatch }) => {
  // The ring shows the new status before further responses render.
  await new Promise<void>(afterPaint);
  for (const load of [loadActionPlans, loadWeek, loadMonth]) await dispatch(load());
  dispatch(loadStatusOfDay());
  dispatch(scheduleJourneyReload());
});

/** Reloads everything derived from logs and answers. Resolves to whether the status loaded; the rest follows. */
export const refreshTracker = protectionStatusApi.misc(
  'refreshProtectionStatus',
  async ({ dispatch, getState }) => {
    forgetRequestsAhead();
    const day = getChosenDay(getState()) ?? today();
    // Another day's status is refetched last, and the stale one could contradict the change.
    if (day !== today()) dispatch(removeStatusByDate());
    const hasStatus = isFulfilled(await dispatch(loadStatus()));
    dispatch(loadAfterStatus());
    return hasStatus;
  },
);

/** Reloads the tracker after a saved change. If the status fails to load, Today says so. */
export const refreshAfterChange = protectionStatusApi.misc(
  'refreshAfterChange',
  async ({ dispatch }) => {
    const refreshed = await inBackground(() => dispatch(refreshTracker()));
    if (refreshed.payload !== true) dispatch(markStatusStale());
  },
);

/** The user's own changes that are being sent. Each is followed by a refresh. */
let sending = 0;

/** Sends a change. If it fails, only its response may have been lost: then this refreshes the tracker. */
export const trackChange =
  <Result extends UnknownAction>(change: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> =>
  async (dispatch, getState) => {
    sending += 1;
    const result = await dispatch(change);
    sending -= 1;
    const isSignedIn = Boolean(getState().auth.token);
    if (!isFulfilled(result) && isSignedIn) inBackground(() => dispatch(refreshAfterPush()));
    return result;
  };

/** Reloads the tracker when the server says that it changed, unless this device is changing it. */
export const refreshAfterPush = (): AppThunk => (dispatch) => {
  if (sending > 0) return;
  // She may have changed her method on another device.
  dispatch(fetchCurrentUserInfo({ data: {} }));
  dispatch(refreshTracker());
};

/** Switches between the contraception and period views, and loads the new one. */
export const switchTrackerView = protectionStatusApi.misc(
  'refreshTrackerMisc',
  async ({ dispatch, getState }) => {
    dispatch(removeStatusByDate());
    dispatch(showPeriodView(!getIsPeriodView(getState())));
    await dispatch(loadWeek());
    await dispatch(loadStatus());
    if (getChosenDay(getState())) dispatch(loadStatusOfDay());
    await dispatch(loadActionPlans());
    await dispatch(loadMonth());
    dispatch(loadBelowMonth());
    dispatch(scheduleJourneyReload());
  },
);

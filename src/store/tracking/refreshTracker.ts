import { isFulfilled } from '@reduxjs/toolkit';
import { fetchActionPlans } from '#/store/entities/actionPlans/actionPlans';
import { getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getIsPeriodView, getViewMethodKey } from '#/store/entities/journeys/journeys';
import {
  fetchProtectionStatusByDate,
  fetchProtectionStatuses,
  protectionStatusApi,
  removeStatusByDate,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import { refreshRegistry } from '#/store/refreshRegistry';
import type { AppThunk, FlowTools } from '#/store/ThunkApi';
import { today } from '#/utils/dates';
import { sleep } from '#/utils/sleep';
import { BELOW_MONTH, type Read, readMonth, readWeek, showPeriodView } from './journeyReads';

export const readStatus: Read = (dispatch, getState) =>
  dispatch(fetchProtectionStatuses({ methodKey: getViewMethodKey(getState()) }));

/** The status of the selected day. */
export const readStatusOfDay: Read = (dispatch, getState) => {
  const date = getChosenDay(getState()) ?? today();
  return dispatch(fetchProtectionStatusByDate({ date, methodKey: getViewMethodKey(getState()) }));
};

export const readActionPlans: Read = (dispatch, getState) =>
  dispatch(fetchActionPlans({ methodKey: getViewMethodKey(getState()) }));

/** Lets the ring render before further requests start. */
const DRAWING_MS = 50;

/** Reloads Journey after a short delay, or when it gains focus. */
export const refreshJourney: AppThunk = (dispatch) =>
  refreshRegistry.setActions(
    'REFRESH_JOURNEYS',
    [readMonth, ...BELOW_MONTH].map((read) => () => dispatch(read)),
  );

const refreshAroundRing = protectionStatusApi.misc(
  'refreshAroundRing',
  async ({ args, dispatch }: FlowTools<{ hasStatus: boolean }>) => {
    await sleep(DRAWING_MS);
    for (const read of [readActionPlans, readWeek, readMonth]) await dispatch(read);
    // It would fail too, and its error would replace the confirmation of the change.
    if (args.hasStatus) dispatch(readStatusOfDay);
    dispatch(refreshJourney);
  },
);

/** Refetches everything derived from logs and answers. Resolves to whether the status loaded; the rest follows. */
export const refreshProtectionStatusMisc = protectionStatusApi.misc(
  'refreshProtectionStatus',
  async ({ dispatch, getState }) => {
    const day = getChosenDay(getState()) ?? today();
    // Another day's status is refetched last, and the stale one could contradict the change.
    if (day !== today()) dispatch(removeStatusByDate());
    const hasStatus = isFulfilled(await dispatch(readStatus));
    dispatch(refreshAroundRing({ hasStatus }));
    return hasStatus;
  },
);

/** Switches between the method and period views. */
export const refreshTrackerMisc = protectionStatusApi.misc(
  'refreshTrackerMisc',
  async ({ dispatch, getState }) => {
    dispatch(removeStatusByDate());
    dispatch(showPeriodView(!getIsPeriodView(getState())));
    await dispatch(readWeek);
    await dispatch(readStatus);
    if (getChosenDay(getState())) dispatch(readStatusOfDay);
    await dispatch(readActionPlans);
    await dispatch(readMonth);
    for (const read of BELOW_MONTH) dispatch(read);
    dispatch(refreshJourney);
  },
);

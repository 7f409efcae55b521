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
import type { AppThunk } from '#/store/ThunkApi';
import { today } from '#/utils/dates';
import { sleep } from '#/utils/sleep';
import { BELOW_MONTH, type Read, readMonth, readWeek, showPeriodView } from './journeyReads';

export const readStatus: Read = (dispatch, getState) =>
  dispatch(fetchProtectionStatuses({ methodKey: getViewMethodKey(getState()) }));

/** The status of the day that she looks at. */
export const readStatusOfDay: Read = (dispatch, getState) => {
  const date = getChosenDay(getState()) ?? today();
  return dispatch(fetchProtectionStatusByDate({ date, methodKey: getViewMethodKey(getState()) }));
};

const readActionPlans: Read = (dispatch, getState) =>
  dispatch(fetchActionPlans({ methodKey: getViewMethodKey(getState()) }));

/** The new ring is drawn before anything else is asked for. */
const DRAWING_MS = 50;

/** Journey follows a moment later, or at once when it comes to the front. */
export const refreshJourney: AppThunk = (dispatch) =>
  refreshRegistry.setActions(
    'REFRESH_JOURNEYS',
    [readMonth, ...BELOW_MONTH].map((read) => () => dispatch(read)),
  );

const refreshAroundRing = protectionStatusApi.misc('refreshAroundRing', async ({ dispatch }) => {
  await sleep(DRAWING_MS);
  for (const read of [readActionPlans, readWeek, readMonth]) await dispatch(read);
  dispatch(readStatusOfDay);
  dispatch(refreshJourney);
});

/** Brings up to date what follows from her logs and answers. It is over with the ring; what stands around it follows. */
export const refreshProtectionStatusMisc = protectionStatusApi.misc(
  'refreshProtectionStatus',
  async ({ dispatch, getState }) => {
    const day = getChosenDay(getState()) ?? today();
    // Another day's status is asked for last; the old one would contradict what she has just told.
    if (day !== today()) dispatch(removeStatusByDate());
    await dispatch(readStatus);
    dispatch(refreshAroundRing());
  },
);

/** Changes between the period view and the other one, for someone who tracks both. */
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

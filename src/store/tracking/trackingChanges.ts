import { isFulfilled, type UnknownAction } from '@reduxjs/toolkit';
import { trackEvent } from '#/platform/analytics';
import { inBackground } from '#/store/background';
import {
  activityLogApi,
  addUserActivityLog,
  deleteUserActivityLog,
  updateUserActivityLog,
} from '#/store/entities/activityLogs/activityLogs';
import { cycleApi, deleteCycleHistory, updateCycleHistory } from '#/store/entities/cycles/cycles';
import { fetchInsights } from '#/store/entities/insights/insights';
import { deleteUserSymptomLog, symptomLogApi } from '#/store/entities/symptomLogs/symptomLogs';
import type { AppThunk, FlowTools } from '#/store/ThunkApi';
import { refreshAfterChange, trackChange } from './refreshTracker';
import { loadMonth, loadStats } from './trackerRequests';

type Args<Request extends (...args: never[]) => unknown> = Parameters<Request>[0] & object;

/** Sends a change and refreshes the tracker. Fails if the change did. */
export async function sendAndRefresh(
  change: AppThunk<Promise<UnknownAction>>,
  { dispatch, fail }: FlowTools<object>,
) {
  if (!isFulfilled(await dispatch(trackChange(change)))) fail();
  await dispatch(refreshAfterChange());
}

export const addUserActivityLogMisc = activityLogApi.misc(
  'addUserLog',
  async (flow: FlowTools<Args<typeof addUserActivityLog>>) => {
    await sendAndRefresh(addUserActivityLog(flow.args), flow);
    trackEvent('log_activity', { logType: flow.args.data.value });
  },
);
export const updateUserActivityLogMisc = activityLogApi.misc(
  'updateUserLog',
  (flow: FlowTools<Args<typeof updateUserActivityLog>>) =>
    sendAndRefresh(updateUserActivityLog(flow.args), flow),
);
export const deleteUserActivityLogMisc = activityLogApi.misc(
  'deleteLog',
  async (flow: FlowTools<Args<typeof deleteUserActivityLog>>) => {
    await sendAndRefresh(deleteUserActivityLog(flow.args), flow);
    trackEvent('click_activityHistory_deleteLog');
  },
);

export const updateCycleHistoryMics = cycleApi.misc(
  'updateCycle',
  (flow: FlowTools<Args<typeof updateCycleHistory>>) =>
    sendAndRefresh(updateCycleHistory(flow.args), flow),
);
export const deleteCycleHistoryMics = cycleApi.misc(
  'deleteCycle',
  (flow: FlowTools<Args<typeof deleteCycleHistory>>) =>
    sendAndRefresh(deleteCycleHistory(flow.args), flow),
);

/** Symptoms don't affect the status: only Journey and Insights show them. */
export const deleteUserSymptomLogMisc = symptomLogApi.misc(
  'deleteSymptomLog',
  async ({ args, dispatch, fail }: FlowTools<Args<typeof deleteUserSymptomLog>>) => {
    const result = await dispatch(deleteUserSymptomLog(args));
    inBackground(() => {
      for (const load of [loadMonth, loadStats, fetchInsights]) dispatch(load());
    });
    if (!isFulfilled(result)) fail();
    trackEvent('click_symptomHistory_delete');
  },
);

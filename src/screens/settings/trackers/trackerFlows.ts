import { DAILY_REMINDER_TIME, SHOW_NOTIFICATION_NO_METHOD_NFW } from '#/constants/storageKeys';
import { trackEvent } from '#/platform/analytics';
import { savedValues } from '#/platform/savedValues';
import { navigate, rememberPage } from '#/routing/navigate';
import { attempt } from '#/store/attempt';
import {
  deactiveUserAnswers,
  saveQuestionnaire,
  startQuestionnaire,
} from '#/store/entities/questionnaires/questionnaires';
import { getCurrentUser } from '#/store/entities/users/auth';
import { changeUsualTime } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';
import { refreshAfterChange, trackChange } from '#/store/tracking/refreshTracker';
import { finishTrackingChange } from '#/store/tracking/setUp';
import { showPeriodView } from '#/store/tracking/showPeriodView';
import { notify } from '#/store/ui';
import { planTrackerChange, type Track } from './trackerChange';

/** Saves the chosen tracks, or opens the questions that they need. None switches tracking off. */
export const saveTracks =
  (chosen: Track[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isPageOpen = rememberPage();
    attempt('clearing the no-method notice', () =>
      savedValues.set(SHOW_NOTIFICATION_NO_METHOD_NFW, false),
    );
    if (chosen.length === 0) {
      const deactivated = await dispatch(trackChange(deactiveUserAnswers({ id: '' })));
      if (!requestOK(deactivated, deactiveUserAnswers)) return;
      return dispatch(finishTrackingChange(isPageOpen));
    }

    trackEvent('select_tracker', { trackType: chosen.length > 1 ? 'both' : chosen.join() });
    if (chosen.length === 1) dispatch(showPeriodView(false));
    const change = planTrackerChange(chosen, getCurrentUser(getState()).userAnswer?.data);
    if ('record' in change) {
      const saved = await dispatch(trackChange(saveQuestionnaire({ data: change.record })));
      if (!requestOK(saved, saveQuestionnaire)) return;
      return dispatch(finishTrackingChange(isPageOpen));
    }
    const { firstQuestion, ...start } = change;
    dispatch(startQuestionnaire({ ...start, isChangeTracking: true }));
    navigate(firstQuestion);
  };

/** Resolves with whether the time was saved. */
export const saveUsualTime =
  (time: Date): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const value = time.toISOString();
    const change = changeUsualTime({ data: { key: 'dailyAt', value } });
    const saved = await dispatch(trackChange(change));
    if (!requestOK(saved, changeUsualTime)) return false;
    dispatch(notify({ message: 'Change usual time taken successfully!', type: 'success' }));
    trackEvent('change_usage_time_taken');
    attempt('saving the reminder time', () => savedValues.set(DAILY_REMINDER_TIME, value));
    dispatch(refreshAfterChange());
    return true;
  };

import type { CampaignAction } from '#/constants/feedback';
import { FORCE_INTERACTION_BATCH, FORCE_INTERACTION_SCREEN } from '#/constants/storageKeys';
import { trackEvent } from '#/platform/analytics';
import { savedValues } from '#/platform/savedValues';
import { goBack, navigate } from '#/routing/navigate';
import { attempt } from '#/store/attempt';
import { inBackground } from '#/store/background';
import { logStudentAdsCampaign } from '#/store/entities/studentCampaign/studentCampaign';
import type { AppThunk } from '#/store/ThunkApi';
import { setForceShowScreen } from '#/store/ui';

/** Makes a landing come back at every launch until the user presses one of its buttons. */
export const saveForcedScreen = (route: string, batchName: string) =>
  attempt('saving the student page', async () => {
    await savedValues.set(FORCE_INTERACTION_BATCH, batchName);
    await savedValues.set(FORCE_INTERACTION_SCREEN, route);
  });

export const forgetForcedScreen = () =>
  attempt('forgetting the student page', () => savedValues.remove(FORCE_INTERACTION_SCREEN));

/** After a relaunch the screens have no batch name, so the saved one is used. */
export const logCampaignAction =
  (actionType: CampaignAction, givenBatch?: string): AppThunk =>
  (dispatch) =>
    attempt('logging a campaign action', async () => {
      const batchName = givenBatch ?? (await savedValues.get(FORCE_INTERACTION_BATCH)) ?? 'unknown';
      inBackground(() => dispatch(logStudentAdsCampaign({ data: { batchName, actionType } })));
    });

export const closeLanding = (): AppThunk => (dispatch) => {
  trackEvent('close_student_ads');
  goBack();
  forgetForcedScreen();
  dispatch(setForceShowScreen({ value: null }));
};

export const leaveProgramme = (): AppThunk => (dispatch, getState) => {
  if (getState().ui.forceShowScreen) dispatch(setForceShowScreen({ value: null }));
  else navigate('STACK_HOME');
};

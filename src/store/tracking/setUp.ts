import { Roles } from '#/constants/accounts';
import { NFW_PURPOSES_ANSWERS } from '#/constants/questionnaireAnswers';
import { TRACK_VALUES } from '#/constants/trackers';
import { trackEvent } from '#/platform/analytics';
import type { TrackingAnswers } from '#/records/users';
import { navigate, rememberPage, resetMainStack } from '#/routing/navigate';
import { inBackground } from '#/store/background';
import { fetchRecentActivityLogs } from '#/store/entities/activityLogs/activityLogs';
import { setIsShowTutorialNFW } from '#/store/entities/app/tutorials';
import { selectJourneys } from '#/store/entities/journeys/journeys';
import {
  removeStatusByDate,
  removeStatuses,
} from '#/store/entities/protectionStatuses/protectionStatuses';
import {
  questionnairesApi,
  saveNfwQuestionnaire,
  saveQuestionnaire,
  startQuestionnaire,
} from '#/store/entities/questionnaires/questionnaires';
import { endPeriodIntroduction } from '#/store/entities/users/auth';
import { onLoginSuccessMisc } from '#/store/entities/users/signIn';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { forgetRequestsAhead } from '#/store/httpClient';
import { requestFailed, requestOK } from '#/store/results';
import type { RootState } from '#/store/state';
import type { AppThunk } from '#/store/ThunkApi';
import { hideLogModal } from '#/store/ui';
import { showDialog } from '#/utils/dialogs';
import { refreshAfterChange, trackChange } from './refreshTracker';
import { showPeriodView } from './showPeriodView';

const getAnswers = ({ auth }: RootState): TrackingAnswers =>
  auth.currentUser.userAnswer?.data ?? {};

/**
 * Starts the change-method questionnaire; period tracking is kept. A method that has no question about its start
 * counts from the given day, or from now.
 */
export const startMethodChange =
  (startDate?: string): AppThunk =>
  (dispatch, getState) => {
    const { hasPeriodTracker, contraceptiveMethodKey } = getAnswers(getState());
    const kept = hasPeriodTracker ? { keepBoth: true, contraceptiveMethodKey } : {};
    const answers = { ...kept, startDate };
    dispatch(hideLogModal());
    dispatch(startQuestionnaire({ changeMethodStatus: 'CHANGE_METHOD_START', answers }));
    navigate('STACK_CHANGE_METHOD_QUESTIONNAIRE');
  };

/** Asks again how she uses her current method, and since when. */
export const startUsageChange = (): AppThunk => (dispatch, getState) => {
  const { contraceptiveMethodKey, hasPeriodTracker } = getAnswers(getState());
  const answers = { contraceptiveMethodKey, ...(hasPeriodTracker && { keepBoth: true }) };
  trackEvent('change_usage_method');
  // Since her answers were loaded, she may have logged an IUD or implant that lasts for another time.
  inBackground(() => dispatch(fetchCurrentUserInfo({ data: {} })));
  dispatch(startQuestionnaire({ changeMethodStatus: 'CHANGE_METHOD_START', answers }));
  navigate('STACK_CHANGE_USAGE_METHOD_QUESTIONNAIRE');
};

/** Starts the period questions for a user who skipped them; her method is kept. */
export const startPeriodHistory = (): AppThunk => (dispatch, getState) => {
  const { hasPeriodTracker } = getAnswers(getState());
  const answers = {
    isAddInformation: true,
    contraceptiveMethodKey: TRACK_VALUES.PERIOD,
    ...(hasPeriodTracker && { keepBoth: true }),
  };
  dispatch(startQuestionnaire({ isChangeTracking: true, answers }));
  navigate('SCREEN_LAST_PERIOD_QUESTIONNAIRE');
};

/** Saves the answers. A new employee's go to onboarding, and to tracking too if she chose it. */
export const submitQuestionnaireMisc = questionnairesApi.misc(
  'submit',
  async ({ dispatch, getState, fail }) => {
    const { auth, questionnaires } = getState();
    const { roles, showOnboarding } = auth.currentUser;
    const data = questionnaires.postData;

    if (!showOnboarding || !roles.includes(Roles.EMPLOYEE)) {
      const saved = await dispatch(saveQuestionnaire({ data }));
      return requestOK(saved, saveQuestionnaire) || fail();
    }
    const saved = await dispatch(saveNfwQuestionnaire({ data }));
    if (data.data.purpose?.includes(NFW_PURPOSES_ANSWERS.HEALTH_TRACKING.value))
      dispatch(saveQuestionnaire({ data }));
    return requestOK(saved, saveNfwQuestionnaire) || fail();
  },
);

/** Refetches the user after the answers are saved, which opens the gates. */
export const completeQuestionnaireMisc = questionnairesApi.misc(
  'complete',
  async ({ dispatch, getState, fail }) => {
    const { auth, questionnaires } = getState();
    const { currentUser: user, token, wpToken } = auth;
    // Their responses are from before her answers.
    forgetRequestsAhead();
    const signedIn = await dispatch(onLoginSuccessMisc({ user, token, wpToken }));
    if (!requestOK(signedIn, onLoginSuccessMisc)) fail();

    dispatch(endPeriodIntroduction());
    if (questionnaires.isChangeTracking) {
      dispatch(removeStatuses());
      resetMainStack();
      dispatch(fetchRecentActivityLogs());
      dispatch(setIsShowTutorialNFW(true));
    }
  },
);

const loadChange = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const fetched = await inBackground(() => dispatch(fetchCurrentUserInfo({ data: {} })));
  if (requestOK(fetched, fetchCurrentUserInfo)) {
    await inBackground(() => dispatch(fetchRecentActivityLogs()));
    return;
  }
  const isSignedOut =
    requestFailed(fetched, fetchCurrentUserInfo) && fetched.payload?.errStatusCode === 401;
  if (isSignedOut || !getState().auth.token) return;
  showDialog(
    'Your change was saved',
    "We couldn't load it yet, so the app may still show what you tracked before.",
    [
      { text: 'Later', style: 'cancel' },
      { text: 'Try again', onPress: () => dispatch(loadChange()) },
    ],
  );
};

/** Ends a saved change of method or trackers: returns to Today and refetches her record. */
export const finishTrackingChange =
  (isPageOpen: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The selected day's status is stale.
    dispatch(removeStatusByDate());
    // On another page she may be correcting these answers, or giving new ones.
    const isStillOpen = isPageOpen();
    if (isStillOpen) {
      // Today would first show, and screen readers speak, the status of her old method.
      dispatch(removeStatuses());
      resetMainStack();
      dispatch(startQuestionnaire({ answers: {} }));
    }
    await dispatch(loadChange());
    // Only a Today that has just opened loads by itself.
    if (!isStillOpen) await dispatch(refreshAfterChange());
  };

/** Saves a change of method or usage and returns to Today. */
export const saveMethodChangeMisc = questionnairesApi.misc(
  'saveMethodChange',
  async ({ dispatch, getState, fail }) => {
    const isPageOpen = rememberPage();
    const { questionnaires } = getState();
    const change = saveQuestionnaire({ data: questionnaires.postData });
    const saved = await dispatch(trackChange(change));
    if (!requestOK(saved, saveQuestionnaire)) fail();

    if (selectJourneys(getState()).isShowPeriodJourney) dispatch(showPeriodView(false));
    await dispatch(finishTrackingChange(isPageOpen));
  },
);

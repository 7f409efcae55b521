import { SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { TELEHEALTH_TUTORIAL_TYPE } from '#/constants/tutorials';
import { trackCustomAttributesDateTimeMoE, trackSimpleEvent } from '#/platform/marketing';
import type { JoinAnswers } from '#/records/telehealth';
import {
  getResetToTelehealthTab,
  navigate,
  rememberPage,
  resetMainStack,
  restartTab,
} from '#/routing/navigate';
import { isDemoUser } from '#/store/config';
import {
  selectNotificationReminders,
  setReopenReminder,
} from '#/store/entities/notificationReminders/notificationReminders';
import {
  addUserTeleheatlthMisc,
  setTeleHealthData,
} from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { refreshRegistry } from '#/store/refreshRegistry';
import { requestOK } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';
import { notify, takeBackMessage } from '#/store/ui';
import { isUnderAge } from '#/utils/dates';
import { resetToTelehealthRoute } from './resetToTelehealthRoute';

/** The value of a picker in which nothing is chosen. The server receives it as it is. */
export const OPEN_SELECTION = 'Open Selection';

/** The API receives these two fields with this form, as it does with the medical answers. */
const FORM_PAGING = { page: 1, limit: 100 };

/** Submits the availability form: stops the user at her country or her age, or joins. */
export const checkAvailability =
  (answers: Required<JoinAnswers>): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const { countryCode, provinceCode, dayOfBirth } = answers;
    dispatch(takeBackMessage());
    dispatch(setTeleHealthData({ key: 'countryCode', value: countryCode }));
    dispatch(setTeleHealthData({ key: 'provinceCode', value: provinceCode }));

    if (countryCode !== SINGAPORE_COUNTRY_CODE) {
      return [countryCode, provinceCode].includes(OPEN_SELECTION)
        ? dispatch(notify({ message: 'Please select a province/state', type: 'danger' }))
        : navigate('SCREEN_TELEHEALTH_INTRODUCTION_OOPS');
    }

    // Coming from a reminder, an under-age user joins; the product page stops her later.
    const { isReopenReminder, notificationId } = selectNotificationReminders(getState());
    if (!isReopenReminder && isUnderAge(dayOfBirth)) {
      dispatch(setTeleHealthData({ key: 'dayOfBirth', value: dayOfBirth }));
      return navigate('SCREEN_TELEHEALTH_INTRODUCTION_UNDERAGE');
    }

    const isPageOpen = rememberPage();
    const data = { ...answers, ...FORM_PAGING, isChecked: true };
    const joined = await dispatch(addUserTeleheatlthMisc({ data }));
    // After a failure the form stays open, with what she has typed.
    if (!requestOK(joined, addUserTeleheatlthMisc)) return;

    if (isReopenReminder) {
      dispatch(setReopenReminder({ isReopenReminder: false }));
      if (!isPageOpen()) return restartTab('STACK_TELEHEALTH');
      // A reset, so that the tab beneath the reminder no longer shows this form.
      const landing = { name: 'SCREEN_BC_REMINDER_LANDING', params: { notificationId } } as const;
      return resetMainStack([
        ...getResetToTelehealthTab({ name: 'SCREEN_TELEHEALTH' }),
        { name: 'STACK_BIRTH_CONTROL_REMINDER', state: { routes: [landing] } },
      ]);
    }

    trackCustomAttributesDateTimeMoE('TELEHEALTH_JOINED');
    trackSimpleEvent('User_Telehealth_Joined');
    refreshRegistry.watch('TELEHEALTH_HOME');
    if (!isPageOpen()) return restartTab('STACK_TELEHEALTH');
    const user = getCurrentUser(getState());
    const isDemo = isDemoUser(user) && user.turtorials[TELEHEALTH_TUTORIAL_TYPE]?.active;
    return dispatch(resetToTelehealthRoute(isDemo));
  };

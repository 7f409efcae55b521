import { MESSAGES } from '#/constants/messages';
import { trackEvent } from '#/platform/analytics';
import {
  trackCustomAttributesDateTimeMoE,
  trackCustomAttributesMoE,
  trackSimpleEvent,
} from '#/platform/marketing';
import { goBack, rememberPage, resetMainStack } from '#/routing/navigate';
import { inBackground } from '#/store/background';
import { selectDoctorChats } from '#/store/entities/doctorChats/doctorChats';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import { clearSourceMessagePackages } from '#/store/entities/doctorChats/messagePackages';
import { getCurrentUser } from '#/store/entities/users/auth';
import { logout } from '#/store/entities/users/logout';
import {
  changeCountry,
  changePassword,
  checkCurrentUser,
  deleteAccount,
} from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';
import { notify } from '#/store/ui';
import { refreshTelehealth } from '../refreshTelehealth';

type Flow = AppThunk<Promise<void>>;

const showSuccess = (message: string) => notify({ message, type: 'success' });

const returnToDoctorChat =
  (country: string): AppThunk =>
  (_, getState) => {
    if (selectDoctorChats(getState()).countries?.some(({ code }) => code === country)) goBack();
    else {
      const routes = [{ name: 'SCREEN_DOCTOR_CHAT_MAIN' as const }];
      resetMainStack([{ name: 'BOTTOM_TAB_MAIN', state: { routes } }]);
    }
  };

/** Saves her country and refreshes what depends on it. */
export const saveCountry =
  (country: string, isFromDoctorChat: boolean): Flow =>
  async (dispatch, getState) => {
    const isPageOpen = rememberPage();
    const changed = await dispatch(changeCountry({ data: { country } }));
    if (!requestOK(changed, changeCountry)) {
      await dispatch(checkCurrentUser);
      if (getCurrentUser(getState()).country !== country) return;
    }
    trackEvent('change_country');
    trackCustomAttributesMoE('COUNTRY', country);
    dispatch(showSuccess(MESSAGES.PersonalSetting.countryChanged));
    // At once: the purchase page beneath is already fetching the new country's packages.
    dispatch(clearSourceMessagePackages());
    // Not awaited, so that the sheet closes meanwhile.
    dispatch(refreshTelehealth).then(() => {
      inBackground(() => dispatch(fetchMessageBalance()));
      if (isFromDoctorChat && isPageOpen()) dispatch(returnToDoctorChat(country));
    });
  };

export const deleteAccountAndLogout: Flow = async (dispatch, getState) => {
  const { id } = getCurrentUser(getState());
  if (!id || !requestOK(await dispatch(deleteAccount({ id })), deleteAccount)) return;
  trackEvent('delete_account');
  trackSimpleEvent('User_Delete Account_Clicked');
  trackCustomAttributesDateTimeMoE('DELETED_ACCOUNT');
  await dispatch(logout({ isDeleteAccount: true }));
  // After the logout, whose store reset would drop the message.
  dispatch(showSuccess(MESSAGES.PersonalSetting.deleted));
};

export const changePasswordAndLogout =
  (data: { currentPassword: string; newPassword: string; confirmPassword: string }): Flow =>
  async (dispatch) => {
    if (!requestOK(await dispatch(changePassword({ data })), changePassword)) return;
    trackEvent('change_password');
    await dispatch(logout());
    dispatch(showSuccess(MESSAGES.ChangePassword.success));
  };

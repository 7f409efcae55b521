import {
  CHECK_IN_PUT_OFF,
  COMMENT_SORT_BY,
  DAILY_REMINDER_TIME,
  FINISH_TUTORIAL,
  GROUP_SORT_BY,
  SHOW_PERIOD_KEY,
  TOPIC_SORT_BY,
} from '#/constants/storageKeys';
import { clearTrackedUser } from '#/platform/analytics';
import { isBrowser } from '#/platform/device';
import { resetUserLiveChat } from '#/platform/liveChat';
import { clearMarketingUser, trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { socialProviders } from '#/platform/socialSignIn';
import { tabMemory } from '#/platform/tabMemory';
import { attempt } from '#/store/attempt';
import { setSentryUser } from '#/store/errorReports';
import { isSignedInWith, removeTokenRequestHeader } from '#/store/httpClient';
import { PushNotificationManager } from '#/store/push/PushNotificationManager';
import { refreshRegistry } from '#/store/refreshRegistry';
import { USER_LOGOUT } from '#/store/signOut';
import type { AppDispatch } from '#/store/ThunkApi';
import { closeAllDialogs } from '#/utils/dialogs';
import { removeDeviceToken } from './deviceToken';
import { forgetLastUser } from './lastUser';
import { forgetSignIn, lookupSavedCredential } from './savedSignIn';

/** Storage keys that belong to the signed-in user. */
const USER_KEYS = [
  SHOW_PERIOD_KEY,
  FINISH_TUTORIAL,
  TOPIC_SORT_BY,
  COMMENT_SORT_BY,
  GROUP_SORT_BY,
  // Phones keep these for her return. In a browser, the next person could read them.
  ...(isBrowser ? [DAILY_REMINDER_TIME, CHECK_IN_PUT_OFF] : []),
];

let runningLogout: Promise<void> | undefined;

/** In the browser, another user may have signed in since, in another tab. */
async function forgetOwnSignIn() {
  const { token } = await lookupSavedCredential();
  if (!token || isSignedInWith(token)) await forgetSignIn(USER_KEYS);
}

async function signOut(dispatch: AppDispatch, isDeleteAccount: boolean) {
  if (!isDeleteAccount) await removeDeviceToken(dispatch);
  await attempt('removing the stored sign-in', forgetOwnSignIn);
  if (isDeleteAccount) await attempt('removing the kept values', forgetLastUser);
  await attempt('removing the notifications', PushNotificationManager.clear);
  // Send the time before the marketing user is cleared.
  await attempt('tracking the sign-out time', () => trackCustomAttributesDateTimeMoE('LOGGED_OUT'));
  await attempt('resetting marketing', clearMarketingUser);
  await attempt('resetting the live chat', resetUserLiveChat);
  await attempt('resetting analytics', clearTrackedUser);
  await attempt('resetting error reporting', () => setSentryUser(undefined));
  for (const [name, provider] of Object.entries(socialProviders)) {
    await attempt(`signing out of ${name}`, () => provider?.signOut?.());
  }
  removeTokenRequestHeader();
  refreshRegistry.forgetAll();
  tabMemory.forget();
  closeAllDialogs();
  dispatch({ type: USER_LOGOUT });
}

/** Signs out and resets the store, even if a step fails. Concurrent calls share one sign-out. */
export const logout =
  ({ isDeleteAccount = false } = {}) =>
  (dispatch: AppDispatch) => {
    runningLogout ??= signOut(dispatch, isDeleteAccount).finally(() => {
      runningLogout = undefined;
    });
    return runningLogout;
  };

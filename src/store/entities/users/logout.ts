import {
  COMMENT_SORT_BY,
  FINISH_TUTORIAL,
  GROUP_SORT_BY,
  SHOW_PERIOD_KEY,
  TOPIC_SORT_BY,
} from '#/constants/storageKeys';
import { clearTrackedUser } from '#/platform/analytics';
import { resetUserLiveChat } from '#/platform/liveChat';
import { clearMarketingUser, trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { attempt } from '#/store/attempt';
import { setSentryUser } from '#/store/errorReports';
import { removeTokenRequestHeader } from '#/store/httpClient';
import { refreshRegistry } from '#/store/refreshRegistry';
import { USER_LOGOUT } from '#/store/signOut';
import type { AppDispatch } from '#/store/ThunkApi';
import { removeDeviceToken } from './deviceToken';
import { forgetSignIn } from './savedSignIn';

/** What the device keeps for one user alone. */
const OWN_KEYS = [SHOW_PERIOD_KEY, FINISH_TUTORIAL, TOPIC_SORT_BY, COMMENT_SORT_BY, GROUP_SORT_BY];

let leaving: Promise<void> | undefined;

async function leave(dispatch: AppDispatch, isDeleteAccount: boolean) {
  if (!isDeleteAccount) {
    await attempt('ending the pushes to this device', () => removeDeviceToken(dispatch));
  }
  await attempt('forgetting the sign-in', () => forgetSignIn(OWN_KEYS));
  // The time belongs to her, so it is told before the service forgets who she is.
  await attempt('telling marketing the time', () => trackCustomAttributesDateTimeMoE('LOGGED_OUT'));
  await attempt('leaving marketing', clearMarketingUser);
  await attempt('leaving the live chat', resetUserLiveChat);
  await attempt('leaving analytics', clearTrackedUser);
  await attempt('leaving error reporting', () => setSentryUser(undefined));
  removeTokenRequestHeader();
  refreshRegistry.forgetAll();
  dispatch({ type: USER_LOGOUT });
}

/** Signs out. Whatever fails on the way, the store is empty afterwards; who asks twice gets one sign-out. */
export const logout =
  ({ isDeleteAccount = false } = {}) =>
  (dispatch: AppDispatch) => {
    leaving ??= leave(dispatch, isDeleteAccount).finally(() => {
      leaving = undefined;
    });
    return leaving;
  };

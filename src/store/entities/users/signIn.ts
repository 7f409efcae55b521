import { ERROR_STATUS_CODE, Roles } from '#/constants/accounts';
import { MESSAGES } from '#/constants/messages';
import { trackUserSignIn } from '#/platform/analytics';
import { setUserPropsLiveChat } from '#/platform/liveChat';
import { deviceLanguage } from '#/platform/locale';
import { setMarketingUser, trackCustomAttributesMoE } from '#/platform/marketing';
import { push } from '#/platform/push';
import type { User } from '#/records/users';
import { whenReady } from '#/routing/navigate';
import { attempt } from '#/store/attempt';
import { inBackground } from '#/store/background';
import { appConfig } from '#/store/config';
import { fetchCommonDoctorChatCountry } from '#/store/entities/doctorChats/doctorChats';
import { fetchUserTelehealths } from '#/store/entities/telehealth/userTelehealths';
import { setExtraSentry, setSentryUser } from '#/store/errorReports';
import { setTokenRequestHeader } from '#/store/httpClient';
import { markPushSeen } from '#/store/push/markPushSeen';
import { report } from '#/store/report';
import { requestFailed, requestOK } from '#/store/results';
import { isLaunchUserGone } from '#/store/signOut';
import { toList } from '#/store/sources';
import type { AppDispatch } from '#/store/ThunkApi';
import { notify } from '#/store/ui';
import { formatISOString } from '#/utils/dates';
import { recordOf, setCurrentUser, showVerificationModal } from './auth';
import {
  authApi,
  loginByEmail,
  refreshToken,
  type SignInAnswer,
  type SocialLoginArgs,
  socialLogin,
} from './authRequests';
import { updateDeviceToken } from './deviceToken';
import { setLastUser } from './lastUser';
import { forgetSignIn, saveSignIn } from './savedSignIn';
import {
  fetchCountryFromUserIP,
  fetchCurrentUserInfo,
  fetchUserCommunityInfo,
  updateCommunityUser,
  updateIsSyncMoEFlag,
} from './users';

type Tokens = { token: string; wpToken: string };

const isEmployee = ({ roles = [] }: Partial<User>) => roles.includes(Roles.EMPLOYEE);

const endsSoon = ({ expiredIn = 0 }: User) =>
  expiredIn > 0 && expiredIn <= appConfig.inactiveDaysToLogout;

/** The sign-in is stored only for a fully set-up account. */
function isComplete(user: User) {
  if (!user.isActive) return false;
  return isEmployee(user)
    ? !user.showOnboarding
    : user.isConsentAccepted && Boolean(user.userAnswer);
}

/** Refreshes the tokens; keeps the old ones if that fails. */
async function renew(dispatch: AppDispatch, user: User, held: Tokens): Promise<Tokens> {
  if (!user.refreshToken) {
    report('Token is going to be expired but no refresh token is provided from BE!');
  }
  const renewed = await dispatch(refreshToken({ data: { refreshToken: user.refreshToken } }));
  if (requestOK(renewed, refreshToken)) {
    const [{ token, wpToken } = {}] = toList(renewed.payload.apiResponseData);
    return { token: token || held.token, wpToken: wpToken || held.wpToken };
  }
  setExtraSentry('refresh action', renewed.payload);
  report('Sth wrong when trying to refresh token');
  return held;
}

/** Marks the notification that launched the app as seen. */
async function markLaunchPushSeen(dispatch: AppDispatch) {
  if (!isLaunchUserGone()) markPushSeen(dispatch, (await push.getInitialNotification())?.data);
}

/** Fetches the community profile and sets default languages on a new one. */
const requestCommunityInfo = authApi.misc('communityInfo', async ({ dispatch, fail }) => {
  const fetched = await dispatch(fetchUserCommunityInfo());
  if (!requestOK(fetched, fetchUserCommunityInfo)) return fail();
  const [profile] = toList(fetched.payload.apiResponseData);
  if (profile?.setting?.languagesFilterDefault) return;
  const languagesFilterDefault = [...new Set(['en', deviceLanguage() || 'en'])];
  await dispatch(updateCommunityUser({ data: { languagesFilterDefault } }));
});

function identifyMarketingUser(user: User) {
  const { email, firstName, lastName, birthDate, country } = user;
  const hasProfile = Boolean(email && firstName && lastName && birthDate && country);
  trackCustomAttributesMoE('SET_UP_PROFILE', hasProfile);
  trackCustomAttributesMoE('STUDENT_AT_NOLU', Boolean(user.isStudent));
  trackCustomAttributesMoE('NFW_USER', isEmployee(user));
  setMarketingUser({
    email,
    name: user.$displayName,
    birthday: formatISOString(birthDate),
    gender: user.sex,
  });
  if (country) trackCustomAttributesMoE('COUNTRY', country);
}

/**
 * Completes a sign-in. The user record is stored first and the token last, which opens the gates.
 * Only a failure to fetch the record stops the flow.
 */
export const onLoginSuccessMisc = authApi.misc<SignInAnswer, true>(
  'onLoginSuccess',
  async ({ args, dispatch, isOver, fail }) => {
    let tokens: Tokens = { token: args.token ?? '', wpToken: args.wpToken ?? '' };
    setTokenRequestHeader(tokens.token);

    const fetched = await dispatch(fetchCurrentUserInfo({ data: {} }));
    const user = requestOK(fetched, fetchCurrentUserInfo) && recordOf(fetched.payload);
    if (!user) return fail();

    tokens = { token: user.token || tokens.token, wpToken: user.wpToken || tokens.wpToken };
    if (endsSoon(user)) tokens = await renew(dispatch, user, tokens);
    await attempt('forgetting the previous user', () => setLastUser(dispatch, user));
    if (isOver()) return fail();
    setTokenRequestHeader(tokens.token);
    // Save now: after the set-up the app is already visible and may be closed.
    if (isComplete(user)) {
      await attempt('saving the sign-in', () => saveSignIn({ user, ...tokens }));
    }

    inBackground(() => {
      dispatch(fetchUserTelehealths());
      dispatch(fetchCommonDoctorChatCountry());
      dispatch(fetchCountryFromUserIP());
      dispatch(requestCommunityInfo());
    });
    // Phones tell of that push only once, and an update may still restart the app.
    whenReady(() => {
      if (isOver()) return;
      attempt('marking the push that launched the app as seen', () => markLaunchPushSeen(dispatch));
    });
    await attempt('registering for pushes', () => updateDeviceToken(dispatch));

    dispatch(setCurrentUser({ user, ...tokens }));
    if (!user.isActive) dispatch(notify({ message: MESSAGES.SignInScreen.deactivated }));

    const { id, email } = user;
    await attempt('identifying the user to analytics', () => trackUserSignIn({ id, email }));
    await attempt('identifying the user to error reporting', () => setSentryUser(id));
    await attempt('identifying the user to marketing', () => identifyMarketingUser(user));
    await attempt('identifying the user to the live chat', () =>
      setUserPropsLiveChat(user, (error) => report(error, 'Error set user props Freshchat')),
    );
    if (!user.isSyncedMoengage) inBackground(() => dispatch(updateIsSyncMoEFlag({ data: {} })));
    return true;
  },
);

/** The outcome for the sign-in screen. */
type SignInResult = {
  error?: true;
  needUpdateProfile?: boolean;
  user?: SignInAnswer['user'];
};

async function completeSignIn(dispatch: AppDispatch, signIn: SignInAnswer): Promise<SignInResult> {
  // The stored sign-in may belong to another user.
  await attempt('forgetting the last sign-in', forgetSignIn);
  const result = await dispatch(onLoginSuccessMisc(signIn));
  if (!requestOK(result, onLoginSuccessMisc)) return { error: true };
  return { needUpdateProfile: Boolean(signIn.user?.needUpdateProfile), user: signIn.user };
}

export const loginByEmailMisc = authApi.misc<
  { data: { username: string; password: string } },
  SignInResult
>('loginByEmail', async ({ args, dispatch }) => {
  const response = await dispatch(loginByEmail(args));
  if (!requestOK(response, loginByEmail)) {
    const errCode = requestFailed(response, loginByEmail) && response.payload?.errCode;
    if (errCode === ERROR_STATUS_CODE.EMAIL_VERIFIED_ERROR) {
      dispatch(
        showVerificationModal({
          value: true,
          userEmail: args.data.username,
          modalTitle: 'Have you received email verification yet?',
        }),
      );
    }
    return { error: true };
  }
  const [signIn = {}] = toList(response.payload.apiResponseData);
  return completeSignIn(dispatch, signIn);
});

export const socialLoginMisc = authApi.misc<SocialLoginArgs, SignInResult>(
  'loginBySocial',
  async ({ args, dispatch }) => {
    const result = await dispatch(socialLogin(args));
    if (!requestOK(result, socialLogin)) return { error: true };
    return completeSignIn(dispatch, result.payload);
  },
);

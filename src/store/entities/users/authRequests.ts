import type { SocialCredential, SocialPlatform } from '#/platform/socialSignIn.types';
import type { User } from '#/records/users';
import { COMMUNITY_ENDPOINTS, ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { type RequestArgs, ThunkApi } from '#/store/ThunkApi';

/** The sign-in response. */
export type SignInAnswer = { token?: string; wpToken?: string; user?: Partial<User> };

const authSchema = createSchema<SignInAnswer & { id?: string }>('auths');
export const authApi = new ThunkApi('auth', authSchema);

type WithEmail = { data: { email: string } };

/** Empty if no account has this address. */
type KnownUser = { is_employee?: boolean };

export const checkUser = authApi.post<WithEmail, KnownUser>(ENDPOINTS.CHECK_USER, 'checkUser', {
  withoutNormalize: true,
});
export const register = authApi.post<RequestArgs>(ENDPOINTS.REGISTER, 'register');
export const loginByEmail = authApi.post<{ data: { username: string; password: string } }>(
  ENDPOINTS.LOGIN,
  'byEmailReq',
  { includeApiResponseData: true },
);
export type SocialLoginArgs = { data: SocialCredential & { provider: SocialPlatform } };
export const socialLogin = authApi.post<SocialLoginArgs, SignInAnswer>(
  ENDPOINTS.SOCIAL_LOGIN,
  'bySocialReq',
  { withoutNormalize: true },
);
export const forgotPassword = authApi.post<{ data: { email?: string } }>(
  ENDPOINTS.FORGOT_PASSWORD,
  'forgotPassword',
);
export const resendEmailVerification = authApi.post<WithEmail>(
  ENDPOINTS.RESEND_EMAIL_VERIFICATION,
  'resendEmailVerification',
);
export const logoutApi = authApi.post<{ data: { deviceToken?: string } }>(
  ENDPOINTS.LOGOUT,
  'authLogout',
  // On a slow network the app signs out without waiting for it.
  { requestConfig: { outlivesSignOut: true } },
);
export const refreshToken = authApi.post<{ data: { refreshToken?: string } }>(
  ENDPOINTS.REFRESH_TOKEN,
  'refreshToken',
  { includeApiResponseData: true },
);

type Unread = { unread?: number };

export const updateDidAwareNotification = authApi.post<{ data: object }, Unread>(
  ENDPOINTS.AWARE_NOTIFS,
  'updateDidAwareNotification',
  { withoutNormalize: true },
);
export const updateDidAwareCommunityNotification = authApi.post<
  { data: { unread: boolean; notificationHistoryId?: number | string } },
  Unread
>(COMMUNITY_ENDPOINTS.AWARE_COMMUNITY_NOTIFS, 'updateDidAwareCommunityNotification', {
  withoutNormalize: true,
});

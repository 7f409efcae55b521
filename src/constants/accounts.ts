/** What a user may be; employees of a member company see their employer's edition. */
export const Roles = { EMPLOYEE: 'employee', USER: 'user' } as const;

export const SOCIAL_LOGIN_PLATFORMS = {
  GOOGLE: 'GOOGLE',
  FACEBOOK: 'FACEBOOK',
  APPLE: 'APPLE',
} as const;

/** The server's codes for failures that the app answers in its own way. */
export const ERROR_STATUS_CODE = {
  EMAIL_VERIFIED_ERROR: 'alg_wc_ev_email_verified_error',
} as const;

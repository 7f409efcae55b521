/** User roles; employees of a member company get the employer edition. */
export const Roles = { EMPLOYEE: 'employee', USER: 'user' } as const;

export const SOCIAL_LOGIN_PLATFORMS = {
  GOOGLE: 'GOOGLE',
  FACEBOOK: 'FACEBOOK',
  APPLE: 'APPLE',
} as const;

/** API error codes of a failed sign-in. */
export const ERROR_STATUS_CODE = {
  EMAIL_VERIFIED_ERROR: 'alg_wc_ev_email_verified_error',
  INCORRECT_PASSWORD: 'incorrect_password',
  INVALID_EMAIL: 'invalid_email',
} as const;

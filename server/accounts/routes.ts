import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { ERROR_STATUS_CODE } from '#/constants/accounts';
import type { Db } from '../db/store';
import type { Api } from '../http/api';
import { invalid } from '../http/errors';
import { optional, text } from '../http/schemas';
import { MS_PER_DAY } from '../time/days';
import {
  createAccount,
  findAccount,
  findAccountByEmail,
  isEmployee,
  toUser,
  updateAccount,
} from './accounts';
import { limitAttempts } from './limitAttempts';
import { mailLink } from './mailLinks';
import { email, newPassword, PASSWORDS_MATCH, password, profileFields } from './schemas';
import { hashPassword, verifyPassword } from './secrets';
import { endSignIn, findSessionByRefreshToken, refreshTokenOf, startSession } from './sessions';
import { devices } from './tables';

const NO_EMAIL = 'Please enter your email address';

const emailForm = z.object({ email: z.string(NO_EMAIL).min(1, NO_EMAIL).pipe(email) });

const signUpForm = profileFields
  .extend({
    email: email.regex(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'Please enter a valid email address'),
    password: newPassword,
    confirmPassword: password.optional(),
  })
  .refine(...PASSWORDS_MATCH);

async function requireAccount(db: Db, address: string) {
  const account = await findAccountByEmail(db, address);
  if (!account) throw invalid('There is no account with this email address', 'invalid_email');
  return account;
}

export function authRoutes(api: Api) {
  api.open.post('/auth/check', { body: emailForm }, async ({ db, body }) => {
    const account = await findAccountByEmail(db, body.email);
    return account && { id: account.id, is_employee: isEmployee(account) };
  });

  api.open.post(
    '/auth/register',
    { body: signUpForm, prepare: ({ body }) => hashPassword(body.password) },
    async (call) => {
      const { db, body, correctedId = 0, prepared: passwordHash } = call;
      const { email, password, confirmPassword, ...profile } = body;
      const earlier = await findAccount(db, correctedId);
      const corrected = earlier?.isVerified ? undefined : earlier;
      const owner = await findAccountByEmail(db, email);
      if (owner && owner.id !== corrected?.id) {
        throw invalid('This email address already has an account. Please sign in.', 'email_exists');
      }
      if (corrected) {
        const changes = { email, passwordHash, profile: { ...corrected.profile, ...profile } };
        await updateAccount(db, corrected, changes);
      }
      const account =
        corrected ??
        (await createAccount(call, { email, passwordHash, isVerified: false, profile }));
      await mailLink(call, account, 'confirm');
      return { id: account.id };
    },
  );

  api.open.post(
    '/auth/login',
    {
      body: z.object({ username: email, password }),
      async prepare({ db, body, request }) {
        limitAttempts(request);
        const hash = (await findAccountByEmail(db, body.username))?.passwordHash;
        return hash && (await verifyPassword(body.password, hash)) ? hash : undefined;
      },
    },
    async (call) => {
      const { db, body, prepared: verifiedHash } = call;
      const account = await findAccountByEmail(db, body.username);
      // Comparing the hashes also catches a password that changed during the check.
      if (!account || account.passwordHash !== verifiedHash) {
        throw invalid('The email address or the password is not right', 'incorrect_password');
      }
      if (!account.isVerified) {
        throw invalid(
          'Please confirm your email address first',
          ERROR_STATUS_CODE.EMAIL_VERIFIED_ERROR,
        );
      }
      const user = { email: account.email, needUpdateProfile: account.profile.needUpdateProfile };
      return { ...(await startSession(call, account.id)), user };
    },
  );

  api.open.post('/auth/forgot-password', { body: emailForm }, async (call) => {
    limitAttempts(call.request);
    return mailLink(call, await requireAccount(call.db, call.body.email), 'new-password');
  });

  api.open.post('/auth/resend-email-verification', { body: emailForm }, async (call) => {
    limitAttempts(call.request);
    return mailLink(call, await requireAccount(call.db, call.body.email), 'confirm');
  });

  // Open, so that a device whose session has expired can still stop its pushes.
  api.open.post(
    '/auth/logout',
    { body: z.object({ deviceToken: optional(text(4_096)) }) },
    async ({ db, body, token, now }) => {
      await endSignIn(db, token, now);
      if (body.deviceToken) {
        await db.delete(devices).where(eq(devices.deviceToken, body.deviceToken));
      }
    },
  );

  // The old session stays until it expires, so that a lost response signs nobody out.
  api.post('/auth/token', { body: z.object({ refreshToken: text(200) }) }, async (call) => {
    const { db, body, account, now } = call;
    const found = await findSessionByRefreshToken(db, body.refreshToken, now);
    if (found?.account.id !== account.id) {
      throw invalid('Please sign in again', 'invalid_refresh_token');
    }
    return startSession(call, account.id);
  });

  api.post('/auth', async (call) => ({
    ...(await toUser(call)),
    expiredIn: Math.ceil((Date.parse(call.session.expiresAt) - call.now.getTime()) / MS_PER_DAY),
    refreshToken: refreshTokenOf(call.token),
  }));
}

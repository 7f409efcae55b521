/*
 * Registers accounts, signs them in and renews their sessions. Routes on api.open work without an
 * account and find one by its email address, while those on api are handed the account by the
 * call. A new account starts unverified and can't sign in until that changes; register and resend
 * both mail the confirmation link for it. Sessions come from startSession, at login and again at
 * each renewal.
 */
import { ERROR_STATUS_CODE, Roles } from '#/constants/accounts';
import {
  checkNewPassword,
  createAccount,
  findByEmail,
  hashPassword,
  isPassword,
  makeLink,
  startSession,
  toEmail,
  toSignedInUser,
} from '../accounts';
import { refuse } from '../answers';
import type { Api } from '../api';
import type { Account, Data } from '../data';
import { log } from '../dev/log';
import { profileOf, textOf } from '../input';
import { nextId } from '../nextId';

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

function mailConfirmation(data: Data, { id, email }: Account, now: Date) {
  const link = makeLink(data, id, 'confirm', now);
  log.addMail({ to: email, subject: 'Confirm your email address for Nolu', link });
}

/**
 * Tells an empty address from an unknown one, both under the code invalid_email. Password reset
 * and resending rely on it to throw, so they go on with an account that exists.
 */
function accountOf(data: Data, body: Record<string, unknown>) {
  const email = textOf(body, 'email');
  if (!email) throw refuse('Please enter your email address', 'invalid_email');
  const account = findByEmail(data, email);
  if (!account) throw refuse('There is no account with this email address', 'invalid_email');
  return account;
}

export function auth(api: Api) {
  api.open.post('/auth/check', ({ data, body }) => {
    const account = findByEmail(data, textOf(body, 'email'));
    return (
      account && { id: account.id, is_employee: account.profile.roles.includes(Roles.EMPLOYEE) }
    );
  });

  api.open.post('/auth/register', async ({ data, body, now }) => {
    const email = toEmail(textOf(body, 'email'));
    if (!EMAIL.test(email)) throw refuse('Please enter a valid email address', 'invalid_email');
    const chosen = textOf(body, 'password');
    // A confirmation that she never typed is not sent, and not compared.
    checkNewPassword(chosen, 'confirmPassword' in body ? textOf(body, 'confirmPassword') : chosen);
    const password = await hashPassword(chosen);
    // Looked up after the hashing, which is awaited. From here to the push nothing waits, so two
    // registrations for one address on the same data can't both find it free. Moving the lookup
    // above the await would break that.
    if (findByEmail(data, email)) {
      throw refuse('This email address already has an account. Please sign in.', 'email_exists');
    }
    const account = createAccount({
      id: nextId(data),
      email,
      password,
      isVerified: false,
      profile: profileOf(body),
    });
    data.accounts.push(account);
    mailConfirmation(data, account, now);
    return { id: account.id };
  });

  api.open.post('/auth/login', async ({ data, body, now }) => {
    const account = findByEmail(data, textOf(body, 'username'));
    // An unknown address and a wrong password get the same answer. The order matters: without an
    // account there is no password to compare with.
    if (!account || !(await isPassword(textOf(body, 'password'), account.password))) {
      throw refuse('The email address or the password is not right', 'incorrect_password');
    }
    // Checked after the password, so the request to confirm the address goes to someone who has
    // just given the right one. No session has been started yet.
    if (!account.isVerified) {
      throw refuse(
        'Please confirm your email address first',
        ERROR_STATUS_CODE.EMAIL_VERIFIED_ERROR,
      );
    }
    const { token, wpToken } = startSession(data, account.id, now);
    const { email, profile } = account;
    return { token, wpToken, user: { email, needUpdateProfile: profile.needUpdateProfile } };
  });

  api.open.post('/auth/forgot-password', ({ data, body, now }) => {
    const { id, email } = accountOf(data, body);
    const link = makeLink(data, id, 'new-password', now);
    log.addMail({ to: email, subject: 'Choose a new password for Nolu', link });
  });

  api.open.post('/auth/resend-email-verification', ({ data, body, now }) => {
    mailConfirmation(data, accountOf(data, body), now);
  });

  api.open.post('/auth/logout', ({ data, body }) => {
    const gone = textOf(body, 'deviceToken');
    data.devices = data.devices.filter(({ deviceToken }) => deviceToken !== gone);
  });

  // The old sign-in runs out by itself, so that an answer lost on its way signs nobody out.
  api.post('/auth/token', ({ data, body, account, now }) => {
    const asked = textOf(body, 'refreshToken');
    // Both conditions must hold for the same session: a refresh token that belongs to another
    // account is refused just like an unknown one.
    const isHers = data.sessions.some(
      ({ refreshToken, accountId }) => refreshToken === asked && accountId === account.id,
    );
    if (!isHers) throw refuse('Please sign in again', 'invalid_refresh_token');
    const { token, wpToken } = startSession(data, account.id, now);
    return { token, wpToken };
  });

  api.post('/auth', ({ account, session, now }) => toSignedInUser(account, session, now));
}

import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { User } from '#/store/entities/users/types';
import { PASSWORD_PATTERN } from '#/utils/validation';
import { refuse } from './answers';
import type { Account, Data, Profile, Session } from './data';
import { userAnswerOf } from './userAnswer';

const DAY = 86_400_000;
const SESSION_DAYS = 90;
const LINK_DAYS = 2;
const HASH_LENGTH = 32;

const derive = promisify<string, string, number, Buffer>(scrypt);
const randomKey = () => randomBytes(32).toString('base64url');
const daysFrom = (now: Date, days: number) => new Date(now.getTime() + days * DAY).toISOString();

export async function hashPassword(password: string) {
  const salt = randomBytes(16).toString('base64url');
  const hash = await derive(password, salt, HASH_LENGTH);
  return `${salt}:${hash.toString('base64url')}`;
}

export async function isPassword(password: string, stored: string) {
  const [salt = '', hash = ''] = stored.split(':');
  const expected = Buffer.from(hash, 'base64url');
  return timingSafeEqual(await derive(password, salt, HASH_LENGTH), expected);
}

/** The rules for a new password; the app checks them too, but the server decides. */
export function checkNewPassword(password: string, confirmation: string) {
  const isSafe = password.length >= 6 && PASSWORD_PATTERN.test(password);
  const problem = !isSafe
    ? 'Use at least 6 characters, with a number, a lowercase and an uppercase letter, and a special character'
    : password !== confirmation && 'The two passwords are not the same';
  if (problem) throw refuse(problem, 'invalid_password', { password: [problem] });
}

/** Addresses are compared as people write them: blanks and capitals make no difference. */
export const toEmail = (text: string) => text.trim().toLowerCase();

export const findByEmail = ({ accounts }: Data, email: string) =>
  accounts.find((account) => account.email === toEmail(email));

const FIRST_PROFILE: Profile = {
  isActive: true,
  roles: ['user'],
  isConsentAccepted: false,
  needChangeNewPassword: false,
  needUpdateProfile: false,
  showOnboarding: false,
  showPeriodOnboarding: false,
  hasBCQuestionnaire: false,
  isSyncedMoengage: false,
  didAwareNotification: true,
  didAwareCommunityNotification: true,
  turtorials: {},
};

type NewAccount = Pick<Account, 'id' | 'email' | 'password' | 'isVerified'> & {
  profile: Partial<Profile>;
};

export const createAccount = ({ profile, ...account }: NewAccount): Account => ({
  ...account,
  profile: { ...FIRST_PROFILE, ...profile },
});

/** Signs in; those sign-ins that have run out go. */
export function startSession(data: Data, accountId: number, now: Date) {
  const session: Session = {
    accountId,
    token: randomKey(),
    refreshToken: randomKey(),
    wpToken: randomKey(),
    expiresAt: daysFrom(now, SESSION_DAYS),
  };
  data.sessions = data.sessions.filter(({ expiresAt }) => new Date(expiresAt) > now);
  data.sessions.push(session);
  return session;
}

/** The account's record as the app reads it. */
export function toUser(account: Account): Omit<User, '$avatarPlaceholder' | '$displayName'> {
  const { id, email, profile } = account;
  const fullName = [profile.firstName, profile.lastName].filter(Boolean).join(' ');
  return { ...profile, id, email, name: fullName, fullName, userAnswer: userAnswerOf(account) };
}

/** The record with how long its sign-in still lasts. */
export const toSignedInUser = (account: Account, session: Session, now: Date) => ({
  ...toUser(account),
  expiredIn: Math.ceil((new Date(session.expiresAt).getTime() - now.getTime()) / DAY),
  refreshToken: session.refreshToken,
});

type LinkPurpose = Data['links'][number]['purpose'];

/** Makes a link for a mail. It works for a while; an older one for the same purpose ends. */
export function makeLink(data: Data, accountId: number, purpose: LinkPurpose, now: Date) {
  const key = randomKey();
  data.links = data.links.filter(
    (link) => link.accountId !== accountId || link.purpose !== purpose,
  );
  data.links.push({ key, accountId, purpose, expiresAt: daysFrom(now, LINK_DAYS) });
  return `/account/${purpose}/${key}`;
}

/** The account that a link's key opens. */
export function findByLink(data: Data, key: string, purpose: LinkPurpose, now: Date) {
  const link = data.links.find((candidate) => candidate.key === key);
  if (link?.purpose !== purpose || new Date(link.expiresAt) < now) return undefined;
  return data.accounts.find(({ id }) => id === link.accountId);
}

export function endLink(data: Data, key: string) {
  data.links = data.links.filter((link) => link.key !== key);
}

import { eq, isNull } from 'drizzle-orm';
import { Roles } from '#/constants/accounts';
import type { User } from '#/records/users';
import type { Context, Db, WriteContext } from '../db/store';
import { log } from '../dev/log';
import { notFound } from '../http/errors';
import { keptResponses } from '../http/tables';
import type { WithHooks } from './hooks';
import { type Account, accounts, type Profile } from './tables';

export const DEFAULT_PROFILE: Profile = {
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

export const isEmployee = ({ profile }: Account) => profile.roles.includes(Roles.EMPLOYEE);

export function fullNameOf({ profile: { firstName, lastName, isLastNameFirst } }: Account) {
  const names = isLastNameFirst ? [lastName, firstName] : [firstName, lastName];
  return names.filter(Boolean).join(' ');
}

/**
 * For a name entered in one field. It can begin with her present first name, or with her last name or its last word, as
 * on many IDs. Otherwise its first word is her new first name.
 */
export function splitName(
  fullName: string,
  { firstName = '', lastName = '' }: Partial<Profile> = {},
) {
  const isAtStart = (name: string) =>
    name && `${fullName} `.toLowerCase().startsWith(`${name} `.toLowerCase());
  const lastWord = lastName.slice(lastName.lastIndexOf(' ') + 1);
  const known = [firstName, lastName, lastWord].find(isAtStart);
  const { length } = known ?? fullName.split(/\s/, 1).join();
  const [start, rest] = [fullName.slice(0, length), fullName.slice(length).trim()];
  const isLastNameFirst = rest !== '' && known !== undefined && known !== firstName;
  return isLastNameFirst
    ? { firstName: rest, lastName: start, isLastNameFirst }
    : { firstName: start, lastName: rest, isLastNameFirst };
}

export const findAccount = (db: Db, id: number) =>
  db.select().from(accounts).where(eq(accounts.id, id)).get();

export const findAccountByEmail = (db: Db, email: string) =>
  db.select().from(accounts).where(eq(accounts.email, email.trim().toLowerCase())).get();

/** For the dev desk's controls. */
export async function requireAccountByEmail(db: Db, email: string) {
  const account = await findAccountByEmail(db, email);
  if (!account) throw notFound('This account');
  return account;
}

type NewAccount = Pick<Account, 'email' | 'passwordHash' | 'isVerified'> & {
  profile: Partial<Profile>;
};

export async function createAccount(call: WriteContext & WithHooks, values: NewAccount) {
  const account = await call.db
    .insert(accounts)
    .values({ ...values, profile: { ...DEFAULT_PROFILE, ...values.profile } })
    .returning()
    .get();
  for (const hooks of call.accountHooks) await hooks.onAccountCreated?.(call, account);
  return account;
}

/** Saves the changes and applies them to `account` too, so later steps of the write see them. */
export async function updateAccount(
  db: Db,
  account: Account,
  changes: Partial<Omit<Account, 'id'>>,
) {
  await db.update(accounts).set(changes).where(eq(accounts.id, account.id));
  Object.assign(account, changes);
}

export const updateProfile = (db: Db, account: Account, changes: Partial<Profile>) =>
  updateAccount(db, account, { profile: { ...account.profile, ...changes } });

export async function deleteAccount(call: WriteContext & WithHooks, account: Account) {
  for (const hooks of call.accountHooks) await hooks.onAccountDeleted?.(call, account);
  await call.db.delete(accounts).where(eq(accounts.id, account.id));
  // The response to her sign-in is among those that belong to nobody.
  await call.db.delete(keptResponses).where(isNull(keptResponses.sessionId));
  call.afterCommit(call.compact);
  call.afterCommit(() => log.forgetUser(account.email));
}

/** The user record as the app reads it, with the fields that features add. */
export async function toUser(
  call: Context & WithHooks & { origin: string; zone: string; account: Account },
) {
  const { id, email, profile } = call.account;
  const fullName = fullNameOf(call.account);
  const user: Omit<User, '$avatarPlaceholder' | '$displayName'> = {
    ...profile,
    id,
    email,
    name: fullName,
    fullName,
  };
  for (const hooks of call.accountHooks) {
    Object.assign(user, await hooks.userFields?.(call, call.account));
  }
  return user;
}

import { and, eq, inArray, notInArray, type SQL, sql } from 'drizzle-orm';
import type { SQLiteColumn } from 'drizzle-orm/sqlite-core';
import type { CommunityUser } from '#/store/entities/community/types';
import { accounts } from '../accounts/tables';
import type { Db } from '../db/store';
import type { Call } from '../http/api';
import { portraitPath } from '../media/picturePath';
import { blocks, members } from './tables';

export const ANONYMOUS = 'Anonymous';

/** Decoded here, because after `->>` half an emoji in an older data file would end the process. */
const profileField = (name: 'communityUserName' | 'country'): SQL<string | null> =>
  sql`${accounts.profile} -> ${name}`.mapWith(JSON.parse);

export const storedName = profileField('communityUserName');

/** Reads only what other members may see: never the real name, address or photo. */
export const selectUsers = (db: Db) =>
  db
    .select({
      id: accounts.id,
      storedName: storedName.as('stored_name'),
      country: profileField('country').as('country'),
      role: members.role,
    })
    .from(accounts)
    .leftJoin(members, eq(members.accountId, accounts.id))
    .$dynamic();

type UserRow = Awaited<ReturnType<typeof selectUsers>>[number];

export function toCommunityUser(origin: string, row: UserRow): CommunityUser {
  const name = row.storedName || ANONYMOUS;
  return {
    id: row.id,
    communityUserName: name,
    name,
    profilePictureUrl: origin + portraitPath(name),
    role: { name: row.role ?? 'User' },
    ...(row.role === 'Doctor' && row.country && { country: row.country }),
  };
}

export const findUsers = async ({ db, origin }: Call, ...conditions: SQL[]) =>
  (await selectUsers(db).where(and(...conditions))).map((row) => toCommunityUser(origin, row));

export const doctorIds = (db: Db) =>
  db.select({ id: members.accountId }).from(members).where(eq(members.role, 'Doctor'));

/** Some characters without a shape count as letters. */
export const isInvisible = (name: string) =>
  /^[\p{Default_Ignorable_Code_Point}\p{C}\p{Z}\u2800]*$/u.test(name);

/** A name as readers see it: without case, accents and hidden characters. */
const toPlain = (name: string) =>
  name
    .normalize('NFKD')
    .replace(/\p{M}|\p{Default_Ignorable_Code_Point}/gu, '')
    .toLowerCase();

/** A name as readers remember it: also without spaces, punctuation and a doctor's title. */
const toComparable = (name: string) =>
  toPlain(name)
    .replace(/[^\p{L}\p{N}]/gu, '')
    .replace(/^(dr|doctor)/, '');

/** Letters of another alphabet that pass for Latin ones within a word. */
const MIXED_ALPHABETS =
  /(?=\S*\p{Script=Latin})(?=\S*[\p{Script=Cyrillic}\p{Script=Greek}\p{Script=Cherokee}\p{Script=Armenian}])/u;

const DOCTORS_TITLE = /^[^\p{L}\p{N}]*(dr|doctor)(?![\p{L}\p{N}])/u;

/** Whether a member's new name would pass her off as a doctor or moderator. */
export async function isStaffName({ db, account }: Call, name: string) {
  const staff = await selectUsers(db).where(inArray(members.role, ['Doctor', 'Moderator']));
  if (staff.some(({ id }) => id === account.id)) return false;
  if (DOCTORS_TITLE.test(toPlain(name)) || MIXED_ALPHABETS.test(name)) return true;
  return staff.some(
    ({ storedName }) => storedName && toComparable(storedName) === toComparable(name),
  );
}

/** The condition that the account in this column is not one that the signed-in user has blocked. */
export const isNotBlocked = ({ db, account }: Call, column: SQLiteColumn) =>
  notInArray(
    column,
    db.select({ id: blocks.blockedId }).from(blocks).where(eq(blocks.accountId, account.id)),
  );

export const findSettings = (db: Db, accountId: number) =>
  db.select().from(members).where(eq(members.accountId, accountId)).get();

type Settings = Omit<typeof members.$inferInsert, 'accountId' | 'role'>;

export const saveSettings = ({ db, account }: Call, settings: Settings) =>
  db
    .insert(members)
    .values({ accountId: account.id, ...settings })
    .onConflictDoUpdate({ target: members.accountId, set: settings });

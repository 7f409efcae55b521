import { and, eq, inArray, notInArray, type SQL, sql } from 'drizzle-orm';
import type { SQLiteColumn } from 'drizzle-orm/sqlite-core';
import type { CommunityUser } from '#/records/community';
import { accounts } from '../accounts/tables';
import type { Db } from '../db/store';
import type { Call } from '../http/api';
import { portraitPath } from '../media/picturePath';
import { blocks, members } from './tables';

export const ANONYMOUS = 'Anonymous';

export type Viewer = Pick<Call, 'db' | 'account'>;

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

/** Letters that pass for Latin ones: of another alphabet within a word, small capitals, and boxed ones. */
const FALSE_LETTERS =
  /(?=\S*\p{Script=Latin})(?=\S*[\p{Script=Cyrillic}\p{Script=Greek}\p{Script=Cherokee}\p{Script=Armenian}])|[ʙɢʜɪʟɴʀʏ\u1d00-\u1dbf\p{Script=Lisu}\u{1f150}-\u{1f189}]/u;

/** Signs, and the letters that they pass for. */
const SIGNS = '013457@$IıŁłØøĐđ';
const LETTERS = 'oleastaslllloodd';

/**
 * The words of a name as readers see them: without case, accents, hidden characters and look-alikes.
 * "DrOng" and "D.r. Ong" are two words each.
 */
const wordsOf = (name: string) =>
  name
    .normalize('NFKD')
    .replace(/\p{M}|\p{Default_Ignorable_Code_Point}/gu, '')
    .replace(/[013457@$](?=\p{L})|[IıŁłØøĐđ]/gu, (sign) => LETTERS.charAt(SIGNS.indexOf(sign)))
    .replace(/(?<=\p{Ll})(?=\p{Lu})/gu, ' ')
    .replace(/(?<=(?<!\p{L})\p{L})[^\p{L}]+(?=\p{L}(?!\p{L}))/gu, '')
    .toLowerCase()
    .replaceAll('i', 'l')
    .split(/[^\p{L}]+/u)
    .filter(Boolean);

const STAFF_WORDS = new Set(wordsOf('Dr Dra Doc MBBS Nolu Mod Admin Administrator'));
/** Unlikely within any other name, so they count without spaces too. */
const STAFF_TITLES = /do[ck]tor|moderator|nolu(support|care|team)|医生|醫生/;

/** "Hui Min Ong" is the same name as "Ong Hui Min", but "Min Hui Ong" is not. */
const isSameName = (name: string, other: string) =>
  name.length === other.length && (name + name).includes(other);

/** Whether a member's new name would pass her off as a doctor, a moderator or another of Nolu's staff. */
export async function isStaffName({ db, account }: Call, name: string) {
  const staff = await selectUsers(db).where(inArray(members.role, ['Doctor', 'Moderator']));
  if (staff.some(({ id }) => id === account.id)) return false;
  const words = wordsOf(name);
  const letters = words.join('');
  // "Md" within a name is short for Mohammed.
  const hasTitle = words.some((word) => STAFF_WORDS.has(word)) || words.at(-1) === 'md';
  if (hasTitle || STAFF_TITLES.test(letters) || FALSE_LETTERS.test(name)) return true;
  return staff.some(({ storedName }) => {
    const untitled = wordsOf(storedName ?? '').filter((word) => word !== 'dr');
    return untitled.length > 0 && isSameName(untitled.join(''), letters);
  });
}

/** The condition that the account in this column is not one that the signed-in user has blocked. */
export const isNotBlocked = ({ db, account }: Viewer, column: SQLiteColumn) =>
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

import { integer, primaryKey, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import type { TrackingAnswers, User } from '#/records/users';
import { flag, json, primaryId } from '../db/columns';

/** The fields of the user record that are stored as they are; `toUser` derives the others. */
export type Profile = Omit<
  User,
  | 'id'
  | 'email'
  | 'name'
  | 'fullName'
  | 'userAnswer'
  | 'notifications'
  | 'setting'
  | 'expiredIn'
  | 'token'
  | 'wpToken'
  | 'refreshToken'
  | '$avatarPlaceholder'
  | '$displayName'
> & {
  /** When the first of the community's notifications came that she isn't aware of. */
  communityNewsSince?: string;
  /** How she writes her full name. */
  isLastNameFirst?: boolean;
};

export const accounts = sqliteTable('accounts', {
  id: primaryId(),
  email: text().notNull().unique(),
  passwordHash: text().notNull(),
  isVerified: flag(),
  profile: json<Profile>().notNull(),
  /** The tracking set-up; null until it is done. */
  answers: json<TrackingAnswers>(),
});

export type Account = typeof accounts.$inferSelect;

/** The column for a row's owner: deleting the account deletes the row. */
export const accountRef = () =>
  integer()
    .notNull()
    .references(() => accounts.id, { onDelete: 'cascade' });

export const sessions = sqliteTable('sessions', {
  id: primaryId(),
  accountId: accountRef(),
  /** The device's first session since it signed in; null for that one itself. */
  firstId: integer(),
  tokenHash: text().notNull().unique(),
  refreshTokenHash: text().notNull(),
  webTokenHash: text().notNull().unique(),
  expiresAt: text().notNull(),
});

export type Session = typeof sessions.$inferSelect;

/** Links sent by mail: one per account and purpose. */
export const mailLinks = sqliteTable(
  'mail_links',
  {
    accountId: accountRef(),
    purpose: text({ enum: ['confirm', 'new-password'] }).notNull(),
    keyHash: text().notNull().unique(),
    expiresAt: text().notNull(),
  },
  (table) => [primaryKey({ columns: [table.accountId, table.purpose] })],
);

/** Where an account's pushes go. */
export const devices = sqliteTable('devices', {
  deviceToken: text().primaryKey(),
  deviceType: integer().notNull(),
  /** The time zone of the account's device that registered last, for reminders. */
  zone: text(),
  accountId: accountRef(),
});

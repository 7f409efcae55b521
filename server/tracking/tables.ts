import { index, integer, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { flag, json, primaryId } from '../db/columns';
import type { ActivityCode, MethodKey } from './rules/methods';

/** Each change of a user's method or its settings. The latest applies; older ones explain past days. */
export const methodUses = sqliteTable('method_uses', {
  id: primaryId(),
  accountId: accountRef(),
  savedAt: text().notNull(),
  method: text().$type<MethodKey>().notNull(),
  pattern: text(),
  /** The day on which the pack, patch, ring, injection, implant or IUD started. */
  startDate: text(),
  /** An instant at the user's usual time of day. */
  dailyAt: text(),
  /** In months. */
  duration: integer(),
  isHormonal: flag(),
  /** The time zone in which it was saved. */
  zone: text(),
});

export type MethodUse = typeof methodUses.$inferSelect;

/** A pill, a new patch, a day of bleeding, a weight, a note. */
export const activityLogs = sqliteTable(
  'activity_logs',
  {
    id: primaryId(),
    accountId: accountRef(),
    value: text().$type<ActivityCode>().notNull(),
    /** The method in use when it was logged. */
    contraceptiveMethodKey: text().$type<MethodKey>().notNull(),
    activityAt: text().notNull(),
    /** The time zone in which that time was given. */
    zone: text(),
    /** When that time was given or last corrected. */
    updatedAt: text().notNull(),
    /** When only its note has changed since. */
    notedAt: text(),
    isNewPack: flag(),
    /** Whether a new pack started with the period: 1 yes, 2 no, 3 unsure; null when not asked. */
    isFirstDayPeriod: integer().$type<1 | 2 | 3>(),
    /** Whether an emergency pill was one with ulipristal; null when she didn't know, or was not asked. */
    isUlipristal: integer({ mode: 'boolean' }),
    /** Whether the new patch, ring, implant or IUD came off on the day of a change, or a new patch was put on; null when not asked. */
    isNewOne: integer({ mode: 'boolean' }),
    /** Whether a pill in a planned break was a placebo pill. */
    isPlacebo: flag(),
    /** How long an injection, implant or IUD lasts, in months; 0 when not given. Weeks are quarters, which SQLite keeps. */
    duration: integer().notNull().default(0),
    note: text().notNull().default(''),
    /** Measured values as text, such as "58 kg"; for a medication log, the names of the medicines. */
    measures: json<string[]>().notNull().default([]),
    /** Logged by her answer to a check-in, and not corrected since. */
    isFromCheckIn: flag(),
  },
  (table) => [index('activity_logs_account').on(table.accountId)],
);

export type ActivityLog = typeof activityLogs.$inferSelect;

/** Days that a check-in has asked about, from `firstDay` to the one before `day`. */
export const checkIns = sqliteTable('check_ins', {
  id: primaryId(),
  accountId: accountRef(),
  method: text().$type<MethodKey>().notNull(),
  firstDay: text().notNull(),
  day: text().notNull(),
});

/** Periods entered as a whole, in the set-up or by correcting a cycle. */
export const enteredPeriods = sqliteTable('entered_periods', {
  /** From `nextPeriodId`. */
  id: integer().primaryKey(),
  accountId: accountRef(),
  startDate: text().notNull(),
  /** In days; null for "not sure". */
  duration: integer(),
  /** The day on which she gave it as her last period; null once she has corrected the cycle. */
  givenOn: text(),
});

export type EnteredPeriod = typeof enteredPeriods.$inferSelect;

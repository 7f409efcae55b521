import { isDeepStrictEqual } from 'node:util';
import { desc, eq, getTableName, sql } from 'drizzle-orm';
import type { TrackingAnswers } from '#/records/users';
import { updateAccount } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import type { Db } from '../db/store';
import { isMethodKey } from './rules/methods';
import { activityLogs, checkIns, enteredPeriods, methodUses } from './tables';

/** Everything stored about a user that the rules need, in the order in which it was saved. */
export async function loadRecords(db: Db, { id, answers }: Account) {
  return {
    answers,
    uses: await db
      .select()
      .from(methodUses)
      .where(eq(methodUses.accountId, id))
      .orderBy(methodUses.id),
    logs: await db
      .select()
      .from(activityLogs)
      .where(eq(activityLogs.accountId, id))
      .orderBy(activityLogs.id),
    checkIns: await db.select().from(checkIns).where(eq(checkIns.accountId, id)),
    enteredPeriods: await db.select().from(enteredPeriods).where(eq(enteredPeriods.accountId, id)),
  };
}

export type Records = Awaited<ReturnType<typeof loadRecords>>;

export const findCurrentUse = (db: Db, { id }: Account) =>
  db
    .select()
    .from(methodUses)
    .where(eq(methodUses.accountId, id))
    .orderBy(desc(methodUses.id))
    .limit(1)
    .get();

/** Saves the set-up answers, and records a change of the method or its settings. */
export async function saveAnswers(
  db: Db,
  account: Account,
  answers: TrackingAnswers,
  now: Date,
  zone: string,
) {
  await updateAccount(db, account, { answers });

  const key = answers.contraceptiveMethodKey;
  const method = isMethodKey(key) ? key : 'PERIOD_TRACKER';
  const settings = method === 'PERIOD_TRACKER' ? {} : answers;
  const use = {
    accountId: account.id,
    method,
    isHormonal: answers.isHormonal ?? true,
    pattern: settings.selectedCalendarPattern ?? null,
    startDate: settings.startDate ?? null,
    dailyAt: settings.dailyAt ?? null,
    duration: settings.duration ?? null,
  };
  const current = await findCurrentUse(db, account);
  if (current && isDeepStrictEqual(current, { ...current, ...use })) return;
  await db.insert(methodUses).values({ ...use, zone, savedAt: now.toISOString() });
}

/** A cycle is identified by its first log or by its entered period, so both share one id sequence. */
export async function nextPeriodId(db: Db) {
  const { seq } = await db.get<{ seq: number }>(
    sql`UPDATE sqlite_sequence SET seq = seq + 1 WHERE name = ${getTableName(activityLogs)} RETURNING seq`,
  );
  return seq;
}

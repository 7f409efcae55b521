import { and, asc, eq, gte, inArray, isNull, or } from 'drizzle-orm';
import {
  CHAT_CATEGORY_NOTIFICATION,
  FETCH_PROTECTION_STATUS,
  REMINDER_OPEN_DAYS,
} from '#/constants/notifications';
import type { Account } from '../accounts/tables';
import type { Context, WriteContext } from '../db/store';
import { sendPush, withdrawPush } from '../push/sendPush';
import { addDays } from '../time/days';
import { loadTracking, type Tracking } from '../tracking/tracking';
import { isStillDue } from './dueReminders';
import { readBell, tagOf } from './notify';
import { CATEGORY_REMINDER } from './settings';
import { type NotificationRow, notifications } from './tables';

/** The bell's state, as the app reads it from a push. */
async function bellData(context: Context, accountId: number) {
  const { unread, didAwareNotification } = await readBell(context, accountId);
  return { unread: String(unread), didAwareNotification: String(didAwareNotification) };
}

const isOf = (accountId: number, category: number) =>
  and(eq(notifications.accountId, accountId), eq(notifications.category, category));
const isUnread = isNull(notifications.readAt);

/** Marks entries as read, and withdraws their pushes unless a later entry still needs them. */
async function settle(
  context: WriteContext,
  accountId: number,
  entries: NotificationRow[],
  openTags: Iterable<string> = [],
) {
  if (entries.length === 0) return;
  const ids = entries.map(({ id }) => id);
  await context.db
    .update(notifications)
    .set({ readAt: context.now.toISOString(), isSettled: true })
    .where(inArray(notifications.id, ids));
  const bell = await bellData(context, accountId);
  const tags = new Set(entries.map(tagOf));
  for (const tag of openTags) tags.delete(tag);
  for (const tag of tags) await withdrawPush(context, accountId, tag, bell);
}

/**
 * Settles the reminders whose reason no longer holds, and those followed by a later one. The latest is unread
 * again if its reason holds after all, for example once she has deleted a log.
 */
export async function settleReminders(context: WriteContext, { id }: Account, tracking: Tracking) {
  const { db, now } = context;
  const since = addDays(now, -REMINDER_OPEN_DAYS).toISOString();
  const isRecent = gte(notifications.sentAt, since);
  const reminders = await db
    .select()
    .from(notifications)
    .where(and(isOf(id, CATEGORY_REMINDER), or(isUnread, isRecent)))
    .orderBy(asc(notifications.dueOn));
  const latest = new Map(reminders.map((reminder) => [tagOf(reminder), reminder]));
  const due = [...latest.values()].filter((reminder) => isStillDue(reminder, tracking));
  const reopened = due.filter(({ isSettled }) => isSettled).map((reminder) => reminder.id);
  await db
    .update(notifications)
    .set({ readAt: null, isSettled: false })
    .where(inArray(notifications.id, reopened));
  const settled = reminders.filter((one) => one.readAt === null && !due.includes(one));
  await settle(context, id, settled, due.map(tagOf));
}

/** Settles the notifications of a conversation that she has read. */
export async function settleChat(context: WriteContext, { id }: Account, conversationId: number) {
  const isAbout = eq(notifications.target, conversationId);
  const unread = await context.db
    .select()
    .from(notifications)
    .where(and(isOf(id, CHAT_CATEGORY_NOTIFICATION), isAbout, isUnread));
  await settle(context, id, unread);
}

/**
 * After a change to her logs or answers: settles the reminders, has her devices read the status again, and
 * returns the new results of the rules.
 */
export async function announceChange(context: WriteContext & { account: Account; zone: string }) {
  const { account } = context;
  const tracking = await loadTracking(context);
  await settleReminders(context, account, tracking);
  const deeplink = `noluapp://today?reload=${FETCH_PROTECTION_STATUS}`;
  await sendPush(context, account.id, {
    title: '',
    body: '',
    data: { deeplink, ...(await bellData(context, account.id)) },
  });
  return tracking;
}

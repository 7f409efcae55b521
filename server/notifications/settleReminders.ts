import { and, desc, eq, inArray, isNull } from 'drizzle-orm';
import { CHAT_CATEGORY_NOTIFICATION, FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import type { Account } from '../accounts/tables';
import type { Context, WriteContext } from '../db/store';
import { sendPush, withdrawPush } from '../push/sendPush';
import type { ActivityLog } from '../tracking/tables';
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

const isUnread = (accountId: number, category: number) =>
  and(
    eq(notifications.accountId, accountId),
    eq(notifications.category, category),
    isNull(notifications.readAt),
  );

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
    .set({ readAt: context.now.toISOString() })
    .where(inArray(notifications.id, ids));
  const bell = await bellData(context, accountId);
  const tags = new Set(entries.map(tagOf));
  for (const tag of openTags) tags.delete(tag);
  for (const tag of tags) await withdrawPush(context, accountId, tag, bell);
}

/** Settles the reminders whose reason no longer holds, and those followed by a later one. */
export async function settleReminders(context: WriteContext, { id }: Account, tracking: Tracking) {
  const unread = await context.db
    .select()
    .from(notifications)
    .where(isUnread(id, CATEGORY_REMINDER))
    .orderBy(desc(notifications.dueOn));
  const open = new Map<string, NotificationRow>();
  for (const reminder of unread) {
    const tag = tagOf(reminder);
    if (!open.has(tag) && isStillDue(reminder, tracking)) open.set(tag, reminder);
  }
  const settled = unread.filter((reminder) => open.get(tagOf(reminder)) !== reminder);
  await settle(context, id, settled, open.keys());
}

/** Settles the notifications of a conversation that she has read. */
export async function settleChat(context: WriteContext, { id }: Account, conversationId: number) {
  const unread = await context.db
    .select()
    .from(notifications)
    .where(and(isUnread(id, CHAT_CATEGORY_NOTIFICATION), eq(notifications.target, conversationId)));
  await settle(context, id, unread);
}

/**
 * After a change to her logs or answers: settles the reminders, has her devices read the status again, and
 * returns the new results of the rules. What a log settled when it was saved is open again once she deletes or
 * moves that log.
 */
export async function announceChange(
  context: WriteContext & { account: Account; zone: string },
  undone?: ActivityLog,
) {
  const { account, db } = context;
  if (undone) {
    const isOfLog = eq(notifications.readAt, undone.updatedAt);
    const isOwn = eq(notifications.accountId, account.id);
    await db.update(notifications).set({ readAt: null }).where(and(isOwn, isOfLog));
  }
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

import { and, desc, eq, inArray, isNull } from 'drizzle-orm';
import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import type { Account } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import { sendPush, withdrawPush } from '../push/sendPush';
import type { Tracking } from '../tracking/tracking';
import { isStillDue } from './dueReminders';
import { readBell, tagOf } from './notify';
import { CATEGORY_REMINDER } from './settings';
import { notifications } from './tables';

/** Settles the reminders whose reason no longer holds, and those followed by a later one: in the list, and on her devices. */
export async function settleReminders(
  context: WriteContext,
  { id: accountId }: Account,
  tracking: Tracking,
) {
  const { db, now } = context;
  const unread = await db
    .select()
    .from(notifications)
    .where(
      and(
        eq(notifications.accountId, accountId),
        eq(notifications.category, CATEGORY_REMINDER),
        isNull(notifications.readAt),
      ),
    )
    .orderBy(desc(notifications.dueOn));
  const open = new Map<string, number>();
  for (const reminder of unread) {
    const tag = tagOf(reminder);
    if (!open.has(tag) && isStillDue(reminder, tracking)) open.set(tag, reminder.id);
  }
  const settled = unread.filter((reminder) => open.get(tagOf(reminder)) !== reminder.id);
  if (settled.length === 0) return;

  const ids = settled.map(({ id }) => id);
  await db
    .update(notifications)
    .set({ readAt: now.toISOString() })
    .where(inArray(notifications.id, ids));
  for (const tag of new Set(settled.map(tagOf))) {
    if (!open.has(tag)) await withdrawPush(context, accountId, tag);
  }
}

/** After a change to her logs or answers: settles the reminders, and has her devices read the status again. */
export async function announceChange(
  context: WriteContext & { account: Account },
  tracking: Tracking,
) {
  const { account } = context;
  await settleReminders(context, account, tracking);
  const { unread, didAwareNotification } = await readBell(context, account.id);
  const deeplink = `noluapp://today?reload=${FETCH_PROTECTION_STATUS}`;
  await sendPush(context, account.id, {
    title: '',
    body: '',
    data: {
      deeplink,
      unread: String(unread),
      didAwareNotification: String(didAwareNotification),
    },
  });
}

import { and, eq, gte, isNull } from 'drizzle-orm';
import { NOTIFICATION_HISTORY, REMINDER_OPEN_DAYS } from '#/constants/notifications';
import { findAccount, updateProfile } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import { notifications as communityNotifications } from '../community/tables';
import type { Context, WriteContext } from '../db/store';
import { sendPush } from '../push/sendPush';
import { addDays } from '../time/days';
import { type NotificationRow, notifications } from './tables';

export type Notice = Pick<NotificationRow, 'title' | 'body' | 'category' | 'target'> & {
  dueOn?: string;
  /** The link path that a tap on the push opens, given the history entry's id. */
  path: (id: number) => string;
};

/** Adds a history entry, shows the bell's unread dot and sends a push, unless this reminder was sent before. */
export async function notify(context: WriteContext, account: Account, { path, ...notice }: Notice) {
  const { db, now } = context;
  const [entry] = await db
    .insert(notifications)
    .values({ ...notice, accountId: account.id, sentAt: now.toISOString() })
    .onConflictDoNothing()
    .returning({ id: notifications.id });
  if (!entry) return;

  await updateProfile(db, account, { didAwareNotification: false });
  const link = new URL(`noluapp://${path(entry.id)}`);
  // This parameter shows the bell's unread dot in a running app.
  link.searchParams.set('selectedCategory', NOTIFICATION_HISTORY);
  const { title, body } = notice;
  await sendPush(context, account.id, { title, body, data: { deeplink: link.href } });
}

/**
 * The app icon's badge. Old entries don't count, since an expired reminder can't be opened.
 * The community's count until she has opened their list: reading one returns no new count.
 */
export async function countUnread({ db, now }: Context, accountId: number) {
  const since = addDays(now, -REMINDER_OPEN_DAYS).toISOString();
  const isUnreadIn = (table: typeof notifications | typeof communityNotifications) =>
    and(eq(table.accountId, accountId), isNull(table.readAt), gte(table.sentAt, since));

  const unread = await db.$count(notifications, isUnreadIn(notifications));
  const account = await findAccount(db, accountId);
  if (account?.profile.didAwareCommunityNotification) return unread;
  const isListed = eq(communityNotifications.isDeleted, false);
  const isNew = and(isListed, isUnreadIn(communityNotifications));
  return unread + (await db.$count(communityNotifications, isNew));
}

import { and, eq, gte, isNull, lt } from 'drizzle-orm';
import { NOTIFICATION_HISTORY, REMINDER_OPEN_DAYS } from '#/constants/notifications';
import { findAccount } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import { isListed } from '../community/notifications';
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

/** A push that waits for a closed app is replaced by a later one about the same thing. */
export const tagOf = ({ category, target }: Pick<Notice, 'category' | 'target'>) =>
  `${category}/${target}`;

/**
 * Adds a history entry, shows the bell's unread dot and sends a push, unless this reminder was sent before. One from
 * before `newSince` is replaced.
 */
export async function notify(
  context: WriteContext,
  account: Account,
  { path, ...notice }: Notice,
  newSince = '',
) {
  const { db, now } = context;
  const row = { ...notice, accountId: account.id, sentAt: now.toISOString(), isNew: true };
  const [entry] = await db
    .insert(notifications)
    .values(row)
    .onConflictDoUpdate({
      target: [notifications.accountId, notifications.target, notifications.dueOn],
      set: { ...row, readAt: null, isSettled: false },
      setWhere: lt(notifications.sentAt, newSince),
    })
    .returning({ id: notifications.id });
  if (!entry) return;

  const link = new URL(`noluapp://${path(entry.id)}`);
  // This parameter shows the bell's unread dot in a running app.
  link.searchParams.set('selectedCategory', NOTIFICATION_HISTORY);
  // The app shows equal pushes once.
  link.searchParams.set('sentAt', row.sentAt);
  const { title, body } = notice;
  const push = { title, body, data: { deeplink: link.href } };
  await sendPush(context, account.id, push, tagOf(notice));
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
  if (!account || account.profile.didAwareCommunityNotification) return unread;
  const isNew = and(isListed({ db, account }), isUnreadIn(communityNotifications));
  return unread + (await db.$count(communityNotifications, isNew));
}

/** For the bell: the unread count, and whether she has seen what is unread. */
export async function readBell(context: Context, accountId: number) {
  const isUnseen = and(
    eq(notifications.accountId, accountId),
    eq(notifications.isNew, true),
    isNull(notifications.readAt),
  );
  return {
    unread: await countUnread(context, accountId),
    didAwareNotification: (await context.db.$count(notifications, isUnseen)) === 0,
  };
}

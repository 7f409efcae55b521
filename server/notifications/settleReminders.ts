import { and, desc, eq, inArray, isNull } from 'drizzle-orm';
import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import type { Account } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import { sendPush, withdrawPush } from '../push/sendPush';
import { dayText } from '../time/days';
import type { Tracking } from '../tracking/tracking';
import { settledUntil, TARGET_DAILY } from './dueReminders';
import { readBell, tagOf } from './notify';
import { CATEGORY_REMINDER } from './settings';
import { notifications } from './tables';

const DAILY = { category: CATEGORY_REMINDER, target: TARGET_DAILY };

/** Marks the daily reminders as read that are settled or followed by a later one. */
export async function settleReminders(
  context: WriteContext,
  { id: accountId }: Account,
  tracking: Tracking,
) {
  const { db, now } = context;
  const unread = await db
    .select({ id: notifications.id, dueOn: notifications.dueOn })
    .from(notifications)
    .where(
      and(
        eq(notifications.accountId, accountId),
        eq(notifications.category, DAILY.category),
        eq(notifications.target, DAILY.target),
        isNull(notifications.readAt),
      ),
    )
    .orderBy(desc(notifications.dueOn));
  const until = dayText(settledUntil(tracking));
  const settled = unread.filter(({ dueOn }, index) => index > 0 || (dueOn ?? '') <= until);
  if (settled.length === 0) return;

  const ids = settled.map(({ id }) => id);
  await db
    .update(notifications)
    .set({ readAt: now.toISOString() })
    .where(inArray(notifications.id, ids));
  if (settled.length === unread.length) withdrawPush(context, accountId, tagOf(DAILY));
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

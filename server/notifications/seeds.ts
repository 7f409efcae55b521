import { CATEGORY_NOTIFICATION } from '#/constants/notifications';
import { range } from '#/utils/lists';
import { type SeedAccount, type SeedContext, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { addHours } from '../time/days';
import { PILL_USERS } from '../tracking/seeds';
import {
  dailyReminder,
  dueReminders,
  packReminder,
  TARGET_PATCH_PACK,
  TARGET_PILL_PACK,
} from './dueReminders';
import type { Notice } from './notify';
import { loadDeviceTracking } from './sendReminders';
import { notifications } from './tables';

/** The days of the seeded packs on which a pill was due, in days ago. */
const PILL_DAYS = range(1, 40).filter((daysAgo) => daysAgo <= 11 || daysAgo >= 19);

const news = (title: string, body: string) => ({
  title,
  body,
  category: CATEGORY_NOTIFICATION,
  target: 0,
});

const WELCOME = news(
  'Welcome to Nolu',
  'Your reminders are kept here. Choose which ones you get under Settings.',
);
const TIP = news(
  'Travelling soon?',
  'Pack your birth control in your hand luggage, and check what your usual time will be there.',
);

type Entry = [notice: Omit<Notice, 'path'>, sentAt: string, isRead?: boolean];

function historyOf(account: SeedAccount, now: Date): Entry[] {
  const { today, instant } = seedDates(account, now);
  const method = account.answers?.contraceptiveMethodKey;
  const welcome: Entry = [WELCOME, instant(60, 10), true];

  if (method === 'THE_PATCH') {
    const lately = addHours(now, -2).toISOString();
    return [
      welcome,
      [dailyReminder(method, today - 11), instant(11, 21), true],
      [dailyReminder(method, today - 4), instant(4, 21), true],
      [packReminder(TARGET_PATCH_PACK, today + 3), lately],
    ];
  }
  if (method !== 'THE_PILL') return [welcome];
  return [
    welcome,
    ...PILL_DAYS.map((ago): Entry => [dailyReminder(method, today - ago), instant(ago, 21), true]),
    [packReminder(TARGET_PILL_PACK, today - 11), instant(14, 12), true],
    [TIP, instant(1, 22)],
  ];
}

export async function seedNotifications(context: SeedContext) {
  const { db, accounts, now } = context;
  for (const name of [...PILL_USERS, 'both', 'period', 'patch'] as const) {
    const account = accounts[name];
    // What is due already counts as sent, so that no push follows a reset.
    const history = historyOf(account, now);
    const due = dueReminders(await loadDeviceTracking(context, account))
      .map(([, notice]) => notice)
      .filter(({ target, dueOn }) =>
        history.every(([past]) => past.target !== target || past.dueOn !== dueOn),
      );
    const entries = [...history, ...due.map((notice): Entry => [notice, now.toISOString()])];
    const rows = entries.map(([notice, sentAt, isRead]) => ({
      ...notice,
      accountId: account.id,
      sentAt,
      readAt: isRead ? sentAt : null,
      isNew: name === 'patch' && !isRead,
    }));
    await insertAll(db, notifications, rows);
  }
}

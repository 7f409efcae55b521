import { count, type Day, dayText, type Hours, inWords, midnight } from '../time/days';
import type { MethodKey } from '../tracking/rules/methods';
import type { Tracking } from '../tracking/tracking';
import type { Notice } from './notify';
import { CATEGORY_REMINDER, type SettingName } from './settings';

const TARGET_DAILY = 1;
export const TARGET_PILL_PACK = 7;
export const TARGET_PATCH_PACK = 8;

const PACK_NOTICE_DAYS = 3;
const PACK_NOTICE_TIME: Hours = 12;

const PILL = { title: 'It’s time to take your pill', packTarget: TARGET_PILL_PACK };

/** The app recognises daily reminders by "time to take" or "time to change" in the title. */
const REMINDED: Partial<Record<MethodKey, { title: string; packTarget?: number }>> = {
  THE_PILL: PILL,
  MINI_PILL: PILL,
  THE_PATCH: { title: 'It’s time to change your patch', packTarget: TARGET_PATCH_PACK },
  THE_RING: { title: 'It’s time to change your ring' },
};

export const dailyReminder = (method: MethodKey, day: Day): Notice => ({
  title: REMINDED[method]?.title ?? '',
  body: `Due ${inWords(day)}. Log it in Nolu once it’s done.`,
  category: CATEGORY_REMINDER,
  target: TARGET_DAILY,
  dueOn: dayText(day),
  path: () => 'today',
});

export const packReminder = (target: number, today: Day, daysLeft: number): Notice => ({
  title: 'Is your next pack ready?',
  body: `It starts in ${count(daysLeft, 'day')}. Tap to confirm, or to order a refill.`,
  category: CATEGORY_REMINDER,
  target,
  dueOn: dayText(today + daysLeft),
  path: (id) => `bcReminderLanding?notificationId=${id}`,
});

/** The reminders that apply at this moment, sent or not. Those of earlier days are never made up for. */
export function dueReminders({ method, methods, records, today, now, toLocal }: Tracking) {
  const due: [SettingName, Notice][] = [];
  const reminded = method && REMINDED[method];
  const { mark, dueAt, progress } = methods.at(-1)?.assessment.days.at(-1) ?? {};
  const use = records.uses.at(-1);
  // Without progress she has stopped using or logging the method.
  if (!reminded || !progress || !use) return due;

  const usualAt = dueAt ?? (use.dailyAt && midnight(today) + (toLocal(use.dailyAt) % 24));
  // A time that had already passed when she set it up gets no reminder.
  if (mark === 'DUE' && usualAt && usualAt <= now && usualAt >= toLocal(use.savedAt)) {
    due.push(['daily', dailyReminder(method, today)]);
  }

  const daysLeft = progress.totalDays - progress.days + 1;
  // A patch's cycle stays on its last day while the next patch is due or overdue.
  const isPatchDue = method === 'THE_PATCH' && (mark === 'DUE' || mark === 'MISSED');
  const isNearEnd = daysLeft <= PACK_NOTICE_DAYS && !isPatchDue;
  if (reminded.packTarget && isNearEnd && now >= midnight(today) + PACK_NOTICE_TIME) {
    due.push(['newPack', packReminder(reminded.packTarget, today, daysLeft)]);
  }
  return due;
}

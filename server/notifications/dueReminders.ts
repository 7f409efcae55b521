import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import { count, type Day, dayText, type Hours, inWords, midnight } from '../time/days';
import type { MethodKey } from '../tracking/rules/methods';
import type { MethodDay } from '../tracking/rules/usage';
import type { Tracking } from '../tracking/tracking';
import type { Notice } from './notify';
import { CATEGORY_REMINDER, type SettingName } from './settings';

export const TARGET_DAILY = 1;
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

/** A forgotten patch or ring has been due since an earlier day than that of the reminder. */
export const dailyReminder = (method: MethodKey, day: Day, dueSince = day): Notice => ({
  title: REMINDED[method]?.title ?? '',
  body: `${dueSince < day ? 'By your logs it was due on' : 'Due'} ${inWords(dueSince)}. Log it in Nolu once it’s done.`,
  category: CATEGORY_REMINDER,
  target: TARGET_DAILY,
  dueOn: dayText(day),
  path: () => `today?reload=${FETCH_PROTECTION_STATUS}`,
});

export const packReminder = (target: number, today: Day, daysLeft: number): Notice => ({
  title: 'Is your next pack ready?',
  body: `By your logs it starts in ${count(daysLeft, 'day')}. Tap to confirm, or to order a refill.`,
  category: CATEGORY_REMINDER,
  target,
  dueOn: dayText(today + daysLeft),
  path: (id) => `bcReminderLanding?notificationId=${id}`,
});

const assessmentOf = ({ methods }: Tracking) => methods.at(-1)?.assessment;

/** The reminders that apply at this moment, sent or not. Those of earlier days are never made up for. */
export function dueReminders(tracking: Tracking) {
  const due: [SettingName, Notice][] = [];
  const { method, records, today, now, toLocal } = tracking;
  const reminded = method && REMINDED[method];
  const { days = [], changeDueOn } = assessmentOf(tracking) ?? {};
  const { mark, dueAt, asksForChange = true } = days.at(-1) ?? {};
  const use = records.uses.at(-1);
  if (!reminded || !use) return due;

  const isPending = (mark === 'DUE' || mark === 'MISSED') && asksForChange;
  // A time that had already passed when she set it up gets no reminder.
  if (isPending && dueAt !== undefined && dueAt <= now && dueAt >= toLocal(use.savedAt)) {
    due.push(['daily', dailyReminder(method, today, changeDueOn)]);
  }

  // A pill user who has stopped logging is still reminded, by the pack that she was on.
  const latest = days.findLast(({ progress }) => progress);
  // A patch's cycle stays on its last day while the next patch is due or overdue.
  if (!reminded.packTarget || !latest?.progress || changeDueOn !== undefined) return due;
  const { days: place, totalDays } = latest.progress;
  const daysLeft = totalDays - ((place - 1 + today - latest.day) % totalDays);
  if (daysLeft <= PACK_NOTICE_DAYS && now >= midnight(today) + PACK_NOTICE_TIME) {
    due.push(['newPack', packReminder(reminded.packTarget, today, daysLeft)]);
  }
  return due;
}

/** The last day whose daily reminder has served its purpose: the dose is logged, or too late. */
export function settledUntil(tracking: Tracking): Day {
  const { method, today } = tracking;
  const { days = [], changeDueOn } = assessmentOf(tracking) ?? {};
  if (!method) return today;
  if (changeDueOn !== undefined) return changeDueOn - 1;
  const isSettled = ({ day, mark }: MethodDay) =>
    mark !== 'DUE' && (mark !== 'MISSED' || day < today);
  return days.findLast(isSettled)?.day ?? today;
}

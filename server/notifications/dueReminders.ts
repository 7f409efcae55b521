import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import { type Day, dayText, type Hours, inWords, midnight, toDay } from '../time/days';
import type { MethodKey } from '../tracking/rules/methods';
import type { Tracking } from '../tracking/tracking';
import type { Notice } from './notify';
import { CATEGORY_REMINDER, type SettingName } from './settings';
import type { NotificationRow } from './tables';

const TARGET_DAILY = 1;
export const TARGET_PILL_PACK = 7;
export const TARGET_PATCH_PACK = 8;

const PACK_NOTICE_DAYS = 3;
const PACK_NOTICE_TIME: Hours = 12;

const PILL = { title: 'It’s time to take your pill', packTarget: TARGET_PILL_PACK };

/** The app recognises daily reminders by "time to take" or "time to change" in the title. */
const REMINDED: Partial<
  Record<MethodKey, { title: string; endTitle?: string; packTarget?: number }>
> = {
  THE_PILL: PILL,
  MINI_PILL: PILL,
  THE_PATCH: {
    title: 'It’s time to change your patch',
    endTitle: 'It’s time to take off your patch',
    packTarget: TARGET_PATCH_PACK,
  },
  THE_RING: { title: 'It’s time to change your ring', endTitle: 'It’s time to take out your ring' },
};

/** Whether a method has something to take or change. */
export const hasReminders = (method?: string) => method !== undefined && method in REMINDED;

/** A forgotten patch or ring has been due since an earlier day than that of the reminder. */
export const dailyReminder = (
  method: MethodKey,
  day: Day,
  dueSince = day,
  isEnding = false,
): Notice => ({
  title: REMINDED[method]?.[isEnding ? 'endTitle' : 'title'] ?? '',
  body: `${dueSince < day ? 'By your logs it was due on' : 'Due'} ${inWords(dueSince)}. Log it in Nolu once it’s done.`,
  category: CATEGORY_REMINDER,
  target: TARGET_DAILY,
  dueOn: dayText(day),
  path: () => `today?reload=${FETCH_PROTECTION_STATUS}`,
});

export const packReminder = (target: number, startsOn: Day): Notice => ({
  title: 'Is your next pack ready?',
  body: `By your logs it starts on ${inWords(startsOn)}. Tap to say whether you have it.`,
  category: CATEGORY_REMINDER,
  target,
  dueOn: dayText(startsOn),
  path: (id) => `bcReminderLanding?notificationId=${id}`,
});

/**
 * The reminders to send at this moment, sent or not, and since when they count as new. Those of earlier days are never
 * made up for.
 */
export function dueReminders(tracking: Tracking) {
  const { method, methods, records, today, now, toLocal, dailyAt } = tracking;
  const due: [SettingName, Notice, newSince?: Hours][] = [];
  const { packTarget } = (method && REMINDED[method]) ?? {};
  const { days = [], packDueOn = today } = methods.at(-1)?.assessment ?? {};
  const { askedSince, dueAt = now, isEnding } = days.at(-1) ?? {};
  const use = records.uses.at(-1);
  if (!method || !REMINDED[method] || !use) return due;

  const savedAt = toLocal(use.savedAt);
  // She may have moved her usual time after it had come today.
  const remindAt = dueAt < savedAt && dailyAt ? toLocal(dailyAt) : dueAt;
  // A time that had already passed when she set it up gets no reminder.
  if (askedSince !== undefined && remindAt <= now && remindAt >= savedAt) {
    const notice = dailyReminder(method, today, askedSince, isEnding);
    // After a flight west a date can come again, with the next pill.
    due.push(['daily', notice, Math.max(midnight(today), savedAt)]);
  }
  const daysLeft = packDueOn - today;
  const isNear = daysLeft > 0 && daysLeft <= PACK_NOTICE_DAYS;
  if (packTarget && isNear && now >= midnight(today) + PACK_NOTICE_TIME) {
    due.push(['newPack', packReminder(packTarget, packDueOn)]);
  }
  return due;
}

/** Whether the reason for a reminder still holds. */
export function isStillDue(
  { target, dueOn }: Pick<NotificationRow, 'target' | 'dueOn'>,
  { method, methods }: Tracking,
) {
  const assessment = methods.at(-1)?.assessment;
  if (!method || !assessment) return false;
  const day = toDay(dueOn);
  if (target === TARGET_DAILY) {
    return assessment.days.some((one) => one.day === day && one.askedSince !== undefined);
  }
  return target === REMINDED[method]?.packTarget && day === assessment.packDueOn;
}

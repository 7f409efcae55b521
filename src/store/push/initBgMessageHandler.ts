import { PATCH_REMINDER_SIGNAL, PILL_REMINDER_SIGNAL } from '#/constants/notifications';
import { DAILY_REMINDER_TIME } from '#/constants/storageKeys';
import { passMarketingPush } from '#/platform/marketing';
import { push } from '#/platform/push';
import type { PushNotification } from '#/platform/push.types';
import { savedValues } from '#/platform/savedValues';
import { attempt } from '#/store/attempt';
import { reportToSentry } from '#/store/errorReports';
import { getDeepLink } from '#/utils/pushData';
import { findAwareFlag } from './findAwareFlag';

const TOLERANCE_MINUTES = 10;
const DAY_SECONDS = 24 * 60 * 60;

const secondOfDay = (date: Date) =>
  date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds();

/** Whole minutes from now to the nearest occurrence of a time of day, across midnight too. */
function minutesFrom(time: Date) {
  const seconds = Math.abs(secondOfDay(time) - secondOfDay(new Date()));
  return Math.floor(Math.min(seconds, DAY_SECONDS - seconds) / 60);
}

async function markUnseen({ data }: PushNotification) {
  const link = getDeepLink(data);
  const flag = link?.includes('?link=') && findAwareFlag(link);
  if (flag) await savedValues.set(flag.key, false);
}

async function checkReminderTime({ title = '' }: PushNotification) {
  const signals = [PILL_REMINDER_SIGNAL, PATCH_REMINDER_SIGNAL];
  if (!signals.some((signal) => title.toLowerCase().includes(signal))) return;
  const dailyAt = await savedValues.get(DAILY_REMINDER_TIME);
  if (dailyAt && minutesFrom(new Date(dailyAt)) > TOLERANCE_MINUTES) {
    reportToSentry(new Error('Daily reminder time is different from the time in the notification'));
  }
}

/** The handler may run without any screen, so it leaves its results in storage, not in the store. */
export function initBgMessageHandler() {
  push.onBackgroundMessage(async (notification) => {
    // Android delivers a push to one service only, so the marketing SDK does not see its own.
    await attempt('passing on a marketing push', () => passMarketingPush(notification.data));
    await attempt('marking a notification as unseen', () => markUnseen(notification));
    await attempt('checking the time of a reminder', () => checkReminderTime(notification));
  });
}

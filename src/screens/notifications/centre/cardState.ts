import {
  CHAT_CATEGORY_NOTIFICATION,
  isAnswerableReminder,
  REMINDER_OPEN_DAYS,
} from '#/constants/notifications';
import type { AppNotificationHistory } from '#/records/appNotifications';

const REMINDER_OPEN_MS = REMINDER_OPEN_DAYS * 24 * 60 * 60 * 1_000;

/** A card is greyed once it is read or has expired. Only a chat card can still be pressed then. */
export function getCardState(entry: AppNotificationHistory, now = Date.now()) {
  const isExpired =
    isAnswerableReminder(entry) && now - new Date(entry.sentAt).getTime() > REMINDER_OPEN_MS;
  const isGreyed = isExpired || Boolean(entry.readAt);
  return { isGreyed, isDisabled: isGreyed && entry.category !== CHAT_CATEGORY_NOTIFICATION };
}

import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { MessageBalance } from '#/records/doctorChats';
import { formatLongDate } from '#/utils/dates';

dayjs.extend(relativeTime);

/** "1 day", "2 days"; 0 takes the singular. */
export const countOf = (count: number, unit: string) => `${count} ${unit}${count > 1 ? 's' : ''}`;

function expiryText(expiry: dayjs.Dayjs) {
  for (const unit of ['day', 'hour'] as const) {
    const left = expiry.diff(dayjs(), unit);
    if (left >= 1) return `Expires in ${countOf(left, unit)}`;
  }
  return `Expires ${expiry.fromNow()}`;
}

/** When her free messages expire, or why she has no messages; undefined if there is nothing to say. */
export function expiryLine({ messageBalance, expirationMessage }: Partial<MessageBalance>) {
  const { total = 0, expiredAt } = expirationMessage ?? {};
  if (messageBalance === 0) {
    const reason = expiredAt
      ? `Your free messages expired on ${formatLongDate(expiredAt)}.`
      : 'You have used all your messages.';
    return `${reason} To start a conversation, buy more.`;
  }
  if (total === 0 || !expiredAt) return undefined;
  const text = expiryText(dayjs(expiredAt));
  return total === messageBalance
    ? ` ${text}`
    : `${countOf(total, 'free message')} ${text.toLowerCase()}`;
}

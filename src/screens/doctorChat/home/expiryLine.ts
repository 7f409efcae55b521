import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { MessageBalance } from '#/store/entities/doctorChats/types';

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

/** When her free messages expire; undefined if she has none. */
export function expiryLine({ messageBalance, expirationMessage }: Partial<MessageBalance>) {
  if (!expirationMessage?.total) return undefined;
  const { total, expiredAt } = expirationMessage;
  const text = expiryText(dayjs(expiredAt ?? undefined));
  return total === messageBalance
    ? ` ${text}`
    : `${countOf(total, 'free message')} ${text.toLowerCase()}`;
}

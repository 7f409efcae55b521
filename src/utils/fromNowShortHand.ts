import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import type { DateValue } from './dates';

dayjs.extend(relativeTime);

const SHORT = {
  name: 'en-short',
  relativeTime: {
    future: 'in %s',
    past: '%s ',
    s: 'now',
    m: '1m',
    mm: '%dm',
    h: '1h',
    hh: '%dh',
    d: '1d',
    dd: '%dd',
    M: '1mth',
    MM: '%dmths',
    y: '1y',
    yy: '%dy',
  },
};

/** The server's clock can be ahead, but what has happened is never in the future. */
const toPast = (value: DateValue) => (dayjs(value).isAfter() ? dayjs() : dayjs(value));

/** A relative time in words: "3 hours ago". */
export const fromNow = (value: DateValue) => toPast(value).fromNow();

/** A short relative time: "now", "5m", "3d". */
export const fromNowShortHand = (value: DateValue) =>
  toPast(value).locale(SHORT.name, SHORT).fromNow(true);

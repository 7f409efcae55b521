/** A local calendar day, counted from 1 January 1970. */
export type Day = number;
/** A local time: hours since the start of day 0, at 24 a day whatever daylight saving does. */
export type Hours = number;
export const MINUTE: Hours = 1 / 60;
export const DAY: Hours = 24;

export const dayOf = (at: Hours): Day => Math.floor(at / 24);
export const midnight = (day: Day): Hours => day * 24;

export const MS_PER_MINUTE = 60_000;
export const MS_PER_HOUR = 3_600_000;
export const MS_PER_DAY = 86_400_000;

export const addMinutes = (date: Date, minutes: number) =>
  new Date(date.getTime() + minutes * MS_PER_MINUTE);

export const addHours = (date: Date, hours: number) =>
  new Date(date.getTime() + hours * MS_PER_HOUR);

export const addDays = (date: Date, days: number) => new Date(date.getTime() + days * MS_PER_DAY);

/** Parses "YYYY-MM-DD"; undefined for anything else. */
export function toDay(text: string | null | undefined): Day | undefined {
  if (!text || !/^\d{4}-\d\d-\d\d$/.test(text)) return undefined;
  const day = Date.parse(`${text}T00:00:00Z`) / MS_PER_DAY;
  return Number.isNaN(day) || dayText(day) !== text ? undefined : day;
}

export const dayText = (day: Day) => new Date(day * MS_PER_DAY).toISOString().slice(0, 10);

/** Whole years between two days in the form "YYYY-MM-DD". */
export const yearsBetween = (from: string, to: string) =>
  Number(to.slice(0, 4)) - Number(from.slice(0, 4)) - (to.slice(5) < from.slice(5) ? 1 : 0);

export const isSunday = (day: Day) => new Date(day * MS_PER_DAY).getUTCDay() === 0;

export const isWeekend = (day: Day) => isSunday(day) || isSunday(day + 1);

/** The same day of a later month, or that month's last day if it is shorter. */
export function addMonths(day: Day, months: number): Day {
  const date = new Date(day * MS_PER_DAY);
  const dayOfMonth = date.getUTCDate();
  date.setUTCDate(1);
  date.setUTCMonth(date.getUTCMonth() + months + 1, 0);
  date.setUTCDate(Math.min(dayOfMonth, date.getUTCDate()));
  return date.getTime() / MS_PER_DAY;
}

const SHORT_DAY = new Intl.DateTimeFormat('en-GB', {
  weekday: 'short',
  day: 'numeric',
  month: 'short',
  timeZone: 'UTC',
});
const LONG_DAY = new Intl.DateTimeFormat('en-GB', {
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  timeZone: 'UTC',
});

/** "Tue 12 May", for days close to today. */
export const inWords = (day: Day) => SHORT_DAY.format(new Date(day * MS_PER_DAY)).replace(',', '');

/** Until when something holds: "the end of today", or "Tue 12 May". */
export const lastDayInWords = (day: Day, today: Day) =>
  day === today ? 'the end of today' : inWords(day);

/** "Tue 12 May" within half a year of today, otherwise "12 May 2027". */
export const inWordsFrom = (today: Day, day: Day) =>
  Math.abs(day - today) < 180 ? inWords(day) : LONG_DAY.format(new Date(day * MS_PER_DAY));

/** "8:05 PM". */
export function timeInWords(at: Hours) {
  const minutes = Math.floor(Math.round((at % 24) * 3600) / 60);
  const hour = Math.floor(minutes / 60) % 24;
  return `${hour % 12 || 12}:${String(minutes % 60).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`;
}

/** "8:05 PM today", "8:05 PM tomorrow" or "8:05 PM on Tue 12 May". */
export function momentInWords(at: Hours, now: Hours) {
  if (at === midnight(dayOf(now) + 1)) return 'midnight';
  const day = ['today', 'tomorrow'][dayOf(at) - dayOf(now)] ?? `on ${inWords(dayOf(at))}`;
  return `${timeInWords(at)} ${day}`;
}

/** "8:05 PM today", and from tomorrow on only "Tue 12 May". */
export const endInWords = (at: Hours, now: Hours) =>
  dayOf(at) === dayOf(now) ? momentInWords(at, now) : inWords(dayOf(at));

/** "1 day", "3 days". */
export const count = (amount: number, one: string) => `${amount} ${one}${amount === 1 ? '' : 's'}`;

import dayjs, { type Dayjs } from 'dayjs';
import { serverNow } from './serverClock';

// Without a time zone: when clocks skip the last minutes of a month, dayjs counts one day.
dayjs.extend((_, { prototype }) => {
  prototype.daysInMonth = function () {
    return new Date(Date.UTC(this.year(), this.month() + 1, 0)).getUTCDate();
  };
});

/** A date object, an ISO 8601 timestamp, or "YYYY-MM-DD" for local midnight. */
export type DateValue = Dayjs | Date | string;

/** The date format of the store and the API. */
const DATE_FORMAT = 'YYYY-MM-DD';
export const LONG_DATE_FORMAT = 'DD MMM YYYY';
export const TIME_FORMAT = 'h:mm A';
const LONG_DATE_TIME_FORMAT = `DD MMMM YYYY  ${TIME_FORMAT}`;
export const DATE_RANGE_CYCLE_HISTORY = 'D MMM';
export const DAY_MONTH_FORMAT = 'DD MMM';
export const HOUR_MINUTE_FORMAT = 'HH:mm';
export const HOUR_MINUTE_12H_FORMAT = 'hh:mm A';
export const APPOINTMENT_WEEK_DATE_TIME_FORMAT = 'ddd , DD MMMM YYYY';
export const DOCTOR_CHAT_WEEK_DATE_TIME_FORMAT = 'dddd, D MMM YYYY';

/** Formats in local time; returns an empty string for a missing value. */
export const formatAs = (pattern: string, value: DateValue | null | undefined) =>
  value ? dayjs(value).format(pattern) : '';

export const formatDate = (value?: DateValue | null) => formatAs(DATE_FORMAT, value);
export const formatLongDate = (value?: DateValue | null) => formatAs(LONG_DATE_FORMAT, value);
export const formatTime = (value?: DateValue | null) => formatAs(TIME_FORMAT, value);

/** A log at exactly midnight has no time: only its day was given. */
const formatLogTime = (day: string, time: string) => (value?: DateValue | null) =>
  formatAs(formatAs('HHmmss', value) === '000000' ? day : day + time, value);
export const formatShortDateTime = formatLogTime('DD MMM', ` - ${TIME_FORMAT}`);
export const formatHistoryTime = formatLogTime('DD-MM-YY', ' hh:mm A');

export const formatLongDateTime = (value?: DateValue | null) =>
  formatAs(LONG_DATE_TIME_FORMAT, value);

/** "Tue 12 May, 9:00 AM to 9:30 AM". */
export const formatTimeRange = ({ startTime, endTime }: { startTime: string; endTime: string }) =>
  `${formatAs(`ddd D MMM, ${TIME_FORMAT}`, startTime)} to ${formatTime(endTime)}`;

/** The API's timestamp format: UTC, without milliseconds. */
export const formatIOString = (value: DateValue) => dayjs(value).toISOString().replace(/\.\d+/, '');

/** A day's local midnight as an ISO timestamp with milliseconds. */
export const formatISOString = (day?: string | null) => (day ? dayjs(day).toISOString() : '');

export const isDate = (value: DateValue) => dayjs(value).isValid();

/** Returns the text if it is a valid "YYYY-MM-DD" date. */
export const checkYMDIsValid = (text = '') => (formatDate(text) === text ? text : '');

/** Converts and validates the web shop's "DD-MM-YYYY" format. */
export const convertDMYToYMD = (text = '') => checkYMDIsValid(text.split('-').reverse().join('-'));

/** Today's local date. */
export const today = () => dayjs().format(DATE_FORMAT);

export const isToday = (value: DateValue = dayjs()) => dayjs(value).isSame(dayjs(), 'day');

export const addDays = (value: DateValue, days: number) =>
  dayjs(value).add(days, 'day').format(DATE_FORMAT);

/** Clamps to the last day of a shorter month. */
export const addMonths = (value: DateValue, months: number) =>
  dayjs(value).add(months, 'month').format(DATE_FORMAT);

/** A date's month (1 to 12) and year. */
export const monthOf = (value: DateValue) => ({
  month: dayjs(value).month() + 1,
  year: dayjs(value).year(),
});

/** All days of a date's month. */
export function getMonthDays(value: DateValue) {
  const month = dayjs(value).format('YYYY-MM');
  return Array.from(
    { length: dayjs(value).daysInMonth() },
    (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`,
  );
}

/** Whole local days between two dates; negative if `to` is earlier. */
export const daysBetween = (from: DateValue, to: DateValue) =>
  // Rounded, as clocks can change at midnight: that day begins at 1 AM.
  Math.round(dayjs(to).startOf('day').diff(dayjs(from).startOf('day'), 'day', true));

/** Whole years since a date; undefined if the date is invalid. */
export function yearsSince(day: string | undefined) {
  const date = dayjs(day ?? null);
  if (!date.isValid()) return undefined;
  const now = dayjs();
  // Who was born on 29 February is a year older on 1 March, but for `diff` a day earlier.
  return now.year() - date.year() - (now.format('MMDD') < date.format('MMDD') ? 1 : 0);
}

const YOUNGEST_AGE = 8;
/** A later birth date is a typing mistake. */
export const getLatestBirthDate = (now: DateValue = dayjs()) => addMonths(now, -12 * YOUNGEST_AGE);

/** A missing birth date counts as under age. */
export const isUnderAge = (birthDate?: string) =>
  (yearsSince(checkYMDIsValid(birthDate)) ?? 0) < 18;

/** The date range that Today requests. */
export const getTodayWindow = () => ({
  startDate: addDays(today(), -14),
  endDate: addDays(today(), 3),
});

/** An ISO timestamp, with milliseconds, this long before now. */
export const ago = (amount: number, unit: 'day' | 'week') =>
  dayjs().subtract(amount, unit).toISOString();

/** A timestamp with the given date and the current time of day. */
export function getCurrentTimeWithDate(date?: DateValue) {
  const time = dayjs(serverNow());
  if (!date) return formatIOString(time);
  const logged = dayjs(date).hour(time.hour()).minute(time.minute()).second(time.second());
  return formatIOString(logged).replace('Z', '.00Z');
}

/**
 * A timestamp with the date of `day` and the time of `time`, a second after the full minute: a log at
 * exactly midnight has no time.
 */
export function setTimeOnDay(day: DateValue, time: DateValue) {
  const picked = dayjs(time);
  return formatIOString(dayjs(day).hour(picked.hour()).minute(picked.minute()).second(1));
}

/** A timestamp's position in a chart of days and hours. */
export function extractDateTime(value: DateValue) {
  const moment = dayjs(value);
  const hours = moment.hour();
  const minutes = moment.minute();
  const timeInHour = Math.round((hours + minutes / 60) * 100) / 100;
  return { date: moment.date(), hours, minutes, timeInHour };
}

export function getGreetingMessage() {
  const hour = dayjs().hour();
  if (hour < 4 || hour >= 18) return 'Good Evening';
  return hour < 12 ? 'Good Morning' : 'Good Afternoon';
}

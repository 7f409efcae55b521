import dayjs, { type Dayjs } from 'dayjs';

/** A moment, or its text: an instant in ISO-8601, or a day "YYYY-MM-DD", which means its local midnight. */
export type DateValue = Dayjs | Date | string;

/** Days as the app keeps them and the servers know them. */
const DATE_FORMAT = 'YYYY-MM-DD';
export const LONG_DATE_FORMAT = 'DD MMM YYYY';
const TIME_FORMAT = 'h:mm A';
const SHORT_DATE_TIME_FORMAT = `DD MMM - ${TIME_FORMAT}`;
const LONG_DATE_TIME_FORMAT = `DD MMMM YYYY  ${TIME_FORMAT}`;
export const DATE_RANGE_CYCLE_HISTORY = 'D MMM';
export const DATE_TIME_HISTORY_ACTIVITIES_LOG = 'DD-MM-YY hh:mm A';
export const DAY_MONTH_FORMAT = 'DD MMM';
export const HOUR_MINUTE_FORMAT = 'HH:mm';
export const HOUR_MINUTE_12H_FORMAT = 'hh:mm A';
export const HOUR_MINUTE_TEXT_FORMAT = 'H [hrs], m [mins]';
export const APPOINTMENT_WEEK_DATE_TIME_FORMAT = 'ddd , DD MMMM YYYY';
export const DOCTOR_CHAT_WEEK_DATE_TIME_FORMAT = 'dddd, D MMM YYYY';

/** Writes a local date or time in one of the patterns; nothing gives an empty text. */
export const formatAs = (pattern: string, value: DateValue | null | undefined) =>
  value ? dayjs(value).format(pattern) : '';

export const formatDate = (value?: DateValue | null) => formatAs(DATE_FORMAT, value);
export const formatLongDate = (value?: DateValue | null) => formatAs(LONG_DATE_FORMAT, value);
export const formatShortDateTime = (value?: DateValue | null) =>
  formatAs(SHORT_DATE_TIME_FORMAT, value);
export const formatLongDateTime = (value?: DateValue | null) =>
  formatAs(LONG_DATE_TIME_FORMAT, value);

/** An instant as the servers take it: in UTC, without fractions of a second. */
export const formatIOString = (value: DateValue) => dayjs(value).toISOString().replace(/\.\d+/, '');

/** The local midnight of a day as an instant with milliseconds. */
export const formatISOString = (day?: string | null) => (day ? dayjs(day).toISOString() : '');

/** Whether a text tells a moment at all. */
export const isDate = (text: string) => dayjs(text).isValid();

/** The day itself when the text is a real one, else nothing. */
export const checkYMDIsValid = (text = '') => (formatDate(text) === text ? text : '');

/** The same for a day as the web shop writes it, "DD-MM-YYYY". */
export const convertDMYToYMD = (text = '') => checkYMDIsValid(text.split('-').reverse().join('-'));

/** Today's local day. */
export const today = () => dayjs().format(DATE_FORMAT);

export const isToday = (value: DateValue = dayjs()) => dayjs(value).isSame(dayjs(), 'day');

export const addDays = (value: DateValue, days: number) =>
  dayjs(value).add(days, 'day').format(DATE_FORMAT);

/** The same day of another month, or that month's last day where it is shorter. */
export const addMonths = (value: DateValue, months: number) =>
  dayjs(value).add(months, 'month').format(DATE_FORMAT);

/** The month that a day lies in, from 1 to 12, with its year. */
export const monthOf = (value: DateValue) => ({
  month: dayjs(value).month() + 1,
  year: dayjs(value).year(),
});

/** The days of the month that a day lies in. */
export function getMonthDays(value: DateValue) {
  const month = dayjs(value).format('YYYY-MM');
  return Array.from(
    { length: dayjs(value).daysInMonth() },
    (_, index) => `${month}-${String(index + 1).padStart(2, '0')}`,
  );
}

/** Whole local days from one day to another; negative when the other is earlier. */
export const daysBetween = (from: DateValue, to: DateValue) =>
  dayjs(to).startOf('day').diff(dayjs(from).startOf('day'), 'day');

/** Whole years since a day; none when the text is no day. */
export function yearsSince(day: string | undefined) {
  const years = dayjs().diff(dayjs(day ?? null), 'year');
  return Number.isNaN(years) ? undefined : years;
}

/** Without a birth date she can't be taken for an adult. */
export const isUnderAge = (birthDate?: string) =>
  (yearsSince(checkYMDIsValid(birthDate)) ?? 0) < 18;

/** The days that Today asks the server for. */
export const getTodayWindow = () => ({
  startDate: addDays(today(), -14),
  endDate: addDays(today(), 3),
});

/** This moment so long ago, as an instant with milliseconds. */
export const ago = (amount: number, unit: 'day' | 'week') =>
  dayjs().subtract(amount, unit).toISOString();

/** When something logged now for that day happened: on that day, at this time of day, as an instant. */
export function getCurrentTimeWithDate(date?: DateValue) {
  const now = dayjs();
  if (!date) return formatIOString(now);
  const logged = dayjs(date).hour(now.hour()).minute(now.minute()).second(now.second());
  return formatIOString(logged).replace('Z', '.00Z');
}

/** The time of day that she picked, on that day, as an instant. */
export function setTimeOnDay(day: DateValue, time: DateValue) {
  const picked = dayjs(time);
  return formatIOString(dayjs(day).hour(picked.hour()).minute(picked.minute()));
}

/** Where a moment stands in a chart of days and hours. */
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

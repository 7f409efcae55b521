import { extractDateTime, formatAs, formatDate, HOUR_MINUTE_FORMAT } from '#/utils/dates';
import { arrayAverage } from '#/utils/lists';

/** A day of the last week, with its log time if there is one. */
export type RecordedDay = { dateTime: string; isActive: boolean };

/** If the logs span more hours than this, the chart fits them exactly. */
const WIDE = 3;
/** The number of hours shown otherwise. */
const WINDOW = 4;
const DAY = 24;

/** Midnight means that only the day was given; like the status, the chart assumes the usual time. */
export const withUsualTime = (days: readonly RecordedDay[], usualTime?: string) =>
  days.map((day) =>
    usualTime && extractDateTime(day.dateTime).timeInHour === 0
      ? {
          ...day,
          dateTime: `${formatDate(day.dateTime)}T${formatAs(HOUR_MINUTE_FORMAT, usualTime)}`,
        }
      : day,
  );

const loggedHours = (days: readonly RecordedDay[]) =>
  days
    .filter(({ isActive }) => isActive)
    .map(({ dateTime }) => extractDateTime(dateTime).timeInHour);

/** The hours that the line passes through; a day without a log has the mean of the others. */
export function plottedHours(days: readonly RecordedDay[]) {
  const mean = arrayAverage(loggedHours(days));
  return days.map(({ dateTime, isActive }) =>
    isActive ? extractDateTime(dateTime).timeInHour : mean,
  );
}

function loggedRange(days: readonly RecordedDay[]): readonly [number, number] {
  const hours = loggedHours(days);
  const high = Math.max(0, ...hours);
  const low = Math.min(high, ...hours);
  if (high === 0) return [0, DAY];
  if (high - low > WIDE) return [low, high];
  const top = Math.max(Math.ceil(high), WINDOW);
  return [top - WINDOW, top];
}

/** The chart's lowest and highest hour, which include the usual time. */
export function hourRange(days: readonly RecordedDay[], usual?: number): readonly [number, number] {
  const [least, most] = loggedRange(days);
  return [Math.min(least, usual ?? least), Math.max(most, usual ?? most)];
}

/** About five evenly spaced whole hours. */
export function hourTicks([least, most]: readonly [number, number]) {
  const step = [1, 2, 3].find((hours) => (most - least) / hours < 6) ?? 6;
  const first = Math.ceil(least / step) * step;
  const count = Math.floor((most - first) / step) + 1;
  return Array.from({ length: count }, (_, index) => first + index * step);
}

/** 8.5 is 8:30. */
export function formatHour(hour: number) {
  const minutes = Math.round(hour * 60);
  return `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;
}

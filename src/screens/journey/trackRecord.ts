import { extractDateTime } from '#/utils/dates';

/** A day of the last week: when she logged on it, or that she didn't. */
export type RecordedDay = { dateTime: string; isActive: boolean };

/** Above this many hours from the earliest to the latest log, the chart spans just those. */
const WIDE = 3;
/** What it shows otherwise. */
const WINDOW = 4;
const DAY = 24;

/** The hours that the chart shows, from the lowest to the highest. */
export function hourRange(days: readonly RecordedDay[]): readonly [number, number] {
  const hours = days
    .filter(({ isActive }) => isActive)
    .map(({ dateTime }) => extractDateTime(dateTime).timeInHour);
  const high = Math.max(0, ...hours);
  const low = Math.min(high, ...hours);
  if (high === 0) return [0, DAY];
  if (high - low > WIDE) return [low, high];
  const top = Math.max(Math.ceil(high), WINDOW);
  return [top - WINDOW, top];
}

/** Whole hours at even distances, about five of them. */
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

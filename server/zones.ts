import type { Hours } from './rules/time';

const MS_PER_HOUR = 3_600_000;

const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(zone: string) {
  let format = formats.get(zone);
  if (!format) {
    format = new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
    });
    formats.set(zone, format);
  }
  return format;
}

export function isZone(zone: unknown): zone is string {
  try {
    return typeof zone === 'string' && zone !== '' && formatOf(zone) !== undefined;
  } catch {
    return false;
  }
}

function hoursAhead(at: Date, zone: string): Hours {
  const parts: Record<string, number> = {};
  for (const { type, value } of formatOf(zone).formatToParts(at)) parts[type] = Number(value);
  const { year = 0, month = 1, day, hour, minute } = parts;
  return (Date.UTC(year, month - 1, day, hour, minute) - at.getTime()) / MS_PER_HOUR;
}

/** Clocks change at most every quarter of an hour, and asking for the time is slow. */
const QUARTER = MS_PER_HOUR / 4;
const known = new Map<string, Hours>();

/** What a clock in that zone shows at an instant. */
export function clockTime(instant: Date | string, zone: string): Hours {
  const time = new Date(instant).getTime();
  const quarter = Math.floor(time / QUARTER) * QUARTER;
  const key = `${zone} ${quarter}`;
  const ahead = known.get(key) ?? hoursAhead(new Date(quarter), zone);
  known.set(key, ahead);
  return time / MS_PER_HOUR + ahead;
}

/** The instant at which a clock in that zone shows this time. */
export function instantOf(at: Hours, zone: string): Date {
  const guess = new Date(at * MS_PER_HOUR);
  const ahead = clockTime(guess, zone) - at;
  return new Date((at - ahead) * MS_PER_HOUR);
}

import { type Day, dayOf, type Hours, MS_PER_HOUR } from './days';

/** UTC offsets only change on a quarter of an hour. */
const MS_PER_QUARTER = MS_PER_HOUR / 4;

/** A zone's formatter and its UTC offsets, cached per quarter of an hour because Intl is slow. */
type Zone = { format: Intl.DateTimeFormat; offsets: Map<number, Hours> };
const zones = new Map<string, Zone>();

function getZone(name: string) {
  const known = zones.get(name);
  if (known) return known;
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone: name,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });
  const zone: Zone = { format, offsets: new Map() };
  zones.set(name, zone);
  return zone;
}

export function isZone(name: unknown): name is string {
  try {
    return typeof name === 'string' && name !== '' && getZone(name) !== undefined;
  } catch {
    return false;
  }
}

function readOffset(at: Date, { format }: Zone): Hours {
  const parts: Record<string, number> = {};
  for (const { type, value } of format.formatToParts(at)) parts[type] = Number(value);
  const { year = 0, month = 1, day, hour, minute } = parts;
  return (Date.UTC(year, month - 1, day, hour, minute) - at.getTime()) / MS_PER_HOUR;
}

/** Converts an instant to local time. */
export function clockTime(instant: Date | string, zoneName: string): Hours {
  const time = typeof instant === 'string' ? Date.parse(instant) : instant.getTime();
  const quarter = Math.floor(time / MS_PER_QUARTER);
  const zone = getZone(zoneName);
  const offset = zone.offsets.get(quarter) ?? readOffset(new Date(quarter * MS_PER_QUARTER), zone);
  zone.offsets.set(quarter, offset);
  return time / MS_PER_HOUR + offset;
}

/** The calendar day of an instant in a time zone. */
export const localDayOf = (instant: Date | string, zone: string): Day =>
  dayOf(clockTime(instant, zone));

/** Converts a local time to an instant. */
export function instantOf(at: Hours, zone: string): Date {
  const withOffsetOf = (date: Date) => {
    const offset = clockTime(date, zone) - date.getTime() / MS_PER_HOUR;
    return new Date(Math.round((at - offset) * MS_PER_HOUR));
  };
  // Between the first guess and the instant, the clocks may have changed.
  return withOffsetOf(withOffsetOf(new Date(at * MS_PER_HOUR)));
}

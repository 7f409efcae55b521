import type { Hours } from './days';

const MS_PER_HOUR = 3_600_000;
/** Clocks change at most every quarter of an hour. */
const MS_PER_QUARTER = MS_PER_HOUR / 4;

/** How a zone writes the time, and how far its clock is ahead, by quarters of an hour: asking anew is slow. */
type Zone = { format: Intl.DateTimeFormat; ahead: Map<number, Hours> };
const zones = new Map<string, Zone>();

function openZone(name: string) {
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
  const zone: Zone = { format, ahead: new Map() };
  zones.set(name, zone);
  return zone;
}

export function isZone(name: unknown): name is string {
  try {
    return typeof name === 'string' && name !== '' && openZone(name) !== undefined;
  } catch {
    return false;
  }
}

function readAhead(at: Date, { format }: Zone): Hours {
  const parts: Record<string, number> = {};
  for (const { type, value } of format.formatToParts(at)) parts[type] = Number(value);
  const { year = 0, month = 1, day, hour, minute } = parts;
  return (Date.UTC(year, month - 1, day, hour, minute) - at.getTime()) / MS_PER_HOUR;
}

/** What a clock in that zone shows at an instant. */
export function clockTime(instant: Date | string, zoneName: string): Hours {
  const time = typeof instant === 'string' ? Date.parse(instant) : instant.getTime();
  const quarter = Math.floor(time / MS_PER_QUARTER);
  const zone = openZone(zoneName);
  const ahead = zone.ahead.get(quarter) ?? readAhead(new Date(quarter * MS_PER_QUARTER), zone);
  zone.ahead.set(quarter, ahead);
  return time / MS_PER_HOUR + ahead;
}

/** The instant at which a clock in that zone shows this time. */
export function instantOf(at: Hours, zone: string): Date {
  const guess = new Date(at * MS_PER_HOUR);
  const ahead = clockTime(guess, zone) - at;
  return new Date((at - ahead) * MS_PER_HOUR);
}

import { refuse } from './answers';
import type { Profile } from './data';
import { type Day, dayOf, toDay } from './rules/time';
import { clockTime } from './zones';

export type Body = Record<string, unknown>;

/** A record within what the app sent; anything else counts as an empty one. */
export const toRecord = (value: unknown): Body =>
  typeof value === 'object' && value !== null ? (value as Body) : {};

/** Longer than any note; what goes beyond it was not typed by hand. */
const MOST_CHARACTERS = 5_000;

/** A text that the app sent; anything else counts as empty. */
export function textOf(body: Body, field: string) {
  const value = body[field];
  if (typeof value !== 'string') return '';
  if (value.length > MOST_CHARACTERS) throw refuse('That text is too long. Please shorten it');
  return value;
}

/** Those of a list that are texts; what is no list gives nothing. */
export const textsIn = (value: unknown) =>
  Array.isArray(value)
    ? value.filter((text): text is string => typeof text === 'string')
    : undefined;

/** Nobody's story begins earlier: a day before it is a slip of the finger. */
const FIRST_YEAR = '2000';

/** An instant that the app sent, as it is stored; what is none gives nothing. */
export function toInstant(value: unknown): string | undefined {
  const isOne = typeof value === 'string' && /^\d{4}-\d\d-\d\dT/.test(value);
  const time = isOne && value >= FIRST_YEAR ? Date.parse(value) : Number.NaN;
  return Number.isNaN(time) ? undefined : new Date(time).toISOString();
}

/** A day that the app sent, as "YYYY-MM-DD" or as an instant on it. */
export function toDayIn(zone: string, value: unknown): Day | undefined {
  const instant = toInstant(value);
  if (instant) return dayOf(clockTime(instant, zone));
  return typeof value === 'string' && value >= FIRST_YEAR ? toDay(value) : undefined;
}

/** The same, for what can only have happened. */
export function toPastDay({ zone, now }: { zone: string; now: Date }, value: unknown) {
  const day = toDayIn(zone, value);
  return day !== undefined && day <= dayOf(clockTime(now, zone)) ? day : undefined;
}

const PROFILE_FIELDS = [
  'firstName',
  'lastName',
  'preferredName',
  'phoneNumber',
  'birthDate',
  'sex',
  'country',
] as const;

/** What a user may change of her own record; null clears a field, and the app reads it as empty. */
export function profileOf(body: Body): Partial<Profile> {
  const sent = PROFILE_FIELDS.filter(
    (field) => typeof body[field] === 'string' || body[field] === null,
  );
  return Object.fromEntries(sent.map((field) => [field, textOf(body, field)]));
}

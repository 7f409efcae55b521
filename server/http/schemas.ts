import { z } from 'zod';
import { type Day, toDay } from '../time/days';
import { localDayOf } from '../time/zones';
import { invalid } from './errors';

const DEFAULT_LIMIT = 30;
const MAX_LIMIT = 1_000;
/** An earlier date in a log is a typing mistake. */
const FIRST_YEAR = '2000';

/** A record id, as a number or as digits in a path or query. */
export const id = z
  .union([z.number(), z.string().regex(/^\d+$/).transform(Number)])
  .pipe(z.int().positive());

export const idParams = z.object({ id });

/**
 * Trimmed text of limited length. Add `.min(1, message)` to require it.
 * A longer text ends its checks: the patterns of later ones could take minutes on it.
 */
export const text = (maxLength = 5_000) =>
  z
    .string()
    .trim()
    .max(maxLength, { error: 'That text is too long. Please shorten it', abort: true });

/** A calendar day, "YYYY-MM-DD". */
export const day = (message = 'Choose a day') => z.iso.date(message);

/** An ISO instant, normalised to UTC with milliseconds so that stored values sort as text. */
export const instant = (message = 'Choose a time') =>
  z.iso
    .datetime({ offset: true, error: message })
    .refine((value) => value >= FIRST_YEAR && value < '9999', message)
    .transform((value) => new Date(value).toISOString());

/** A day, or an instant on it. `toLocalDay` resolves it. */
export const dayOrInstant = (message = 'Choose a day') =>
  z.union(
    [day(message).refine((value) => value >= FIRST_YEAR, message), instant(message)],
    message,
  );

export const toLocalDay = (value: string, zone: string): Day =>
  toDay(value) ?? localDayOf(value, zone);

/** Like `toLocalDay`, but rejects a day after today. */
export function toPastDay(value: string, call: { zone: string; now: Date }, message: string) {
  const localDay = toLocalDay(value, call.zone);
  if (localDay > localDayOf(call.now, call.zone)) throw invalid(message);
  return localDay;
}

/** Optional, where the app also sends null or "" for "not given". */
export const optional = <Schema extends z.ZodType>(schema: Schema) =>
  z.preprocess((value) => (value === null || value === '' ? undefined : value), schema.optional());

export const searchText = optional(text(200));

/** "true" or "false" in a query; false when absent. */
export const queryFlag = optional(z.stringbool()).transform((value) => value ?? false);

/** `key[]=a&key[]=b` in a query. The app sends an empty list as `key=`. */
export const queryList = <Schema extends z.ZodType>(item: Schema, maxLength = 100) =>
  z.preprocess((value) => (value ? [value].flat() : []), z.array(item).max(maxLength)).default([]);

const positive = (fallback: number) => z.coerce.number().int().min(1).catch(fallback);

/** Add a list's own filters with `.extend`. */
export const pageQuery = z.object({
  page: positive(1).pipe(z.number().max(1_000_000)),
  limit: positive(DEFAULT_LIMIT).transform((limit) => Math.min(limit, MAX_LIMIT)),
});

/** For rules without a message of their own: "Please check the birth date". */
function defaultMessage({ path = [] }: { path?: PropertyKey[] }) {
  const field = path.findLast((key) => typeof key === 'string');
  const words = field?.replace(/[A-Z]/g, ' $&').replaceAll('_', ' ').toLowerCase();
  return words ? `Please check the ${words}` : 'That could not be read';
}

/** Returns the parsed input, or throws a 422 with the first problem as its message. */
export function parse<Schema extends z.ZodType>(schema: Schema, input: unknown): z.output<Schema> {
  const result = schema.safeParse(input, { error: defaultMessage });
  if (result.success) return result.data;
  const issues = result.error.issues.slice(0, 20);
  const fields = new Map<string, string[]>();
  for (const { path, message } of issues) {
    const field = path.join('.');
    fields.set(field, [...(fields.get(field) ?? []), message]);
  }
  throw invalid(issues[0]?.message ?? '', 'invalid_input', Object.fromEntries(fields));
}

import type { Profile } from './data';

type Body = Record<string, unknown>;

/** A text that the app sent; anything else counts as empty. */
export function textOf(body: Body, field: string) {
  const value = body[field];
  return typeof value === 'string' ? value : '';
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
  return Object.fromEntries(sent.map((field) => [field, body[field] ?? '']));
}

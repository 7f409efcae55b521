import { z } from 'zod';
import { getLatestBirthDate } from '#/utils/dates';
import { PASSWORD_PATTERN } from '#/utils/validation';
import { day, text } from '../http/schemas';
import { clock } from '../time/clock';

const WEAK_PASSWORD =
  'Use at least 6 characters without spaces, with a number, a lowercase and an uppercase letter, and a special character';
const BAD_BIRTH_DATE = 'Please check your date of birth';

export const email = text(254).toLowerCase();

/** A password to compare with a stored one. */
export const password = z.string().max(200, { error: 'That password is too long', abort: true });

export const newPassword = password.min(6, WEAK_PASSWORD).regex(PASSWORD_PATTERN, WEAK_PASSWORD);

/** For `.refine(...PASSWORDS_MATCH)`. A confirmation that was not sent is not compared. */
export const PASSWORDS_MATCH: [
  (form: { password: string; confirmPassword?: string }) => boolean,
  { error: string; path: string[] },
] = [
  (form) => (form.confirmPassword ?? form.password) === form.password,
  { error: 'The two passwords are not the same', path: ['confirmPassword'] },
];

export const newPasswordForm = z
  .object({ password: newPassword, confirmPassword: password })
  .refine(...PASSWORDS_MATCH);

const regionNames = new Intl.DisplayNames('en', { type: 'region', fallback: 'none' });

/** An ISO 3166 code such as "SG". */
export const countryCode = z
  .string()
  .refine((code) => /^[A-Z]{2}$/.test(code) && regionNames.of(code), 'Choose a country');

export const birthDate = z
  .union([day(), z.iso.datetime({ offset: true })], BAD_BIRTH_DATE)
  .refine(
    (value) => value >= '1900' && value.slice(0, 10) <= getLatestBirthDate(clock.now()),
    BAD_BIRTH_DATE,
  );

/** Null or "" clears the field; an absent key leaves it as it is. */
export const clearable = (schema: z.ZodType<string>) =>
  z
    .preprocess((value) => (value === '' ? null : value), schema.nullable())
    .transform((value) => value ?? '')
    .optional();

export const phoneNumber = text(30).regex(
  /^\+?([\s().-]*\d){6,}[\s().-]*$/,
  'Please check your phone number',
);

/** What a user may change in her own profile. */
export const profileFields = z.object({
  firstName: clearable(text(100)),
  lastName: clearable(text(100)),
  preferredName: clearable(text(100)),
  phoneNumber: clearable(phoneNumber),
  birthDate: clearable(birthDate),
  sex: clearable(text(30)),
  country: clearable(countryCode),
});

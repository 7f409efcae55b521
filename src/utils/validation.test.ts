import { eliminateAllSpaces, trimSpaces } from './text';
import { type FieldRules, findErrors, PASSWORD_PATTERN } from './validation';

const BLANK = { message: "^This field can't be blank" };
const SHORT = { minimum: 5, tooShort: '^This field is too short (minimum is %{count} characters)' };
const PASSWORD = { format: { pattern: PASSWORD_PATTERN, message: 'must be safer' } };

test.each<[string, string | undefined, FieldRules, string | undefined]>([
  ['nothing', undefined, { presence: true }, "Confirm password can't be blank"],
  ['only blanks', '  ', { presence: true }, "Confirm password can't be blank"],
  ['blanks, with words of its own', ' ', { presence: BLANK }, "This field can't be blank"],
  ['no address', 'ann@', { email: true }, 'Confirm password is not a valid email'],
  ['an address', 'ann@nolu.test', { email: true }, undefined],
  ['nothing, where it may be left out', undefined, { email: true }, undefined],
  ['a short text', 'abcd', { length: SHORT }, 'This field is too short (minimum is 5 characters)'],
  [
    'a text that is short without its blanks',
    ' a b c ',
    { length: { minimum: 6, tokenizer: eliminateAllSpaces } },
    'Confirm password is too short (minimum is 6 characters)',
  ],
  [
    'a text whose blanks count once',
    'a    b',
    { length: { maximum: 3, tokenizer: trimSpaces } },
    undefined,
  ],
  [
    'another password',
    'other',
    { equality: 'newPassword' },
    'Confirm password is not equal to new password',
  ],
  ['a safe password', 'Abc1(', PASSWORD, undefined],
  ['a password without a special character', 'Abc1', PASSWORD, 'Confirm password must be safer'],
  ['a password with a blank', 'Abc 1(', PASSWORD, 'Confirm password must be safer'],
])('%s', (_, confirmPassword, rules, message) => {
  const errors = findErrors(
    { confirmPassword, newPassword: 'Abc1(' },
    { confirmPassword: () => rules },
  );
  expect(errors?.confirmPassword?.[0]).toBe(message);
});

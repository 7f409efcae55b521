/** A field's validation rules. Messages are prefixed with the field name unless they start with "^". */
export type FieldRules = {
  /** Whitespace alone counts as empty. */
  presence?: boolean | { message: string };
  email?: boolean;
  /** Must equal another field. */
  equality?: string | { attribute: string; message: string };
  length?: {
    minimum?: number;
    maximum?: number;
    /** Transforms the value before its length is measured. */
    tokenizer?: (value: string) => string;
    /** "%{count}" in these messages is replaced by the limit. */
    tooShort?: string;
    tooLong?: string;
  };
  format?: { pattern: RegExp; message: string };
};

type RulesFor<Value, Inputs> =
  FieldRules | ((value: Value, inputs: Inputs) => FieldRules | undefined);

/** Rules by field; a function returns the rules for the current value, if any. */
export type Rules<Inputs> = { [Field in keyof Inputs]?: RulesFor<Inputs[Field], Inputs> };

/** Error messages by field. */
export type Errors<Inputs> = { [Field in keyof Inputs]?: string[] };

export const EMAIL_RULES: FieldRules = { presence: true, email: true };

/** A password needs one of these, and may have no others. */
export const SPECIAL_CHARACTERS = '!@#$%^&*()_+';

/** At least one digit, lower-case letter, upper-case letter and special character; no other characters. */
export const PASSWORD_PATTERN = new RegExp(
  `^(?=.*\\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[${SPECIAL_CHARACTERS}])[\\da-zA-Z${SPECIAL_CHARACTERS}]+$`,
);

export const PASSWORD_FORMAT: FieldRules['format'] = {
  pattern: PASSWORD_PATTERN,
  message:
    'must contain at least one number, one lowercase character, one uppercase character, and one special character',
};

const EMAIL_PATTERN =
  /^[\w!#$%&'*+/=?^`{|}~-]+(\.[\w!#$%&'*+/=?^`{|}~-]+)*@([a-z\d]([a-z\d-]*[a-z\d])?\.)+[a-z\d]([a-z\d-]*[a-z\d])?$/i;

function isEmpty(value: unknown) {
  if (typeof value === 'string') return value.trim() === '';
  if (value instanceof Date) return false;
  return value == null || (typeof value === 'object' && Object.keys(value).length === 0);
}

/** Writes a field's name in words: "newPassword" is "new password". */
const toWords = (name: string) =>
  name
    .replace(/[_-]/g, ' ')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .toLowerCase();

/** The messages of the rules that the value breaks. All rules but `presence` ignore a missing value. */
function findFieldErrors(value: unknown, rules: FieldRules, inputs: object) {
  const { presence, email, equality, length, format } = rules;
  const errors: string[] = [];
  if (presence && isEmpty(value)) {
    errors.push(presence === true ? "can't be blank" : presence.message);
  }
  if (value == null) return errors;

  const text = String(value);
  if (email && !EMAIL_PATTERN.test(text)) errors.push('is not a valid email');
  if (equality) {
    const { attribute, message } =
      typeof equality === 'string'
        ? { attribute: equality, message: `is not equal to ${toWords(equality)}` }
        : equality;
    if (value !== Reflect.get(inputs, attribute)) errors.push(message);
  }
  if (length) {
    const {
      minimum = 0,
      maximum = Number.POSITIVE_INFINITY,
      tokenizer = (whole) => whole,
      tooShort = 'is too short (minimum is %{count} characters)',
      tooLong = 'is too long (maximum is %{count} characters)',
    } = length;
    const count = tokenizer(text).length;
    if (count < minimum) errors.push(tooShort.replace('%{count}', String(minimum)));
    if (count > maximum) errors.push(tooLong.replace('%{count}', String(maximum)));
  }
  if (format && !format.pattern.test(text)) errors.push(format.message);
  return errors;
}

/** The messages of all fields that break their rules; undefined if none does. */
export function findErrors<Inputs extends object>(
  inputs: Inputs,
  rules: Rules<Inputs>,
): Errors<Inputs> | undefined {
  const errors: Errors<Inputs> = {};
  for (const field in rules) {
    const own: RulesFor<Inputs[typeof field], Inputs> | undefined = rules[field];
    const current = typeof own === 'function' ? own(inputs[field], inputs) : own;
    const found = findFieldErrors(inputs[field], current ?? {}, inputs);
    const [initial = '', ...rest] = toWords(field);
    const prefix = `${initial.toUpperCase()}${rest.join('')} `;
    if (found.length > 0) {
      errors[field] = found.map((error) =>
        error.startsWith('^') ? error.slice(1) : prefix + error,
      );
    }
  }
  return Object.keys(errors).length > 0 ? errors : undefined;
}

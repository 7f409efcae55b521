import validate from 'validate.js';

/** A field's validation rules. Messages are prefixed with the field name unless they start with "^". */
export type FieldRules = {
  /** Whitespace alone counts as empty. */
  presence?: boolean | { allowEmpty?: boolean; message?: string };
  email?: boolean | { message?: string };
  length?: {
    minimum?: number;
    maximum?: number;
    /** Transforms the value before its length is measured. */
    tokenizer?: (value: string) => string;
    /** "%{count}" in these messages is replaced by the limit. */
    tooShort?: string;
    tooLong?: string;
    message?: string;
  };
  format?: { pattern: RegExp; message?: string };
  /** Must equal another field. */
  equality?: string | { attribute: string; message?: string };
};

/** Rules by field; a function returns the rules for the current value, if any. */
export type Rules<Inputs> = {
  [Field in keyof Inputs]?:
    | FieldRules
    | ((value: Inputs[Field], inputs: Inputs) => FieldRules | undefined);
};

/** Error messages by field. */
export type Errors<Inputs> = { [Field in keyof Inputs]?: string[] };

/** At least one digit, lower-case letter, upper-case letter and special character; no other characters. */
export const PASSWORD_PATTERN =
  /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[!@#$%^&*()_+])[\da-zA-Z!@#$%^&*()_+]+$/;

export const PASSWORD_FORMAT: FieldRules['format'] = {
  pattern: PASSWORD_PATTERN,
  message:
    'must contain at least one number, one lowercase character, one uppercase character, and one special character',
};

validate.validators.presence.options = { allowEmpty: false };

export const findErrors = <Inputs extends object>(
  inputs: Inputs,
  rules: Rules<Inputs>,
): Errors<Inputs> | undefined => validate(inputs, rules);

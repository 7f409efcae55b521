import validate from 'validate.js';

/** What a field must fulfil. A message stands behind the field's name, or alone when it begins with "^". */
export type FieldRules = {
  /** Blanks alone don't count. */
  presence?: boolean | { allowEmpty?: boolean; message?: string };
  email?: boolean | { message?: string };
  length?: {
    minimum?: number;
    maximum?: number;
    /** What is counted of the value. */
    tokenizer?: (value: string) => string;
    /** In these "%{count}" stands for the limit. */
    tooShort?: string;
    tooLong?: string;
    message?: string;
  };
  format?: { pattern: RegExp; message?: string };
  /** The same as another field. */
  equality?: string | { attribute: string; message?: string };
};

/** Rules by field; a function gives those for the present value, or none. */
export type Rules<Inputs> = {
  [Field in keyof Inputs]?:
    | FieldRules
    | ((value: Inputs[Field], inputs: Inputs) => FieldRules | undefined);
};

/** What is wrong, by field. */
export type Errors<Inputs> = { [Field in keyof Inputs]?: string[] };

/** At least one digit, one small and one capital letter and one special character, and nothing else. */
export const PASSWORD_PATTERN =
  /^(?=.*\d)(?=.*[a-z])(?=.*[A-Z])(?=.*[!@#$%^&*()_+])[\da-zA-Z!@#$%^&*()_+]+$/;

validate.validators.presence.options = { allowEmpty: false };

export const findErrors = <Inputs extends object>(
  inputs: Inputs,
  rules: Rules<Inputs>,
): Errors<Inputs> | undefined => validate(inputs, rules);

import { eliminateAllSpaces } from '#/utils/text';
import { type FieldRules, PASSWORD_PATTERN } from '#/utils/validation';

export const ADDRESS: FieldRules = { presence: true, email: true };

export const LONG_ENOUGH: FieldRules['length'] = { minimum: 6, tokenizer: eliminateAllSpaces };

export const SAFE: FieldRules['format'] = {
  pattern: PASSWORD_PATTERN,
  message:
    'must contain at least one number, one lowercase character, one uppercase character, and one special character',
};

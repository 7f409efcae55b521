import { eliminateAllSpaces } from '#/utils/text';
import { type FieldRules, PASSWORD_PATTERN } from '#/utils/validation';

export const EMAIL_RULES: FieldRules = { presence: true, email: true };

export const PASSWORD_LENGTH: FieldRules['length'] = { minimum: 6, tokenizer: eliminateAllSpaces };

export const PASSWORD_FORMAT: FieldRules['format'] = {
  pattern: PASSWORD_PATTERN,
  message:
    'must contain at least one number, one lowercase character, one uppercase character, and one special character',
};

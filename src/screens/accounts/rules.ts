import { eliminateAllSpaces } from '#/utils/text';
import type { FieldRules } from '#/utils/validation';

export const EMAIL_RULES: FieldRules = { presence: true, email: true };

export const PASSWORD_LENGTH: FieldRules['length'] = { minimum: 6, tokenizer: eliminateAllSpaces };

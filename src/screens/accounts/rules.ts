import { eliminateAllSpaces } from '#/utils/text';
import type { FieldRules } from '#/utils/validation';

export const PASSWORD_LENGTH = {
  minimum: 6,
  tokenizer: eliminateAllSpaces,
} satisfies FieldRules['length'];

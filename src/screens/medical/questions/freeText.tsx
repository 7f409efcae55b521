import type { FieldRules } from '#/utils/validation';
import { freeTextRules, readText } from '../answers';
import { TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';

type Settings = { trim?: (text: string) => string; hasPaging?: boolean; rules?: FieldRules };

export const freeText = ({
  trim = (text) => text,
  hasPaging,
  rules = freeTextRules(),
}: Settings): Question<{ medicationsTaking: string }> => ({
  hasPaging,
  initial: ({ stored }) => ({ medicationsTaking: readText(stored.medicationsTaking) }),
  isComplete: ({ medicationsTaking }) => medicationsTaking !== '',
  rules: { medicationsTaking: rules },
  toAnswer: ({ medicationsTaking }) => ({ medicationsTaking: trim(medicationsTaking) }),
  render: ({ entry, form, errors, change }) => (
    <TextAnswer
      placeholder={entry.elementType?.placeholder}
      height={200}
      value={form.medicationsTaking}
      errors={errors.medicationsTaking}
      onChange={(medicationsTaking) => change({ medicationsTaking })}
    />
  ),
});

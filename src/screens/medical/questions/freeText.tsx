import type { FieldRules } from '#/utils/validation';
import { freeTextRules, isOfKind, readText } from '../answers';
import { TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';

type Settings = {
  trim?: (text: string) => string;
  hasPaging?: boolean;
  rules?: FieldRules;
  /** The field is shown only if the entry's element is a text area. */
  needsInputArea?: boolean;
};

export const freeText = ({
  trim = (text) => text,
  hasPaging,
  rules = freeTextRules(),
  needsInputArea = false,
}: Settings): Question<{ medicationsTaking: string }> => ({
  hasPaging,
  initial: ({ stored }) => ({ medicationsTaking: readText(stored.medicationsTaking) }),
  isComplete: ({ medicationsTaking }) => medicationsTaking !== '',
  rules: { medicationsTaking: rules },
  toAnswer: ({ medicationsTaking }) => ({ medicationsTaking: trim(medicationsTaking) }),
  render: ({ entry, form, errors, change }) =>
    (!needsInputArea || isOfKind(entry, 'inputArea')) && (
      <TextAnswer
        placeholder={entry.elementType?.placeholder}
        height={200}
        value={form.medicationsTaking}
        errors={errors.medicationsTaking}
        onChange={(medicationsTaking) => change({ medicationsTaking })}
      />
    ),
});

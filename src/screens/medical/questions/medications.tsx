import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireOption,
  OptionValue,
} from '#/store/entities/medical/types';
import { range } from '#/utils/lists';
import { freeTextRules, NONE_VALUE, readText, readValue, YES } from '../answers';
import { Options } from '../controls/Options';
import { RESPONSE_PLACEHOLDER, TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';
import { type ListFormat, restoreSelection, toggle } from './selection';

type Form = { selected: OptionValue[]; takesOthers: OptionValue; others: string };

type Settings = {
  /** The field that says whether she takes other medications. */
  othersField: string;
  format: ListFormat;
  options?: (entry: MedicalQuestionnaireItem) => MedicalQuestionnaireOption[];
  /** The list fills the left column first. */
  isByColumn?: boolean;
  /** Next is disabled while the text under "Yes" is empty. */
  needsText?: boolean;
};

/** Orders the options of a two-column grid so that they read downwards; the last one stays last. */
function byColumn(options: MedicalQuestionnaireOption[]) {
  const listed = options.slice(0, -1);
  const rows = Math.ceil(listed.length / 2);
  const cells = range(0, rows).flatMap((row) => listed.filter((_, index) => index % rows === row));
  return [...cells, ...options.slice(-1)];
}

/** The medications that she takes: some from a list, and others in her own words. */
export const medications = ({
  othersField,
  format,
  options = (entry) => entry.medicationOptions ?? [],
  isByColumn = false,
  needsText = true,
}: Settings): Question<Form> => ({
  initial: ({ entry, stored }) => ({
    selected: restoreSelection(stored.selectedMedication, options(entry)),
    takesOthers: readValue(stored[othersField]),
    others: readText(stored.medicationsTaking),
  }),
  isComplete: ({ selected, takesOthers, others }) =>
    selected.length > 0 && (takesOthers === YES && needsText ? others : takesOthers) !== '',
  rules: { others: (_, { takesOthers }) => (takesOthers === YES ? freeTextRules() : undefined) },
  toAnswer: ({ selected, takesOthers, others }, { entry, stored }) => ({
    selectedMedication: format(selected, options(entry), stored.selectedMedication),
    [othersField]: takesOthers,
    medicationsTaking: others,
  }),
  render: ({ entry, form, errors, change }) => (
    <>
      <Options
        options={isByColumn ? byColumn(options(entry)) : options(entry)}
        columns={2}
        selected={form.selected}
        onPress={(value) => change({ selected: toggle(form.selected, value, NONE_VALUE) })}
      />
      <Options
        heading=" How about other medications?"
        options={entry.options}
        columns={2}
        scrolls
        selected={form.takesOthers}
        onPress={(takesOthers) => change({ takesOthers })}
      />
      {form.takesOthers === YES && (
        <TextAnswer
          heading={entry.questions?.sub1}
          placeholder={RESPONSE_PLACEHOLDER}
          value={form.others}
          errors={errors.others}
          onChange={(others) => change({ others })}
        />
      )}
    </>
  ),
});

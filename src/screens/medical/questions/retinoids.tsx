import type { OptionValue } from '#/store/entities/medical/types';
import { freeTextRules, NO, optionOf, readText, readValue, relationsOf, YES } from '../answers';
import { Options } from '../controls/Options';
import { promptOf, TextAnswer } from '../controls/TextAnswer';
import type { Question } from './Question';

type Form = {
  selectedOption: OptionValue;
  retinoidMedicationUsed: OptionValue;
  medicationsTaking: string;
};

/** Whether she is pregnant or breastfeeding, and whether she uses a retinoid. */
export const retinoids: Question<Form> = {
  hasPaging: true,
  initial: ({ stored }) => ({
    selectedOption: readValue(stored.selectedOption),
    retinoidMedicationUsed: readValue(stored.retinoidMedicationUsed),
    medicationsTaking: readText(stored.medicationsTaking),
  }),
  isComplete: ({ selectedOption, retinoidMedicationUsed: used, medicationsTaking }) =>
    selectedOption !== '' && (used === YES ? medicationsTaking : used) !== '',
  rules: {
    medicationsTaking: (_, form) =>
      form.retinoidMedicationUsed === YES ? freeTextRules(300) : undefined,
  },
  toAnswer: (form) => form,
  render: ({ entry, form, errors, change }) => (
    <>
      <Options
        options={entry.options}
        columns={2}
        selected={form.selectedOption}
        onPress={(selectedOption) => change({ selectedOption })}
      />
      <Options
        heading={entry.questions?.sub}
        options={entry.retinoidMedicationOptions}
        columns={2}
        selected={form.retinoidMedicationUsed}
        onPress={(used) =>
          change({ retinoidMedicationUsed: used, ...(used === NO && { medicationsTaking: '' }) })
        }
      />
      {form.retinoidMedicationUsed === YES &&
        relationsOf(optionOf(entry.retinoidMedicationOptions, YES), 'inputArea')
          .map(promptOf)
          .map((prompt) => (
            <TextAnswer
              key={prompt.heading}
              {...prompt}
              value={form.medicationsTaking}
              errors={errors.medicationsTaking}
              onChange={(medicationsTaking) => change({ medicationsTaking })}
            />
          ))}
    </>
  ),
};

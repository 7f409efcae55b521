import type { OptionValue } from '#/store/entities/medical/types';
import { optionOf, readList, readValue } from '../answers';
import { Options } from '../controls/Options';
import type { Question } from './Question';

const HAD_THIS_BEFORE_AND_HAPPENING_AGAIN_VALUE = 2;

type Form = { selectedOption: OptionValue; previousSymptoms: OptionValue[] };

/** The statement that applies to her, and what she had before if it has come back. */
export const sexualStatement: Question<Form> = {
  hasPaging: true,
  initial: ({ stored }) => ({
    selectedOption: readValue(stored.selectedOption),
    previousSymptoms: readList(stored.previousSymptoms).map(readValue),
  }),
  isComplete: ({ selectedOption, previousSymptoms }) =>
    selectedOption === HAD_THIS_BEFORE_AND_HAPPENING_AGAIN_VALUE
      ? previousSymptoms.length > 0
      : selectedOption !== '',
  toAnswer: (form, { entry }) => ({
    ...form,
    relations: optionOf(entry.options, form.selectedOption)?.relations,
  }),
  render: ({ entry, form, change }) => (
    <>
      <Options
        options={entry.options}
        selected={form.selectedOption}
        onPress={(selectedOption) => change({ selectedOption })}
      />
      {optionOf(entry.options, form.selectedOption)?.relations?.map(({ questions, options }) => (
        <Options
          key={questions?.default}
          heading={questions?.default}
          options={options}
          columns={2}
          selected={form.previousSymptoms}
          onPress={(value) => change({ previousSymptoms: [value] })}
        />
      ))}
    </>
  ),
};

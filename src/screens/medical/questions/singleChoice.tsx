import type { MedicalQuestionnaireOption, OptionValue } from '#/store/entities/medical/types';
import { optionOf, readValue } from '../answers';
import { Options } from '../controls/Options';
import { Hint, Paragraphs } from '../controls/texts';
import type { Question, QuestionContext } from './Question';

type Settings = {
  field?: string;
  hasPaging?: boolean;
  /** A stored answer is not restored. */
  startsEmpty?: boolean;
  options?: (context: QuestionContext) => MedicalQuestionnaireOption[] | undefined;
  columns?: 1 | 2;
  showsDescriptions?: boolean;
  hint?: string;
};

export const singleChoice = ({
  field = 'selectedOption',
  hasPaging = true,
  startsEmpty = false,
  options = ({ entry }) => entry.options,
  columns,
  showsDescriptions = false,
  hint,
}: Settings = {}): Question<{ value: OptionValue }> => ({
  hasPaging,
  initial: ({ stored }) => ({ value: startsEmpty ? '' : readValue(stored[field]) }),
  isComplete: ({ value }, context) => optionOf(options(context), value) !== undefined,
  toAnswer: ({ value }) => ({ [field]: value }),
  render: ({ form, change, ...context }) => (
    <>
      {showsDescriptions && <Paragraphs lines={context.entry.descriptions?.default} />}
      <Options
        options={options(context)}
        columns={columns}
        selected={form.value}
        onPress={(value) => change({ value })}
      />
      <Hint text={hint} />
    </>
  ),
});

import type { MedicalQuestionnaireOption, OptionValue } from '#/records/medical';
import { optionOf, readValue } from '../answers';
import { Options, type OptionsProps } from '../controls/Options';
import type { BodyProps, Question, QuestionContext } from './Question';

type Form = Record<string, OptionValue>;

type Look = Pick<OptionsProps, 'columns' | 'scrolls'> & {
  heading?: string | ((context: QuestionContext) => string | undefined);
  /** The entry's `options` by default. */
  options?: (context: QuestionContext) => MedicalQuestionnaireOption[] | undefined;
};

type Props = Look & { field: string };

/** The question with its notes, which can decide the answer. */
export const nameIn = ({ entry }: QuestionContext) =>
  [entry.questions?.default, ...(entry.descriptions?.default ?? [])].join(' ');

export const optionsIn = ({ entry }: QuestionContext) => entry.options;

function Choice({
  field,
  heading,
  options = optionsIn,
  columns,
  scrolls,
  form,
  change,
  ...context
}: BodyProps<Form> & Props) {
  return (
    <Options
      columns={columns}
      scrolls={scrolls}
      heading={typeof heading === 'function' ? heading(context) : heading}
      name={heading ? undefined : nameIn(context)}
      options={options(context)}
      selected={form[field]}
      onPress={(value) => change({ [field]: value })}
    />
  );
}

/** One of several options. */
export const choice = (field = 'selectedOption', look: Look = {}): Question<Form, Props> => ({
  initial: ({ stored }) => ({ [field]: readValue(stored[field]) }),
  isComplete: (form, context) =>
    optionOf((look.options ?? optionsIn)(context), form[field]) !== undefined,
  Body: Choice,
  props: { ...look, field },
});

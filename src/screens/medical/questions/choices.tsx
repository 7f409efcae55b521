import type { MedicalQuestionnaireOption, OptionValue } from '#/records/medical';
import { NONE_VALUE, readList } from '../answers';
import { Options, type OptionsProps } from '../controls/Options';
import { nameIn, optionsIn } from './choice';
import type { BodyProps, Question, QuestionContext } from './Question';

/** The values of a stored list that are still offered. They may have been stored as text. */
export const restoreSelection = (
  stored: unknown,
  options: readonly MedicalQuestionnaireOption[] = [],
) =>
  readList(stored).flatMap(
    (value) => options.find((option) => String(option.value) === String(value))?.value ?? [],
  );

/** Flips a value. The exclusive value and the others deselect each other. */
export function toggle(
  selected: OptionValue[],
  value: OptionValue,
  exclusive: OptionValue = NONE_VALUE,
) {
  if (selected.includes(value)) return selected.filter((other) => other !== value);
  if (value === exclusive) return [value];
  return [...selected.filter((other) => other !== exclusive), value];
}

/** Moves the exclusive option to the end, under the app's own label. */
export const withNoneOfTheAbove = (
  options: readonly MedicalQuestionnaireOption[] = [],
  exclusive: OptionValue = NONE_VALUE,
) => [
  ...options.filter(({ value }) => value !== exclusive),
  { label: 'None of the above', value: exclusive },
];

type Form = Record<string, OptionValue[]>;

type Look = Pick<OptionsProps, 'columns'> & {
  /** The entry's `options` by default. */
  options?: (context: QuestionContext) => MedicalQuestionnaireOption[] | undefined;
  /** The selection after a press; by default "none" excludes the others. */
  press?: (selected: OptionValue[], value: OptionValue) => OptionValue[];
};

type Props = Look & { field: string };

function Choices({
  field,
  options = optionsIn,
  press = toggle,
  columns,
  form,
  change,
  ...context
}: BodyProps<Form> & Props) {
  const selected = form[field] ?? [];
  return (
    <Options
      name={nameIn(context)}
      options={options(context)}
      columns={columns}
      selected={selected}
      onPress={(value) => change({ [field]: press(selected, value) })}
    />
  );
}

/** Any number of options. */
export const choices = (field = 'selectedOption', look: Look = {}): Question<Form, Props> => ({
  initial: (context) => ({
    [field]: restoreSelection(context.stored[field], (look.options ?? optionsIn)(context)),
  }),
  isComplete: (form) => Boolean(form[field]?.length),
  Body: Choices,
  props: { ...look, field },
});

import type { MedicalQuestionnaireItem, MedicalQuestionnaireOption } from '#/records/medical';
import { freeTextRules, isText, optionOf, readText, YES } from '../answers';
import { promptOf, TextAnswer, type TextPrompt } from '../controls/TextAnswer';
import type { BodyProps, Question } from './Question';

/** The text fields that the server sends with an option. */
export const textsOf = (options: MedicalQuestionnaireOption[] | undefined, value = YES) =>
  optionOf(options, value)?.relations?.filter(isText).map(promptOf) ?? [];

type Look = {
  /** The heading and placeholder; by default those of the "Yes" option. */
  prompts?: (entry: MedicalQuestionnaireItem) => TextPrompt[];
  /** A longer text is refused when Next is pressed. */
  maximum?: number;
  /** No more can be typed. */
  maxLength?: number;
  height?: number;
};

type Props = Look & { field: string };
type Form = Record<string, string>;

const textsWithYes = ({ options }: MedicalQuestionnaireItem) => textsOf(options);

const OwnWords = ({
  field,
  prompts = textsWithYes,
  maxLength,
  height,
  entry,
  form,
  errors,
  change,
}: BodyProps<Form> & Props) =>
  prompts(entry).map((prompt) => (
    <TextAnswer
      key={prompt.heading ?? prompt.placeholder}
      {...prompt}
      maxLength={maxLength}
      height={height}
      value={form[field] ?? ''}
      errors={errors[field]}
      onChange={(text) => change({ [field]: text })}
    />
  ));

/** An answer in her own words. */
export const ownWords = (field: string, look: Look = {}): Question<Form, Props> => ({
  initial: ({ stored }) => ({ [field]: readText(stored[field]) }),
  isComplete: (form) => form[field] !== '',
  rules: () => ({ [field]: freeTextRules(look.maximum) }),
  Body: OwnWords,
  props: { ...look, field },
});

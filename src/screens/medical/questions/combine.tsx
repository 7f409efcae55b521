import type { AnswerData, OptionValue } from '#/records/medical';
import { NO, YES } from '../answers';
import { type BodyProps, emptyForm, type Question } from './Question';

type Pair = { upper: Question; lower: Question };

const PairBody = ({ upper, lower, ...props }: BodyProps<object> & Pair) => (
  <>
    <upper.Body {...props} {...upper.props} />
    <lower.Body {...props} {...lower.props} />
  </>
);

const pair = (upper: Question, lower: Question): Question<object, Pair> => ({
  initial: (context) => ({ ...upper.initial(context), ...lower.initial(context) }),
  isComplete: (form, context) => upper.isComplete(form, context) && lower.isComplete(form, context),
  rules: (form) => ({ ...upper.rules?.(form), ...lower.rules?.(form) }),
  hidden: (form, context) => [upper, lower].flatMap((part) => part.hidden?.(form, context) ?? []),
  Body: PairBody,
  props: { upper, lower },
});

/** Shows the parts of a question below each other. */
export const combine = (...parts: [Question, ...Question[]]) => parts.reduce(pair);

type Condition = { part: Question; isShown: (form: AnswerData) => boolean };

const ConditionalBody = ({ part, isShown, ...props }: BodyProps<AnswerData> & Condition) =>
  isShown(props.form) && <part.Body {...props} {...part.props} />;

const showIf = (
  isShown: Condition['isShown'],
  part: Question,
): Question<AnswerData, Condition> => ({
  initial: (context) => ({ ...part.initial(context) }),
  isComplete: (form, context) => !isShown(form) || part.isComplete(form, context),
  rules: (form) => (isShown(form) ? part.rules?.(form) : undefined),
  hidden: (form, context) => [
    ...(part.hidden?.(form, context) ?? []),
    ...(isShown(form) ? [] : Object.keys(emptyForm(part, context))),
  ],
  Body: ConditionalBody,
  props: { part, isShown },
});

/** Asks a part only while a field has this value. */
export const when = (field: string, value: OptionValue, part: Question) =>
  showIf((form) => form[field] === value, part);

export const ifYes = (part: Question) => when('selectedOption', YES, part);
export const ifNo = (part: Question) => when('selectedOption', NO, part);
export const unlessYes = (part: Question) =>
  showIf(({ selectedOption }) => selectedOption !== YES, part);

/** Next is enabled even while the part is empty, and then says what is missing. */
export const checkedOnNext = (part: Question): Question => ({ ...part, isComplete: () => true });

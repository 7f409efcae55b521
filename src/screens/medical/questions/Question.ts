import type { ReactNode } from 'react';
import type { IconName } from '#/constants/IconName';
import type { AnswerData, MedicalQuestionnaire, MedicalQuestionnaireItem } from '#/records/medical';
import type { Errors, FieldRules } from '#/utils/validation';

export type QuestionContext = {
  entry: MedicalQuestionnaireItem;
  /** The answer that was stored for this entry before. */
  stored: AnswerData;
  /** The service's other entries and answers. */
  record: MedicalQuestionnaire;
};

export type BodyProps<Form> = QuestionContext & {
  form: Form;
  errors: Errors<AnswerData>;
  change(patch: Partial<Form>): void;
};

export type Refusal = { title: string; paragraphs: readonly string[]; button: string };

/** A question, or a part of one for `combine`. The fields of its form are those of the answer. */
export type Question<Form extends object = object, Props extends object = object> = {
  initial(context: QuestionContext): Form;
  /** The controls, as a component, and its own props. */
  Body(props: BodyProps<Form> & Props): ReactNode;
  props?: Props;
  /** Whether Next is enabled. */
  isComplete(form: Form, context: QuestionContext): boolean;
  /** What is checked when Next is pressed. */
  rules?(form: Form): Record<string, FieldRules> | undefined;
  /** An answer with which the service can't go on; it is explained and not stored. */
  refusal?(form: Form): Refusal | undefined;
  /** The fields whose controls are not on the page now: what they hold is kept, but not sent. */
  hidden?(form: Form, context: QuestionContext): string[];
  /** Replaces the picture at the top. */
  icon?(form: Form, context: QuestionContext): IconName | undefined;
  /** Next stays in view: for cards that fill a small screen and start with a selection. */
  isFooterPinned?: boolean;
  /** The header's back button also empties the stored answer. */
  isClearedOnBack?: boolean;
};

export const emptyForm = (question: Question, context: QuestionContext): AnswerData => ({
  ...question.initial({ ...context, stored: {} }),
});

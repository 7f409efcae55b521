import type { ReactNode } from 'react';
import type { IconName } from '#/components/elements/icons/IconName';
import type {
  AnswerData,
  MedicalQuestionnaire,
  MedicalQuestionnaireItem,
} from '#/store/entities/medical/types';
import type { Errors, Rules } from '#/utils/validation';

export type QuestionContext = {
  entry: MedicalQuestionnaireItem;
  /** The answer that was stored for this entry before. */
  stored: AnswerData;
  /** The service's other entries and answers. */
  record: MedicalQuestionnaire;
};

export type BodyProps<Form> = QuestionContext & {
  form: Form;
  errors: Errors<Form>;
  change(patch: Partial<Form>): void;
};

export type Refusal = { title: string; paragraphs: readonly string[]; button: string };

/** One kind of question: its form, its view and the answer that it sends. */
export type Question<Form extends object = object> = {
  initial(context: QuestionContext): Form;
  /** The controls under the question. Not a component, so it uses no hooks. */
  render(props: BodyProps<Form>): ReactNode;
  /** Whether Next is enabled. */
  isComplete(form: Form, context: QuestionContext): boolean;
  /** Checked when Next is pressed. */
  rules?: Rules<Form>;
  /** An answer with which the service can't go on; it is explained and not stored. */
  refusal?(form: Form): Refusal | undefined;
  /** The answer in the server's format; undefined on a page that only informs. */
  toAnswer(form: Form, context: QuestionContext): AnswerData | undefined;
  /** The answer also carries `page` 1 and `limit` 100 once the form has changed. */
  hasPaging?: boolean;
  /** Replaces the picture at the top. */
  icon?(form: Form, context: QuestionContext): IconName | undefined;
  /** Next stays in view: for cards that fill a small screen and start with a selection. */
  isFooterPinned?: boolean;
  /** The header's back button also empties the stored answer. */
  isClearedOnBack?: boolean;
};

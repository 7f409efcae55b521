import type { IconName } from '#/constants/IconName';
import type { QuestionKey } from '#/constants/medicalQuestions';
import type { METHOD_KEY_NAVIGATE, MethodKey } from '#/constants/medicalServices';
import type { AnswerData, AnswerMap, MedicalQuestionnaire } from '#/records/medical';
import type { NAVIGATORS } from '#/routing/routes';
import { GENERAL_PROFILE_KEY } from '../answers';
import type { AnswerFormat } from '../questions/formats';
import { emptyForm, type Question, type QuestionContext } from '../questions/Question';

type ServiceRoute<Key extends MethodKey = MethodKey> =
  (typeof NAVIGATORS)[(typeof METHOD_KEY_NAVIGATE)[Key]][number];

type Condition = (record: MedicalQuestionnaire) => boolean;

export type Step<Key extends MethodKey = MethodKey> = {
  /** The key of the server's entry, and of the answer. */
  key: QuestionKey;
  route: ServiceRoute<Key>;
  question: Question;
  format?: AnswerFormat | readonly AnswerFormat[];
  /** In place of the entry's picture and question. */
  icon?: IconName;
  title?: string;
  hasLargeTitle?: boolean;
  /** The step is skipped unless this holds. */
  when?: Condition;
  /** The questionnaire is submitted here although further steps follow. */
  submitsWhen?: Condition;
  /** A check-in that follows this step renews a prescription. */
  isRenewal?: boolean;
};

export type ProfileStep<Key extends MethodKey = MethodKey> = {
  route: ServiceRoute<Key>;
  /** Men and users under 18 are stopped, before or after their answer is stored. */
  stops?: 'beforeStoring' | 'afterStoring';
  needsLastPurchase?: boolean;
  /** The answer has the trimmed number as `photoIDNumber`, and `isPickingDate` set. */
  hasPhotoIDNumber?: boolean;
};

export type Service<Key extends MethodKey = MethodKey> = {
  methodKey: Key;
  start: ServiceRoute<Key>;
  profile: ProfileStep<Key>;
  /** In the order in which they are asked. */
  steps: readonly Step<Key>[];
  /** A result without a booking step goes straight to the checkout. */
  booksDirectly?: boolean;
};

/** The step after this one (after the profile, if none is given); undefined when it is time to submit. */
export function nextStep({ steps }: Service, record: MedicalQuestionnaire, after?: Step) {
  if (after?.submitsWhen?.(record)) return undefined;
  const later = after ? steps.slice(steps.indexOf(after) + 1) : steps;
  return later.find((step) => step.when?.(record) ?? true);
}

/**
 * A filled-in form as the server expects it, without what is hidden on the page (`data`) and with it
 * (`entered`); undefined on a page that only informs.
 */
export function toAnswer(
  { question, format = [] }: Step,
  form: AnswerData,
  context: QuestionContext & { isChanged: boolean },
) {
  if (Object.keys(form).length === 0) return undefined;
  const write = (fields: AnswerData) =>
    [format].flat().reduce((answer, change) => change(answer, context), fields);

  const hidden = question.hidden?.(form, context) ?? [];
  const shown = Object.entries(form).filter(([field]) => !hidden.includes(field));
  return {
    data: write({ ...emptyForm(question, context), ...Object.fromEntries(shown) }),
    entered: write(form),
  };
}

/** Her answers on the way to the submission. She may have given others before she corrected one. */
export function answersOf(service: Service, record: MedicalQuestionnaire): AnswerMap {
  const keys = [GENERAL_PROFILE_KEY];
  for (let step = nextStep(service, record); step; step = nextStep(service, record, step)) {
    keys.push(step.key);
  }
  const answers = Object.entries({ ...record.collectData });
  return Object.fromEntries(answers.filter(([key]) => keys.includes(key)));
}

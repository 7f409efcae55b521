import type { IconName } from '#/constants/IconName';
import type { ActionButton } from './actionPlans';

type BCQuestionnaireOption = {
  value: string;
  label: string;
  icon: IconName;
  /** `params` is the index of the step that this choice leads to. */
  userAction?: { params: number };
  /** Replaces `userAction` when present. */
  userActionQ3No?: { params: number };
  /** The next step leaves out the previous pack. */
  hiddenPrevPack?: boolean;
  /** The next step starts with every date taken. */
  preFilledAll?: boolean;
  isChangedMethod?: boolean;
};

export type BCQuestionnaireStep = {
  key: string;
  /** QUESTION, INDICATE, CONFIRM or COMPLETE; anything else is a welcome step. */
  type?: string;
  question?: string;
  questionChangedMethod?: string;
  description?: string;
  descriptionChangedMethod?: string;
  /** Shown right under the question. */
  description_2?: string;
  icon?: IconName;
  options?: BCQuestionnaireOption[];
  actions?: ActionButton[];
};

export type BCQuestionnaireDate = {
  /** Identifies a pill day; for other methods, a number of days. */
  value: string | number;
  /** A date; for the previous pack, the text to show. */
  label: string;
  isPreviousPack?: boolean;
};

/** `items` is empty when no check-in is due. */
export type CheckIn = {
  items?: BCQuestionnaireStep[];
  options?: BCQuestionnaireDate[];
  /** Sent back with the answer, which may come after midnight. */
  askedAt?: string;
};

/** The values of the days on which the pill was taken; for other methods, one number of days. */
export type CheckInAnswer = BCQuestionnaireDate['value'][];

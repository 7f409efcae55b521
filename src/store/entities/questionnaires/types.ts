import type { TrackingAnswers } from '#/store/entities/users/types';

/** What the set-up questions have brought together so far. */
export type SetupAnswers = TrackingAnswers & {
  /** The server expects it; no question fills it. */
  answers?: object;
  /** The other tracker, which this set-up is not about, stays. */
  keepBoth?: boolean;
  /** She adds what was left out earlier. */
  isAddInformation?: boolean;
  topicsInterested?: string[];
};

/** The answers as they are sent, in one request at the end of the questions. */
export type SetupRecord = {
  /** Always the same as the key in the answers. */
  contraceptiveMethodKey: string;
  isChangedMethod: boolean;
  data: SetupAnswers;
};

/** Which way through the questions she is on. */
export type SetupFlags = {
  /** Set while she changes her method, or how she uses it. */
  changeMethodStatus: '' | 'CHANGE_METHOD_START';
  /** Her method and her periods are set up in one pass. */
  isCombinationTracking: boolean;
  isChangeTracking: boolean;
  isPeriodIntroduction: boolean;
};

export type QuestionnairesState = SetupFlags & {
  postData: SetupRecord;
  /** An employee is still to meet her care team. */
  isNfwIntroduction: boolean;
};

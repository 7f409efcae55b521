import type { TrackingAnswers } from './users';

/** The set-up answers collected so far. */
export type SetupAnswers = TrackingAnswers & {
  /** The server expects it; no question fills it. */
  answers?: object;
  /** Keep the other tracker, which this set-up does not change. */
  keepBoth?: boolean;
  /** The user is adding answers that were skipped earlier. */
  isAddInformation?: boolean;
};

/** The answers as they are sent, in one request at the end of the questions. */
export type SetupRecord = {
  /** Always the same as the key in the answers. */
  contraceptiveMethodKey: string;
  isChangedMethod: boolean;
  data: SetupAnswers;
};

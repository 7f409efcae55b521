import type { RecordId } from '#/store/schema';

/** One of her cycles: from the first day of a period to the next. */
export type Cycle = {
  id: RecordId;
  /** The log with which the cycle begins; edits and deletions name it. */
  periodStartId: RecordId;
  periodStartAt: string;
  periodEndAt: string;
  isCurrentPeriod: boolean;
  /** Both in days. */
  cycleLength: number;
  periodLength: number;
};

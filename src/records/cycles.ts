import type { RecordId } from './RecordId';

/** A cycle, from the first day of one period to the next. */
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
  /** The cycle is so long that a period in it is probably not logged. */
  lacksPeriod: boolean;
};

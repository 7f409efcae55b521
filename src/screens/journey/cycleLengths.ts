import type { Cycle } from '#/records/cycles';
import { averageDays } from '#/utils/lists';

/** The chart's width in days; the second value applies if a cycle exceeds the first. */
const MAX_CYCLE_LENGTH_1 = 40;
const MAX_CYCLE_LENGTH_2 = 60;

/** A bar's width, scaled according to the longest cycle. */
export function toWidth(days: number, longest: number): `${number}%` {
  const scale = longest > MAX_CYCLE_LENGTH_1 ? MAX_CYCLE_LENGTH_2 : MAX_CYCLE_LENGTH_1;
  return `${Math.min(days / scale, 1) * 100}%`;
}

/** Leaves out cycles without a length and, like the statistics, those that may lack a logged period. 0 if none remains. */
export const averageLength = (cycles: readonly Pick<Cycle, 'cycleLength' | 'lacksPeriod'>[]) =>
  averageDays(
    cycles
      .filter(({ lacksPeriod, cycleLength }) => !lacksPeriod && cycleLength > 0)
      .map(({ cycleLength }) => cycleLength),
  );

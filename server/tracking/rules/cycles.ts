/**
 * Periods and cycles: worked out from the days she logged and the periods she told of, and what is to be
 * expected next.
 *
 * Sources: American College of Obstetricians and Gynecologists (ACOG) for what is usual, FIGO for how much
 * cycles vary, and Wilcox et al. 1995 for the fertile days.
 */
import {
  AVERAGE_PERIOD_LENGTH,
  DEFAULT_PERIOD_DAYS_LAST,
  PERIOD_CYCLE_RANGE,
} from '#/constants/trackers';
import type { Day } from '../../time/days';

/** Days of bleeding: one that she logged, or a whole period that she told of. */
export type Bleeding = { id: number; first: Day; length: number; isTold: boolean };

export type Period = {
  /** The record that begins it. */
  id: number;
  first: Day;
  last: Day;
  /** Days until the next one begins; absent for the latest. */
  cycle?: number;
};

export type Span = Pick<Period, 'first' | 'last'>;

/** What she knows of herself, where there is no history yet. */
export type Habits = { cycle?: number; length?: number };

export const [SHORTEST_CYCLE, LONGEST_CYCLE] = PERIOD_CYCLE_RANGE;
/** Predictions look at so many cycles: more would hide a change, fewer would follow every whim. */
const RECENT_CYCLES = 6;
/** ACOG: no period for three months is a reason to see a doctor; nothing can be foreseen then. */
export const LONG_ABSENCE = 90;
/** The egg is released about 14 days before the next period. */
const OVULATION_BEFORE = 14;
/** Sperm lives up to five days, the egg one. */
const FERTILE_BEFORE = 5;
const FERTILE_AFTER = 1;

/** In whole days. */
export const average = (numbers: number[]) =>
  Math.round(numbers.reduce((sum, number) => sum + number, 0) / numbers.length);

/** Bleeding is one period when it begins closer together than the shortest cycle, or has no day between. */
export const areOnePeriod = (one: Span, two: Span) =>
  Math.abs(one.first - two.first) < SHORTEST_CYCLE ||
  (one.first <= two.last + 1 && two.first <= one.last + 1);

/** Her periods, the oldest first. */
export function periodsOf(bleeding: Bleeding[], habits: Habits, today: Day): Period[] {
  const inOrder = bleeding.toSorted(
    (one, two) => one.first - two.first || Number(two.isTold) - Number(one.isTold),
  );
  const found: (Period & { isWhole: boolean; isTold: boolean })[] = [];
  for (const { id, first, length, isTold } of inOrder) {
    const last = first + length - 1;
    const current = found.at(-1);
    if (current && areOnePeriod(current, { first, last })) {
      current.isWhole ||= isTold || last > current.last;
      current.last = Math.max(current.last, last);
    } else {
      found.push({ id, first, last, isWhole: isTold, isTold });
    }
  }

  const lengths = found
    .filter(({ isWhole, isTold }, index) => isTold || (isWhole && index < found.length - 1))
    .map(({ first, last }) => last - first + 1);
  const usual =
    lengths.length > 0
      ? average(lengths.slice(-RECENT_CYCLES))
      : (habits.length ?? DEFAULT_PERIOD_DAYS_LAST);

  return found.map(({ id, first, last, isWhole, isTold }, index) => {
    const next = found[index + 1];
    const asUsual = first + usual - 1;
    // Many log only the first day, and one that has just begun goes on: both are taken to be as usual.
    const isOngoing = !next && !isTold && today <= asUsual;
    return {
      id,
      first,
      last: isWhole && !isOngoing ? last : Math.max(last, asUsual),
      cycle: next && next.first - first,
    };
  });
}

export type Forecast = {
  /** Her cycle and her period as they usually are, in days. */
  cycle: number;
  length: number;
  /** The first day of the next period. */
  next: Day;
};

type Cycle = Period & { cycle: number };

/** Her latest whole cycles; what took longer than any cycle does was not logged, or no cycle. */
export const recentCycles = (periods: Period[]) =>
  periods
    .filter(
      (period): period is Cycle => (period.cycle ?? Number.POSITIVE_INFINITY) <= LONGEST_CYCLE,
    )
    .slice(-RECENT_CYCLES);

/** What to expect after her latest period. */
export function forecast(periods: Period[], habits: Habits): Forecast | undefined {
  const latest = periods.at(-1);
  if (!latest) return undefined;
  const cycles = recentCycles(periods).map(({ cycle }) => cycle);
  const cycle = cycles.length > 0 ? average(cycles) : (habits.cycle ?? AVERAGE_PERIOD_LENGTH);
  const length = average(periods.slice(-RECENT_CYCLES).map(({ first, last }) => last - first + 1));
  return { cycle, length, next: latest.first + cycle };
}

/** The days around the release of the egg before a period. */
export function fertileDays(nextPeriod: Day) {
  const ovulation = nextPeriod - OVULATION_BEFORE;
  return { from: ovulation - FERTILE_BEFORE, ovulation, to: ovulation + FERTILE_AFTER };
}

/**
 * Periods and cycles, derived from logged days and entered periods, and the forecast.
 *
 * Sources: American College of Obstetricians and Gynecologists (ACOG) for what is usual, FIGO for how much
 * cycles vary, Wilcox et al. 1995 for the fertile days, and the UK National Health Service (NHS) for bleeding
 * in the break from hormones and after them.
 */
import { STEADY_WITHIN_DAYS } from '#/constants/healthFacts';
import { DEFAULT_PERIOD_DAYS_LAST, PERIOD_CYCLE_RANGE } from '#/constants/trackers';
import { averageDays, range } from '#/utils/lists';
import type { Day } from '../../time/days';

/** One logged day of bleeding, or a period entered as a whole. */
export type Bleeding = {
  id: number;
  first: Day;
  length: number;
  isEntered: boolean;
  isLight?: boolean;
  isHeavy?: boolean;
};

export type Period = {
  /** The id of its first log or entry. */
  id: number;
  first: Day;
  /**
   * ACOG: how long it lasts counts from its first day of more than a light flow, if it has one. Light days before that
   * only count if she has bled on too many days in a row.
   */
  flowFrom: Day;
  last: Day;
  /** Days until the next one begins; absent for the latest. */
  cycle?: number;
  /** The cycle is so long that a period in it is probably not logged. */
  lacksPeriod: boolean;
  /** She had a light day in the middle of its cycle. */
  hasSpotting: boolean;
  /** It has had only light days so far, which may be spotting. */
  isLight: boolean;
  /** On how many days she logged a heavy flow. */
  heavyDays: number;
  /** How its last day is known: from her logs, from her other periods or the set-up, or not at all. */
  end: 'logged' | 'usual' | 'guessed';
};

export type Span = Pick<Period, 'first' | 'last'>;

/** The set-up answers, used until there is a history. */
export type Habits = { cycle?: number; length?: number };

const SHORTEST_CYCLE = PERIOD_CYCLE_RANGE[0];
const LONGEST_CYCLE = PERIOD_CYCLE_RANGE[1];
/** Predictions use this many cycles: more would hide a change, fewer would follow outliers. */
const RECENT_CYCLES = 6;
/** Among this many cycles, a single one that differs as much is chance. */
const ENOUGH_CYCLES = 5;
/** After this many days without a period, what was known about her cycles no longer counts. */
export const YEAR = 365;
/** ACOG: three months without a period is a reason to see a doctor. Predictions stop then. */
export const LONG_ABSENCE = 90;
/** NHS: bleeding usually starts on the third day without hormones. */
const BLEEDS_AFTER = 2;
const BLEED_WINDOW = 7;
/** NHS: periods usually return two to four weeks after the last hormones. Bleeding before that is no period. */
const RETURNS_FROM = 14;
const RETURNS_BY = 28;
/** Holds the next two breaks, also if she skips one. */
const PLANNED_DAYS = 90;
/** The egg is released about 14 days before the next period. */
const OVULATION_BEFORE = 14;
/** Sperm lives up to five days, the egg one. */
const FERTILE_BEFORE = 5;
const FERTILE_AFTER = 1;

/** Two bleeds are one period if they start less than the shortest cycle apart, or touch. */
export const areOnePeriod = (a: Span, b: Span) =>
  Math.abs(a.first - b.first) < SHORTEST_CYCLE || (a.first <= b.last + 1 && b.first <= a.last + 1);

/** ACOG: the usual lengths, from and to, in days. Bleeding that comes sooner is not the next period. */
export const USUAL = { cycle: [21, 35], period: [2, 7] } as const;
const [SHORTEST_USUAL_CYCLE, LONGEST_USUAL_CYCLE] = USUAL.cycle;
const LONGEST_USUAL_PERIOD = USUAL.period[1];
/** A period may begin with this many days of light flow. */
const LIGHT_START_DAYS = 2;
/** Spotting is common within so many days before or after the flow. */
const SPOTS_WITHIN = 7;

/** Whether more than a light flow comes on that day or within so many days after it. */
const hasFlowFrom = (first: Day, bleeding: Bleeding[], days = LIGHT_START_DAYS) =>
  bleeding.some((bleed) => !bleed.isLight && bleed.first >= first && bleed.first - first <= days);

const NEVER = Number.NEGATIVE_INFINITY;

/** Light days that neither belong to a period nor begin one are spotting if a period is too near for another one. */
function isSpotting(
  { first, isLight }: Bleeding,
  bleeding: Bleeding[],
  before: Span = { first: NEVER, last: NEVER },
) {
  const sinceStart = first - before.first;
  // A period that she has entered begins on the day that she gave, unless she bled on the day before.
  const flow = bleeding.filter((bleed) => !bleed.isEntered || bleed.first === first + 1);
  const isInPeriod =
    sinceStart < LONGEST_USUAL_PERIOD || first <= before.last + 1 || hasFlowFrom(first, flow);
  const isNearPeriod =
    sinceStart < SHORTEST_USUAL_CYCLE || hasFlowFrom(first, bleeding, SHORTEST_USUAL_CYCLE - 1);
  return isLight && !isInPeriod && isNearPeriod;
}

const middleOf = (numbers: number[]) =>
  numbers.toSorted((a, b) => a - b)[Math.floor((numbers.length - 1) / 2)];

/** Whether a cycle is so long that a period in it is probably not logged. */
function isDoubled(cycle: number, others: number[], habits: Habits) {
  if (cycle <= LONGEST_USUAL_CYCLE) return false;
  const usual = middleOf(habits.cycle ? [...others, habits.cycle] : others);
  const isTwice = usual !== undefined && cycle >= 1.75 * usual;
  return isTwice || cycle > LONGEST_CYCLE;
}

/** Groups bleeding into periods, oldest first. */
export function periodsOf(bleeding: Bleeding[], habits: Habits, today: Day): Period[] {
  const inOrder = bleeding.toSorted(
    (a, b) => a.first - b.first || Number(b.isEntered) - Number(a.isEntered),
  );
  const found: (Pick<Period, 'id' | 'first' | 'last' | 'hasSpotting' | 'isLight'> & {
    isWhole: boolean;
    isEntered: boolean;
  })[] = [];
  for (const bleed of inOrder) {
    const { id, first, length, isEntered, isLight = false } = bleed;
    const last = first + length - 1;
    const current = found.at(-1);
    if (isSpotting(bleed, bleeding, current)) {
      const isNearFlow = bleeding.some(
        (other) => !other.isLight && Math.abs(other.first - first) <= SPOTS_WITHIN,
      );
      const isAfterLightPeriod = current?.isLight && first - current.last <= SPOTS_WITHIN;
      if (current && !isNearFlow && !isAfterLightPeriod) current.hasSpotting = true;
    } else if (current && areOnePeriod(current, { first, last })) {
      current.isWhole ||= isEntered || last > current.last;
      current.last = Math.max(current.last, last);
      current.isLight &&= isLight;
    } else {
      found.push({ id, first, last, isWhole: isEntered, isEntered, isLight, hasSpotting: false });
    }
  }

  const lengths = found
    .filter(({ isWhole, isEntered }, index) => isEntered || (isWhole && index < found.length - 1))
    .map(({ first, last }) => last - first + 1);
  const known = lengths.length > 0 ? averageDays(lengths.slice(-RECENT_CYCLES)) : habits.length;
  // Only her logs can show that a period is longer than usual, which the advice warns about.
  const usual = Math.min(known ?? DEFAULT_PERIOD_DAYS_LAST, LONGEST_USUAL_PERIOD);

  const bled = new Set(inOrder.flatMap((one) => range(one.first, one.first + one.length)));
  function bledSince(day: Day) {
    let since = day;
    while (bled.has(since - 1)) since -= 1;
    return since;
  }
  const flow = inOrder.filter((bleed) => !bleed.isLight).map((bleed) => bleed.first);
  const heavy = bleeding.filter(({ isHeavy }) => isHeavy).map(({ first }) => first);
  const cycles = found.slice(1).map(({ first }, index) => first - (found[index]?.first ?? first));
  return found.map(({ id, first, last, isWhole, isEntered, isLight, hasSpotting }, index) => {
    const next = found[index + 1];
    const cycle = cycles[index];
    const asUsual = first + usual - 1;
    // Assume the usual length if only the first day is logged or the period has just started.
    const isOngoing = !next && !isEntered && today <= asUsual;
    const since = bledSince(first);
    const isLong = last - since >= LONGEST_USUAL_PERIOD + LIGHT_START_DAYS;
    const isLogged = isEntered || (isWhole && !isOngoing && (last < today || next !== undefined));
    return {
      id,
      first,
      flowFrom: isLong ? since : (flow.find((day) => day >= first && day <= last) ?? first),
      last: isLogged ? last : Math.max(last, asUsual),
      end: isLogged ? 'logged' : known ? 'usual' : 'guessed',
      cycle,
      lacksPeriod: cycle !== undefined && isDoubled(cycle, cycles.toSpliced(index, 1), habits),
      hasSpotting,
      isLight,
      heavyDays: new Set(heavy.filter((day) => day >= first && day <= last)).size,
    };
  });
}

/** The first days of the periods that a method's start can rely on: no spotting, nothing in mid-cycle. */
export function sureStartsOf(periods: Period[], bleeding: Bleeding[]): Day[] {
  const starts: Day[] = [];
  for (const { first } of periods) {
    const last = starts.at(-1) ?? NEVER;
    // The light days before it may have been a light period, and this bleeding in mid-cycle.
    const followsLightPeriod = bleeding.some(
      (bleed) =>
        bleed.isLight &&
        bleed.first - last >= SHORTEST_USUAL_CYCLE &&
        first - bleed.first > SPOTS_WITHIN &&
        first - bleed.first < SHORTEST_USUAL_CYCLE,
    );
    const isNext = first - last >= SHORTEST_USUAL_CYCLE && !followsLightPeriod;
    if (hasFlowFrom(first, bleeding) && isNext) starts.push(first);
  }
  return starts;
}

export type Forecast = {
  /** The usual cycle and period length, in days. */
  cycle: number;
  length: number;
  /** The most likely first day of the next period; infinite if none is expected. */
  next: Day;
  /** The first and the last day on which it may begin, going by her shortest and longest cycle. */
  from: Day;
  until: Day;
  /** Too little is known about her cycles yet, so this goes by what is usual. */
  isLearning?: boolean;
  /** Her periods returned after hormones from this day on: the cycles before say nothing about hers. */
  returnedFrom?: Day;
  /** After an injection, they may stay away until then. */
  returnsBy?: Day;
  /** She has had a break from hormones since her last bleeding, and none came. */
  hasSkippedBleed?: boolean;
};

type Cycle = Period & { cycle: number };

/** The complete cycles without a gap in the logs. */
export const wholeCycles = (periods: Period[]) =>
  periods.filter((period): period is Cycle => period.cycle !== undefined && !period.lacksPeriod);

export const recentCycles = (periods: Period[]) => wholeCycles(periods).slice(-RECENT_CYCLES);

/** The cycles that predictions go by, in days, without a single outlier among many. */
function usualCycles(periods: Period[]) {
  const cycles = recentCycles(periods).map(({ cycle }) => cycle);
  const middle = middleOf(cycles) ?? 0;
  const similar = cycles.filter((cycle) => Math.abs(cycle - middle) <= STEADY_WITHIN_DAYS);
  const isChance = cycles.length >= ENOUGH_CYCLES && similar.length === cycles.length - 1;
  return isChance ? similar : cycles;
}

/** Her periods since she last had none for a year. */
export const periodsSinceYear = (periods: Period[]) =>
  periods.slice(periods.findLastIndex(({ cycle = 0 }) => cycle >= YEAR) + 1);

/** The forecast after the latest period. */
export function forecast(all: Period[], habits: Habits): Forecast | undefined {
  const periods = periodsSinceYear(all);
  const latest = periods.at(-1);
  if (!latest) return undefined;
  const length = averageDays(
    periods.slice(-RECENT_CYCLES).map(({ first, last }) => last - first + 1),
  );
  const after = (days: number) => latest.first + days;
  const own = usualCycles(periods);
  const told = periods.length === all.length && habits.cycle ? [habits.cycle] : [];
  // A single cycle doesn't show how much they vary.
  const isLearning = own.length < 2 && told.length === 0;
  const cycles = own.length > 1 ? own : [...own, ...(isLearning ? USUAL.cycle : told)];
  const cycle = averageDays(cycles);
  return {
    cycle,
    length,
    next: after(cycle),
    from: after(Math.min(...cycles)),
    until: after(Math.max(...cycles)),
    isLearning,
  };
}

/** Whether her cycles vary so much, or are so little known, that neither a day nor fertile days can be foretold. */
export const isVague = ({ from, until }: Pick<Forecast, 'from' | 'until'>) =>
  until - from > STEADY_WITHIN_DAYS;

/**
 * The forecast for pills, patches and rings: bleeding comes in the breaks, and stays away if she has none.
 * One that hasn't come after a week is no longer expected.
 */
export function forecastInBreaks(
  expected: Forecast,
  latest: Period,
  isInBreak: (day: Day) => boolean,
  today: Day,
): Forecast {
  const bleeds = range(latest.first + SHORTEST_CYCLE, today + PLANNED_DAYS).filter(
    (day) => isInBreak(day - BLEEDS_AFTER) && !isInBreak(day - BLEEDS_AFTER - 1),
  );
  const ahead = bleeds.filter((day) => day >= today - BLEED_WINDOW);
  const [next = Number.POSITIVE_INFINITY, following] = ahead;
  const cycle = following ? following - next : expected.cycle;
  const hasSkippedBleed = ahead.length < bleeds.length;
  return { cycle, length: expected.length, next, from: next, until: next, hasSkippedBleed };
}

/**
 * The forecast after the last day with hormones. Nothing can be foretold until a period returns, and the bleeding
 * that follows the hormones can come any day.
 */
export function forecastAfterHormones(
  expected: Forecast,
  { first }: Period,
  lastDay: Day,
  injectedUntil = 0,
): Forecast {
  const returnedFrom = lastDay + RETURNS_FROM;
  if (first >= returnedFrom) return { ...expected, returnedFrom };
  const from = lastDay + (first > lastDay ? RETURNS_FROM : 1);
  const until = lastDay + RETURNS_BY;
  const returnsBy = injectedUntil + YEAR;
  return { ...expected, next: until, from, until, isLearning: true, returnedFrom, returnsBy };
}

/** The days without a period since that one. After hormones they count from when it can return. */
export const daysWithout = (day: Day, since: Day, { returnedFrom = since }: Forecast) =>
  day - Math.max(since, returnedFrom);

/** The fertile window before a period. */
export function fertileDays(nextPeriod: Day) {
  const ovulation = nextPeriod - OVULATION_BEFORE;
  return { from: ovulation - FERTILE_BEFORE, ovulation, to: ovulation + FERTILE_AFTER };
}

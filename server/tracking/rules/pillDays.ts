/**
 * Protection with the pill and the mini-pill, day by day.
 *
 * A single slip follows the US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 * Where slips add up, the UK Faculty of Sexual and Reproductive Healthcare (FSRH) is stricter and is followed.
 */

import { type Day, dayOf, type Hours, midnight } from '../../time/days';
import { type PackDay, type Pills, readPills } from './pillLogs';
import { isContinued, RESTART_AFTER_DAYS, type StartCause, startCauseOn } from './starts';
import type { Usage } from './usage';

type Tolerance = {
  /** A pill counts as missed this long after it was due, and as late before that. */
  missedAfter: Hours;
  /** Consecutive missed pills that end the protection. */
  missesThatEnd: number;
  /** Consecutive pills taken on time that restore it. */
  pillsThatRestore: number;
  /** The minimum time from the first of those pills until protection is back. */
  restoredAfter?: Hours;
  /** A pill taken at least this early makes the next one due equally early. */
  earlyFrom?: Hours;
};

export const TOLERANCES = {
  /** SPR: late below 24 hours; one missed up to 48 hours does no harm; two or more need 7 days of pills. */
  THE_PILL: { missedAfter: 24, missesThatEnd: 2, pillsThatRestore: 7 },
  /**
   * SPR for norethindrone and norgestrel: more than 3 hours late is missed, then two days in time.
   * FSRH: these are 48 full hours, and a pill is missed as well when it comes 27 hours after the last one.
   * We don't ask for the brand, so the advice says where desogestrel and drospirenone differ.
   */
  MINI_PILL: {
    missedAfter: 3,
    missesThatEnd: 1,
    pillsThatRestore: 2,
    restoredAfter: 48,
    earlyFrom: 1,
  },
} satisfies Record<string, Tolerance>;

/**
 * FSRH: a missed pill does no harm only if the seven before it were taken, and in a pack's first
 * week also the seven before the break.
 */
const WATCHED_PILLS = 7;
/** Allowed on top of a limit since the last pill, which she may have taken a little early. */
const LEEWAY: Hours = 3;
/** FSRH: at most nine days may pass between two active pills. */
const LONGEST_BREAK: Hours = 9 * 24 + LEEWAY;
const LOOK_AHEAD: Hours = 3 * 24;
/** After more consecutive misses than this, the user has stopped taking or logging pills. */
const STOPPED_AFTER = 7;

/**
 * 'unasked': the pill may have been taken before she set up the app.
 * 'replaced': a new pack began the next day, in time to keep the protection, so there is no pill to make up.
 */
export type Outcome =
  'taken' | 'takenLate' | 'missed' | 'replaced' | 'late' | 'ahead' | 'off' | 'unasked';
export type PillDay = PackDay & {
  day: Day;
  outcome: Outcome;
  /** When its pill starts to count as missed. */
  deadline: Hours;
  isCovered: boolean;
  /** Why there is no protection. */
  cause: StartCause | 'unasked' | 'missed' | 'latePack' | 'sick';
  /** The break is over, and no pill of the new pack is taken yet. */
  awaitsPack: boolean;
  /** Pills missed in a row up to this day. */
  missed: number;
  /** A pill is logged, which may be a placebo. */
  isLogged: boolean;
  /** Days in a row with a pill since the last miss, break or start. */
  inRow: number;
  /** Days with a pill that are still needed to restore protection. */
  toGo: number;
  /** The earliest time at which protection is back; unknown until the next pill is taken. */
  coveredFrom?: Hours;
  /** Two slips came close together, and too few pills in a row have followed. */
  missesOften: boolean;
  hasStopped: boolean;
};

export const isTaken = ({ outcome }: Pick<PillDay, 'outcome'>) =>
  outcome === 'taken' || outcome === 'takenLate';

/** Evaluates every day from the first pill until today. */
function evaluateDays(usage: Usage, pills: Pills, tolerance: Tolerance, now: Hours) {
  const { first, taken, sickDays, isUnasked, takenOn, usualAt, packDayOn } = pills;
  const { missesThatEnd, pillsThatRestore, restoredAfter = 0 } = tolerance;
  const { earlyFrom = Number.POSITIVE_INFINITY } = tolerance;
  const days: PillDay[] = [];
  let isCovered = first !== undefined && isContinued(first.day, usage);
  let cause: PillDay['cause'] = first ? startCauseOn(first.day, usage) : 'unknown';
  let missed = 0;
  let unasked = 0;
  let inRow = 0;
  let pillsSinceMiss = Number.POSITIVE_INFINITY;
  let missesOften = false;
  let awaitsPack = false;
  let lastTaken = Number.NEGATIVE_INFINITY;
  let lastCounted = Number.NEGATIVE_INFINITY;
  let coveredFrom: Hours | undefined;

  function dueAt(day: Day) {
    const afterLast = pills.dueAfterPill(day - 1, day);
    return usualAt(day) - afterLast >= earlyFrom ? afterLast : usualAt(day);
  }

  function deadlineOf(day: Day) {
    const usual = dueAt(day) + tolerance.missedAfter;
    if (!isCovered || missed === 0) return usual;
    // FSRH: the hours since the last pill count. It may have been taken early, or before a flight west.
    const afterLast = pills.dueAfterPill(lastTaken, day) + tolerance.missedAfter;
    const deadline = Math.min(usual, afterLast + LEEWAY);
    const beganBreakEarly = days.at(-1)?.outcome === 'off';
    return beganBreakEarly ? Math.min(deadline, usualAt(lastTaken) + LONGEST_BREAK) : deadline;
  }

  function outcomeOf(day: Day, deadline: Hours): Outcome {
    const takenAt = taken.get(day);
    if (takenAt !== undefined) return takenAt < deadline ? 'taken' : 'takenLate';
    if (isUnasked(day)) return 'unasked';
    const next = packDayOn(day + 1)?.start;
    const newPackAt = next?.day === day + 1 && !next.isPlanned ? taken.get(day + 1) : undefined;
    if (newPackAt !== undefined) {
      return isCovered && missed > 0 && newPackAt < deadline ? 'replaced' : 'missed';
    }
    if (now >= deadline) return 'missed';
    return now < dueAt(day) ? 'ahead' : 'late';
  }

  function endProtection(why: PillDay['cause']) {
    cause = why;
    isCovered = false;
    inRow = 0;
    coveredFrom = undefined;
  }

  function miss({ number, start }: PackDay) {
    const isFirstWeek = start.pattern.off > 0 && number <= WATCHED_PILLS;
    missesOften ||= pillsSinceMiss < WATCHED_PILLS + (isFirstWeek ? number - 1 : 0);
    pillsSinceMiss = 0;
    missed += 1;
    inRow = 0;
    if (missed >= missesThatEnd) endProtection(awaitsPack ? 'latePack' : 'missed');
    else if (isCovered && missed + unasked >= missesThatEnd) endProtection('unasked');
  }

  /** Tomorrow's pill may be due, or taken, before midnight. */
  const hasCome = (day: Day) => day <= dayOf(now) || (taken.get(day) ?? dueAt(day)) <= now;

  for (let day = first?.day ?? Number.POSITIVE_INFINITY; hasCome(day); day++) {
    const pack = packDayOn(day);
    if (!pack) continue;
    const deadline = deadlineOf(day);
    const outcome = pack.need === 'pill' ? outcomeOf(day, deadline) : 'off';
    const isBeginning = day === pack.start.day && day - lastTaken > RESTART_AFTER_DAYS;
    const sickUntil = sickDays.get(day);

    if (outcome === 'missed' || outcome === 'takenLate') miss(pack);
    if (outcome === 'unasked') {
      unasked = 1;
      if (missesThatEnd === 1) endProtection(isCovered ? 'unasked' : cause);
    }
    if (outcome === 'taken') {
      // Two pills on one day don't make two days.
      if (takenOn(day) > lastCounted) inRow += 1;
      lastCounted = takenOn(day);
      pillsSinceMiss += 1;
    }
    if (outcome === 'off') {
      awaitsPack = true;
      inRow = 0;
    }
    if (isTaken({ outcome })) {
      missed = 0;
      unasked = 0;
      awaitsPack = false;
      lastTaken = day;
      coveredFrom ??= (taken.get(day) ?? 0) + restoredAfter;
    }
    const isLongEnough =
      coveredFrom !== undefined && coveredFrom <= Math.min(now, midnight(day + 1));
    const startsWithPeriod = outcome === 'taken' && isBeginning && pack.start.withPeriod;
    if (sickUntil !== undefined) {
      // SPR: the days of pills count from when the vomiting has stopped.
      isCovered = false;
      cause = 'sick';
      inRow = 0;
      coveredFrom = Math.max(coveredFrom ?? 0, sickUntil + restoredAfter);
    } else if (startsWithPeriod || (inRow >= pillsThatRestore && isLongEnough)) {
      isCovered = true;
      missesOften = false;
    }

    days.push({
      ...pack,
      day,
      outcome,
      deadline,
      isCovered,
      cause,
      awaitsPack: awaitsPack && outcome !== 'off',
      missed,
      isLogged: taken.has(day),
      inRow,
      toGo: pillsThatRestore - inRow,
      coveredFrom,
      missesOften,
      hasStopped: missed > STOPPED_AFTER,
    });
  }
  return { days, dueAt };
}

export function courseOf(usage: Usage, tolerance: Tolerance, now: Hours) {
  const pills = readPills(usage);
  const { usualAt, packDayOn, wasVomited } = pills;
  /** When she needs condoms if she takes no more pills; undefined if that is days away. */
  function endOfProtection() {
    const { days } = evaluateDays(usage, pills, tolerance, now + LOOK_AHEAD);
    return days.find((day) => day.deadline > now && (!day.isCovered || day.missesOften))?.deadline;
  }
  const evaluated = evaluateDays(usage, pills, tolerance, now);
  return { ...evaluated, now, usualAt, packDayOn, wasVomited, endOfProtection };
}

export type Course = ReturnType<typeof courseOf>;

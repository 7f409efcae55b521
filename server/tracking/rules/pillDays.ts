/**
 * Protection with the pill and the mini-pill, day by day.
 *
 * Sources: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR), and where it says more,
 * the guidance of the UK Faculty of Sexual and Reproductive Healthcare (FSRH).
 */

import { type Day, dayOf, type Hours, midnight } from '../../time/days';
import { type PackDay, readPills } from './pillLogs';
import { RESTART_AFTER_DAYS, type Usage } from './usage';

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

/** Two misses within this many pills lower the status. This is our own rule, not from the guidance. */
const WATCHED_PILLS = 7;
/** After more consecutive misses than this, the user has stopped taking or logging pills. */
const STOPPED_AFTER = 7;

export type Outcome = 'taken' | 'takenLate' | 'missed' | 'late' | 'ahead' | 'off';
export type PillDay = PackDay & {
  day: Day;
  outcome: Outcome;
  isCovered: boolean;
  /** Why there is no protection. */
  cause: 'entered' | 'began' | 'missed';
  /** Pills missed in a row up to this day. */
  missed: number;
  /** Pills taken in a row since the last miss or the start. */
  inRow: number;
  /** Pills still needed in a row to restore protection. */
  toGo: number;
  /** The earliest time at which protection is back; unknown until the next pill is taken. */
  coveredFrom?: Hours;
  /** Several were missed lately, though not in a row. */
  missesOften: boolean;
  hasStopped: boolean;
};

/** Evaluates every day from the first pill until today. */
export function evaluateDays(usage: Usage, tolerance: Tolerance, now: Hours) {
  const { first, taken, usualAt, packDayOn } = readPills(usage);
  const { restoredAfter = 0, earlyFrom = Number.POSITIVE_INFINITY } = tolerance;
  const setUpAt = usage.settings[0].at;
  const days: PillDay[] = [];
  const watched: boolean[] = [];
  let isCovered = false;
  let cause: PillDay['cause'] = first?.isEntered ? 'entered' : 'began';
  let missed = 0;
  let inRow = 0;
  let lastTaken = Number.NEGATIVE_INFINITY;
  let coveredFrom: Hours | undefined;

  function dueAt(day: Day) {
    const dayAfterLast = (taken.get(day - 1) ?? Number.POSITIVE_INFINITY) + 24;
    return usualAt(day) - dayAfterLast >= earlyFrom ? dayAfterLast : usualAt(day);
  }

  function outcomeOf(day: Day, need: PackDay['need']): Outcome {
    if (need !== 'pill') return 'off';
    if (taken.has(day)) {
      return (taken.get(day) ?? 0) - dueAt(day) < tolerance.missedAfter ? 'taken' : 'takenLate';
    }
    // On the day of the set-up, the pill may have been taken before it could be logged.
    const late = now - (dayOf(setUpAt) === day ? Math.max(dueAt(day), setUpAt) : dueAt(day));
    if (late < 0) return 'ahead';
    return late < tolerance.missedAfter ? 'late' : 'missed';
  }

  function miss() {
    missed += 1;
    inRow = 0;
    coveredFrom = undefined;
    if (missed < tolerance.missesThatEnd) return;
    isCovered = false;
    cause = 'missed';
  }

  for (let day = first?.day ?? Number.POSITIVE_INFINITY; day <= dayOf(now); day++) {
    const pack = packDayOn(day);
    if (!pack) continue;
    const { need, number, start } = pack;
    const outcome = outcomeOf(day, need);
    const isBeginning = day === start.day && day - lastTaken > RESTART_AFTER_DAYS;

    if (outcome === 'missed' || outcome === 'takenLate') miss();
    if (outcome === 'taken') inRow += 1;
    if (outcome === 'off' && !isCovered) inRow = 0;
    if (outcome === 'taken' || outcome === 'takenLate') {
      missed = 0;
      lastTaken = day;
      coveredFrom ??= (taken.get(day) ?? 0) + restoredAfter;
    }
    const isLongEnough =
      !restoredAfter ||
      Math.min(now, midnight(day + 1)) >= (coveredFrom ?? Number.POSITIVE_INFINITY);
    if (inRow >= tolerance.pillsThatRestore && isLongEnough) isCovered = true;
    if (outcome === 'taken' && isBeginning && start.withPeriod) isCovered = true;
    if (outcome !== 'off') watched.push(outcome === 'missed' || outcome === 'takenLate');

    days.push({
      day,
      need,
      number,
      start,
      outcome,
      isCovered,
      cause,
      missed,
      inRow,
      toGo: tolerance.pillsThatRestore - inRow,
      coveredFrom,
      missesOften:
        tolerance.missesThatEnd > 1 && watched.slice(-WATCHED_PILLS).filter(Boolean).length > 1,
      hasStopped: missed > STOPPED_AFTER,
    });
  }
  return { days, usualAt, dueAt, packDayOn };
}

export type Course = ReturnType<typeof evaluateDays>;

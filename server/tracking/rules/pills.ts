/**
 * The pill and the mini-pill: what was taken when, and how protected she is.
 *
 * Sources: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR), and where it says more,
 * the guidance of the UK Faculty of Sexual and Reproductive Healthcare (FSRH).
 */

import { type Day, dayOf, type Hours, midnight } from '../../time/days';
import { adviseMiniPill, advisePill, NOTHING_LOGGED, sayPack } from './pillAdvice';
import { lengthOf, type PackDay, readPills } from './pillLogs';
import {
  type Assessment,
  type DayMark,
  type MethodDay,
  NEW_BEGINNING_AFTER_DAYS,
  type Usage,
} from './usage';

type Tolerance = {
  /** So many hours after its time a pill is missed; before that it is only late. */
  missedAfter: Hours;
  /** So many missed pills in a row end the protection. */
  missesThatEnd: number;
  /** So many pills in a row, each in time, bring it back. */
  pillsThatRestore: number;
  /** Where hours count: so long after the first pill it is back at the earliest. */
  restoredAfter?: Hours;
  /** Where hours count: a pill taken so much before its time makes the next one due as early. */
  earlyFrom?: Hours;
};

export const TOLERANCES = {
  /** SPR: late below 24 hours; one missed up to 48 hours does no harm; two or more need 7 days of pills. */
  THE_PILL: { missedAfter: 24, missesThatEnd: 2, pillsThatRestore: 7 },
  /**
   * SPR for norethindrone and norgestrel: more than 3 hours late is missed, then two days in time.
   * FSRH: these are 48 full hours, and a pill is missed as well when it comes 27 hours after the last one.
   * We don't ask which one she takes, so the advice says where desogestrel and drospirenone differ.
   */
  MINI_PILL: {
    missedAfter: 3,
    missesThatEnd: 1,
    pillsThatRestore: 2,
    restoredAfter: 48,
    earlyFrom: 1,
  },
} satisfies Record<string, Tolerance>;

/** Pills missed now and then add up: two within so many pills call for care. No guidance counts them; we do. */
const WATCHED_PILLS = 7;
/** Whoever misses more in a row has stopped, or takes them without logging. */
const STOPPED_AFTER = 7;

type Outcome = 'taken' | 'takenLate' | 'missed' | 'late' | 'ahead' | 'off';
export type PillDay = PackDay & {
  day: Day;
  outcome: Outcome;
  isCovered: boolean;
  /** Why she is not covered. */
  cause: 'told' | 'began' | 'missed';
  /** Pills missed in a row up to this day. */
  missed: number;
  /** Pills taken in a row since the last miss, or since she began. */
  inRow: number;
  /** So many more in a row bring the protection back. */
  toGo: number;
  /** It is not back before this moment; not known until she takes a pill again. */
  coveredFrom?: Hours;
  /** Several were missed lately, though not in a row. */
  isOften: boolean;
  hasStopped: boolean;
};

/** Goes through her packs day by day, from the first pill to today. */
function follow(usage: Usage, tolerance: Tolerance, now: Hours) {
  const { first, taken, usualAt, packDayOn } = readPills(usage);
  const { restoredAfter = 0, earlyFrom = Number.POSITIVE_INFINITY } = tolerance;
  const toldAt = usage.told[0].at;
  const days: PillDay[] = [];
  const watched: boolean[] = [];
  let isCovered = false;
  let cause: PillDay['cause'] = first?.isTold ? 'told' : 'began';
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
    // On the day of the set-up she may have taken it before she could log it.
    const late = now - (dayOf(toldAt) === day ? Math.max(dueAt(day), toldAt) : dueAt(day));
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
    const isBeginning = day === start.day && day - lastTaken > NEW_BEGINNING_AFTER_DAYS;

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
      isOften:
        tolerance.missesThatEnd > 1 && watched.slice(-WATCHED_PILLS).filter(Boolean).length > 1,
      hasStopped: missed > STOPPED_AFTER,
    });
  }
  return { days, usualAt, dueAt, packDayOn };
}

export type Course = ReturnType<typeof follow>;

function protectionOf({ isCovered, cause, missed, isOften, need }: PillDay) {
  if (!isCovered) return cause === 'told' ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  return (missed > 0 && need === 'pill') || isOften ? 'PROTECTION_AFFECTED' : 'PROTECTED';
}

const MARKS: Record<Outcome, DayMark | undefined> = {
  taken: 'TAKEN',
  takenLate: 'TAKEN',
  missed: 'MISSED',
  late: 'DUE',
  ahead: 'DUE',
  off: undefined,
};

const OFF_MARKS = { placebo: 'PLACEBO', break: 'BREAK' } as const;

function markOf({ outcome, need, number }: PillDay): DayMark | undefined {
  if (need !== 'pill') return OFF_MARKS[need];
  return number === 1 && MARKS[outcome] === 'TAKEN' ? 'NEW_PACK' : MARKS[outcome];
}

/** Whether her protection can't be back before the break: then she goes straight on with the next pack. */
function skipsBreak({ isCovered, need, number, outcome, toGo, start }: PillDay) {
  const { active, off } = start.pattern;
  const isTaken = outcome === 'taken' || outcome === 'takenLate';
  const pillsLeft = active - number + (isTaken ? 0 : 1);
  return !isCovered && off > 0 && need === 'pill' && pillsLeft < toGo;
}

export function assessPills(usage: Usage, now: Hours): Assessment {
  const isMini = usage.method === 'MINI_PILL';
  const course = follow(usage, TOLERANCES[isMini ? 'MINI_PILL' : 'THE_PILL'], now);
  const today = course.days.at(-1);
  if (!today) return { days: [], verdict: NOTHING_LOGGED };

  const length = lengthOf(today.start.pattern);
  const isSkipping = skipsBreak(today);
  const breakFrom = today.day - today.number + today.start.pattern.active + 1;
  return {
    days: course.days.map(
      (day): MethodDay => ({
        day: day.day,
        protection: protectionOf(day),
        mark: markOf(day),
        dueAt: course.dueAt(day.day),
      }),
    ),
    planFor(day) {
      if (isSkipping && day >= breakFrom) return day === breakFrom ? 'NEW_PACK' : undefined;
      const plan = course.packDayOn(day);
      if (plan?.need !== 'pill') return plan && OFF_MARKS[plan.need];
      return plan.number === 1 ? 'NEW_PACK' : undefined;
    },
    verdict: {
      ...sayPack(today, course),
      ...(isMini ? adviseMiniPill(today, course) : advisePill(today, course, isSkipping)),
      protection: protectionOf(today),
    },
    progress: today.hasStopped ? undefined : { days: today.number, totalDays: length },
  };
}

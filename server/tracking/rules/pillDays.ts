/**
 * Protection with the pill and the mini-pill, day by day.
 *
 * A single slip follows the US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 * Where slips add up, the UK Faculty of Sexual and Reproductive Healthcare (FSRH) is stricter and is followed.
 */

import { DAY, type Day, dayOf, type Hours, midnight } from '../../time/days';
import { COMBINED, LEEWAY, protectedUntil } from '../protectionByDoses';
import type { PackDay } from './packs';
import { type Pills, readPills } from './pillLogs';
import {
  dosesSinceMiss,
  missedBefore,
  RESTART_AFTER_DAYS,
  restartCauseOn,
  type StartCause,
  startCauseOn,
} from './starts';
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
const LOOK_AHEAD: Hours = 3 * 24;
/** After more consecutive misses than this, the user has stopped taking or logging pills. */
const STOPPED_AFTER = 7;

/**
 * 'unanswered': she may have taken the pill before she set up the app.
 * 'replaced': a new pack began the next day, in time to keep the protection, so there is no pill to make up.
 */
export type Outcome =
  'taken' | 'takenLate' | 'missed' | 'replaced' | 'late' | 'ahead' | 'off' | 'unanswered';
/** How she stands after a day, on which the next day builds. */
type Standing = {
  isCovered: boolean;
  /** Why there is no protection. */
  cause: StartCause | 'missed' | 'slips' | 'latePack' | 'sick' | 'waited';
  /** The break is over, and no pill of the new pack is taken yet. */
  awaitsPack: boolean;
  /** Pills missed in a row up to this day. */
  missed: number;
  /** Days in a row with a pill since the last miss, break or start. */
  inRow: number;
  /** The earliest time at which protection is back; unknown until the next pill is taken. */
  coveredFrom?: Hours;
  /** Two slips came close together, and too few pills in a row have followed. */
  missesOften: boolean;
  pillsSinceMiss: number;
  /** The last day whose pill is taken, and the day on which she took the last pill that counts for `inRow`. */
  lastTaken: Day;
  lastCounted: Day;
};

export type PillDay = PackDay &
  Standing & {
    day: Day;
    outcome: Outcome;
    /** When its pill starts to count as missed. */
    deadline: Hours;
    /** A pill is logged, which may be a placebo. */
    isLogged: boolean;
    /** Days with a pill that are still needed to restore protection. */
    toGo: number;
    hasStopped: boolean;
  };

export const isTaken = ({ outcome }: Pick<PillDay, 'outcome'>) =>
  outcome === 'taken' || outcome === 'takenLate';

type Context = {
  pills: Pills;
  tolerance: Tolerance;
  now: Hours;
  /** When a day's pill is due. */
  dueAt: (day: Day) => Hours;
};

function standingAtStart(usage: Usage, start: Day): Standing {
  const missed = missedBefore(start, usage);
  return {
    isCovered: missed !== undefined,
    cause: startCauseOn(start, usage),
    awaitsPack: Boolean(missed),
    missed: missed ?? 0,
    inRow: 0,
    missesOften: false,
    pillsSinceMiss: dosesSinceMiss(start, usage),
    lastTaken: Number.NEGATIVE_INFINITY,
    lastCounted: Number.NEGATIVE_INFINITY,
  };
}

function deadlineOf(day: Day, before: Standing, { pills, tolerance, dueAt }: Context) {
  const { isCovered, missed, lastTaken } = before;
  const usual = dueAt(day) + tolerance.missedAfter;
  if (!isCovered || missed === 0) return usual;
  // FSRH: the hours since the last pill count. It may have been taken early, or before a flight west.
  const lastAt = pills.takenOnClockOf(day, lastTaken);
  const afterLast = lastAt + midnight(day - lastTaken) + tolerance.missedAfter;
  const deadline = Math.min(usual, afterLast + LEEWAY);
  const isAfterBreak = pills.packDayOn(day - 1)?.need !== 'pill';
  return isAfterBreak ? Math.min(deadline, lastAt + COMBINED.endsAfter) : deadline;
}

function outcomeOf(day: Day, deadline: Hours, before: Standing, context: Context): Outcome {
  const { taken, isUnanswered, isWaiting, mayPause, packDayOn } = context.pills;
  if (packDayOn(day)?.need !== 'pill') return 'off';
  const takenAt = taken.get(day);
  // The first pill of a method can't be late.
  const isFirst = !before.isCovered && before.lastTaken === Number.NEGATIVE_INFINITY;
  if (takenAt !== undefined) return isFirst || takenAt < deadline ? 'taken' : 'takenLate';
  if (isWaiting(day)) return 'ahead';
  if (isUnanswered(day)) return 'unanswered';
  const isPause = before.isCovered && !before.missesOften && mayPause(day);
  const next = packDayOn(day + 1)?.start;
  const newPackAt = next?.day === day + 1 && next.isReported ? taken.get(day + 1) : undefined;
  if (isPause && (newPackAt !== undefined || context.now >= deadline)) return 'off';
  if (newPackAt !== undefined) {
    return before.isCovered && before.missed > 0 && newPackAt < deadline ? 'replaced' : 'missed';
  }
  if (context.now >= deadline && !(isFirst && day === dayOf(context.now))) return 'missed';
  return context.now < context.dueAt(day) ? 'ahead' : 'late';
}

const endProtection = (before: Standing, cause: Standing['cause']): Standing => ({
  ...before,
  isCovered: false,
  cause,
  inRow: 0,
  lastCounted: Number.NEGATIVE_INFINITY,
  coveredFrom: undefined,
});

function afterMiss(before: Standing, { number, start }: PackDay, { missesThatEnd }: Tolerance) {
  const isFirstWeek = start.pattern.off > 0 && number <= WATCHED_PILLS;
  const watched = WATCHED_PILLS + (isFirstWeek ? number - 1 : 0);
  const missed = before.missed + 1;
  const after: Standing = {
    ...before,
    missed,
    inRow: 0,
    missesOften: before.missesOften || before.pillsSinceMiss < watched,
    pillsSinceMiss: 0,
  };
  return missed >= missesThatEnd
    ? endProtection(after, before.awaitsPack ? 'latePack' : 'missed')
    : after;
}

/** A pill that came too late counts as a miss, but ends the row of misses like any other. */
function afterPill(before: Standing, day: Day, isInTime: boolean, { pills, tolerance }: Context) {
  const restoredFrom = (pills.taken.get(day) ?? 0) + (tolerance.restoredAfter ?? 0);
  const { missed, coveredFrom = 0 } = before;
  const countsOn = pills.takenOn(day);
  return {
    ...before,
    missed: 0,
    awaitsPack: false,
    lastTaken: day,
    // After a vomited pill that she didn't take again, the next one counts.
    coveredFrom:
      missed > 0 || coveredFrom === 0 ? Math.max(coveredFrom, restoredFrom) : coveredFrom,
    // Two pills on one day don't make two days.
    inRow: before.inRow + (countsOn > before.lastCounted ? 1 : 0),
    lastCounted: countsOn,
    pillsSinceMiss: before.pillsSinceMiss + (isInTime ? 1 : 0),
  };
}

/** What a day's pill, or its absence, changes. */
function afterOutcome(
  outcome: Outcome,
  before: Standing,
  day: Day,
  pack: PackDay,
  context: Context,
) {
  const { tolerance } = context;
  switch (outcome) {
    case 'off':
      return { ...before, awaitsPack: true, inRow: 0 };
    case 'missed':
      return afterMiss(before, pack, tolerance);
    case 'takenLate':
      return afterPill(afterMiss(before, pack, tolerance), day, false, context);
    case 'taken':
      return afterPill(before, day, true, context);
    default:
      return before;
  }
}

/** SPR: the days of pills count from when the vomiting has stopped. */
const afterVomiting = (before: Standing, until: Hours, { restoredAfter = 0 }: Tolerance) => ({
  ...endProtection(before, 'sick'),
  coveredFrom: Math.max(before.coveredFrom ?? 0, until + restoredAfter),
});

/** Whether the day's pill protects at once, or completes the days that restore protection. */
function isRestored(after: Standing, before: Standing, day: Day, pack: PackDay, context: Context) {
  const { pillsThatRestore } = context.tolerance;
  const isBeginning = day === pack.start.day && day - before.lastTaken > RESTART_AFTER_DAYS;
  if (isBeginning && pack.start.withPeriod && after.inRow > 0) return true;
  const { inRow, coveredFrom = Number.POSITIVE_INFINITY } = after;
  return inRow >= pillsThatRestore && coveredFrom <= Math.min(context.now, midnight(day + 1));
}

/** Whether she begins again after so long without pills that bleeding is a period. */
const isRestart = ({ lastTaken }: Standing, day: Day) =>
  Number.isFinite(lastTaken) && day - lastTaken > RESTART_AFTER_DAYS;

/** Evaluates every day from the first pill until today. */
function evaluateDays(usage: Usage, pills: Pills, tolerance: Tolerance, now: Hours) {
  const { first, protectedTimes, taken, sickDays, usualAt, packDayOn } = pills;
  const { earlyFrom = Number.POSITIVE_INFINITY } = tolerance;
  function dueAt(day: Day) {
    const afterLast = pills.takenOnClockOf(day, day - 1) + DAY;
    return usualAt(day) - afterLast >= earlyFrom ? afterLast : usualAt(day);
  }
  /** Tomorrow's pill may be due, or taken, before midnight. */
  const hasCome = (day: Day) => day <= dayOf(now) || (taken.get(day) ?? dueAt(day)) <= now;

  const context = { pills, tolerance, now, dueAt };
  const days: PillDay[] = [];
  if (!first) return { days, dueAt };
  let standing = standingAtStart(usage, first.day);
  for (let day = first.day; hasCome(day); day++) {
    const pack = packDayOn(day);
    if (!pack) continue;
    const before = standing;
    const deadline = deadlineOf(day, before, context);
    const outcome = outcomeOf(day, deadline, before, context);
    standing = afterOutcome(outcome, before, day, pack, context);
    const sickUntil = sickDays.get(day);
    const lookAt = Math.min(now, midnight(day + 1));
    const isProtected = protectedUntil(protectedTimes, lookAt) !== undefined;
    if (pills.isWaiting(day)) {
      standing = { ...endProtection(standing, 'waited'), missed: 0, missesOften: false };
    } else if (sickUntil !== undefined) {
      standing = afterVomiting(standing, sickUntil, tolerance);
    } else if (standing.isCovered && !isProtected) {
      const ended = endProtection(before, before.awaitsPack ? 'latePack' : 'slips');
      standing = afterOutcome(outcome, ended, day, pack, context);
    } else if (isRestored(standing, before, day, pack, context)) {
      standing = { ...standing, isCovered: true, missesOften: false };
    } else if (isTaken({ outcome }) && isRestart(before, day)) {
      standing = { ...standing, cause: restartCauseOn(day, usage) };
    }
    // Yesterday's late pill already counts for today, so today's own adds nothing.
    const isCounted = standing.lastCounted === day && !isTaken({ outcome });
    days.push({
      // The larger one first: only the first spread of an object is fast.
      ...standing,
      ...pack,
      day,
      outcome,
      deadline,
      awaitsPack: standing.awaitsPack && outcome !== 'off',
      isLogged: taken.has(day),
      toGo: tolerance.pillsThatRestore - standing.inRow + (isCounted ? 1 : 0),
      hasStopped: standing.missed > STOPPED_AFTER,
    });
  }
  return { days, dueAt };
}

export function pillCourseOf(usage: Usage, tolerance: Tolerance, now: Hours) {
  const pills = readPills(usage, dayOf(now));
  const { usualAt, packDayOn, wasVomited, mayPause, protectedTimes } = pills;
  /** When she needs condoms if she takes no more pills; undefined if that is days away. */
  function endOfProtection() {
    const untaken = { ...pills, isUnanswered: () => false };
    const { days } = evaluateDays(usage, untaken, tolerance, now + LOOK_AHEAD);
    const end = days.find((day) => day.deadline > now && (!day.isCovered || day.missesOften));
    return end && Math.min(end.deadline, protectedUntil(protectedTimes, now) ?? end.deadline);
  }
  const evaluated = evaluateDays(usage, pills, tolerance, now);
  return {
    ...evaluated,
    doses: pills.doses,
    now,
    usualAt,
    packDayOn,
    wasVomited,
    mayPause,
    endOfProtection,
  };
}

export type PillCourse = ReturnType<typeof pillCourseOf>;

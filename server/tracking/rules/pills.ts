/** Pill and mini-pill: is she protected, what happened on each day, and when is the next pack due? */

import { range } from '#/utils/lists';
import type { Day, Hours } from '../../time/days';
import type { Pattern } from './methods';
import { lengthOf, mayGoOn, packDayIn } from './packs';
import { adviseDrospirenone, adviseMiniPill, advisePill, NOTHING_LOGGED } from './pillAdvice';
import {
  isTaken,
  type Outcome,
  type PillCourse,
  type PillDay,
  pillCourseOf,
  TOLERANCES,
} from './pillDays';
import { mayProtect } from './starts';
import {
  type Assessment,
  type DayMark,
  type MethodDay,
  settingsOn,
  type Usage,
  type Verdict,
} from './usage';

function protectionOf(day: PillDay, before: PillDay | undefined) {
  const { isCovered, cause, missed, missesOften, need } = day;
  if (!isCovered) return mayProtect(cause) ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  // On the first day of the break, the pack's last pill may still be due.
  const isPillDue = need === 'pill' || before?.outcome === 'late';
  return (missed > 0 && isPillDue) || missesOften ? 'PROTECTION_AFFECTED' : 'PROTECTED';
}

const isSafe = ({ isCovered, missesOften }: PillDay) => isCovered && !missesOften;

/** One missed pill did no harm, unless the protection ended with the next. */
const protectionOn = (day: PillDay, before: PillDay | undefined, next = day) =>
  isSafe(day) && isSafe(next) ? 'PROTECTED' : protectionOf(day, before);

const MARKS: Record<Outcome, DayMark | undefined> = {
  taken: 'TAKEN',
  takenLate: 'TAKEN',
  missed: 'MISSED',
  replaced: 'MISSED',
  late: 'DUE',
  ahead: 'DUE',
  unanswered: undefined,
  off: 'PAUSE',
};

const OFF_MARKS = { placebo: 'PLACEBO', break: 'BREAK' } as const;

function markOf({ outcome, need, number, awaitsPack, isLogged }: PillDay): DayMark | undefined {
  if (need === 'break' && isLogged) return 'TAKEN';
  if (need !== 'pill') return OFF_MARKS[need];
  const mark = MARKS[outcome];
  if (awaitsPack && mark === 'MISSED') return 'PACK_LATE';
  return number === 1 && mark === 'TAKEN' ? 'NEW_PACK' : mark;
}

/** Whether the break would come too soon, for instance before protection is back, so the next pack should start at once. */
function skipsBreak(today: PillDay) {
  if (today.start.skipsBreak) return true;
  const { isCovered, missesOften, need, number, toGo, start } = today;
  const { active, off } = start.pattern;
  const pillsLeft = active - number + (isTaken(today) ? 0 : 1);
  return (!isCovered || missesOften) && off > 0 && need === 'pill' && pillsLeft < toGo;
}

/** Whether she is to start the next pack at once, although it is time for a break. */
const isBreakOff = (today: PillDay) =>
  today.need !== 'pill' && (!today.isCovered || today.missesOften) && !mayGoOn(today);

/** Whether a day's pill is needed and not logged. */
const lacksPill = (day: PillDay) =>
  !day.isLogged && (day.need === 'pill' ? day.outcome !== 'off' : isBreakOff(day) || mayGoOn(day));

/** The marks of future days, and the day on which the next pack is due. */
function planAfter(today: PillDay, { packDayOn }: PillCourse, pattern: Pattern) {
  const packStartsOn = today.start.day;
  const breakFrom = packStartsOn + today.start.pattern.active;
  const skipFrom = skipsBreak(today) ? breakFrom : Number.POSITIVE_INFINITY;
  const isPackLate = today.need === 'pill' && today.awaitsPack && !today.hasStopped;
  const restartsOn = isBreakOff(today) || isPackLate ? today.day : skipFrom;
  const planFor = (day: Day): DayMark | undefined => {
    const plan =
      day >= restartsOn ? packDayIn([{ day: restartsOn, pattern }], day) : packDayOn(day);
    if (plan?.need !== 'pill') return plan && OFF_MARKS[plan.need];
    return plan.number === 1 ? 'NEW_PACK' : undefined;
  };
  const isBeginning = today.need === 'pill' && (today.awaitsPack || today.number === 1);
  const ahead = range(today.day + 1, today.day + lengthOf(pattern) + 1);
  let packDueOn = ahead.find((day) => planFor(day) === 'NEW_PACK');
  if (isBeginning && !isTaken(today)) packDueOn = packStartsOn;
  if (isBreakOff(today)) packDueOn = breakFrom;
  return { planFor, packDueOn, packStartsOn };
}

export function assessPills(usage: Usage, now: Hours): Assessment {
  const isMini = usage.method === 'MINI_PILL';
  const course = pillCourseOf(usage, TOLERANCES[isMini ? 'MINI_PILL' : 'THE_PILL'], now);
  const today = course.days.at(-1);
  if (!today) return { days: [], verdict: NOTHING_LOGGED };

  const verdict: Verdict = {
    ...(isMini ? adviseMiniPill(today, course) : advisePill(today, course, skipsBreak(today))),
    protection: protectionOf(today, course.days.at(-2)),
    needsCondoms: today.missesOften || !today.isCovered,
  };
  const isAsked = (day: PillDay) => verdict.isPending && day.day >= today.day - 1 && lacksPill(day);
  const mayBeDue = today.outcome === 'unanswered' || (today.outcome === 'off' && mayGoOn(today));
  return {
    days: course.days.map(
      (day, index, days): MethodDay => ({
        day: day.day,
        protection: protectionOn(day, days[index - 1], days[index + 1]),
        ifUsedBefore: !day.isCovered && day.cause === 'unknown',
        exceptDrospirenone: isMini && adviseDrospirenone(day, course) !== undefined,
        mark: mayBeDue && day === today ? 'DUE' : markOf(day),
        isLogged: day.isLogged,
        dueAt: course.dueAt(day.day),
        askedSince: isAsked(day) ? day.day : undefined,
        progress: day.hasStopped
          ? undefined
          : { days: day.number, totalDays: lengthOf(day.start.pattern) },
      }),
    ),
    doses: course.doses,
    verdict,
    ...planAfter(today, course, settingsOn(usage, today.day + 1).pattern),
  };
}

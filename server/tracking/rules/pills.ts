import type { Hours } from '../../time/days';
import { adviseMiniPill, advisePill, NOTHING_LOGGED } from './pillAdvice';
import { courseOf, isTaken, type Outcome, type PillDay, TOLERANCES } from './pillDays';
import { lengthOf, mayGoOn, packDayAfter } from './pillLogs';
import { mayProtect } from './starts';
import { type Assessment, type DayMark, type MethodDay, settingsOn, type Usage } from './usage';

function protectionOf(day: PillDay, before: PillDay | undefined) {
  const { isCovered, cause, missed, missesOften, need } = day;
  if (!isCovered) return mayProtect(cause) ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  // On the first day of the break, the pack's last pill may still be due.
  const isPillDue = need === 'pill' || before?.outcome === 'late';
  return (missed > 0 && isPillDue) || missesOften ? 'PROTECTION_AFFECTED' : 'PROTECTED';
}

const MARKS: Record<Outcome, DayMark | undefined> = {
  taken: 'TAKEN',
  takenLate: 'TAKEN',
  missed: 'MISSED',
  replaced: 'MISSED',
  late: 'DUE',
  ahead: 'DUE',
  unasked: undefined,
  /** A planned break in non-stop use. */
  off: 'BREAK',
};

const OFF_MARKS = { placebo: 'PLACEBO', break: 'BREAK' } as const;

function markOf({ outcome, need, number, awaitsPack, isLogged }: PillDay): DayMark | undefined {
  if (need === 'break' && isLogged) return 'TAKEN';
  if (need !== 'pill') return OFF_MARKS[need];
  const mark = MARKS[outcome];
  if (awaitsPack && mark === 'MISSED') return 'PACK_LATE';
  return number === 1 && mark === 'TAKEN' ? 'NEW_PACK' : mark;
}

/** Whether protection can't be restored before the break, so the next pack should start at once. */
function skipsBreak(today: PillDay) {
  const { isCovered, missesOften, need, number, toGo, start } = today;
  const { active, off } = start.pattern;
  const pillsLeft = active - number + (isTaken(today) ? 0 : 1);
  return (!isCovered || missesOften) && off > 0 && need === 'pill' && pillsLeft < toGo;
}

export function assessPills(usage: Usage, now: Hours): Assessment {
  const isMini = usage.method === 'MINI_PILL';
  const course = courseOf(usage, TOLERANCES[isMini ? 'MINI_PILL' : 'THE_PILL'], now);
  const today = course.days.at(-1);
  if (!today) return { days: [], verdict: NOTHING_LOGGED };

  const isSkipping = skipsBreak(today);
  const mayBeDue = today.outcome === 'unasked' || (today.outcome === 'off' && mayGoOn(today));
  const { pattern } = settingsOn(usage, today.day + 1);
  const breakFrom = today.day - today.number + today.start.pattern.active + 1;
  return {
    days: course.days.map(
      (day, index, days): MethodDay => ({
        day: day.day,
        protection: protectionOf(day, days[index - 1]),
        mark: mayBeDue && day === today ? 'DUE' : markOf(day),
        dueAt: course.dueAt(day.day),
        progress: day.hasStopped
          ? undefined
          : { days: day.number, totalDays: lengthOf(day.start.pattern) },
      }),
    ),
    planFor(day) {
      const plan =
        isSkipping && day >= breakFrom
          ? packDayAfter({ ...today.start, pattern, day: breakFrom }, day)
          : course.packDayOn(day);
      if (plan?.need !== 'pill') return plan && OFF_MARKS[plan.need];
      return plan.number === 1 ? 'NEW_PACK' : undefined;
    },
    verdict: {
      ...(isMini ? adviseMiniPill(today, course) : advisePill(today, course, isSkipping)),
      protection: protectionOf(today, course.days.at(-2)),
    },
    packStartsOn: today.day - today.number + 1,
  };
}

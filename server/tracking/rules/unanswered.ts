/**
 * The days between an entered start and the set-up. The rules take it that she missed no dose then, which
 * only she knows. A check-in asks her, and until she answers, nothing is promised that depends on it.
 */

import { range } from '#/utils/lists';
import { type Day, dayOf } from '../../time/days';
import { METHODS, type MethodKey } from './methods';
import { type Assessment, inLines, isNewStart, steps, type Usage, type Weakening } from './usage';

/** What restores the protection of the methods with a check-in, whatever happened before. */
const RESTORED: Partial<Record<MethodKey, string>> = {
  THE_PILL: 'taken 7 pills in a row',
  MINI_PILL: 'taken your pills on time for 2 full days',
  THE_PATCH: 'worn a new patch for 7 days',
};

export const hasCheckIn = (method: MethodKey) => Object.hasOwn(RESTORED, method);

type Unanswered = {
  days: Day[];
  /** Whether her answer changes what she has to do now. */
  isOpen: boolean;
  weakenings: Weakening[];
};

/** Compares what the rules take for granted with the worst case, in which she missed every dose. */
export function findUnanswered(
  usage: Usage,
  assumed: Assessment,
  assess: (usage: Usage) => Assessment,
  today: Day,
): Unanswered {
  const { method, settings, logs, isAnswered } = usage;
  const entered = settings.filter(
    ({ awayFrom }, index) => awayFrom !== undefined || isNewStart(settings, index),
  );
  const isComplete = entered.every(({ at, awayFrom, start = dayOf(at) }) =>
    range(awayFrom ?? start + 1, dayOf(at)).every((day) => isAnswered?.(day)),
  );
  if (!isAnswered || isComplete) return { days: [], isOpen: false, weakenings: [] };

  const worst = assess({ ...usage, isAnswered: () => true });
  const marks = new Map(worst.days.map(({ day, mark }) => [day, mark]));
  const [dose] = METHODS[method].logs;
  const loggedDays = new Set(logs.filter(({ value }) => value === dose).map(({ at }) => dayOf(at)));
  const setUpOn = dayOf(Math.max(...entered.map(({ at }) => at)));
  // A patch that was due the day before shows as missed from the day of the set-up.
  const until = method === 'THE_PATCH' ? setUpOn + 1 : setUpOn;
  const days = assumed.days
    .filter(({ day, mark }) => day < until && mark !== marks.get(day) && !loggedDays.has(day))
    .map(({ day }) => day);
  if (days.length === 0) return { days, isOpen: false, weakenings: [] };

  const isOpen =
    worst.verdict.protection !== 'PROTECTED' &&
    inLines(worst.verdict.advice) !== inLines(assumed.verdict.advice);
  const isWeakened = isOpen && assumed.verdict.protection !== 'NOT_PROTECTED';
  const advice = assumed.verdict.needsCondoms
    ? [
        'You may need condoms for longer than we know: answer the check-in. It comes when you next open Nolu.',
      ]
    : steps(
        "We can't tell whether you are protected until you answer the check-in. It comes when you next open Nolu.",
        `Use condoms until then, or until you have ${RESTORED[method]}.`,
      );
  return {
    days,
    isOpen,
    weakenings: worst.days
      .filter(({ day, protection }) => (day === today ? isWeakened : protection !== 'PROTECTED'))
      .map(({ day }) => ({ from: day, until: day, advice, isPossible: true })),
  };
}

/**
 * The days from an entered start to the set-up. The rules take it that she missed no dose then, which
 * only she knows. A check-in asks her, and until she answers, nothing is promised that depends on it.
 */

import { range } from '#/utils/lists';
import { type Day, dayOf } from '../../time/days';
import { USE_CONDOMS } from './condoms';
import { waitsOf } from './emergency';
import { METHODS, type MethodKey } from './methods';
import { daysToGo } from './pillAdvice';
import { BREAK_DAYS } from './starts';
import {
  type Assessment,
  dayIn,
  inLines,
  isDose,
  isNewStart,
  type MethodDay,
  steps,
  type Usage,
  type Verdict,
  type Weakening,
} from './usage';

/** What restores the protection of the methods with a check-in, whatever happened before. */
const RESTORED: Partial<Record<MethodKey, string>> = {
  THE_PILL: 'taken 7 pills in a row',
  MINI_PILL: 'taken your pills on time for 2 full days',
  THE_PATCH: 'worn a new patch for 7 days',
};

/** The pill and the patch protect after so many days without a slip. */
export const RESTORED_DAYS = 7;

export const hasCheckIn = (method: MethodKey) => Object.hasOwn(RESTORED, method);

/** A check-in asks no further back than this. What came before is then taken for granted. */
export const REMEMBERED_DAYS = 28;

const ASK_TO_ANSWER = {
  status: "We can't tell whether you are protected until you answer the check-in.",
  condoms: 'You may need condoms for longer than we know: answer the check-in.',
};

/** Whether a step of an advice sends her to the check-in. */
export const asksToAnswer = (step: string) => Object.values(ASK_TO_ANSWER).includes(step);

const adviseToAnswer = (method: MethodKey, { needsCondoms }: Verdict) =>
  needsCondoms
    ? steps(ASK_TO_ANSWER.condoms)
    : steps(
        ASK_TO_ANSWER.status,
        `Use condoms until the check-in, or until you have ${RESTORED[method]}.`,
      );

/** For how long she needs condoms, in words. At first it may say how many of the seven pills are left: all. */
const condomsIn = ({ verdict }: Assessment) =>
  verdict.advice.find((step) => step.startsWith(USE_CONDOMS))?.replace(daysToGo(RESTORED_DAYS), '');

type Unanswered = {
  days: Day[];
  /** Those to ask about now, because her answer changes what she has to do. */
  open: Day[];
  weakenings: Weakening[];
  /** The doses that she surely took: a later method can't count on others. */
  doses: Assessment['doses'];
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
  const [dose] = METHODS[method].logs;
  const loggedDays = new Set(logs.filter(({ value }) => value === dose).map(({ at }) => dayOf(at)));
  const unknown = new Set(
    settings
      .flatMap(({ at, awayFrom, start = dayOf(at) }, index) => {
        const savedOn = dayOf(at);
        if (isNewStart(settings, index)) return [...range(start + 1, savedOn), savedOn];
        // What she missed on one day shows from the next.
        return awayFrom !== undefined && awayFrom < savedOn ? range(awayFrom, savedOn + 1) : [];
      })
      .filter((day) => !loggedDays.has(day) && !isAnswered?.(day)),
  );
  if (!isAnswered || unknown.size === 0) {
    return { days: [], open: [], weakenings: [], doses: assumed.doses };
  }

  const setUpOn = dayOf(Math.max(...entered.map(({ at }) => at)));
  /** The case in which she missed every unanswered dose from that day on, and the days on which it differs. */
  function assumeMissed(from: Day) {
    const worst = assess({
      ...usage,
      isAnswered: (day) => day >= from || isAnswered?.(day) === true,
    });
    const marks = new Map(worst.days.map(({ day, mark }) => [day, mark]));
    const isSame = inLines(worst.verdict.advice) === inLines(assumed.verdict.advice);
    /** A pill that a later one may have made up for, or a patch that was overdue when it came off, has the same mark. */
    const mayBeLate = ({ day, mark }: MethodDay) =>
      !isSame && day >= from && (method === 'THE_PATCH' ? mark === 'MISSED' : isDose(mark));
    const days = assumed.days
      .filter((one) => unknown.has(one.day))
      .filter((one) => one.mark !== marks.get(one.day) || mayBeLate(one))
      .map(({ day }) => day);
    return { worst, days };
  }
  const { worst, days } = assumeMissed(Number.NEGATIVE_INFINITY);

  const recent = assumeMissed(today - REMEMBERED_DAYS);
  // She may only seem unprotected either way because she has logged nothing since.
  const mayMatterLater = method !== 'MINI_PILL' && today - setUpOn <= BREAK_DAYS + RESTORED_DAYS;
  /** Since then her protection has begun anew. */
  const hasWaited = waitsOf(usage).some(({ until }) => until >= setUpOn);
  const isSame = inLines(recent.worst.verdict.advice) === inLines(assumed.verdict.advice);
  const isOpen =
    !hasWaited &&
    recent.days.length > 0 &&
    recent.worst.verdict.protection !== 'PROTECTED' &&
    (mayMatterLater || !isSame);
  const isWeakened =
    isOpen &&
    (assumed.verdict.protection !== 'NOT_PROTECTED' ||
      condomsIn(recent.worst) !== condomsIn(assumed));
  // The old patch stays on for the day of a change, so its absence shows from the next.
  const withChange = (day: Day, _: number, all: Day[]) =>
    method === 'THE_PATCH' && !all.includes(day - 1) && dayIn(assumed, day)?.mark !== 'NEW_PACK'
      ? [day - 1, day]
      : day;
  const advice = adviseToAnswer(method, assumed.verdict);
  return {
    days,
    doses: worst.doses,
    open: isOpen ? recent.days.flatMap(withChange) : [],
    weakenings: worst.days
      .filter(({ day, protection }) => (day === today ? isWeakened : protection !== 'PROTECTED'))
      .map(({ day }) => ({ from: day, until: day, advice, isPossible: true })),
  };
}

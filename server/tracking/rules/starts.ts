/**
 * The start of a method: whether it protects at once, and if not, why.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */

import type { Day } from '../../time/days';
import { EMERGENCY, emergencyStepIn } from './emergency';
import type { MethodKey } from './methods';
import {
  type Earlier,
  isBreak,
  isDose,
  isWithin,
  type MethodDay,
  type Span,
  type Steps,
  steps,
  type Usage,
} from './usage';

/** SPR: pill, patch, ring or implant begun within five days of a period's first day protect at once. */
const START_WITH_PERIOD_DAYS = 5;
/** The longest planned break of pill, patch and ring. */
export const BREAK_DAYS = 7;
/** After this many days without hormones, bleeding is a period and not a withdrawal bleed. */
export const RESTART_AFTER_DAYS = 21;
/** Bleeding stays irregular for months after an injection has run out, and says nothing about fertility. */
export const INJECTION_WEARS_OFF_DAYS = 180;
/** An older period doesn't place a day in the cycle: the next one may just not be logged. */
const KNOWN_CYCLE_DAYS = 35;

export type PastUse = {
  method: MethodKey;
  isHormonal: boolean;
  /** The day on which she changed to something else. */
  until: Day;
  days: MethodDay[];
  /** The advice at its end. */
  advice?: string[];
  injection?: Span;
};

/** A lapse that her last method ended with still concerns her. Without an IUD, so does sex in the days before. */
function emergencyAfter({ method, until, days, advice = [] }: PastUse): Earlier['emergency'] {
  const isRemoved = method === 'IUD' && days.length > 0;
  const step = emergencyStepIn(advice) ?? (isRemoved ? EMERGENCY : undefined);
  return step ? { since: until, step } : undefined;
}

/** What all earlier methods say about the start of the next one. */
export function earlierOf(uses: PastUse[]): Earlier {
  const hormonal = uses.filter(({ isHormonal }) => isHormonal);
  const last = uses.at(-1);
  return {
    // With tracking off she may have used anything, and a method without a date says nothing.
    isKnown:
      last !== undefined &&
      last.method !== 'PERIOD_TRACKER' &&
      !(last.isHormonal && last.days.length === 0),
    periodsReturnOn: Math.max(
      ...hormonal.map(
        ({ method, until }) =>
          until + 1 + (method === 'INJECTION' ? INJECTION_WEARS_OFF_DAYS : RESTART_AFTER_DAYS),
      ),
    ),
    injection: last?.injection,
    emergency: last && emergencyAfter(last),
    hormoneDays: hormonal.flatMap(({ method, days }) => days.map((day) => ({ ...day, method }))),
  };
}

const isNearPeriod = (day: Day, { periodStarts, earlier }: Usage, within: number) =>
  periodStarts.some(
    (first) => first >= earlier.periodsReturnOn && day >= first && day - first < within,
  );

/**
 * Whether a start protects at once because a period has just begun, by her logs or by her own word.
 * Bleeding on hormones, or soon after them, is no period.
 */
export const isWithPeriod = (
  day: Day,
  usage: Usage,
  isFirstDay = false,
  within = START_WITH_PERIOD_DAYS,
) => (isFirstDay && day >= usage.earlier.periodsReturnOn) || isNearPeriod(day, usage, within);

const lastHormonesBefore = (day: Day, { earlier }: Usage) =>
  earlier.hormoneDays.findLast((past) => past.day < day);

const lastDoseBefore = (day: Day, { earlier }: Usage) =>
  earlier.hormoneDays.findLast((past) => past.day < day && isDose(past.mark))?.day ??
  Number.NEGATIVE_INFINITY;

/** The last day of an earlier method from which a start follows without a gap, or after its planned break. */
function lastDayWithoutGap(day: Day, usage: Usage) {
  const last = lastHormonesBefore(day, usage);
  if (!last || last.protection === 'NOT_PROTECTED') return undefined;
  if (last.day === day - 1) return last;
  return isBreak(last.mark) && day - lastDoseBefore(day, usage) <= BREAK_DAYS + 1
    ? last
    : undefined;
}

/** The same, if the method protected her on that day by itself, and she had missed no dose. */
function protectedWithoutGap(day: Day, usage: Usage) {
  const last = lastDayWithoutGap(day, usage);
  const { injection } = usage.earlier;
  if (last?.protection !== 'PROTECTED' || (injection && isWithin(last.day, injection))) {
    return undefined;
  }
  return last.mark === 'MISSED' || last.mark === 'PACK_LATE' ? undefined : last;
}

/** The last day to start on while an earlier method still protects her: the end of its planned break. */
export function coveredUntilStart(today: Day, usage: Usage): Day | undefined {
  const last = protectedWithoutGap(today, usage);
  if (!last) return undefined;
  const dose = lastDoseBefore(today, usage);
  if (isBreak(last.mark)) return dose + BREAK_DAYS + 1;
  return dose === today - 1 ? today : undefined;
}

/** Whether she goes on with the same method, after changing or switching off the tracker in between. */
export const isContinued = (day: Day, usage: Usage) =>
  protectedWithoutGap(day, usage)?.method === usage.method;

/** How many doses she has taken since the last missed one, with an earlier method. */
export function dosesSinceMiss(day: Day, { earlier }: Usage) {
  const past = earlier.hormoneDays.filter((one) => one.day < day);
  const missed = past.findLastIndex(({ mark }) => mark === 'MISSED' || mark === 'PACK_LATE');
  return missed < 0
    ? Number.POSITIVE_INFINITY
    : past.slice(missed).filter(({ mark }) => isDose(mark)).length;
}

/**
 * Why a start doesn't protect at once:
 * - 'unknown': she may have used hormones before, or started with a period that she didn't log.
 * - 'noPeriod': she used no hormones before, but may have started with a period that she didn't log.
 * - 'changed': she came straight from another method that protected her.
 * - 'began': none of these, so she is surely not protected yet.
 */
export type StartCause = 'unknown' | 'noPeriod' | 'changed' | 'began';

export const causeAfterNoHormones = (day: Day, usage: Usage): StartCause =>
  isNearPeriod(day, usage, KNOWN_CYCLE_DAYS) ? 'began' : 'noPeriod';

export function startCauseOn(day: Day, usage: Usage): StartCause {
  const { isKnown, periodsReturnOn } = usage.earlier;
  if (lastDayWithoutGap(day, usage)) return 'changed';
  if (!isKnown) return 'unknown';
  if (day < periodsReturnOn) return lastHormonesBefore(day, usage) ? 'began' : 'unknown';
  return causeAfterNoHormones(day, usage);
}

/** Whether she may be protected, for a reason that she knows and the app doesn't. */
export const isUnsure = (cause: string) => ['unknown', 'noPeriod'].includes(cause);

/**
 * After a direct change, FSRH asks for no condoms at all and SPR does in mid-cycle. We ask for them,
 * but don't call her unprotected.
 */
export const mayProtect = (cause: string) => isUnsure(cause) || cause === 'changed';

/** Why she needs condoms at the start, and the cases in which she doesn't. */
export function explainStarts(
  usedBefore: string,
  days = START_WITH_PERIOD_DAYS,
): Record<StartCause, Steps> {
  const withPeriod = `protected if you began within ${days} days of your period's start. Spotting doesn't count, nor does bleeding after you stop hormones.`;
  return {
    unknown: steps(`You are already protected if ${usedBefore}.`, `You are also ${withPeriod}`),
    noPeriod: steps(`You are already ${withPeriod}`, EMERGENCY),
    changed: 'You have changed your method, and the new one needs this time to take over.',
    began: steps('Your protection is still building up.', EMERGENCY),
  };
}

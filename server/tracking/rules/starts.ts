/**
 * The start of a method: whether it protects at once, and if not, why.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */

import { type Day, midnight } from '../../time/days';
import { type Dose, protectedUntil, protectionByDoses } from '../protectionByDoses';
import { EMERGENCY, emergencyStepIn, waitsOf } from './emergency';
import { METHODS, type MethodKey } from './methods';
import {
  type Earlier,
  type Injection,
  isBreak,
  isDose,
  isMissed,
  type MethodDay,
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
const wearsOffIn = (method: MethodKey) =>
  method === 'INJECTION' ? INJECTION_WEARS_OFF_DAYS : RESTART_AFTER_DAYS;
/** ACOG: the next period can come from this day of the cycle on. It may just not be logged yet. */
const KNOWN_CYCLE_DAYS = 21;

export type PastUse = {
  method: MethodKey;
  isHormonal: boolean;
  /** The day on which she changed to something else. */
  until: Day;
  days: MethodDay[];
  doses?: Dose[];
  /** The advice at its end. */
  advice?: string[];
  injection?: Injection;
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
      ...hormonal.map(({ method, until }) => until + 1 + wearsOffIn(method)),
    ),
    injection: last?.injection,
    emergency: last && emergencyAfter(last),
    doses: uses.flatMap(({ doses = [] }) => doses),
    hormoneDays: hormonal.flatMap(({ method, days }) => days.map((day) => ({ ...day, method }))),
  };
}

const isNearPeriod = (day: Day, { periodStarts, earlier }: Usage, within: number) =>
  periodStarts.some(
    (first) => first >= earlier.periodsReturnOn && day >= first && day - first < within,
  );

/** Whether her hormones wait for an emergency pill on that day, or did until so many days before. */
const hasWaited = (day: Day, usage: Usage, within = 1) =>
  waitsOf(usage).some(({ from, until }) => from <= day && day <= until + within);

/**
 * Whether a start protects at once because a period has just begun, by her logs or by her own word.
 * Bleeding on hormones, or soon after them, is no period.
 */
export const isWithPeriod = (
  day: Day,
  usage: Usage,
  isFirstDay = false,
  within = START_WITH_PERIOD_DAYS,
) =>
  !hasWaited(day, usage) &&
  ((isFirstDay && day >= usage.earlier.periodsReturnOn) || isNearPeriod(day, usage, within));

/** How many days after its last one a dose keeps the protection. One day without the combined pill does no harm. */
const nextDoseDays = (method: MethodKey) => (method === 'THE_PILL' ? 2 : 1);

const hadHormones = ({ method, mark }: Earlier['hormoneDays'][number]) =>
  isDose(mark) || (!METHODS[method].pattern && mark !== 'REMOVED');

/** The last day on which hormones were taken or in place, if a start on `day` is in time for them. */
function lastDoseInTime(day: Day, past: Earlier['hormoneDays']) {
  const before = past.filter((one) => one.day < day);
  const index = before.findLastIndex(hadHormones);
  const last = before[index];
  if (!last || before.at(-1)?.protection === 'NOT_PROTECTED') return undefined;
  const pause = isBreak(before[index + 1]?.mark) ? BREAK_DAYS : 0;
  return day <= last.day + pause + nextDoseDays(last.method) ? { ...last, pause } : undefined;
}

/**
 * The last day to start on while an earlier method still protects her. A mini-pill does so for hardly more than a day, and
 * an implant or IUD until it is taken out.
 */
export function coveredUntilStart(today: Day, usage: Usage): Day | undefined {
  const { earlier } = usage;
  const last = lastDoseInTime(today, earlier.hormoneDays);
  if (!last || last.method === 'MINI_PILL' || !METHODS[last.method].pattern) return undefined;
  if (hasWaited(today, usage, BREAK_DAYS) || last.protection !== 'PROTECTED') return undefined;
  const startBy = last.day + (last.pause ? last.pause + 1 : nextDoseDays(last.method));
  const protectedTimes = protectionByDoses(earlier.doses);
  const isProtected = protectedUntil(protectedTimes, midnight(startBy)) !== undefined;
  return today <= startBy && isProtected ? startBy : undefined;
}

/**
 * How many pills she has missed if she goes on with the same method, after changing or switching off the tracker in
 * between; undefined if she begins it.
 */
export function missedBefore(day: Day, usage: Usage) {
  const { method, earlier } = usage;
  const own = earlier.hormoneDays.filter((past) => past.method === method);
  const last = lastDoseInTime(day, own);
  if (hasWaited(day, usage, BREAK_DAYS) || last?.protection !== 'PROTECTED') return undefined;
  return Math.max(0, day - last.day - last.pause - 1);
}

/** How many doses she has taken since the last missed one, with an earlier method. */
export function dosesSinceMiss(day: Day, { earlier }: Usage) {
  const past = earlier.hormoneDays.filter((one) => one.day < day);
  const missed = past.findLastIndex(({ mark }) => isMissed(mark));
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
  const { earlier } = usage;
  const { isKnown, periodsReturnOn } = earlier;
  if (hasWaited(day, usage)) return 'began';
  if (lastDoseInTime(day, earlier.hormoneDays)) return 'changed';
  if (!isKnown) return 'unknown';
  const past = earlier.hormoneDays.filter((one) => one.day < day);
  if (day < periodsReturnOn && past.length === 0) return 'unknown';
  // She may have stopped long before she told us.
  if (past.some((one) => hadHormones(one) && day - one.day <= wearsOffIn(one.method)))
    return 'began';
  return causeAfterNoHormones(day, usage);
}

/** The same if she begins her method again, after so long that bleeding is a period. */
export const restartCauseOn = (day: Day, usage: Usage): StartCause =>
  hasWaited(day, usage) || day < usage.earlier.periodsReturnOn
    ? 'began'
    : causeAfterNoHormones(day, usage);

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

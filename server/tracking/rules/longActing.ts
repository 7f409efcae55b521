/**
 * What protects by itself for weeks or years: injection, implant and IUD.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */

import { addMonths, type Day, dayOf, type Hours } from '../../time/days';
import { adviseLongActing, nothingPlaced } from './longActingAdvice';
import type { ActivityCode } from './methods';
import {
  type Assessment,
  isCorrected,
  isNearPeriod,
  type MethodDay,
  toldFor,
  type Usage,
} from './usage';

/** Days before the end of an implant or IUD on which she is told to have it replaced. */
const REMINDED_BEFORE = 14;
/** SPR: hormones need seven days unless begun close to a period; copper protects at once. */
const BUILDS_UP = 7;
/** SPR: an injection or hormonal IUD begun within seven days of a period's first day protects at once. */
const START_WITH_PERIOD_DAYS = 7;

/** SPR: an injection of the usual kind is given every 13 weeks and holds up to 2 weeks longer. */
const INJECTION = { weeks: 13, graceDays: 14 };
/** WHO: a monthly injection holds up to 7 days longer. */
const MONTHLY_GRACE_DAYS = 7;

/** SPR and FSRH: no product of its kind is known to protect for more years. */
const MOST_YEARS = { implant: 5, hormonalIud: 8, copperIud: 12 };

export type LongActing = 'INJECTION' | 'IMPLANT' | 'IUD';

/** How its beginning and its end are logged. */
const LOGS: Record<LongActing, { placed: ActivityCode; removed?: ActivityCode }> = {
  INJECTION: { placed: 'ACTIVITY_LOG_NEW_INJECTION' },
  IMPLANT: { placed: 'ACTIVITY_LOG_NEW_IMPLANT', removed: 'ACTIVITY_LOG_REMOVED_IMPLANT' },
  IUD: { placed: 'ACTIVITY_LOG_IUD_INSERTED', removed: 'ACTIVITY_LOG_IUD_REMOVED' },
};

/** One injection, implant or IUD, and how long it protects. */
export type Placed = {
  on: Day;
  protectsFrom: Day;
  /** From this day on she is told that it runs out. */
  remindFrom: Day;
  /** The first day without protection. */
  endsOn: Day;
  removedOn?: Day;
  isTold: boolean;
  isCopper: boolean;
};

/** How long it holds. Nothing holds longer than the longest of its kind, whatever was answered. */
function spanOf(kind: LongActing, on: Day, months: number, isCopper: boolean) {
  if (kind !== 'INJECTION') {
    const years =
      MOST_YEARS[kind === 'IMPLANT' ? 'implant' : isCopper ? 'copperIud' : 'hormonalIud'];
    const endsOn = addMonths(on, Math.min(months, years * 12));
    return { remindFrom: endsOn - REMINDED_BEFORE, endsOn };
  }
  const weeks = Math.min(INJECTION.weeks, Math.floor((months * 13) / 3));
  const grace = weeks < 8 ? MONTHLY_GRACE_DAYS : INJECTION.graceDays;
  const due = on + weeks * 7;
  return { remindFrom: due, endsOn: due + grace + 1 };
}

type Event = {
  day: Day;
  at: Hours;
  /** How long what was given or put in lasts; without it something was removed. */
  months?: number;
  isHormonal: boolean;
  isTold: boolean;
  withPeriod: boolean;
};

/** What she told and logged, in the order of the days. */
function eventsOf(usage: Usage, kind: LongActing): Event[] {
  const { placed, removed } = LOGS[kind];
  const told = usage.told.flatMap((now, index): Event[] => {
    const { at, start, months, isHormonal } = now;
    const before = usage.told[index - 1];
    const isNews =
      start !== before?.start || months !== before?.months || isHormonal !== before?.isHormonal;
    return start !== undefined && isNews && !isCorrected(usage.told, index)
      ? [{ day: start, at, months, isHormonal, isTold: true, withPeriod: false }]
      : [];
  });
  const logged = usage.logs
    .filter(({ value }) => value === placed || value === removed)
    .map(({ at, value, months, isFirstDayPeriod }): Event => {
      const day = dayOf(at);
      const usual = toldFor(usage, day + 1);
      return {
        day,
        at,
        months: value === placed ? months || usual.months : undefined,
        isHormonal: usual.isHormonal,
        isTold: false,
        withPeriod: isFirstDayPeriod,
      };
    });
  return [...told, ...logged].sort((one, two) => one.day - two.day || one.at - two.at);
}

function placedOf(usage: Usage, kind: LongActing): Placed[] {
  const all: Placed[] = [];
  for (const { day, months, isHormonal, isTold, withPeriod } of eventsOf(usage, kind)) {
    const before = all.at(-1);
    if (months === undefined) {
      if (before) before.removedOn ??= day;
      continue;
    }
    const isCopper = kind === 'IUD' && !isHormonal;
    const within = kind === 'IMPLANT' ? undefined : START_WITH_PERIOD_DAYS;
    const isAtOnce = isCopper || withPeriod || isNearPeriod(day, usage, within);
    const isInTime =
      before !== undefined && day < before.endsOn && day <= (before.removedOn ?? day);
    // SPR: hormones that follow copper have to build up like any others.
    const goesOn = isInTime && (isCopper || !before.isCopper);
    all.push({
      on: day,
      protectsFrom: goesOn ? before.protectsFrom : day + (isAtOnce ? 0 : BUILDS_UP),
      isTold,
      isCopper,
      ...spanOf(kind, day, months, isCopper),
    });
  }
  return all;
}

function protectionOn(day: Day, placed: Placed): MethodDay['protection'] {
  if (day >= placed.endsOn || day >= (placed.removedOn ?? Number.POSITIVE_INFINITY)) {
    return 'NOT_PROTECTED';
  }
  if (day < placed.protectsFrom) return placed.isTold ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  return day >= placed.remindFrom ? 'PROTECTION_AFFECTED' : 'PROTECTED';
}

export function assessLongActing(usage: Usage, now: Hours): Assessment {
  const { method } = usage;
  const kind = method === 'INJECTION' || method === 'IMPLANT' ? method : 'IUD';
  const today = dayOf(now);
  const all = placedOf(usage, kind).filter(({ on }) => on <= today);
  const current = all.at(-1);
  if (!current) return { days: [], verdict: nothingPlaced(kind) };

  const days: MethodDay[] = [];
  for (let day = all[0]?.on ?? today; day <= today; day++) {
    const placed = all.findLast(({ on }) => on <= day) ?? current;
    days.push({
      day,
      protection: protectionOn(day, placed),
      mark: day === placed.on ? 'NEW_PACK' : day === placed.removedOn ? 'REMOVED' : undefined,
    });
  }
  const due = kind === 'INJECTION' ? current.remindFrom : current.endsOn;
  return {
    days,
    planFor: (day) => (day === due && current.removedOn === undefined ? 'DUE' : undefined),
    verdict: {
      ...adviseLongActing(today, current, kind),
      protection: protectionOn(today, current),
    },
    progress:
      current.removedOn === undefined
        ? { days: Math.min(today - current.on + 1, due - current.on), totalDays: due - current.on }
        : undefined,
  };
}

/**
 * Long-acting methods: injection, implant and IUD.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */

import { weeksOfInjection } from '#/constants/methods';
import { addMonths, type Day, dayOf, type Hours, midnight } from '../../time/days';
import { type Dose, protectionByDoses } from '../protectionByDoses';
import type { ActivityCode } from './methods';
import {
  causeAfterNoHormones,
  INJECTION_WEARS_OFF_DAYS,
  isWithPeriod,
  RESTART_AFTER_DAYS,
  type StartCause,
  startCauseOn,
} from './starts';
import { removedAt, settingsOn, type Usage } from './usage';

/** The replacement reminder starts this many days before an implant or IUD expires. */
const REMINDER_DAYS = 14;
/** SPR: an injection or hormonal IUD begun within seven days of a period's first day protects at once. */
export const START_WITH_PERIOD_DAYS = { INJECTION: 7, IUD: 7, IMPLANT: 5 };

/** SPR: the usual injection is given every 13 weeks and protects up to 2 weeks longer. */
const INJECTION = { weeks: 13, graceDays: 14 };
/** WHO: a monthly injection protects up to 7 days longer. */
const MONTHLY_GRACE_DAYS = 7;

/** The longest use that studies support at any age, whatever the product. */
const MAX_YEARS = { implant: 5, hormonalIud: 8, copperIud: 12 };

export type LongActing = 'INJECTION' | 'IMPLANT' | 'IUD';

/** The logs for insertion and removal. */
const LOGS: Record<LongActing, { placed: ActivityCode; removed?: ActivityCode }> = {
  INJECTION: { placed: 'ACTIVITY_LOG_NEW_INJECTION' },
  IMPLANT: { placed: 'ACTIVITY_LOG_NEW_IMPLANT', removed: 'ACTIVITY_LOG_REMOVED_IMPLANT' },
  IUD: { placed: 'ACTIVITY_LOG_IUD_INSERTED', removed: 'ACTIVITY_LOG_IUD_REMOVED' },
};

/** The logs of an insertion or injection, and of a removal, whatever the method. */
export const PLACED = Object.values(LOGS).map(({ placed }) => placed);
export const REMOVED = Object.values(LOGS).flatMap(({ removed }) => removed ?? []);

/** One injection, implant or IUD, and how long it protects. */
export type Placed = {
  on: Day;
  protectsFrom: Day;
  /** The first day of the expiry reminder. */
  remindFrom: Day;
  /** The first day without protection. */
  endsOn: Day;
  removedOn?: Day;
  isEntered: boolean;
  /** Why it doesn't protect at once: 'gap' if the one before had run out or was removed. */
  cause: StartCause | 'gap';
  isCopper: boolean;
  withPeriod: boolean;
  /** How long it lasts by her settings or its log. */
  months: number;
};

/** Each until the next one, its removal or its end. */
export const placedDoses = (all: Omit<Placed, 'protectsFrom' | 'cause'>[], kind: LongActing) =>
  all.map(({ on, endsOn, removedOn = endsOn, isCopper, withPeriod }, index): Dose => {
    const until = Math.min(endsOn, removedOn, all[index + 1]?.on ?? endsOn);
    const method = isCopper ? 'COPPER_IUD' : kind;
    return { method, from: midnight(on), until: midnight(until), withPeriod };
  });

/** The reminder and end days. The entered duration is capped at the maximum for its kind. */
function spanOf(kind: LongActing, { day: on, months = 0, weeks }: Event, isCopper: boolean) {
  if (kind !== 'INJECTION') {
    const years =
      MAX_YEARS[kind === 'IMPLANT' ? 'implant' : isCopper ? 'copperIud' : 'hormonalIud'];
    const endsOn = addMonths(on, Math.min(Math.floor(months), years * 12));
    return { remindFrom: endsOn - REMINDER_DAYS, endsOn };
  }
  const interval = Math.min(INJECTION.weeks, weeks ?? weeksOfInjection(months));
  const grace = interval < 8 ? MONTHLY_GRACE_DAYS : INJECTION.graceDays;
  const due = on + interval * 7;
  return { remindFrom: due, endsOn: due + grace + 1 };
}

type Event = {
  day: Day;
  at: Hours;
  /** How long it lasts; absent for a removal. */
  months?: number;
  /** The same for an injection that she has logged with its weeks. */
  weeks?: number;
  isHormonal: boolean;
  isEntered: boolean;
  withPeriod: boolean;
  isNewOne?: boolean;
};

/** Insertions and removals from settings and logs, in order. */
function eventsOf(usage: Usage, kind: LongActing): Event[] {
  const { placed, removed } = LOGS[kind];
  const entered = usage.settings.flatMap((saved, index): Event[] => {
    const { at, start, months, isHormonal } = saved;
    const before = usage.settings[index - 1];
    const isChanged =
      start !== before?.start || months !== before?.months || isHormonal !== before?.isHormonal;
    return start !== undefined && isChanged
      ? [{ day: start, at, months, isHormonal, isEntered: true, withPeriod: false }]
      : [];
  });
  const placedAt = usage.logs.filter(({ value }) => value === placed).map(({ at }) => at);
  const logged = usage.logs
    .filter(({ value }) => value === placed || value === removed)
    .map(({ value, months, isFirstDayPeriod, isNewOne, ...log }): Event => {
      const at = value === placed ? log.at : removedAt({ ...log, isNewOne }, placedAt);
      const day = dayOf(at);
      const usual = settingsOn(usage, day + 1);
      return {
        day,
        at,
        months: value === placed ? months || usual.months : undefined,
        // The log sheet counts four weeks as a month.
        weeks: months ? months * 4 : undefined,
        isHormonal: usual.isHormonal,
        isEntered: false,
        withPeriod: isFirstDayPeriod,
        isNewOne,
      };
    });
  return [...entered, ...logged].sort((a, b) => a.day - b.day || a.at - b.at);
}

/** The first day on which bleeding is a period again. Never, while old hormones are still in place. */
function periodsReturnOn(before: Placed | undefined, kind: LongActing): Day {
  if (!before || before.isCopper) return Number.NEGATIVE_INFINITY;
  if (kind === 'INJECTION') return before.endsOn + INJECTION_WEARS_OFF_DAYS;
  return (before.removedOn ?? Number.POSITIVE_INFINITY) + RESTART_AFTER_DAYS;
}

function causeOf(day: Day, before: Placed | undefined, isEntered: boolean, usage: Usage) {
  if (!before) return startCauseOn(day, usage);
  if (before.isCopper) return causeAfterNoHormones(day, usage);
  // An entered date may follow one that she never logged.
  return isEntered ? 'unknown' : 'gap';
}

export function placedOf(usage: Usage, kind: LongActing): Placed[] {
  const all: Placed[] = [];
  for (const event of eventsOf(usage, kind)) {
    const { day, months, isHormonal, isEntered, withPeriod, isNewOne } = event;
    const before = all.at(-1);
    if (months === undefined) {
      // The log sheet shows "inserted" before "removed", so a change may be logged in that order.
      const old = all.at(-2);
      const isChange = before?.on === day && old && old.on < day && old.removedOn === undefined;
      const isOld = isNewOne === undefined ? isChange : before?.on === day && !isNewOne;
      const removed = isOld ? old : before;
      if (removed) removed.removedOn ??= day;
      continue;
    }
    const isCopper = kind === 'IUD' && !isHormonal;
    const isPeriod = isWithPeriod(day, usage, withPeriod, START_WITH_PERIOD_DAYS[kind]);
    const placed = {
      on: day,
      isEntered,
      isCopper,
      withPeriod: isPeriod && day >= periodsReturnOn(before, kind),
      months,
      ...spanOf(kind, event, isCopper),
    };
    const protectedTimes = protectionByDoses(placedDoses([...all, placed], kind));
    const protectsFrom = dayOf(protectedTimes.at(-1)?.from ?? Number.POSITIVE_INFINITY);
    const isContinuous = protectsFrom === before?.protectsFrom;
    const cause = isContinuous ? before.cause : causeOf(day, before, isEntered, usage);
    all.push({ ...placed, protectsFrom, cause });
  }
  return all;
}

/** Assigns pill logs to their days and packs. */

import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours, MINUTE, midnight } from '../../time/days';
import type { Pattern } from './methods';
import { BREAK_DAYS, isWithPeriod } from './starts';
import {
  hasTime,
  isNewStart,
  type MethodLog,
  type Settings,
  settingsOn,
  type Usage,
  usualTimeOn,
} from './usage';
import { isVomited, sickDaysOf, vomitingLogs } from './vomiting';

/** A pill taken after midnight counts for the day before, up to this long after it was due. */
const AFTER_MIDNIGHT_LIMIT: Hours = 6;

/** FSRH: after 21 pills in a row she may have a break at any time. */
const PILLS_BEFORE_PAUSE = 21;
/** SPR: fewer pills than this between two breaks don't keep the protection. */
const PILLS_BEFORE_BREAK = 7;

type PackStart = {
  day: Day;
  pattern: Pattern;
  withPeriod: boolean;
  /** Derived from the end of the pack before; a new pack that she logs replaces it. */
  isPlanned?: boolean;
  /** Days with pills after the pack's own, instead of the break. */
  extra?: number;
};

export type PackDay = {
  need: 'pill' | 'placebo' | 'break';
  /** The day of the pack, from 1. */
  number: number;
  start: PackStart;
};

export const lengthOf = ({ active, off }: Pattern) => active + off;

/** A day's place in its pack. When a pack ends, the next starts automatically. */
export function packDayAfter(start: PackStart, day: Day): PackDay {
  const place = (day - start.day) % lengthOf(start.pattern);
  const need = place < start.pattern.active ? 'pill' : (start.pattern.offIs ?? 'break');
  return { need, number: place + 1, start };
}

/** Whether she may be going on without a break: on the last day with an extra pill, and on the next. */
export const mayGoOn = ({ number, start }: PackDay) =>
  (start.extra ?? 0) > 1 && start.pattern.off > 0 && [0, 1].includes(number - start.pattern.active);

export function readPills(usage: Usage, today: Day) {
  /** Oldest first. */
  let starts: PackStart[] = [];
  /** When the pill of a day was taken. */
  const taken = new Map<Day, Hours>();
  const clockShifts = new Map<Day, Hours>();
  const vomited: { day: Day; at: Hours }[] = [];

  const pills = usage.logs.filter(({ value }) => value === 'ACTIVITY_LOG_PILL_TAKEN');
  const sickAt = vomitingLogs(usage).map(({ at }) => at);
  const loggedDays = new Set(pills.map(({ at }) => dayOf(at)));
  const setUpAt = usage.settings[0].at;
  const usualAt = (day: Day) => midnight(day) + usualTimeOn(usage, day);

  function packDayOn(day: Day): PackDay | undefined {
    const start = starts.findLast((candidate) => candidate.day <= day);
    return start && packDayAfter(start, day);
  }

  /** Whether she set up the app after that day's pill was due: she may have taken it before. */
  const isUnanswered = (day: Day) =>
    dayOf(setUpAt) === day && usualAt(day) < setUpAt && !taken.has(day) && !usage.isAnswered?.(day);

  const isPending = (day: Day) =>
    packDayOn(day)?.need === 'pill' && !taken.has(day) && !isUnanswered(day);

  /**
   * Whether a day without a pill may belong to a break that she has begun in place of a pill. With placebo pills
   * she may go on in their old order, so there it never does.
   */
  function mayPause(day: Day) {
    const { off = 0, offIs } = packDayOn(day)?.start.pattern ?? {};
    if (usage.method !== 'THE_PILL' || offIs === 'placebo') return false;
    // In a pack with a break of its own, one day without is a missed pill, unless the next begins a new pack.
    const isOneDay = taken.has(day - 1) && taken.has(day + 1);
    if (off > 0 && isOneDay && packDayOn(day + 1)?.number !== 1) return false;
    const last = range(day - BREAK_DAYS, day).findLast((past) => taken.has(past)) ?? day;
    return (
      packDayOn(last + 1)?.need === 'pill' &&
      range(last - PILLS_BEFORE_PAUSE + 1, last + 1).every((past) => taken.has(past))
    );
  }

  /** After two days without a pill, she comes back from a break and has none to make up. */
  const isAfterPause = (day: Day) =>
    !taken.has(day - 1) && !taken.has(day - 2) && mayPause(day - 1);

  /**
   * Until she takes another pill, such a break takes the place of the pack's own, and the next pack is due
   * after seven days.
   */
  function planAfterPause(last: Day) {
    const pack = packDayOn(last);
    const { pattern } = settingsOn(usage, today + 1);
    if (!pack || pattern.off === 0 || !mayPause(last + 1)) return;
    const first = last - pack.number + 1;
    const end = last + BREAK_DAYS + 1;
    const active = Math.max(pack.start.pattern.active, end - first);
    starts = [
      ...starts.filter((start) => start.day < first),
      { ...pack.start, day: first, pattern: { ...pack.start.pattern, active } },
      { day: end, pattern, withPeriod: false, isPlanned: true },
    ];
  }

  /** If she goes on with the same pack, its own break may come too soon. Then the next pack follows at once. */
  function goOnAfterPause(day: Day) {
    const pack = packDayOn(day);
    if (pack?.need !== 'pill' || !isAfterPause(day)) return;
    const { active, off } = pack.start.pattern;
    if (off === 0 || active - pack.number + 1 >= PILLS_BEFORE_BREAK) return;
    const first = day - pack.number + 1;
    const { pattern } = settingsOn(usage, day + 1);
    starts = [
      ...starts.filter((start) => start.day < first),
      { ...pack.start, day: first, pattern: { active, off: 0 } },
      { day: first + active, pattern, withPeriod: false, isPlanned: true },
    ];
  }

  /**
   * The day that a logged pill counts for. Until today's usual time that is yesterday, if yesterday's
   * pill is still pending: the status ring asks for it, and then for today's.
   */
  function dueDayOf({ at, isNewPack, day: loggedFor = dayOf(at) }: MethodLog): Day | undefined {
    const day = dayOf(at);
    if (!hasTime({ at })) return day;
    if (isNewPack || starts.length === 0) {
      const isAfterMidnight = at < usualAt(loggedFor - 1) + AFTER_MIDNIGHT_LIMIT;
      return isAfterMidnight && !taken.has(loggedFor - 1) ? loggedFor - 1 : loggedFor;
    }
    if (taken.has(day)) {
      if (isPending(day - 1)) return day - 1;
      return usualAt(day + 1) - at < AFTER_MIDNIGHT_LIMIT ? day + 1 : undefined;
    }
    if (isUnanswered(day - 1) && at - usualAt(day - 1) < AFTER_MIDNIGHT_LIMIT) return day - 1;
    if (!isPending(day - 1) || isAfterPause(day)) return day;
    return usualAt(day) - at > MINUTE || packDayOn(day)?.need === 'break' ? day - 1 : day;
  }

  const isNearUsualTime = (at: Hours) => usualAt(dayOf(at)) - at < AFTER_MIDNIGHT_LIMIT;

  /**
   * A pill that was taken shortly before its usual time, or on the first day of the break, may have made up
   * for the day before. If only one pill a day follows, it was that day's own. Otherwise every later pill
   * would count a day late as well.
   */
  function endMakingUp({ at, isNewPack }: MethodLog) {
    const yesterday = dayOf(at) - 1;
    const madeUp = yesterday - 1;
    const last = taken.get(madeUp);
    if (last === undefined || dayOf(last) !== yesterday || taken.has(yesterday + 1)) return;
    const isOwnPill = isPending(yesterday) && isNearUsualTime(last) && isNearUsualTime(at);
    const hasNoBreak = packDayOn(yesterday)?.need === 'break' && !isNewPack;
    if (!isOwnPill && !hasNoBreak) return;
    extendPack(yesterday);
    taken.set(yesterday, last);
    clockShifts.set(yesterday, clockShifts.get(madeUp) ?? 0);
    // After an earlier miss, it came in time to keep the protection, and still does.
    if (!isPending(madeUp - 1)) taken.delete(madeUp);
  }

  /**
   * A pill on the first day of the break belongs to the old pack, so the break begins a day later. After as
   * many pills as the break has days, the next pack begins as planned.
   */
  function extendPack(day: Day) {
    const pack = packDayOn(day);
    if (pack?.need !== 'break' || pack.number !== pack.start.pattern.active + 1) return;
    const { pattern, withPeriod } = pack.start;
    const usual = settingsOn(usage, day + 1).pattern;
    const first = day - pack.number + 1;
    const began = range(first, day).find((past) => taken.has(past)) ?? day;
    const extra = day - began + 1 - usual.active;
    const off = extra < pattern.off ? pattern.off : 0;
    const longer = { ...pattern, active: pattern.active + 1, off };
    starts = [
      ...starts.filter((start) => start.day < first),
      {
        day: first,
        pattern: longer,
        withPeriod: withPeriod && first === pack.start.day,
        extra,
      },
      { day: first + lengthOf(longer), pattern: usual, withPeriod: false, isPlanned: true },
    ];
  }

  function add(log: MethodLog) {
    endMakingUp(log);
    const day = dueDayOf(log);
    if (day === undefined) return;
    const takenAt = hasTime(log) ? log.at : usualAt(day);
    if (log.isNewPack || starts.length === 0) {
      const { pattern } = settingsOn(usage, day + 1);
      const withPeriod = isWithPeriod(day, usage, log.isFirstDayPeriod);
      const others = starts.filter(
        (start) => start.day !== day && !(start.isPlanned && start.day > day),
      );
      starts = [...others, { day, pattern, withPeriod }].sort((a, b) => a.day - b.day);
    }
    // A vomited pill still starts its pack.
    if (isVomited(takenAt, sickAt)) {
      vomited.push({ day, at: takenAt });
      return;
    }
    extendPack(day);
    goOnAfterPause(day);
    taken.set(day, takenAt);
    clockShifts.set(day, log.clockShift);
  }

  /** A pack that she says began on a day had its first pill then. */
  const isMissed = (day: Day) =>
    usage.isAnswered?.(day) && !usage.settings.some(({ start }) => start === day);

  function applySettings({ at, start, pattern, clockShift }: Settings) {
    const today = dayOf(at);
    if (start === undefined || start > today) return;
    // An entered start date replaces every pack start after it.
    const before = starts.filter(({ day }) => day < start);
    starts = [...before, { day: start, pattern, withPeriod: isWithPeriod(start, usage) }];
    // With no logs for this pack, assume that all pills were taken, as the set-up calendar showed.
    if ([...taken.keys()].some((day) => day >= start)) return;
    for (const day of range(start, today)) {
      if (packDayOn(day)?.need !== 'pill' || loggedDays.has(day) || isMissed(day)) continue;
      taken.set(day, usualAt(day));
      clockShifts.set(day, clockShift);
    }
  }

  usage.settings.forEach((saved, index) => {
    if (isNewStart(usage.settings, index)) applySettings(saved);
    const next = usage.settings[index + 1]?.at ?? Number.POSITIVE_INFINITY;
    const from = index === 0 ? Number.NEGATIVE_INFINITY : saved.at;
    for (const log of pills) if (log.at >= from && log.at < next) add(log);
  });

  const lastTaken = Math.max(...taken.keys());
  if (today > lastTaken + 1) planAfterPause(lastTaken);

  /** When a day's pill is due counted from an earlier one: after 24 real hours a day, on that day's clock. */
  function dueAfterPill(last: Day, day: Day): Hours {
    const travelled = (clockShifts.get(last) ?? 0) - (clockShifts.get(day) ?? 0);
    return (taken.get(last) ?? Number.POSITIVE_INFINITY) + travelled + midnight(day - last);
  }

  const sickDays = sickDaysOf(usage, vomited, (day) => packDayOn(day)?.need === 'pill');
  const wasVomited = (day: Day) => vomited.some((pill) => pill.day === day);
  /** The day on which a pill was taken, which is the next one for a pill that was made up then. */
  function takenOn(day: Day) {
    const at = taken.get(day) ?? usualAt(day);
    return at < usualAt(day) + AFTER_MIDNIGHT_LIMIT ? day : dayOf(at);
  }
  return {
    first: starts[0],
    taken,
    sickDays,
    wasVomited,
    mayPause,
    isUnanswered,
    takenOn,
    usualAt,
    dueAfterPill,
    packDayOn,
  };
}

export type Pills = ReturnType<typeof readPills>;

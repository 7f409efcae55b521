/**
 * Converts a method's stored settings and logs to local days and hours, allowing for travel.
 *
 * A traveller either keeps her home rhythm, or takes her pill at the usual time on the local clock.
 * In the first case everything is read on her current clock, so real intervals are kept and the
 * entered start moves with the logs. In the second, everything keeps the clock it was logged on.
 */

import { isPill } from '#/constants/methods';
import { DAY, type Day, dayOf, type Hours, midnight, toDay } from '../time/days';
import { clockTime } from '../time/zones';
import { METHODS, type MethodKey, PATTERNS, type Pattern } from './rules/methods';
import { PLACED, REMOVED } from './rules/placements';
import {
  applyCorrections,
  hasTime,
  type MethodLog,
  type Settings,
  type Usage,
} from './rules/usage';
import type { ActivityLog, MethodUse } from './tables';

const DEFAULT_USUAL_TIME: Hours = 8;
/** Flying this far west, her usual time comes twice on one date. */
const REPEATS_DATE_FROM: Hours = 6;
/** Flying over the date line to clocks this far ahead, her usual time never comes on one date. */
const SKIPS_DATE_FROM: Hours = 12;
/** One object for all settings, so that none seems to change the pattern. */
const NO_PACK: Pattern = { active: 28, off: 0 };
const DEFAULT_MONTHS: Partial<Record<MethodKey, number>> = { IUD: 36, IMPLANT: 36 };

const EVENTS = [...PLACED, ...REMOVED];

/** `awaySince` is when she had changed to something else, before she went on with this method. */
type Use = MethodUse & { awaySince?: string };
/** The consecutive settings of one method, oldest first. */
export type Uses = [Use, ...Use[]];

/** How far a zone's clock is ahead of the one at home, in whole quarters of an hour. */
const aheadOf = (home: string, zone: string, instant: Date | string): Hours =>
  Math.round((clockTime(instant, zone) - clockTime(instant, home)) * 4) / 4;

/** Her usual time of day at home, read on another zone's clock of that moment. */
function usualTimeIn(zone: string, home: string, { dailyAt }: MethodUse, instant: Date | string) {
  if (!dailyAt) return DEFAULT_USUAL_TIME;
  return (clockTime(dailyAt, home) + aheadOf(home, zone, instant)) % 24;
}

/** A time that has become exactly midnight by travel would read as a day alone. */
const keepTime = (at: Hours) => (hasTime({ at }) ? at : at + 1 / 3600);

/** How far apart two times of day are. */
function hoursApart(a: Hours, b: Hours) {
  const apart = Math.abs(a - b) % 24;
  return Math.min(apart, 24 - apart);
}

export function localCourse(
  uses: Uses,
  logs: ActivityLog[],
  zone: string,
  now: Date,
  /** With the settings that she has taken back. */
  allUses: MethodUse[] = uses,
): Pick<Usage, 'settings' | 'logs'> & {
  dateOf: (day: Day) => Day;
  askedAs: (day: Day) => Day[];
} {
  const [{ method }] = uses;
  const zoneOf = (record: MethodUse | ActivityLog) => record.zone ?? zone;
  /** Later settings repeat the answers that she didn't change. */
  const originOf = (use: MethodUse, answer: 'startDate' | 'dailyAt', among: MethodUse[] = uses) =>
    among.find((other) => other[answer] === use[answer]) ?? use;
  const settingsOf = ({ activityAt }: ActivityLog) =>
    uses.findLast(({ savedAt }) => Date.parse(savedAt) <= Date.parse(activityAt)) ?? uses[0];
  const homeOf = (use: MethodUse) => zoneOf(originOf(use, 'dailyAt'));
  /** An instant on her current clock, as far ahead of home's as it is now: a change of the clocks moves no pill. */
  const onCurrentClock = (instant: string, use: Use) =>
    clockTime(instant, homeOf(use)) + aheadOf(homeOf(use), zone, now);

  /** Decided by the last pill that she took away from home. */
  function followsLocalTime() {
    // Back where she once set her usual time, home is here, though she may have set it anew while she was away. The
    // mini-pill is due 24 hours after the last one anyway.
    const setHere =
      method === 'THE_PILL' ? uses.filter((use) => aheadOf(homeOf(use), zone, now) === 0) : [];
    for (const log of logs.toSorted((a, b) => b.activityAt.localeCompare(a.activityAt))) {
      const use = setHere.findLast(({ savedAt }) => savedAt < log.activityAt) ?? settingsOf(log);
      const at = clockTime(log.activityAt, zoneOf(log));
      const atHome = clockTime(log.activityAt, homeOf(use));
      if (log.value !== 'ACTIVITY_LOG_PILL_TAKEN' || at === atHome || !hasTime({ at })) continue;
      const usualTime = usualTimeIn(homeOf(use), homeOf(use), use, log.activityAt);
      return hoursApart(at, usualTime) < hoursApart(atHome, usualTime);
    }
    return false;
  }
  // Injections, implants and IUDs have dates but no rhythm.
  const keepsOwnClocks = !METHODS[method].pattern || followsLocalTime();

  const pills = logs
    .filter((log) => log.value === 'ACTIVITY_LOG_PILL_TAKEN')
    .sort((a, b) => a.activityAt.localeCompare(b.activityAt));
  /** She may not have logged a pill since her last flight. */
  const here = { activityAt: now.toISOString(), zone };
  /** The first log after each flight by which a date came twice, or not at all, and the first date after it. */
  const flights = [...pills, here].flatMap((next, index) => {
    const before = pills[index - 1];
    if (!before || !keepsOwnClocks) return [];
    const { activityAt } = next;
    const at = clockTime(activityAt, next.zone ?? zone);
    const setBack = clockTime(activityAt, zoneOf(before)) - at;
    const date = dayOf(clockTime(before.activityAt, zoneOf(before)));
    const days = dayOf(at) - date;
    // Before she logs one there, it is due on the repeated date if the next one would be the later of the two. The
    // mini-pill is due 24 hours after the last one anyway.
    const isRepeated =
      next === here ? method === 'THE_PILL' && setBack >= DAY / 2 : setBack >= REPEATS_DATE_FROM;
    if (isRepeated && days === 0) {
      return { activityAt, date, back: 1 };
    }
    return setBack <= -SKIPS_DATE_FROM && days > 1 ? { activityAt, date: date + 2, back: -1 } : [];
  });
  /** On their own clocks, earlier days move by a day for each such date, so that every pill has a day, and no other. */
  const daysBack = (instant: string) =>
    flights
      .filter(({ activityAt }) => activityAt > instant)
      .reduce((sum, { back }) => sum + back, 0);
  /** The date of a day that was moved. */
  const dateOf = (day: Day) =>
    flights.reduceRight((moved, { date, back }) => (moved < date ? moved + back : moved), day);

  /** On the clock by which her pills are judged, so that settings and logs stay in order. */
  const timeOf = (instant: string, record: MethodUse | ActivityLog, use: Use) =>
    keepsOwnClocks
      ? clockTime(instant, zoneOf(record)) - midnight(daysBack(instant))
      : onCurrentClock(instant, use);

  /** The day on her current clock of a dose that was taken at the usual time in another zone. */
  function moveDay(day: number, use: MethodUse, from: string, instant: string) {
    if (keepsOwnClocks) return day - daysBack(instant);
    const shift = onCurrentClock(instant, use) - clockTime(instant, from);
    return dayOf(midnight(day) + usualTimeIn(from, homeOf(use), use, instant) + shift);
  }

  const dayOfLog = (log: ActivityLog) => dayOf(clockTime(log.activityAt, zoneOf(log)));

  /** "My last injection was on…" corrects what she had logged for a later day. */
  const isCorrected = (log: ActivityLog) =>
    PLACED.includes(log.value) &&
    uses.some((use) => {
      const entered = toDay(use.startDate);
      const { savedAt } = originOf(use, 'startDate');
      return entered !== undefined && entered < dayOfLog(log) && savedAt > log.updatedAt;
    });

  /**
   * She may correct the date of her current injection, implant or IUD by logging it on the right one.
   * A log from long before the date that she entered is about an earlier one.
   */
  function loggedStart(entered: Day, months: number, { savedAt }: MethodUse) {
    const savedOn = dayOf(clockTime(savedAt, zone));
    const [latest] = logs
      .filter(({ value, updatedAt }) => EVENTS.includes(value) && updatedAt > savedAt)
      .map((log) => ({ day: dayOfLog(log), value: log.value }))
      .filter(({ day }) => day > entered - (months * 30) / 2 && day < savedOn)
      .sort((a, b) => b.day - a.day);
    return latest && PLACED.includes(latest.value) ? latest.day : undefined;
  }

  /** A placebo pill in a planned break shows that her packs have those instead, until she enters another start. */
  function patternOf(use: Use): Pattern {
    const chosen = Object.entries(PATTERNS).find(([key]) => key === use.pattern);
    const pattern: Pattern = chosen?.[1] ?? METHODS[method].pattern ?? NO_PACK;
    const { savedAt } = originOf(use, 'startDate');
    const hasPlacebo = logs.some((log) => log.isPlacebo && log.updatedAt > savedAt);
    return pattern.offIs === 'break' && hasPlacebo ? PATTERNS.DAYS_28_PLACEBO_7 : pattern;
  }

  function toSettings(use: Use): Settings {
    const months = use.duration ?? DEFAULT_MONTHS[method] ?? 1;
    const entered = toDay(use.startDate);
    const first = originOf(use, 'startDate');
    const isNow = entered === dayOf(clockTime(first.savedAt, zoneOf(first)));
    // After a mistake, she may enter her past start again.
    const origin = isNow ? first : originOf(use, 'startDate', allUses);
    const start = entered && (loggedStart(entered, months, origin) ?? entered);
    const at = timeOf(use.savedAt, use, use);
    return {
      at,
      clockShift: onCurrentClock(use.savedAt, use) - at,
      awayFrom: use.awaySince ? dayOf(clockTime(use.awaySince, zone)) : undefined,
      start: start && moveDay(start, origin, zoneOf(origin), origin.savedAt),
      pattern: patternOf(use),
      usualTime: usualTimeIn(keepsOwnClocks ? homeOf(use) : zone, homeOf(use), use, now),
      months,
      isHormonal: use.isHormonal,
    };
  }

  function toLog(log: ActivityLog): MethodLog {
    const { activityAt, value, isNewPack, isNewOne, isPlacebo, isFirstDayPeriod, duration } = log;
    const own = clockTime(activityAt, zoneOf(log));
    const use = settingsOf(log);
    const timed = timeOf(activityAt, log, use);
    const day = moveDay(dayOf(own), use, zoneOf(log), activityAt);
    return {
      at: hasTime({ at: own }) ? keepTime(timed) : midnight(day),
      day,
      value,
      isNewPack,
      isNewOne: isNewOne ?? undefined,
      isPlacebo,
      isFirstDayPeriod: isFirstDayPeriod === 1,
      months: duration,
      clockShift: onCurrentClock(activityAt, use) - timed,
    };
  }

  const localLogs = logs
    .filter((log) => !isCorrected(log))
    .map(toLog)
    .sort((a, b) => a.at - b.at);

  /** Whoever changes only the pattern does so for the pack that she is in, not for those before it. */
  function keepPastPacks(settings: Settings, index: number, all: Settings[]): Settings {
    const { start, pattern } = all[index - 1] ?? settings;
    if (start === undefined || start !== settings.start || pattern === settings.pattern) {
      return settings;
    }
    const [dose] = METHODS[method].logs;
    const doses = localLogs.filter(({ value, at }) => value === dose && at < settings.at);
    const begunOn = doses.reduce((begun, { at, day = dayOf(at), isNewPack }) => {
      // A patch or ring begins the next cycle up to a day before it is due, or however late it is.
      const isNext = !isPill(method) && day - begun >= pattern.active - 1;
      return isNewPack || isNext ? Math.max(begun, day) : begun;
    }, start);
    // Without logs, she began each pack as planned until the set-up.
    const usedOn = Math.max(begunOn, doses.at(-1)?.day ?? dayOf(all[0]?.at ?? 0) - 1);
    return { ...settings, start: usedOn - ((usedOn - begunOn) % (pattern.active + pattern.off)) };
  }

  const [first, ...later] = uses;
  const [setUp, ...changes] = [first, ...later].map(toSettings).map(keepPastPacks);
  return {
    settings: applyCorrections([setUp ?? toSettings(first), ...changes]),
    logs: localLogs,
    dateOf,
    /** The dates by which a check-in may have asked about a day, before or after she travelled. */
    askedAs: (day) => [dateOf(day), day - moveDay(0, first, zoneOf(first), first.savedAt)],
  };
}

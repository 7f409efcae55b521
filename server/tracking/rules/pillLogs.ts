/** Assigns pill logs to their days and packs. */

import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours, MINUTE, midnight } from '../../time/days';
import { type Dose, type Protected, protectedUntil, protectionByDoses } from '../protectionByDoses';
import { waitsOf } from './emergency';
import {
  delayPlacebo,
  extendPack,
  goOnAfterPause,
  isPauseIn,
  type Pack,
  packDayIn,
  planAfterPause,
  replan,
  shortenBreak,
} from './packs';
import { isWithPeriod, RESTART_AFTER_DAYS } from './starts';
import {
  hasTime,
  isNewStart,
  isWithin,
  type MethodLog,
  type Settings,
  settingsOn,
  type Usage,
  usualTimeOn,
} from './usage';
import { isVomited, sickDaysOf, vomitingLogs } from './vomiting';

/** A pill taken after midnight counts for the day before, up to this long after it was due. */
export const AFTER_MIDNIGHT_LIMIT: Hours = 6;

export function readPills(usage: Usage, today: Day) {
  let packs: Pack[] = [];
  /** When the pill of a day was taken. */
  const taken = new Map<Day, Hours>();
  let lastTaken = Number.NEGATIVE_INFINITY;
  const clockShifts = new Map<Day, Hours>();
  /** When she took one that counts for no day, as its hormones still work. */
  const extra = new Map<Day, Hours>();
  const vomited: { day: Day; at: Hours }[] = [];
  const placebos = new Set<Day>();

  const pills = usage.logs.filter(({ value }) => value === 'ACTIVITY_LOG_PILL_TAKEN');
  const sickAt = vomitingLogs(usage).map(({ at }) => at);
  const loggedDays = new Set(pills.map(({ at }) => dayOf(at)));
  const setUpAt = usage.settings[0].at;
  const usualAt = (day: Day) => midnight(day) + usualTimeOn(usage, day);

  const packDayOn = (day: Day) => packDayIn(packs, day);
  const patternAfter = (day: Day) => settingsOn(usage, day + 1).pattern;

  const wasVomited = (day: Day) => vomited.some((pill) => pill.day === day);

  /** Whether she set up the app after that day's pill was due: she may have taken it before. */
  const isUnanswered = (day: Day) =>
    dayOf(setUpAt) === day &&
    usualAt(day) < setUpAt &&
    !taken.has(day) &&
    !wasVomited(day) &&
    !usage.isAnswered?.(day);

  const waits = waitsOf(usage);
  const isWaiting = (day: Day) => waits.some((wait) => isWithin(day, wait));

  const isPending = (day: Day) =>
    packDayOn(day)?.need === 'pill' && !taken.has(day) && !isUnanswered(day) && !isWaiting(day);

  /** Pills that a check-in may still ask about earn no break. */
  const assumed = new Set<Day>();
  const isSure = (day: Day) => taken.has(day) && !assumed.has(day);
  const mayPause = (day: Day) =>
    usage.method === 'THE_PILL' && isPauseIn(packs, taken, isSure, day);

  /** After two days without a pill, she comes back from a break and has none to make up. */
  const isAfterPause = (day: Day) =>
    !taken.has(day - 1) && !taken.has(day - 2) && mayPause(day - 1);

  /** Whether that day's pill began a late pack, of which she has missed none to make up. */
  const isLateStart = (day: Day) =>
    packDayOn(day)?.start.day === day &&
    !range(packDayOn(day - 1)?.start.day ?? day, day).some((past) => taken.has(past));

  /** Whether she takes her pills long before their usual time, so that a morning's pill is that day's own. */
  const isEarlyTaker = () =>
    [lastTaken - 1, lastTaken].every(
      (day) => usualAt(day) - (taken.get(day) ?? usualAt(day)) > AFTER_MIDNIGHT_LIMIT,
    );

  /**
   * The day that a logged pill counts for. Until today's usual time that is yesterday, if yesterday's
   * pill is still pending: the status ring asks for it, and then for today's.
   */
  function dueDayOf(log: MethodLog): Day | undefined {
    const { at, isNewPack, isPlacebo, day: loggedFor = dayOf(at) } = log;
    const day = dayOf(at);
    if (!hasTime({ at })) return day;
    // A placebo pill or the first of a pack, taken last night and logged in the night or the next morning.
    if (!taken.has(day - 1) && usualAt(day) - at > AFTER_MIDNIGHT_LIMIT && !isEarlyTaker()) {
      const { need, number } = packDayOn(day - 1) ?? {};
      if (need === 'placebo' && !isNewPack) return day - 1;
      // After weeks without pills, the exact day decides whether she began with her period.
      const isDue = isPending(day - 1) && number === 1 && day - lastTaken <= RESTART_AFTER_DAYS;
      if (isDue && (isNewPack || isPlacebo)) return day - 1;
    }
    // A placebo pill makes up for none.
    if (isPlacebo) return day;
    if (isNewPack || packs.length === 0) {
      const isAfterMidnight = at < usualAt(loggedFor - 1) + AFTER_MIDNIGHT_LIMIT;
      return isAfterMidnight && !taken.has(loggedFor - 1) ? loggedFor - 1 : loggedFor;
    }
    if (taken.has(day)) {
      if (isPending(day - 1) && !isLateStart(day)) return day - 1;
      return usualAt(day + 1) - at < AFTER_MIDNIGHT_LIMIT ? day + 1 : undefined;
    }
    if (isUnanswered(day - 1) && at - usualAt(day - 1) < AFTER_MIDNIGHT_LIMIT) return day - 1;
    if (!isPending(day - 1) || isAfterPause(day)) return day;
    return usualAt(day) - at > MINUTE || packDayOn(day)?.need === 'break' ? day - 1 : day;
  }

  function take(day: Day, at: Hours, clockShift = 0) {
    // It may make up for the day of the set-up.
    if (!isUnanswered(day - 1)) packs = extendPack(packs, taken, day, patternAfter(day));
    if (isAfterPause(day)) packs = goOnAfterPause(packs, day, patternAfter(day));
    taken.set(day, at);
    lastTaken = Math.max(lastTaken, day);
    clockShifts.set(day, clockShift);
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
    take(yesterday, last, clockShifts.get(madeUp));
    // After an earlier miss, it came in time to keep the protection, and still does.
    if (!isPending(madeUp - 1)) taken.delete(madeUp);
  }

  function add(log: MethodLog) {
    endMakingUp(log);
    const day = dueDayOf(log);
    if (day === undefined) {
      if (!isVomited(log.at, sickAt)) extra.set(dayOf(log.at), log.at);
      return;
    }
    const takenAt = hasTime(log) ? log.at : usualAt(day);
    // She comes back from a pause, or after weeks, when her old pack would be over.
    const isBack = isAfterPause(day) || day - lastTaken > RESTART_AFTER_DAYS;
    const isPackOver = isBack && packDayOn(day)?.need === 'break';
    if (log.isNewPack || packs.length === 0 || isPackOver) {
      const withPeriod = isWithPeriod(day, usage, log.isFirstDayPeriod);
      packs = replan(packs, { day, pattern: patternAfter(day), isReported: true, withPeriod });
    }
    if (log.isPlacebo) {
      packs = delayPlacebo(packs, taken, day, patternAfter(day));
      placebos.add(day);
    }
    // A vomited pill still starts its pack.
    if (isVomited(takenAt, sickAt)) vomited.push({ day, at: takenAt });
    else take(day, takenAt, log.clockShift);
  }

  /** A pack that she says began on a day had its first pill then. */
  const isStart = (day: Day) => usage.settings.some(({ start }) => start === day);

  /** The days that nobody has asked her about yet. */
  function assumeTaken(from: Day, { at, clockShift }: Settings) {
    for (const day of range(from, dayOf(at))) {
      if (packDayOn(day)?.need !== 'pill' || loggedDays.has(day)) continue;
      if (usage.isAnswered?.(day) && !isStart(day)) continue;
      take(day, usualAt(day), clockShift);
      if (usage.isAnswered && !isStart(day)) assumed.add(day);
    }
  }

  function applySettings(saved: Settings) {
    const { at, start, pattern } = saved;
    const today = dayOf(at);
    if (start === undefined || start > today) return;
    const withPeriod = isWithPeriod(start, usage);
    packs = replan(packs, { day: start, pattern, isReported: true, withPeriod });
    // With no logs for this pack, assume that all pills were taken, as the set-up calendar showed.
    if (![...taken.keys()].some((day) => day >= start)) assumeTaken(start, saved);
  }

  let from = Number.NEGATIVE_INFINITY;
  usage.settings.forEach((saved, index) => {
    if (isNewStart(usage.settings, index)) applySettings(saved);
    else if (saved.awayFrom !== undefined) assumeTaken(saved.awayFrom, saved);
    const { at = Number.POSITIVE_INFINITY, awayFrom = dayOf(at) } = usage.settings[index + 1] ?? {};
    // A pill that she took before she came back may only make up for a day that isn't assumed to be taken.
    const until = isNewStart(usage.settings, index + 1) ? at : midnight(awayFrom);
    for (const log of pills) if (log.at >= from && log.at < until) add(log);
    from = Math.max(from, until);
  });

  // They hold no hormones, so none can be the pill of its day.
  for (const day of placebos) if (packDayOn(day)?.need === 'pill') taken.delete(day);

  if (today > lastTaken + 1 && mayPause(lastTaken + 1)) {
    packs = planAfterPause(packs, lastTaken, patternAfter(today));
  }

  /** When the last pill of an earlier day was taken, on a later day's clock. */
  function takenOnClockOf(day: Day, earlier: Day): Hours {
    const travelled = (clockShifts.get(earlier) ?? 0) - (clockShifts.get(day) ?? 0);
    const takenAt = taken.get(earlier) ?? Number.POSITIVE_INFINITY;
    return Math.max(takenAt, extra.get(earlier) ?? 0) + travelled;
  }

  const sickDays = sickDaysOf(usage, vomited, (day) => packDayOn(day)?.need === 'pill');
  /** The day on which a pill was taken, which is the next one for a pill that was made up then. */
  function takenOn(day: Day) {
    const at = taken.get(day) ?? usualAt(day);
    return at < usualAt(day) + AFTER_MIDNIGHT_LIMIT ? day : dayOf(at);
  }
  // She may have taken it before the set-up.
  const unanswered = isUnanswered(dayOf(setUpAt)) ? [dayOf(setUpAt)] : [];
  const setUpPill = unanswered.map((day) => [day, usualAt(day)] as const);
  /** Her pills with hormones, on her current clock. */
  const dosesOf = (days: Iterable<readonly [Day, Hours]>) =>
    [...days].flatMap(([day, at]): Dose[] => {
      const { need, number, start } = packDayOn(day) ?? {};
      if (need === 'placebo') return [];
      const from = at + (clockShifts.get(day) ?? 0);
      const method = usage.method === 'MINI_PILL' ? 'MINI_PILL' : 'THE_PILL';
      return [{ method, from, until: from + 24, withPeriod: number === 1 && start?.withPeriod }];
    });
  const doses = dosesOf([...taken, ...extra, ...setUpPill]);
  const sureDoses = dosesOf([...taken, ...extra].filter(([day]) => isSure(day)));
  const protectedBy = (own: Dose[]) => protectionByDoses([...usage.earlier.doses, ...own]);
  const protectedTimes = protectedBy(doses);
  const endOf = (times: Protected[]) => protectedUntil(times, midnight(today));
  // The next pack has to begin while the last doses still protect her.
  const end = endOf(protectedBy(sureDoses)) ?? endOf(protectedTimes);
  if (end !== undefined && !isPending(today)) {
    const lastStart = usualAt(dayOf(end)) < end ? dayOf(end) : dayOf(end) - 1;
    packs = shortenBreak(packs, today, lastStart, patternAfter(today));
  }

  return {
    first: packs[0],
    doses,
    protectedTimes,
    taken,
    sickDays,
    wasVomited,
    mayPause,
    isUnanswered,
    isWaiting,
    takenOn,
    usualAt,
    takenOnClockOf,
    packDayOn,
  };
}

export type Pills = ReturnType<typeof readPills>;

/** Assigns pill logs to days and packs. */

import { type Day, dayOf, type Hours, midnight } from '../../time/days';
import type { Pattern } from './methods';
import {
  isNearPeriod,
  isNewStart,
  type MethodLog,
  type Settings,
  settingsOn,
  type Usage,
  usualTimeOn,
} from './usage';

/** FSRH: a pill vomited within 3 hours counts as not taken. */
const VOMITING_WINDOW: Hours = 3;
/** A pill taken after midnight counts for the day before, up to this long after it was due. */
const AFTER_MIDNIGHT_LIMIT: Hours = 6;

type PackStart = { day: Day; pattern: Pattern; withPeriod: boolean; isEntered: boolean };

export type PackDay = {
  need: 'pill' | 'placebo' | 'break';
  /** The day of the pack, from 1. */
  number: number;
  start: PackStart;
};

export const lengthOf = ({ active, off }: Pattern) => active + off;

/** The pill logs, without the last pill before each vomiting log. */
function keptPills(logs: MethodLog[]) {
  const pills = logs.filter(({ value }) => value === 'ACTIVITY_LOG_PILL_TAKEN');
  for (const { at } of logs.filter(({ value }) => value === 'ACTIVITY_LOG_VOMITED')) {
    const last = pills.findLastIndex((pill) => pill.at <= at && at - pill.at < VOMITING_WINDOW);
    if (last >= 0) pills.splice(last, 1);
  }
  return pills;
}

export function readPills(usage: Usage) {
  /** Oldest first. */
  let starts: PackStart[] = [];
  /** When the pill of a day was taken. */
  const taken = new Map<Day, Hours>();

  const usualAt = (day: Day) => midnight(day) + usualTimeOn(usage, day);

  /** A day's place in its pack. When a pack ends, the next starts automatically. */
  function packDayOn(day: Day): PackDay | undefined {
    const start = starts.findLast((candidate) => candidate.day <= day);
    if (!start) return undefined;
    const place = (day - start.day) % lengthOf(start.pattern);
    const need = place < start.pattern.active ? 'pill' : (start.pattern.offIs ?? 'break');
    return { need, number: place + 1, start };
  }

  const isPending = (day: Day) => packDayOn(day)?.need === 'pill' && !taken.has(day);

  /** The day that a logged pill counts for: its own, or the day before if that pill was still pending. */
  function dueDayOf({ at, isNewPack }: MethodLog): Day | undefined {
    const day = dayOf(at);
    if (at === midnight(day)) return day;
    if (isNewPack || starts.length === 0) {
      return at - usualAt(day - 1) < AFTER_MIDNIGHT_LIMIT && !taken.has(day - 1) ? day - 1 : day;
    }
    if (taken.has(day)) {
      if (isPending(day - 1)) return day - 1;
      return usualAt(day + 1) - at < AFTER_MIDNIGHT_LIMIT ? day + 1 : undefined;
    }
    if (!isPending(day - 1)) return day;
    if (packDayOn(day)?.need === 'break') return day - 1;
    // After one missed pill, the next one keeps the protection for its full 24 hours.
    const isLastChance = usage.method === 'THE_PILL' && isPending(day - 2) && !isPending(day - 3);
    return usualAt(day) - at > (isLastChance ? 0 : AFTER_MIDNIGHT_LIMIT) ? day - 1 : day;
  }

  function add(log: MethodLog) {
    const day = dueDayOf(log);
    if (day === undefined) return;
    if (log.isNewPack || starts.length === 0) {
      const { pattern } = settingsOn(usage, day + 1);
      const withPeriod = log.isFirstDayPeriod || isNearPeriod(day, usage);
      const others = starts.filter((start) => start.day !== day);
      starts = [...others, { day, pattern, withPeriod, isEntered: false }].sort(
        (a, b) => a.day - b.day,
      );
    }
    taken.set(day, log.at === midnight(day) ? usualAt(day) : log.at);
    // Of two pills on one day, one taken before the usual time counts for the day before.
    const first = taken.get(day + 1);
    if (first !== undefined && first < Math.min(log.at, usualAt(day + 1))) {
      taken.set(day, first).set(day + 1, log.at);
    }
  }

  function applySettings({ at, start, pattern }: Settings) {
    const today = dayOf(at);
    if (start === undefined || start > today) return;
    // An entered start date replaces every pack start after it.
    const before = starts.filter(({ day }) => day < start);
    starts = [
      ...before,
      { day: start, pattern, withPeriod: isNearPeriod(start, usage), isEntered: true },
    ];
    // With no logs for this pack, assume that all pills were taken, as the set-up calendar showed.
    const isLogging = [...taken.keys()].some((day) => day >= start);
    for (let day = start; day < today && !isLogging; day++) {
      if (packDayOn(day)?.need === 'pill') taken.set(day, usualAt(day));
    }
  }

  const pills = keptPills(usage.logs);
  usage.settings.forEach((saved, index) => {
    if (isNewStart(usage.settings, index)) applySettings(saved);
    const next = usage.settings[index + 1]?.at ?? Number.POSITIVE_INFINITY;
    const from = index === 0 ? Number.NEGATIVE_INFINITY : saved.at;
    for (const log of pills) if (log.at >= from && log.at < next) add(log);
  });
  return { first: starts[0], taken, usualAt, packDayOn };
}

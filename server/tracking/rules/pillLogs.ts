/** Which of her pills was taken when, and which packs she began. */

import { type Day, dayOf, type Hours, midnight } from '../../time/days';
import type { Pattern } from './methods';
import { isNearPeriod, isNewStart, type MethodLog, type Told, toldFor, type Usage } from './usage';

/** FSRH: what is thrown up within 3 hours was not taken. */
const SICK_WITHIN: Hours = 3;
/** A pill taken in the small hours still belongs to the evening before, up to so long after its time. */
const SMALL_HOURS: Hours = 6;

type PackStart = { day: Day; pattern: Pattern; withPeriod: boolean; isTold: boolean };

export type PackDay = {
  need: 'pill' | 'placebo' | 'break';
  /** The day of the pack, from 1. */
  number: number;
  start: PackStart;
};

export const lengthOf = ({ active, off }: Pattern) => active + off;

/** The pills that she took and kept: each time she was sick undoes the last one of the hours before. */
function keptPills(logs: MethodLog[]) {
  const pills = logs.filter(({ value }) => value === 'ACTIVITY_LOG_PILL_TAKEN');
  for (const { at } of logs.filter(({ value }) => value === 'ACTIVITY_LOG_VOMITED')) {
    const last = pills.findLastIndex((pill) => pill.at <= at && at - pill.at < SICK_WITHIN);
    if (last >= 0) pills.splice(last, 1);
  }
  return pills;
}

export function readPills(usage: Usage) {
  /** Her packs, the oldest first. */
  let starts: PackStart[] = [];
  /** When the pill of a day was taken. */
  const taken = new Map<Day, Hours>();

  const usualAt = (day: Day) => midnight(day) + toldFor(usage, day).usualTime;

  /** What a day of her pack asks for; when a pack is over the next one begins by itself. */
  function packDayOn(day: Day): PackDay | undefined {
    const start = starts.findLast((candidate) => candidate.day <= day);
    if (!start) return undefined;
    const place = (day - start.day) % lengthOf(start.pattern);
    const need = place < start.pattern.active ? 'pill' : (start.pattern.offIs ?? 'break');
    return { need, number: place + 1, start };
  }

  const isOpen = (day: Day) => packDayOn(day)?.need === 'pill' && !taken.has(day);

  /** The day whose pill it was: today's, or yesterday's when that one was still open. */
  function dueDayOf({ at, isNewPack }: MethodLog): Day | undefined {
    const day = dayOf(at);
    if (at === midnight(day)) return day;
    if (isNewPack || starts.length === 0) {
      return at - usualAt(day - 1) < SMALL_HOURS && !taken.has(day - 1) ? day - 1 : day;
    }
    if (taken.has(day)) {
      if (isOpen(day - 1)) return day - 1;
      return usualAt(day + 1) - at < SMALL_HOURS ? day + 1 : undefined;
    }
    if (!isOpen(day - 1)) return day;
    if (packDayOn(day)?.need === 'break') return day - 1;
    // After one missed pill, the next keeps her covered up to the last minute of its 24 hours.
    const isLastChance = usage.method === 'THE_PILL' && isOpen(day - 2) && !isOpen(day - 3);
    return usualAt(day) - at > (isLastChance ? 0 : SMALL_HOURS) ? day - 1 : day;
  }

  function add(log: MethodLog) {
    const day = dueDayOf(log);
    if (day === undefined) return;
    if (log.isNewPack || starts.length === 0) {
      const { pattern } = toldFor(usage, day + 1);
      const withPeriod = log.isFirstDayPeriod || isNearPeriod(day, usage);
      const others = starts.filter((start) => start.day !== day);
      starts = [...others, { day, pattern, withPeriod, isTold: false }].sort(
        (one, two) => one.day - two.day,
      );
    }
    taken.set(day, log.at === midnight(day) ? usualAt(day) : log.at);
    // Of two on one day, one that came before her usual time was yesterday's.
    const first = taken.get(day + 1);
    if (first !== undefined && first < Math.min(log.at, usualAt(day + 1))) {
      taken.set(day, first).set(day + 1, log.at);
    }
  }

  function tell({ at, start, pattern }: Told) {
    const today = dayOf(at);
    if (start === undefined || start > today) return;
    // What she says of her current pack holds against all that seemed to begin since.
    const before = starts.filter(({ day }) => day < start);
    starts = [
      ...before,
      { day: start, pattern, withPeriod: isNearPeriod(start, usage), isTold: true },
    ];
    // If she logged none of its pills she took them all, as the calendar of the question showed her.
    const isLogging = [...taken.keys()].some((day) => day >= start);
    for (let day = start; day < today && !isLogging; day++) {
      if (packDayOn(day)?.need === 'pill') taken.set(day, usualAt(day));
    }
  }

  const pills = keptPills(usage.logs);
  usage.told.forEach((told, index) => {
    if (isNewStart(usage.told, index)) tell(told);
    const next = usage.told[index + 1]?.at ?? Number.POSITIVE_INFINITY;
    const from = index === 0 ? Number.NEGATIVE_INFINITY : told.at;
    for (const log of pills) if (log.at >= from && log.at < next) add(log);
  });
  return { first: starts[0], taken, usualAt, packDayOn };
}

/** The plan of the pill packs: what each day needs, and how extra pills and breaks change that. */

import { range } from '#/utils/lists';
import type { Day, Hours } from '../../time/days';
import type { Pattern } from './methods';
import { BREAK_DAYS } from './starts';

/** FSRH: after 21 pills in a row she may have a break at any time. */
const PILLS_BEFORE_PAUSE = 21;
/** SPR: fewer pills than this between two breaks don't keep the protection. */
const PILLS_BEFORE_BREAK = 7;

export type Pack = {
  /** Its first day. */
  day: Day;
  pattern: Pattern;
  /** She logged or entered its start. Other packs are planned from the end of the one before. */
  isReported?: boolean;
  withPeriod?: boolean;
  /** Days with pills after the pack's own, instead of the break. */
  extra?: number;
  /** Its break would come too soon, so the next pack follows at once. */
  skipsBreak?: boolean;
};

export type PackDay = {
  need: 'pill' | 'placebo' | 'break';
  /** The day of the pack, from 1. */
  number: number;
  start: Pack;
};

export const lengthOf = ({ active, off }: Pattern) => active + off;

/** A day's place in its pack. The packs are sorted by day; after the end of one, the next starts automatically. */
export function packDayIn(packs: Pack[], day: Day): PackDay | undefined {
  const last = packs.findLast((pack) => pack.day <= day);
  if (!last) return undefined;
  const { pattern } = last;
  const place = (day - last.day) % lengthOf(pattern);
  const need = place < pattern.active ? 'pill' : (pattern.offIs ?? 'break');
  const first = day - place;
  return { need, number: place + 1, start: first === last.day ? last : { day: first, pattern } };
}

/** Whether she may be going on without a break: on the last day with an extra pill, and on the next. */
export const mayGoOn = ({ number, start }: PackDay) =>
  (start.extra ?? 0) > 1 && start.pattern.off > 0 && [0, 1].includes(number - start.pattern.active);

/** Replaces the plan from a pack's first day on. */
export const replan = (packs: Pack[], pack: Pack, ...next: Pack[]) => [
  ...packs.filter(({ day }) => day < pack.day),
  pack,
  ...next,
];

/**
 * A pill on the first day of the break belongs to the old pack, so the break begins a day later. After as
 * many pills as the break has days, the next pack begins as planned.
 */
export function extendPack(packs: Pack[], taken: Map<Day, Hours>, day: Day, next: Pattern) {
  const place = packDayIn(packs, day);
  if (place?.need !== 'break' || place.number !== place.start.pattern.active + 1) return packs;
  const pack = place.start;
  const began = range(pack.day, day).find((past) => taken.has(past)) ?? day;
  const extra = day - began + 1 - next.active;
  const off = extra < pack.pattern.off ? pack.pattern.off : 0;
  const pattern = { ...pack.pattern, active: place.number, off };
  const end = pack.day + lengthOf(pattern);
  return replan(packs, { ...pack, pattern, extra }, { day: end, pattern: next });
}

/**
 * A placebo pill when the next pack is due: she is behind, as after a pill that she took on the day after it was due.
 * The next pack then follows this one. If she has logged more pills since the last one with hormones was due than there
 * are placebo pills, the first of them held hormones. It changes nothing if the break would be longer than with one
 * forgotten pill.
 */
export function delayPlacebo(packs: Pack[], taken: Map<Day, Hours>, day: Day, next: Pattern) {
  const due = packDayIn(packs, day)?.start.day ?? day;
  const pack = packDayIn(packs, due - 1)?.start;
  if (!pack || range(due, day).some((past) => taken.has(past))) return packs;
  const planned = pack.day + pack.pattern.active;
  const logged = range(planned, day).filter((past) => taken.has(past));
  const first = logged.at(1 - next.off) ?? planned;
  const off = day + 1 - first;
  if (off > next.off + 1) return packs;
  const pattern = { ...pack.pattern, active: first - pack.day, off };
  return replan(packs, { ...pack, pattern }, { day: day + 1, pattern: next });
}

/**
 * Whether a day without a pill may belong to a break that she has begun in place of a pill. With placebo pills
 * she may go on in their old order, so there it never does.
 */
export function isPauseIn(
  packs: Pack[],
  taken: Map<Day, Hours>,
  isSure: (day: Day) => boolean,
  day: Day,
) {
  const last = range(day - BREAK_DAYS, day).findLast((past) => taken.has(past)) ?? day;
  const first = packDayIn(packs, last + 1);
  return (
    first?.need === 'pill' &&
    first.start.pattern.offIs !== 'placebo' &&
    range(last - PILLS_BEFORE_PAUSE + 1, last + 1).every(isSure)
  );
}

/**
 * Until she takes another pill, such a break takes the place of the pack's own, and the next pack is due
 * after seven days.
 */
export function planAfterPause(packs: Pack[], last: Day, next: Pattern) {
  const pack = packDayIn(packs, last)?.start;
  if (!pack || next.off === 0) return packs;
  const end = last + BREAK_DAYS + 1;
  const pattern = { ...pack.pattern, active: Math.max(pack.pattern.active, end - pack.day) };
  return replan(packs, { ...pack, pattern }, { day: end, pattern: next });
}

/** Ends the break of that day earlier. */
export function shortenBreak(packs: Pack[], day: Day, end: Day, next: Pattern) {
  const place = packDayIn(packs, day);
  if (!place || place.number < place.start.pattern.active) return packs;
  const pack = place.start;
  const breakFrom = pack.day + pack.pattern.active;
  if (end >= breakFrom + pack.pattern.off) return packs;
  const nextOn = Math.max(end, day, breakFrom);
  const pattern = { ...pack.pattern, off: nextOn - breakFrom };
  return replan(
    packs,
    { ...pack, pattern, skipsBreak: nextOn === breakFrom },
    { day: nextOn, pattern: next },
  );
}

/** She goes on with the same pack. */
export function goOnAfterPause(packs: Pack[], day: Day, next: Pattern) {
  const place = packDayIn(packs, day);
  if (place?.need !== 'pill') return packs;
  const { active, off } = place.start.pattern;
  if (off === 0 || active - place.number + 1 >= PILLS_BEFORE_BREAK) return packs;
  const pack = { ...place.start, pattern: { active, off: 0 }, skipsBreak: true };
  return replan(packs, pack, { day: pack.day + active, pattern: next });
}

/** A second opinion on the protection, for tests: it knows nothing but the doses that she took. */

import { range } from '#/utils/lists';
import { DAY, type Hours } from '../time/days';

export const DOSES = ['THE_PILL', 'MINI_PILL', 'THE_PATCH', 'THE_RING', 'INJECTION'] as const;
export type Dose = (typeof DOSES)[number];

/** A dose that she took or put on, or a removal, at an instant in hours. */
export type Taken = {
  at: Hours;
  dose: Dose;
  isRemoval?: boolean;
  isNewPack?: boolean;
  /** So much longer it may work, since she told us only its day. */
  mayLast?: Hours;
};

/**
 * How long a dose lasts, the longest time without one that does no harm, the same for a planned break after a
 * pack, and how long a new start needs. Where US and UK guidance differ, the more generous one counts. The first pill may be
 * taken late in the evening, and a night may be an hour short.
 */
const GUIDANCE: Record<Dose, Record<'lasts' | 'gap' | 'pause' | 'builds', Hours>> = {
  THE_PILL: { lasts: DAY, gap: 2 * DAY, pause: 9 * DAY, builds: 5.2 * DAY },
  MINI_PILL: { lasts: DAY, gap: 3, pause: 3, builds: 2 * DAY - 1 },
  THE_PATCH: { lasts: 7 * DAY, gap: 2 * DAY, pause: 9 * DAY, builds: 6.9 * DAY },
  THE_RING: { lasts: 28 * DAY, gap: 2 * DAY, pause: 9 * DAY, builds: 6.9 * DAY },
  INJECTION: { lasts: 15 * 7 * DAY, gap: DAY, pause: DAY, builds: 6 * DAY },
};
/** So much later than usual one without a time may have been taken. */
export const UNKNOWN_HOURS: Hours = 12;
/** A dose may have been taken a little early, and a pack a day short. */
const LEEWAY: Hours = 4;
const PACK: Hours = 18.5 * DAY;
/** The shortest break between two packs. */
const BREAK: Hours = 3.5 * DAY;

/** Whether the doses taken so far protect at a moment. */
export function isJustified(taken: Taken[], now: Hours): boolean {
  /** Until when each method's last dose works, and until when the protection lasts. */
  const ends = new Map<Dose, Hours>();
  const limits = new Map<Dose, Hours>();
  const latest = (times: Map<Dose, Hours>) => Math.max(...times.values());
  let [protectedFrom, packSince] = [Infinity, Infinity];
  /** The end of the last long gap, and until when she was protected in it. */
  let resumed = { at: -Infinity, limit: -Infinity };
  for (const { at, dose, isRemoval, isNewPack, mayLast = 0 } of taken.toSorted(
    (a, b) => a.at - b.at,
  )) {
    if (at > now) break;
    const { lasts, gap, pause, builds } = GUIDANCE[dose];
    if (!isRemoval) {
      const end = latest(ends);
      protectedFrom = Math.min(at > latest(limits) ? Infinity : protectedFrom, at + builds);
      if (packSince === Infinity || (isNewPack && at - end > BREAK)) packSince = at;
      if (at - end > gap) resumed = { at, limit: latest(limits) };
    }
    const before = ends.get(dose) ?? at;
    // One without a time may have been taken after this one.
    const end = isRemoval ? Math.min(before, at) : Math.max(before, at + lasts + mayLast);
    const isPackComplete = protectedFrom <= end && end - packSince > PACK;
    // A few doses after a gap don't earn another one.
    const isSteady = end - resumed.at > builds;
    ends.set(dose, end);
    const limit = end + (isPackComplete && isSteady ? pause : gap) + LEEWAY;
    limits.set(dose, isSteady ? limit : Math.max(limit, resumed.limit));
  }
  return protectedFrom <= now && now <= latest(limits);
}

/** The same if she goes on from `since` without a break. */
export function isJustifiedIf(taken: Taken[], dose: Dose, since: Hours, now: Hours) {
  const more = range(0, Math.ceil((now - since) / DAY) + 1).map((day) => since + day * DAY);
  return isJustified([...taken, ...more.map((at) => ({ at, dose }))], now);
}

/**
 * Whether she is protected, by the hormones that she has had and by nothing else. The rules of each method say
 * what is due and what to do. They may promise less than this, as after vomiting, and never more.
 *
 * Sources: UK Faculty of Sexual and Reproductive Healthcare (FSRH), and US Selected Practice Recommendations for
 * Contraceptive Use 2024 (SPR). Where they differ, the more generous one counts here. The table in
 * `protectionByDoses.test.ts` lists what follows, case by case.
 */

import { DAY, type Hours } from '../time/days';

/** Allowed on top of a limit, since the last pill may have been taken a little early. */
export const LEEWAY: Hours = 3;

/** SPR: one missed pill is harmless. A few doses between two longer gaps count as none. */
const SINGLE_MISS: Hours = 2 * DAY + LEEWAY;

/** SPR: bleeding so soon after hormones comes from stopping them, and is no period. */
const BLEEDS_FOR: Hours = 21 * DAY;

type Rule = {
  /** So long with hormones protects her, whatever came before. */
  builds: Hours;
  /** A gap of this length begins that count again. After a shorter one, the dose was only late. */
  interruptedBy: Hours;
  /** So many hours in such gaps, added up since then, end the protection. */
  endsAfter: Hours;
  /** A start with a period protects at once, but counts as so many of them. */
  periodCounts: Hours;
};

/**
 * SPR: after seven days with hormones, the usual break of seven days does no harm, and one pill missed before or after
 * it neither. A second one ends the protection.
 */
export const COMBINED = { interruptedBy: DAY, endsAfter: 9 * DAY + LEEWAY, periodCounts: 7 * DAY };
/** SPR: hormones that stay in place need seven days, and protect for as long as they last. */
const LASTING: Rule = { builds: 7 * DAY, interruptedBy: 1, endsAfter: 0, periodCounts: 0 };

const RULES = {
  /** The seventh pill comes six days after the first, or up to 18 hours less. */
  THE_PILL: { ...COMBINED, builds: 5.25 * DAY },
  THE_PATCH: { ...COMBINED, builds: 7 * DAY },
  THE_RING: { ...COMBINED, builds: 7 * DAY },
  /** SPR: two days in time protect, and more than three hours late ends it. */
  MINI_PILL: {
    builds: 2 * DAY - LEEWAY,
    interruptedBy: 3 + LEEWAY,
    endsAfter: 3 + LEEWAY,
    periodCounts: 0,
  },
  INJECTION: LASTING,
  IMPLANT: LASTING,
  IUD: LASTING,
  /** Copper needs no time. */
  COPPER_IUD: { ...LASTING, builds: 0 },
} satisfies Record<string, Rule>;

/** A time with hormones: from a pill, patch, ring, injection, implant or IUD, until it is used up or taken out. */
export type Dose = {
  method: keyof typeof RULES;
  from: Hours;
  until: Hours;
  /** She began with a period, which makes up for the days that the hormones need. */
  withPeriod?: boolean;
};

/** Each kind of hormones protects by itself, and its doses count together. */
const KINDS: Dose['method'][][] = [
  ['THE_PILL', 'THE_PATCH', 'THE_RING'],
  ['MINI_PILL'],
  ['INJECTION'],
  ['IMPLANT'],
  ['IUD'],
  ['COPPER_IUD'],
];

export type Protected = { from: Hours; until: Hours };

const byStart = (one: Protected, other: Protected) => one.from - other.from;

function protectedBy(doses: Dose[]) {
  const times: Protected[] = [];
  /** Since when and until when she has had hormones, and how long she was without before that. */
  let [since, until, without] = [0, 0, Number.POSITIVE_INFINITY];
  /** The end of the last longer gap, if too few doses have followed. */
  let resumedAt = Number.POSITIVE_INFINITY;
  const sinceGap = () => Math.max(0, until - resumedAt);
  for (const dose of doses.toSorted(byStart)) {
    const { builds, interruptedBy, endsAfter, periodCounts } = RULES[dose.method];
    const gap = Math.max(0, dose.from - until);
    // The last dose may still be working when she takes this one.
    if (Math.min(until, dose.from) - since >= builds) {
      [without, resumedAt] = [0, Number.POSITIVE_INFINITY];
    }
    if (gap > SINGLE_MISS) {
      without += sinceGap();
      resumedAt = dose.from;
    }
    if (gap >= interruptedBy) {
      without += gap;
      since = dose.from;
    }
    if (dose.withPeriod && without >= BLEEDS_FOR) without = periodCounts;
    until = Math.max(until, dose.until);
    if (without === 0 || without < endsAfter) {
      // However little is left, the next dose may be late.
      const left = Math.max(endsAfter - without, Math.min(endsAfter, interruptedBy));
      const untilNext = Math.max(left - sinceGap(), Math.min(left, SINGLE_MISS));
      times.push({ from: dose.from, until: until + untilNext });
    }
    if (until - since >= builds) times.push({ from: since + builds, until: until + endsAfter });
  }
  return times;
}

/** The times in which these doses protect her if no other follows, in order. */
export function protectionByDoses(doses: Dose[]): Protected[] {
  const times = KINDS.flatMap((kind) =>
    protectedBy(doses.filter(({ method }) => kind.includes(method))),
  );
  const merged: Protected[] = [];
  for (const time of times.sort(byStart)) {
    const last = merged.at(-1);
    if (last && time.from <= last.until) last.until = Math.max(last.until, time.until);
    else merged.push({ ...time });
  }
  return merged;
}

/** Until when she is protected at that moment if no other dose follows; undefined if she is not. */
export const protectedUntil = (times: Protected[], at: Hours) =>
  times.find(({ from, until }) => from <= at && at < until)?.until;

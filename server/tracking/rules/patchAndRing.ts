/**
 * The patch and the ring: what is worn, since when, and how protected she is.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */

import { dayOf, type Hours, midnight } from '../../time/days';
import type { Pattern } from './methods';
import { advisePatchOrRing, nothingWorn } from './patchAndRingAdvice';
import {
  type Assessment,
  type DayMark,
  isCorrected,
  isNearPeriod,
  isNewStart,
  type MethodDay,
  NEW_BEGINNING_AFTER_DAYS,
  toldFor,
  type Usage,
} from './usage';

const DAY: Hours = 24;
const WEEK: Hours = 7 * DAY;

/** SPR: off or overdue for less than 48 hours does no harm; from then on protection is gone. */
const BARE_LIMIT: Hours = 48;
/** SPR: then it takes seven days of wearing without a gap to come back. */
const RESTORED_AFTER: Hours = WEEK;
/** Changing takes a moment; the leaflets of rings allow three hours. */
const CHANGE_TAKES: Hours = 3;
/** One put on up to a day early is the next one, not a replacement. */
const EARLY: Hours = DAY;

type Device = {
  putOn: string;
  takenOff: string;
  /** How long one is worn. */
  lasts: Hours;
  /** How long one protects when it is left where it is. */
  protectsFor: Hours;
  /** One that came out goes back in, and lasts no longer for it. */
  isPutBack: boolean;
};

const DEVICES: Record<'THE_PATCH' | 'THE_RING', Device> = {
  THE_PATCH: {
    putOn: 'ACTIVITY_LOG_PATCH_APPLIED',
    takenOff: 'ACTIVITY_LOG_PATCH_OFF',
    lasts: WEEK,
    protectsFor: WEEK,
    isPutBack: false,
  },
  THE_RING: {
    putOn: 'ACTIVITY_LOG_RING_INSERTED',
    takenOff: 'ACTIVITY_LOG_RING_REMOVED',
    lasts: 3 * WEEK,
    /** SPR: meant for three weeks, a ring still protects in the fourth. */
    protectsFor: 4 * WEEK,
    isPutBack: true,
  },
};

/** What she wears, from one change to the next. */
type Wear = {
  /** When the first patch or ring of this cycle was put on. */
  cycleStart: Hours;
  putOnAt: Hours;
  takenOffAt?: Hours;
  /** From when she is protected, as long as nothing comes between. */
  protectedFrom: Hours;
  cause: 'told' | 'began' | 'missed';
  pattern: Pattern;
};

type Change = {
  at: Hours;
  isOn: boolean;
  isNewPack: boolean;
  withPeriod: boolean;
  isTold: boolean;
  pattern: Pattern;
};

/** When the last patch or ring of a cycle comes off. */
const cycleEnd = ({ cycleStart, pattern }: Wear) => cycleStart + pattern.active * DAY;

/** Until when she wears it without a gap. */
const wornUntil = (wear: Wear): Hours =>
  Math.min(
    wear.takenOffAt ?? Number.POSITIVE_INFINITY,
    wear.pattern.off > 0 ? cycleEnd(wear) : Number.POSITIVE_INFINITY,
  );

/** When the next one is due by her plan, and whether a break comes before it. */
function nextOf(wear: Wear, { lasts }: Device) {
  const worn = Math.floor((wear.putOnAt - wear.cycleStart + EARLY) / lasts) + 1;
  const changeAt = wear.cycleStart + worn * lasts;
  const end = cycleEnd(wear);
  const hasBreak = changeAt >= end && wear.pattern.off > 0;
  return { at: hasBreak ? end + wear.pattern.off * DAY : changeAt, hasBreak };
}

/** From when on nothing protects her: what she wears is off or spent, and a break has had its days. */
function bareFrom(wear: Wear, device: Device): Hours {
  const spentAt = wear.putOnAt + device.protectsFor;
  const end = cycleEnd(wear);
  // Without a log she took it off as planned.
  const offAt = wear.takenOffAt ?? (nextOf(wear, device).hasBreak ? end : spentAt);
  const isBreak = nextOf(wear, device).hasBreak && offAt >= end - EARLY;
  return Math.min(offAt, spentAt) + (isBreak ? wear.pattern.off * DAY : 0);
}

/** What a change makes of what was worn before. */
function change(wear: Wear | undefined, event: Change, device: Device): Wear | undefined {
  const { at, isOn, isNewPack, withPeriod, isTold, pattern } = event;
  // What is off can't come off once more.
  if (!isOn) return wear && { ...wear, takenOffAt: wear.takenOffAt ?? at };

  const fresh = { cycleStart: at, putOnAt: at, pattern };
  if (!wear) {
    const cause = isTold ? 'told' : 'began';
    return { ...fresh, protectedFrom: withPeriod ? at : at + RESTORED_AFTER, cause };
  }
  const end = cycleEnd(wear);
  const isNewCycle = isNewPack || dayOf(at) >= dayOf(end);
  const kept = isNewCycle
    ? { ...wear, ...fresh, takenOffAt: undefined }
    : { ...wear, putOnAt: device.isPutBack ? wear.putOnAt : at, takenOffAt: undefined };

  const since = bareFrom(wear, device);
  const bare = at - since;
  if (withPeriod && bare > NEW_BEGINNING_AFTER_DAYS * DAY) return { ...kept, protectedFrom: at };
  const isInterrupted = wear.protectedFrom > since && bare > CHANGE_TAKES;
  const tookBreak = isNewCycle && wear.pattern.off > 0 && at - end > EARLY;
  if (bare >= BARE_LIMIT || isInterrupted || (tookBreak && wear.protectedFrom > wornUntil(wear))) {
    return { ...kept, protectedFrom: at + RESTORED_AFTER, cause: 'missed' };
  }
  return kept;
}

/** What she told as if she had logged it: the changes from the start to that day, where she logged none. */
function toldChanges(usage: Usage, { lasts, putOn }: Device): Change[] {
  return usage.told.flatMap(({ at, start, pattern, usualTime }, index) => {
    if (start === undefined || start > dayOf(at) || !isNewStart(usage.told, index)) return [];
    if (isCorrected(usage.told, index)) return [];
    const isLogging = usage.logs.some(
      (log) => log.value === putOn && log.at >= midnight(start) && log.at < at,
    );
    const changes: Change[] = [];
    for (let day = start; day === start || (day < dayOf(at) && !isLogging); day++) {
      const place = (day - start) % (pattern.active + pattern.off);
      if (place >= pattern.active || (place * DAY) % lasts !== 0) continue;
      changes.push({
        at: Math.min(midnight(day) + usualTime, at),
        isOn: true,
        isNewPack: day === start,
        withPeriod: day === start && isNearPeriod(start, usage),
        isTold: true,
        pattern,
      });
    }
    return changes;
  });
}

/** Her changes in order. */
function changesOf(usage: Usage, device: Device): Change[] {
  const logged = usage.logs
    .filter(({ value }) => value === device.putOn || value === device.takenOff)
    .map((log): Change => {
      const day = dayOf(log.at);
      const { usualTime, pattern } = toldFor(usage, day + 1);
      return {
        at: log.at === midnight(day) ? log.at + usualTime : log.at,
        isOn: log.value === device.putOn,
        isNewPack: log.isNewPack,
        withPeriod: log.isFirstDayPeriod || isNearPeriod(day, usage),
        isTold: false,
        pattern,
      };
    });
  return [...toldChanges(usage, device), ...logged].sort((one, two) => one.at - two.at);
}

/** How things are at a moment, given what she wore last. */
function situationAt(at: Hours, wear: Wear, device: Device) {
  const next = nextOf(wear, device);
  const end = cycleEnd(wear);
  const since = bareFrom(wear, device);
  const bare = at - since;
  /** It came off before its time. */
  const isOff = wear.takenOffAt === since;
  const isRestored = wear.protectedFrom <= Math.min(at, wornUntil(wear));
  const inBreak =
    next.hasBreak && at >= end - EARLY && (at >= end || wear.takenOffAt !== undefined);
  const isCovered = isRestored && bare < BARE_LIMIT;
  const restoredFrom = isOff || bare >= BARE_LIMIT ? at + RESTORED_AFTER : wear.protectedFrom;
  return {
    at,
    wear,
    next,
    end,
    isOff,
    inBreak,
    /** She has worn it long enough for it to protect. */
    isRestored,
    /** Due is a whole day; only what came off counts at once. */
    isOverdue: isOff ? bare > 0 : dayOf(at) > dayOf(Math.max(since, next.at)),
    isDue: !isOff && dayOf(at) >= dayOf(next.at),
    isCovered,
    /** From when on nothing protects, and the last moment for a new one that keeps her covered. */
    since,
    coveredUntil: since + BARE_LIMIT,
    bareDays: Math.floor(bare / DAY),
    /** Her protection can't be back before the break. */
    skipsBreak: !isCovered && wear.pattern.off > 0 && at < end && restoredFrom > end,
  };
}

export type Situation = ReturnType<typeof situationAt>;

function protectionIn({ isCovered, isOverdue, at, coveredUntil, wear }: Situation) {
  if (isCovered) return isOverdue ? 'PROTECTION_AFFECTED' : 'PROTECTED';
  return wear.cause === 'told' && at < coveredUntil ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
}

function markIn(situation: Situation, isToday: boolean): DayMark {
  const { at, wear, isOverdue, coveredUntil, isDue, inBreak } = situation;
  if (isOverdue || at >= coveredUntil) return 'MISSED';
  if (isToday && isDue) return 'DUE';
  if (inBreak) return 'BREAK';
  return dayOf(at) === dayOf(wear.cycleStart) ? 'NEW_PACK' : 'TAKEN';
}

export function assessPatchOrRing(usage: Usage, now: Hours): Assessment {
  const kind = usage.method === 'THE_RING' ? 'THE_RING' : 'THE_PATCH';
  const device = DEVICES[kind];
  const today = dayOf(now);
  const states: { at: Hours; wear: Wear }[] = [];
  for (const event of changesOf(usage, device)) {
    const wear = change(states.at(-1)?.wear, event, device);
    if (wear && event.at <= now) states.push({ at: event.at, wear });
  }
  const [first] = states;
  const last = states.at(-1);
  if (!first || !last) return { days: [], verdict: nothingWorn(kind) };

  const days: MethodDay[] = [];
  for (let day = dayOf(first.at); day <= today; day++) {
    const at = Math.min(now, midnight(day + 1) - 1 / 60);
    const { wear } = states.findLast((candidate) => candidate.at <= at) ?? first;
    const situation = situationAt(at, wear, device);
    days.push({
      day,
      protection: protectionIn(situation),
      mark: markIn(situation, day === today),
    });
  }

  const situation = situationAt(now, last.wear, device);
  const { next, end, skipsBreak } = situation;
  const { cycleStart, pattern } = last.wear;
  const totalDays = pattern.active + pattern.off;
  const hasStopped = now >= Math.max(end, situation.coveredUntil);
  return {
    days,
    planFor(day) {
      if (next.hasBreak && skipsBreak) return day === dayOf(end) ? 'NEW_PACK' : undefined;
      if (day === dayOf(next.at)) return next.hasBreak ? 'NEW_PACK' : 'DUE';
      const isBreak = next.hasBreak && day >= dayOf(end) && day < dayOf(next.at);
      return isBreak ? 'BREAK' : undefined;
    },
    verdict: {
      ...advisePatchOrRing(situation, kind, toldFor(usage, today + 1).usualTime),
      protection: protectionIn(situation),
    },
    cycleEndsOn: dayOf(end),
    progress: hasStopped
      ? undefined
      : { days: Math.min(today - dayOf(cycleStart) + 1, totalDays), totalDays },
  };
}

/**
 * The patch and the ring: what is worn since when, and any gaps.
 *
 * A single slip follows the US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 * Where slips add up, the UK Faculty of Sexual and Reproductive Healthcare (FSRH) is stricter and is followed.
 */

import { range } from '#/utils/lists';
import { DAY, type Day, dayOf, type Hours, MINUTE, midnight } from '../../time/days';
import { type Dose, type Protected, protectedUntil } from '../protectionByDoses';
import type { Pattern } from './methods';
import {
  BREAK_DAYS,
  isWithPeriod,
  missedBefore,
  RESTART_AFTER_DAYS,
  restartCauseOn,
  type StartCause,
  startCauseOn,
} from './starts';
import { hasTime, isNewStart, type MethodLog, removedAt, settingsOn, type Usage } from './usage';

const WEEK: Hours = 7 * DAY;

/** SPR: off or overdue for less than 48 hours does no harm; from then on protection is gone. */
const GAP_LIMIT: Hours = 48;
/** SPR: then it takes seven days of wearing without a gap to come back. */
const RESTORED_AFTER: Hours = WEEK;
/** Changing takes a moment; the leaflets of rings allow three hours. */
const CHANGE_GRACE: Hours = 3;
/** One put on up to a day early is the next one, not a replacement. */
const EARLY_CHANGE: Hours = DAY;
/** Removed on the day before its end, the last one of a cycle begins the break, whatever the hour. */
const earliestBreak = (end: Hours) => midnight(dayOf(end) - 1);
/** A change logged this close to a planned one is that one. */
const SAME_CHANGE_DAYS = 3;

/** FSRH: who uses them non-stop may have a break at any time after three weeks. */
const WORN_BEFORE_PAUSE: Hours = 3 * WEEK;

type Device = {
  putOn: string;
  takenOff: string;
  /** How long one is worn. */
  lasts: Hours;
  /** How long one protects when it is left where it is. */
  protectsFor: Hours;
  /** It can be reinserted, which doesn't extend its life. */
  isPutBack: boolean;
};

export const DEVICES: Record<'THE_PATCH' | 'THE_RING', Device> = {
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

/**
 * Why she has lost protection:
 * - 'missed': one gap was too long.
 * - 'slips': two short ones followed each other too closely.
 * - 'interrupted': there was one before protection had built up.
 * - 'waited': she had none while she waited for an emergency pill.
 */
type Lapse = 'missed' | 'slips' | 'interrupted' | 'waited';
const LAPSES: readonly Wear['cause'][] = ['missed', 'slips', 'interrupted', 'waited'];

/** The state between one change and the next. */
export type Wear = {
  /** When the first patch or ring of this cycle was put on. */
  cycleStart: Hours;
  putOnAt: Hours;
  takenOffAt?: Hours;
  /** When protection starts, unless it is interrupted. */
  protectedFrom: Hours;
  cause: StartCause | Lapse;
  /** FSRH: a slip does no harm only after seven days of correct use. This is when those are complete. */
  steadyFrom: Hours;
  /** The start of wearing without a slip or a break. */
  wornSince: Hours;
  pattern: Pattern;
  /** In non-stop use, a removal may begin a planned break. This is the state if it doesn't. */
  withoutPause?: Wear;
};

type Change = {
  at: Hours;
  day: Day;
  /** Only the day was logged. */
  isUntimed?: boolean;
  /** Whether the new one came off, or was put on, as far as she has told. */
  isNewOne?: boolean;
  isOn: boolean;
  isNewPack: boolean;
  withPeriod: boolean;
  /** These apply if this is her first one. */
  isContinued: boolean;
  startCause: Wear['cause'];
  /** This one if she has worn none for so long that bleeding is a period. */
  restartCause: Wear['cause'];
  pattern: Pattern;
};

/** When the last patch or ring of a cycle comes off. */
const cycleEnd = ({ cycleStart, pattern }: Wear) => cycleStart + pattern.active * DAY;

/** The end of uninterrupted wear. */
const wornUntil = (wear: Wear): Hours =>
  Math.min(
    wear.takenOffAt ?? Number.POSITIVE_INFINITY,
    wear.pattern.off > 0 ? cycleEnd(wear) : Number.POSITIVE_INFINITY,
  );

/** When the next one is due, and whether a break comes first. */
function nextOf(wear: Wear, { lasts }: Device) {
  const worn = Math.floor((wear.putOnAt - wear.cycleStart + EARLY_CHANGE) / lasts) + 1;
  const changeAt = wear.cycleStart + worn * lasts;
  const end = cycleEnd(wear);
  const hasBreak = changeAt >= end && wear.pattern.off > 0;
  return { at: hasBreak ? end + wear.pattern.off * DAY : changeAt, hasBreak };
}

/** When the gap starts: the device is off or spent, and any planned break is over. */
function gapStart(wear: Wear, device: Device): Hours {
  const spentAt = wear.putOnAt + device.protectsFor;
  const end = cycleEnd(wear);
  const { hasBreak } = nextOf(wear, device);
  const { takenOffAt = Number.POSITIVE_INFINITY } = wear;
  // FSRH: one that is left in place until it is spent earns no later break than the planned one.
  const plannedAt = hasBreak ? end : spentAt;
  const offAt = takenOffAt <= spentAt + CHANGE_GRACE ? takenOffAt : plannedAt;
  const isBreak = hasBreak && offAt >= earliestBreak(end);
  return Math.min(offAt, spentAt) + (isBreak ? wear.pattern.off * DAY : 0);
}

/** The gap that follows this state unless a new one is put on, and its limits. */
function gapOf(wear: Wear, device: Device) {
  const since = gapStart(wear, device);
  /** It came off early. */
  const isOff = wear.takenOffAt === since;
  // A change is due for a whole day; only an early removal is overdue at once.
  const dueUntil = midnight(dayOf(Math.max(since, nextOf(wear, device).at)) + 1);
  const overdueFrom = isOff ? since : dueUntil;
  const slipFrom = Math.max(overdueFrom, since + CHANGE_GRACE);
  const followsSlip = wear.steadyFrom > Math.min(since, wornUntil(wear));
  const coveredUntil = Math.min(
    since + GAP_LIMIT,
    followsSlip ? slipFrom : Number.POSITIVE_INFINITY,
  );
  return { since, isOff, overdueFrom, slipFrom, followsSlip, coveredUntil };
}

/** Whether a patch or ring is put on at this place in the cycle, counted in days. */
const isPutOnAt = (place: number, { active }: Pattern, { lasts }: Device) =>
  place < active && (place * DAY) % lasts === 0;

/**
 * Whether to ask for a change that is due: on the cycle's own days, and once the last one is off or
 * spent, while a new one can still keep the protection.
 */
export function asksForChange(at: Hours, wear: Wear, device: Device) {
  const { active, off } = wear.pattern;
  const place = (dayOf(at) - dayOf(wear.cycleStart)) % (active + off);
  const gap = at - gapStart(wear, device);
  return isPutOnAt(place, wear.pattern, device) || (gap >= 0 && gap <= GAP_LIMIT);
}

function applyRemoval(wear: Wear, at: Hours): Wear {
  // A repeated removal keeps the first time.
  if (wear.takenOffAt !== undefined) return wear;
  const removed = { ...wear, takenOffAt: at };
  const isLongEnough = at >= earliestBreak(wear.wornSince + WORN_BEFORE_PAUSE);
  if (wear.pattern.off > 0 || !isLongEnough || wear.protectedFrom > at) return removed;
  const active = dayOf(at) - dayOf(wear.cycleStart);
  return { ...removed, pattern: { active, off: BREAK_DAYS }, withoutPause: removed };
}

/** The state after a change. */
export function applyChange(
  last: Wear | undefined,
  event: Change,
  device: Device,
  protectedTimes: Protected[],
): Wear | undefined {
  const { at, isOn, isNewPack, withPeriod, startCause, pattern } = event;
  if (!isOn) return last && applyRemoval(last, at);
  /** She has put the same one back on. */
  const isSame = event.isNewOne === false;
  const { withoutPause, takenOffAt = at } = last ?? {};
  const isPause = withoutPause !== undefined && at - takenOffAt >= GAP_LIMIT;
  const wear = isPause ? last : (withoutPause ?? last);

  const fresh = { cycleStart: at, putOnAt: at, pattern };
  const isLost = protectedUntil(protectedTimes, at) === undefined;
  if (!wear || wear.protectedFrom === Number.POSITIVE_INFINITY) {
    const isAtOnce = !wear && !isLost && (withPeriod || event.isContinued);
    const protectedFrom = isAtOnce ? at : at + RESTORED_AFTER;
    const cause = wear?.cause ?? (event.isContinued && isLost ? 'missed' : startCause);
    return { ...fresh, protectedFrom, cause, steadyFrom: at, wornSince: at };
  }
  // A spent one ends no gap.
  if (isSame && at >= wear.putOnAt + device.protectsFor) return { ...wear, takenOffAt: undefined };
  const end = cycleEnd(wear);
  /** With one still in, it can't be the old one that she has put back. */
  const isNext = device.isPutBack && wear.pattern.off === 0 && wear.takenOffAt === undefined;
  const isAtEnd = dayOf(at) >= dayOf(isNext ? end - EARLY_CHANGE : end);
  const isNewCycle = isNewPack || (isAtEnd && !isSame);
  const { since, slipFrom, followsSlip, coveredUntil } = gapOf(wear, device);
  const gap = at - since;
  const tookBreak = isNewCycle && wear.pattern.off > 0 && at - end > EARLY_CHANGE;
  const kept: Wear = {
    ...wear,
    ...(isNewCycle ? fresh : { putOnAt: device.isPutBack || isSame ? wear.putOnAt : at }),
    takenOffAt: undefined,
    withoutPause: undefined,
    wornSince: tookBreak || isPause || at >= slipFrom ? at : wear.wornSince,
  };
  // The first one may be both entered in the set-up and logged.
  const isFirstAgain =
    !LAPSES.includes(wear.cause) && dayOf(at) === dayOf(wear.cycleStart) && gap < 0;
  if (withPeriod && (isFirstAgain || gap > RESTART_AFTER_DAYS * DAY)) {
    return { ...kept, protectedFrom: at };
  }
  const hasEnded = at >= coveredUntil || (isLost && wear.protectedFrom <= at);
  // While protection is still building up, any gap or break sends it back to the start.
  const isInterrupted = wear.protectedFrom > since && gap > CHANGE_GRACE;
  const isTooSoon = tookBreak && wear.protectedFrom > wornUntil(wear);
  if (hasEnded || isInterrupted || isTooSoon) {
    const shortLapse = at >= coveredUntil ? 'slips' : 'interrupted';
    const lapse = gap >= GAP_LIMIT ? 'missed' : shortLapse;
    const cause = gap > RESTART_AFTER_DAYS * DAY ? event.restartCause : lapse;
    return { ...kept, protectedFrom: at + RESTORED_AFTER, cause };
  }
  // FSRH: a slip in the week before a break still counts in the week after it.
  const isUnsteady = at >= slipFrom || (tookBreak && followsSlip);
  return isUnsteady ? { ...kept, steadyFrom: at + RESTORED_AFTER } : kept;
}

const isChange = ({ value }: MethodLog, { putOn, takenOff }: Device) =>
  value === putOn || value === takenOff;

/**
 * The changes implied by an entered start date, where none were logged. Before the set-up she could log none,
 * so one that she adds later replaces only its own.
 */
function enteredChanges(usage: Usage, device: Device): Change[] {
  return usage.settings.flatMap(({ at, start, pattern, usualTime, awayFrom }, index) => {
    const isNew = isNewStart(usage.settings, index);
    if (start === undefined || start > dayOf(at)) return [];
    const logged = usage.logs.filter(
      // After a flight, the first one may have the date before.
      (log) => log.at >= midnight(start - 1) && log.at < at && isChange(log, device),
    );
    const isLogging = logged.some(({ value }) => value === device.putOn);
    const isKnown = !isNew || (isLogging && index > 0);
    const assumedFrom = isKnown ? (awayFrom ?? dayOf(at)) : start;
    const changes: Change[] = [];
    const later = range(Math.max(start + 1, assumedFrom), dayOf(at));
    for (const day of isNew ? [start, ...later] : later) {
      const place = (day - start) % (pattern.active + pattern.off);
      const isOn = isPutOnAt(place, pattern, device);
      if (!isOn && place !== pattern.active) continue;
      // No check-in asks whether she put in a new ring on days with another method.
      if (isOn && day > start && isKnown && device.isPutBack) continue;
      const isLogged = logged.some(
        (log) =>
          Math.abs(dayOf(log.at) - day) <= SAME_CHANGE_DAYS &&
          (log.value === device.putOn ? log.isNewOne !== false : !isOn),
      );
      if (day > start && (isLogged || usage.isAnswered?.(day))) continue;
      // She may log it on the day of the set-up, once it is on.
      const own = usage.logs.find(
        (log) =>
          dayOf(log.at) === day &&
          hasTime(log) &&
          log.value === (isOn ? device.putOn : device.takenOff),
      );
      // She may have put on a later one only now.
      const isOnlyNow = index > 0 && day === dayOf(at);
      changes.push({
        at: own?.at ?? (isOnlyNow ? at : Math.min(midnight(day) + usualTime, at)),
        day,
        isOn,
        isNewPack: day === start,
        withPeriod: day === start && isWithPeriod(start, usage),
        isContinued: missedBefore(start, usage) !== undefined,
        startCause: startCauseOn(start, usage),
        restartCause: restartCauseOn(start, usage),
        pattern,
      });
    }
    return changes;
  });
}

/**
 * The log sheet shows "on" before "off", so a change may be logged in that order. If she hasn't told, the removal is then
 * that of the one before, unless it came hours later, she wore none that morning or has already logged a removal.
 */
function isOldOneOff({ isOn, at, isUntimed, isNewOne }: Change, before: Change[]) {
  const sameDay = before.filter((change) => dayOf(change.at) === dayOf(at));
  if (isOn) return false;
  if (isNewOne !== undefined) return !isNewOne && sameDay.some((change) => change.isOn);
  const wasOn = before[before.length - sameDay.length - 1]?.isOn ?? false;
  const isOneChange = isUntimed || at - (sameDay.at(-1)?.at ?? at) <= CHANGE_GRACE;
  return isOneChange && wasOn && sameDay.length > 0 && sameDay.every((change) => change.isOn);
}

/** The pattern on a day. An entered start also corrects the pattern of what was logged since then. */
const patternOn = ({ settings }: Usage, day: Day) =>
  (
    settings.findLast(({ at, start }) => at < midnight(day + 1) || (start ?? day + 1) <= day) ??
    settings[0]
  ).pattern;

/** The times in which she wore one that worked. */
export const wornDoses = (changes: Change[], method: keyof typeof DEVICES): Dose[] =>
  changes.flatMap(({ at, isOn, withPeriod }, index) => {
    const putOn = changes.findLast((one) => one.isOn && one.isNewOne !== false && one.at <= at);
    const spentAt = (putOn?.at ?? at) + DEVICES[method].protectsFor;
    const until = Math.min(spentAt, changes[index + 1]?.at ?? Infinity);
    return isOn && until > at ? [{ method, from: at, until, withPeriod }] : [];
  });

export function changesOf(usage: Usage, device: Device): Change[] {
  const removals = usage.logs.filter((log) => log.value === device.takenOff && hasTime(log));
  function putOnAt(log: MethodLog) {
    if (hasTime(log)) return log.at;
    const day = dayOf(log.at);
    // She is only asked whether it is a new one if another had come off before.
    const isAfter = log.isNewOne !== undefined;
    const removal = isAfter ? removals.find(({ at }) => dayOf(at) === day) : undefined;
    return Math.max(log.at + settingsOn(usage, day + 1).usualTime, (removal?.at ?? 0) + MINUTE);
  }
  const putOn = usage.logs.filter(({ value }) => value === device.putOn).map(putOnAt);
  /** Logged without a time, the old one came off when the new one of that day went on. */
  function takenOffAt(log: MethodLog) {
    const next = usage.logs.find(
      (one) => one.value === device.putOn && one.isNewOne && dayOf(one.at) === dayOf(log.at),
    );
    const isOneChange = next && !hasTime(log) && log.isNewOne === undefined;
    return isOneChange ? putOnAt(next) - MINUTE : removedAt(log, putOn);
  }
  const logged = usage.logs
    .filter((log) => isChange(log, device))
    .map((log): Change => {
      const day = dayOf(log.at);
      const isOn = log.value === device.putOn;
      return {
        // It may have come off at any time of that day.
        at: isOn ? putOnAt(log) : takenOffAt(log),
        day: log.day ?? day,
        isUntimed: !hasTime(log),
        isOn,
        isNewOne: log.isNewOne,
        isNewPack: log.isNewPack,
        withPeriod: isWithPeriod(day, usage, log.isFirstDayPeriod),
        isContinued: missedBefore(day, usage) !== undefined,
        startCause: startCauseOn(day, usage),
        restartCause: restartCauseOn(day, usage),
        pattern: patternOn(usage, day),
      };
    });
  const changes = [...enteredChanges(usage, device), ...logged].sort((a, b) => a.at - b.at);
  const kept: Change[] = [];
  for (const change of changes) if (!isOldOneOff(change, kept)) kept.push(change);
  return kept;
}

/** After the wait for an emergency pill a new cycle is due, as after a break. */
export const unwornSince = (at: Hours): Wear => ({
  cycleStart: at - 4 * WEEK,
  putOnAt: at - 2 * WEEK,
  takenOffAt: at - WEEK,
  protectedFrom: Number.POSITIVE_INFINITY,
  cause: 'waited',
  steadyFrom: at - 4 * WEEK,
  wornSince: at - 4 * WEEK,
  pattern: { active: 21, off: 7 },
});

/** The state if a new one were put on at this moment. */
function putOnNow(wear: Wear, at: Hours, device: Device, protectedTimes: Protected[]): Wear {
  const { cause, pattern } = wear;
  const isOn = true;
  const start = { isNewPack: false, withPeriod: false, isContinued: false, pattern };
  const causes = { startCause: cause, restartCause: cause };
  const event = { at, day: dayOf(at), isOn, ...start, ...causes };
  return applyChange(wear, event, device, protectedTimes) ?? wear;
}

/** The situation at a moment, given the latest state. */
export function situationAt(at: Hours, wear: Wear, device: Device, protectedTimes: Protected[]) {
  const planned = nextOf(wear, device);
  const end = cycleEnd(wear);
  const { since, isOff, overdueFrom, followsSlip, ...gap } = gapOf(wear, device);
  const protectedTo = protectedUntil(protectedTimes, at);
  const coveredUntil = Math.min(gap.coveredUntil, protectedTo ?? Number.POSITIVE_INFINITY);
  const isRestored = wear.protectedFrom <= Math.min(at, wornUntil(wear));
  const isRemoved = wear.takenOffAt !== undefined;
  const inBreak = planned.hasBreak && at >= earliestBreak(end) && (at >= end || isRemoved);
  const isCovered = isRestored && protectedTo !== undefined && at < coveredUntil;
  const restoredFrom = putOnNow(wear, at, device, protectedTimes).protectedFrom;
  /** Protection can't be restored before the break. */
  const skipsBreak = !isCovered && wear.pattern.off > 0 && at < end && restoredFrom > end;
  const next = skipsBreak && planned.hasBreak ? { at: end, hasBreak: false } : planned;
  return {
    at,
    wear,
    next,
    end,
    isOff,
    inBreak,
    /** The break is due, but no removal is logged and it still releases hormones. */
    isLeftIn: inBreak && !isRemoved && device.protectsFor > device.lasts,
    /** It has been worn long enough to protect. */
    isRestored,
    isOverdue: at >= overdueFrom,
    isDue: !isOff && dayOf(at) >= dayOf(next.at),
    isCovered,
    followsSlip,
    /** The start of the gap, and the last moment at which a new one keeps the protection. */
    since,
    coveredUntil,
    skipsBreak,
    /** When protection is back if she puts on a new one now. */
    restoredFrom,
  };
}

export type Situation = ReturnType<typeof situationAt>;

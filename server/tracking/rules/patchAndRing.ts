/** Patch and ring: is she protected, what happened on each day, and when is the next change due? */

import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours, MINUTE, midnight } from '../../time/days';
import { protectionByDoses } from '../protectionByDoses';
import { waitsOf } from './emergency';
import { advisePatchOrRing, nothingWorn } from './patchAndRingAdvice';
import { mayProtect } from './starts';
import {
  type Assessment,
  type DayMark,
  type MethodDay,
  settingsOn,
  type Usage,
  usualTimeOn,
} from './usage';
import {
  applyChange,
  asksForChange,
  changesOf,
  DEVICES,
  type Situation,
  situationAt,
  unwornSince,
  type Wear,
  wornDoses,
} from './wear';

function protectionIn({ isCovered, isOverdue, at, coveredUntil, wear }: Situation) {
  if (isCovered) return isOverdue ? 'PROTECTION_AFFECTED' : 'PROTECTED';
  return mayProtect(wear.cause) && at < coveredUntil ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
}

function markIn(situation: Situation, isToday: boolean): DayMark {
  const { at, wear, isOverdue, isDue, inBreak, isLeftIn, isCovered } = situation;
  if (isOverdue) return 'MISSED';
  if (isToday && (isDue || (inBreak && !isCovered))) return 'DUE';
  if (inBreak && !isLeftIn) return 'BREAK';
  return dayOf(at) === dayOf(wear.cycleStart) ? 'NEW_PACK' : 'TAKEN';
}

function progressIn({ at, wear, end, coveredUntil }: Situation) {
  const totalDays = wear.pattern.active + wear.pattern.off;
  const hasStopped = at >= Math.max(end, coveredUntil);
  if (hasStopped) return undefined;
  return { days: Math.min(dayOf(at) - dayOf(wear.cycleStart) + 1, totalDays), totalDays };
}

export function assessPatchOrRing(usage: Usage, now: Hours): Assessment {
  const kind = usage.method === 'THE_RING' ? 'THE_RING' : 'THE_PATCH';
  const device = DEVICES[kind];
  const today = dayOf(now);
  const changes = changesOf(usage, device);
  const doses = wornDoses(
    changes.filter(({ at }) => at <= now),
    kind,
  );
  const protectedTimes = protectionByDoses([...usage.earlier.doses, ...doses]);
  const states: { at: Hours; wear: Wear }[] = [];
  function applyWait(until: Hours) {
    const ends = waitsOf(usage).map((wait) => midnight(wait.until + 1));
    const at = Math.max(...ends.filter((end) => end <= until));
    if ((states.at(-1)?.at ?? at) < at) states.push({ at, wear: unwornSince(at) });
  }
  for (const event of changes) {
    applyWait(Math.min(event.at, now));
    const wear = applyChange(states.at(-1)?.wear, event, device, protectedTimes);
    if (wear && event.at <= now) states.push({ at: event.at, wear });
  }
  applyWait(now);
  const [first] = states;
  const last = states.at(-1);
  if (!first || !last) return { days: [], verdict: nothingWorn(kind) };

  const situation = situationAt(now, last.wear, device, protectedTimes);
  const { end, next, skipsBreak, isOff, isDue, isOverdue, inBreak, isCovered, since } = situation;
  /** Without protection she is to skip the break. */
  const isRestarting = inBreak && !isCovered;
  const advice = advisePatchOrRing(situation, kind, settingsOn(usage, today + 1).usualTime);
  const isChanging = isDue || isOverdue;
  const isEnding = inBreak && isCovered && !isChanging && advice.isPending;
  const endOn = isRestarting || isEnding ? dayOf(end) : undefined;
  const changeDueOn = isChanging ? dayOf(isOff ? since : next.at) : endOn;

  const days: MethodDay[] = [];
  for (let day = dayOf(first.at); day <= today; day++) {
    const at = Math.min(now, midnight(day + 1) - MINUTE);
    const { wear } = states.findLast((candidate) => candidate.at <= at) ?? first;
    const then = situationAt(at, wear, device, protectedTimes);
    const putOnAt = states.find((later) => later.at > at && !later.wear.takenOffAt)?.at ?? now;
    // A gap did no harm if it ended in time.
    const isHarmless = then.isCovered && putOnAt < then.coveredUntil;
    const usualAt = midnight(day) + usualTimeOn(usage, day);
    const isAsked =
      changeDueOn !== undefined &&
      day >= changeDueOn &&
      (asksForChange(usualAt, wear, device) ||
        (isRestarting && day - changeDueOn <= 1) ||
        (isEnding && day === changeDueOn));
    days.push({
      day,
      protection: isHarmless ? 'PROTECTED' : protectionIn(then),
      ifUsedBefore: !then.isCovered && wear.cause === 'unknown' && at < then.coveredUntil,
      mark: markIn(then, day === today),
      dueAt: usualAt,
      askedSince: isAsked ? changeDueOn : undefined,
      isEnding: isEnding && day === today,
      progress: progressIn(then),
    });
  }

  const isPackDue = isRestarting || (next.hasBreak && next.at <= now);
  const { active, off } = last.wear.pattern;
  const isPackStart = (day: Day, start = dayOf(skipsBreak ? end : last.wear.cycleStart)) =>
    (day - start) % (active + off) === 0;

  function packDueOn() {
    if (isRestarting || (changeDueOn !== undefined && isPackStart(changeDueOn))) return changeDueOn;
    if (progressIn(situation) === undefined) return undefined;
    return range(today + 1, today + active + off + 1).find((day) => isPackStart(day));
  }

  return {
    days,
    doses,
    planFor(day) {
      if (progressIn(situation) === undefined) return undefined;
      const start = isPackDue ? today : dayOf(skipsBreak ? end : last.wear.cycleStart);
      const place = (day - start) % (active + off);
      if (place >= active) return 'BREAK';
      if (place === 0 && off > 0) return 'NEW_PACK';
      return (place * 24) % device.lasts === 0 ? 'DUE' : undefined;
    },
    verdict: {
      ...advice,
      protection: protectionIn(situation),
      needsCondoms: !isCovered,
    },
    packDueOn: packDueOn(),
    cycleEndsOn: dayOf(end),
  };
}

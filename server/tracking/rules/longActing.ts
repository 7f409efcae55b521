/** Injection, implant and IUD: since when and until when do they protect her? */

import { type Day, dayOf, type Hours } from '../../time/days';
import { adviseLongActing, nothingPlaced } from './longActingAdvice';
import { type LongActing, type Placed, placedDoses, placedOf } from './placements';
import { mayProtect } from './starts';
import type { Assessment, MethodDay, Usage } from './usage';

function protectionOn(day: Day, placed: Placed): MethodDay['protection'] {
  if (day >= placed.endsOn || day >= (placed.removedOn ?? Number.POSITIVE_INFINITY)) {
    return 'NOT_PROTECTED';
  }
  if (day < placed.protectsFrom)
    return mayProtect(placed.cause) ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  return 'PROTECTED';
}

/** The day on which the next one is due. */
const dueOn = ({ remindFrom, endsOn }: Placed, kind: LongActing) =>
  kind === 'INJECTION' ? remindFrom : endsOn;

function progressOn(day: Day, placed: Placed, kind: LongActing) {
  if (placed.removedOn !== undefined && day >= placed.removedOn) return undefined;
  const days = day - placed.on + 1;
  return { days, totalDays: Math.max(days, dueOn(placed, kind) - placed.on) };
}

export function assessLongActing(usage: Usage, now: Hours): Assessment {
  const { method } = usage;
  const kind = method === 'INJECTION' || method === 'IMPLANT' ? method : 'IUD';
  const today = dayOf(now);
  const all = placedOf(usage, kind).filter(({ on }) => on <= today);
  const current = all.at(-1);
  if (!current) return { days: [], verdict: nothingPlaced(kind) };

  const days: MethodDay[] = [];
  for (let day = all[0]?.on ?? today; day <= today; day++) {
    const placed = all.findLast(({ on }) => on <= day) ?? current;
    days.push({
      day,
      protection: protectionOn(day, placed),
      ifUsedBefore: day < placed.protectsFrom && placed.cause === 'unknown',
      mark: day === placed.on ? 'NEW_PACK' : day === placed.removedOn ? 'REMOVED' : undefined,
      progress: progressOn(day, placed, kind),
    });
  }
  const due = dueOn(current, kind);
  const { protectsFrom, endsOn, isEntered } = current;
  return {
    days,
    doses: placedDoses(all, kind),
    injection:
      kind === 'INJECTION' ? { from: protectsFrom, until: endsOn - 1, isEntered } : undefined,
    planFor: (day) => (day === due && current.removedOn === undefined ? 'DUE' : undefined),
    verdict: {
      ...adviseLongActing(today, current, kind),
      protection: protectionOn(today, current),
    },
  };
}

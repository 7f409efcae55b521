import { type Day, dayOf, type Hours } from '../../time/days';
import { adviseLongActing, nothingPlaced } from './longActingAdvice';
import { type Placed, placedOf } from './placements';
import type { Assessment, MethodDay, Usage } from './usage';

function protectionOn(day: Day, placed: Placed): MethodDay['protection'] {
  if (day >= placed.endsOn || day >= (placed.removedOn ?? Number.POSITIVE_INFINITY)) {
    return 'NOT_PROTECTED';
  }
  if (day < placed.protectsFrom)
    return placed.cause === 'unknown' ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  return day >= placed.remindFrom ? 'PROTECTION_AFFECTED' : 'PROTECTED';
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
      mark: day === placed.on ? 'NEW_PACK' : day === placed.removedOn ? 'REMOVED' : undefined,
    });
  }
  const due = kind === 'INJECTION' ? current.remindFrom : current.endsOn;
  return {
    days,
    planFor: (day) => (day === due && current.removedOn === undefined ? 'DUE' : undefined),
    verdict: {
      ...adviseLongActing(today, current, kind),
      protection: protectionOn(today, current),
    },
    progress:
      current.removedOn === undefined
        ? { days: Math.min(today - current.on + 1, due - current.on), totalDays: due - current.on }
        : undefined,
  };
}

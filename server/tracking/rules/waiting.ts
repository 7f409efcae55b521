/** Pill, mini-pill, patch and ring while they wait for an emergency pill. */

import { isPill } from '#/constants/methods';
import { count, type Day, type Hours, inWords, midnight } from '../../time/days';
import { CONDOM_DAYS, VOMITED, type Wait, waitsOf } from './emergency';
import type { MethodKey } from './methods';
import { type Assessment, isDose, isWithin, steps, type Usage, type Verdict } from './usage';

const TEXTS: Partial<Record<MethodKey, { name: string; next: string; stop: string }>> = {
  THE_PILL: { name: 'pill', next: 'Next pill', stop: 'Take no pill' },
  MINI_PILL: { name: 'pill', next: 'Next pill', stop: 'Take no pill' },
  THE_PATCH: { name: 'patch', next: 'New patch', stop: 'Take your patch off, and wear none' },
  THE_RING: { name: 'ring', next: 'New ring', stop: 'Take your ring out, and wear none' },
};

export const nameOf = (method: MethodKey) => `your ${TEXTS[method]?.name}`;

function adviseWaiting(method: MethodKey, { until, isVomited, isKnown }: Wait): Verdict {
  const { next = '', stop = '' } = TEXTS[method] ?? {};
  const startOn = inWords(until + 1);
  return {
    protection: 'NOT_PROTECTED',
    headline: `Wait with ${nameOf(method)}`,
    note: `${next} on ${startOn}`,
    needsCondoms: true,
    advice: steps(
      isVomited && VOMITED,
      `${stop} before ${startOn}: hormones could undo your emergency pill.`,
      !isKnown &&
        `Only one with ulipristal needs this: look at its package, or ask a pharmacist. Was it another one? Delete it in your log history, log it again with its time, and go on with ${nameOf(method)} at once.`,
      `Use condoms until ${count(CONDOM_DAYS[method] ?? 0, 'day')} after you start again. Had sex without one since your emergency pill? Ask a pharmacist today.`,
    ),
  };
}

/** Nothing is due or missed on the days of a wait. `assessAt` tells how she goes on after it. */
export function applyWaits(
  assessment: Assessment,
  usage: Usage,
  today: Day,
  assessAt: (now: Hours) => Assessment,
): Assessment {
  const { method } = usage;
  const waits = waitsOf(usage);
  const days = assessment.days.map((one): Assessment['days'][number] => {
    const wait = waits.find((span) => isWithin(one.day, span));
    if (!wait) return one;
    const isKept = isDose(one.mark) && (isPill(method) || one.day === wait.from);
    const mark = isKept || one.mark === 'PLACEBO' ? one.mark : 'BREAK';
    return { ...one, mark, protection: 'NOT_PROTECTED', askedSince: undefined, isEnding: false };
  });
  const wait = waits
    .filter(({ from }) => from <= today)
    .sort((a, b) => a.until - b.until)
    .at(-1);
  if (!wait || wait.until < today) return { ...assessment, days, wait };

  const startOn = wait.until + 1;
  const { planFor, packDueOn, cycleEndsOn } = assessAt(midnight(startOn));
  return {
    ...assessment,
    days,
    wait,
    verdict: adviseWaiting(method, wait),
    planFor: planFor && ((day) => (day < startOn ? 'BREAK' : planFor(day))),
    packDueOn: packDueOn && Math.max(packDueOn, startOn),
    cycleEndsOn,
  };
}

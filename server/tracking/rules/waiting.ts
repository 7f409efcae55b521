/** Pill, mini-pill, patch and ring while they wait for an emergency pill. */

import { isPill } from '#/constants/methods';
import { count, dayOf, type Hours, inWords, midnight } from '../../time/days';
import { CONDOMS_UNTIL } from './condoms';
import { CONDOM_DAYS, EMERGENCY_AFTER, PROVIDER, VOMITED, type Wait, waitsOf } from './emergency';
import { METHODS, type MethodKey } from './methods';
import { type Assessment, isDose, isWithin, steps, type Usage, type Verdict } from './usage';
import { changesOf, DEVICES } from './wear';

type Texts = { name: string; next: string; takeOff?: string; stop: string };
const PILL: Texts = { name: 'pill', next: 'Next pill', stop: 'Take no pill' };
const TEXTS: Partial<Record<MethodKey, Texts>> = {
  THE_PILL: PILL,
  MINI_PILL: PILL,
  THE_PATCH: {
    name: 'patch',
    next: 'New patch',
    takeOff: 'Is your patch on? Take it off now.',
    stop: 'Wear no patch',
  },
  THE_RING: {
    name: 'ring',
    next: 'New ring',
    takeOff: 'Is your ring in? Take it out now.',
    stop: 'Wear no ring',
  },
};

export const nameOf = (method: MethodKey) => `your ${TEXTS[method]?.name}`;

/** Whether she has taken or put on hormones since the emergency pill. */
function hasGoneOn({ method, logs, emergencyPills }: Usage, { takenAt }: Wait, now: Hours) {
  const [dose] = METHODS[method].logs;
  // FSRH: the other emergency pills are hormones too.
  const others = emergencyPills.filter(({ isUlipristal }) => isUlipristal === false);
  return [...logs.filter(({ value }) => value === dose), ...others].some(
    ({ at }) => at > takenAt && at <= now,
  );
}

function isTakenOff(usage: Usage, now: Hours) {
  const { method } = usage;
  if (method !== 'THE_PATCH' && method !== 'THE_RING') return false;
  return changesOf(usage, DEVICES[method]).findLast(({ at }) => at <= now)?.isOn === false;
}

function adviseWaiting(usage: Usage, wait: Wait, now: Hours): Verdict {
  const { method } = usage;
  const { until, isLost } = wait;
  const { next = '', takeOff, stop = '' } = TEXTS[method] ?? {};
  const startOn = inWords(until + 1);
  return {
    protection: 'NOT_PROTECTED',
    headline: `Wait with ${nameOf(method)}`,
    note: `${next} on ${startOn}`,
    needsCondoms: true,
    advice: steps(
      isLost && VOMITED,
      !isTakenOff(usage, now) && takeOff,
      `${stop} before ${startOn}: hormones could undo your emergency pill.`,
      hasGoneOn(usage, wait, now) &&
        `By your logs you have had some since then: ask ${PROVIDER} today whether you need another emergency pill.`,
      `Only one with ulipristal needs this: look at its package, or ask ${PROVIDER}. Was it another one? Log it again to tell us, and go on with ${nameOf(method)} at once.`,
      `${CONDOMS_UNTIL} ${count(CONDOM_DAYS[method] ?? 0, 'day')} after you start again.`,
      EMERGENCY_AFTER.emergencyPill,
    ),
  };
}

/** Nothing is due or missed on the days of a wait. `assessAt` tells how she goes on after it. */
export function applyWaits(
  assessment: Assessment,
  usage: Usage,
  now: Hours,
  assessAt: (now: Hours) => Assessment,
): Assessment {
  const { method } = usage;
  const today = dayOf(now);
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
    verdict: adviseWaiting(usage, wait, now),
    planFor: planFor && ((day) => (day < startOn ? 'BREAK' : planFor(day))),
    packDueOn: packDueOn && Math.max(packDueOn, startOn),
    cycleEndsOn,
  };
}

/** The texts on Today for patch and ring. */

import {
  dayOf,
  endInWords,
  type Hours,
  inWords,
  lastDayInWords,
  momentInWords,
  timeInWords,
} from '../../time/days';
import { CONDOMS_UNTIL, USE_CONDOMS } from './condoms';
import { EMERGENCY, explainWait } from './emergency';
import { explainStarts, isUnsure } from './starts';
import { steps, type Verdict } from './usage';
import type { Situation } from './wear';

const TEXTS = {
  THE_PATCH: {
    name: 'patch',
    on: 'Patch on',
    putNew: 'Put on a new patch',
    putAgain: 'Put on a new patch',
    takeOff: 'Take it off',
    free: 'Patch-free week',
    stillWorn: 'Still wearing the old one? Take it off.',
  },
  THE_RING: {
    name: 'ring',
    on: 'Ring in',
    putNew: 'Put in a new ring',
    putAgain: 'Put your ring back in',
    takeOff: 'Take it out',
    free: 'Ring-free week',
    stillWorn: 'Is the old one still in? Take it out, and have no ring-free week.',
  },
};

type Kind = keyof typeof TEXTS;
type Advice = Omit<Verdict, 'protection'>;

const SKIP_BREAK = 'Skip the break this time.';
const TWO_SLIPS = 'You had two slips close together, and they add up.';

export function nothingWorn(kind: Kind): Verdict {
  const headline = `Log your first ${TEXTS[kind].name}`;
  return {
    protection: 'NOT_PROTECTED',
    headline,
    note: 'Use condoms for now',
    advice: steps(`${headline} to see whether you are protected.`, `${CONDOMS_UNTIL} then.`),
    isPending: true,
  };
}

/** What to put on after a gap: a ring that came out early can go back in, until its last day. */
function stepAfterGap({ at, end, isOff, wear }: Situation, kind: Kind) {
  const { putNew, putAgain, stillWorn } = TEXTS[kind];
  const headline = isOff && dayOf(at) < dayOf(end) ? putAgain : putNew;
  return { headline, step: steps(`${headline} now.`, wear.takenOffAt === undefined && stillWorn) };
}

function adviseCondoms(situation: Situation, kind: Kind): Advice {
  const { at, isOverdue, isDue, inBreak, wear, skipsBreak, followsSlip, restoredFrom } = situation;
  const { name, on, putNew } = TEXTS[kind];
  const why = {
    ...explainStarts(`you used the ${name} last month too, with no more than your usual break`),
    missed: steps(`You were without a working ${name} for too long.`, EMERGENCY),
    slips: steps(TWO_SLIPS, EMERGENCY),
    waited: explainWait(name),
    interrupted: steps(
      `You were without a working ${name} before your protection had built up.`,
      EMERGENCY,
    ),
  }[wear.cause];

  const untilRestored = () =>
    // It has been on for long enough, and the next one is due.
    `${CONDOMS_UNTIL} ${wear.protectedFrom > at ? momentInWords(wear.protectedFrom, at) : 'then'}.`;
  if (isOverdue || inBreak) {
    const { headline, step } = stepAfterGap(situation, kind);
    const isRestart = restoredFrom !== wear.protectedFrom;
    return {
      headline,
      note: 'Use condoms',
      advice: steps(
        step,
        isRestart ? `${CONDOMS_UNTIL} you have worn it for 7 days in a row.` : untilRestored(),
        skipsBreak && SKIP_BREAK,
        followsSlip && TWO_SLIPS,
        EMERGENCY,
        `${on} already? Log it on its day.`,
      ),
      isPending: true,
    };
  }
  const isUnknown = isUnsure(wear.cause);
  const keptSteps = steps(isDue && `${putNew} today.`, untilRestored(), skipsBreak && SKIP_BREAK);
  return {
    headline: isDue ? putNew : isUnknown ? on : USE_CONDOMS,
    note: isUnknown
      ? 'Just started? Use condoms'
      : `Condoms until ${endInWords(wear.protectedFrom, at)}`,
    keptSteps,
    advice: steps(keptSteps, why),
    isPending: isDue,
  };
}

export function advisePatchOrRing(situation: Situation, kind: Kind, usualTime: Hours): Advice {
  if (!situation.isCovered) return adviseCondoms(situation, kind);
  const { at, next, end, isOverdue, isDue, inBreak, isLeftIn, since, coveredUntil } = situation;
  const { name, on, putNew, takeOff, free, stillWorn } = TEXTS[kind];
  const isWorn = situation.wear.takenOffAt === undefined;
  const before = momentInWords(coveredUntil, at);

  if (isOverdue) {
    const { headline, step } = stepAfterGap(situation, kind);
    const promise = `You stay protected if you wear one again before ${before}.`;
    return {
      headline,
      note: `Deadline: ${before}`,
      promise,
      advice: steps(
        step,
        promise,
        !next.hasBreak && at < end && `Keep your usual day for the next ${name}.`,
        `${on} already? Log it on its day.`,
      ),
      isPending: true,
    };
  }
  if (isDue) {
    const isToday = dayOf(at) === dayOf(next.at);
    return {
      headline: `New ${name} today`,
      note: isToday
        ? `${at % 24 < usualTime ? `New ${name} at` : 'Due since'} ${timeInWords(usualTime)}`
        : `Due since ${inWords(dayOf(next.at))}`,
      advice: steps(
        `${putNew} today, and log it.`,
        isWorn && stillWorn,
        !isToday &&
          `You stay protected if you do it by ${lastDayInWords(dayOf(since), dayOf(at))}.`,
        // The last one was put on or taken out a day early.
        dayOf(since) < dayOf(next.at) && `You stay protected if you do it before ${before}.`,
      ),
      isPending: true,
    };
  }
  if (inBreak) {
    const first = inWords(dayOf(next.at));
    const isFirstDay = isWorn && dayOf(at) === dayOf(end);
    const isPending = isFirstDay || isLeftIn;
    return {
      headline: isFirstDay ? `${takeOff} today` : isLeftIn ? `Is your ${name} out?` : free,
      note: `New ${name} on ${first}`,
      keptSteps: steps(isPending && `${takeOff} today.`, `${putNew} no later than ${first}.`),
      advice: steps(
        isPending && `${takeOff} today, and log it.`,
        `${putNew} on ${first}, and no later. Then you stay protected.`,
        situation.wear.withoutPause && `No break planned? ${putNew} now.`,
        isLeftIn && !isFirstDay && 'Ring out already? Log it on its day.',
      ),
      isPending,
    };
  }
  const changeOn = dayOf(next.hasBreak ? end : next.at);
  const when = changeOn === dayOf(at) ? 'today' : `on ${inWords(changeOn)}`;
  return {
    headline: on,
    note: next.hasBreak ? `${takeOff} ${when}` : `Next ${name} ${when}`,
    advice: [`You are up to date. Check now and then that your ${name} is in place.`],
  };
}

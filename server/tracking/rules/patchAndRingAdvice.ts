/** The texts on Today for patch and ring. */

import { count, dayOf, type Hours, inWords, timeInWords } from '../../time/days';
import { EMERGENCY } from './emergency';
import type { Verdict } from './usage';
import type { Situation } from './wear';

const TEXTS = {
  THE_PATCH: {
    name: 'patch',
    on: 'Patch on',
    off: 'Your patch is off',
    today: 'New patch today',
    put: 'put on a new patch',
    putAgain: 'put on a new patch',
    putNow: 'Put one on today',
    takeOff: 'Take it off',
    free: 'Patch-free week',
  },
  THE_RING: {
    name: 'ring',
    on: 'Ring in',
    off: 'Your ring is out',
    today: 'New ring today',
    put: 'put in a new ring',
    putAgain: 'rinse it and put it back in, or take a new one,',
    putNow: 'Put one in today',
    takeOff: 'Take it out',
    free: 'Ring-free week',
  },
};

type Kind = keyof typeof TEXTS;

export function nothingWorn(kind: Kind): Verdict {
  const { name, put } = TEXTS[kind];
  return {
    protection: 'NOT_PROTECTED',
    headline: `Log your first ${name}`,
    note: 'Use condoms until then',
    advice: `Log when you ${put}, and from then on you can see here whether you are protected. Until then, use condoms.`,
    isPending: true,
  };
}

export function advisePatchOrRing(
  situation: Situation,
  kind: Kind,
  usualTime: Hours,
): Omit<Verdict, 'protection'> {
  const { at, next, end, isOff, isOverdue, isDue, inBreak, isRestored } = situation;
  const { since, coveredUntil, gapDays, wear, skipsBreak, isCovered } = situation;
  const { name, on, off, today, put, putAgain, putNow, takeOff, free } = TEXTS[kind];

  if (!isCovered && (isOverdue || at >= coveredUntil)) {
    return {
      headline: gapDays < 2 ? `No ${name} now` : `No ${name} for ${count(gapDays, 'day')}`,
      note: 'Use condoms',
      advice: `Already done? Log it on its day. If not, ${put} now and use condoms until you have worn it for 7 days in a row.${skipsBreak ? ' Skip the break this time.' : ''} ${EMERGENCY}`,
      isPending: true,
    };
  }
  if (!isRestored && inBreak) {
    return {
      headline: isDue ? today : free,
      note: 'Use condoms',
      advice: `Your protection had not built up before this break. ${isDue ? `Today is the day to ${put}` : `If you can, ${put} today`}, and use condoms until you have worn it for 7 days in a row.`,
      isPending: true,
    };
  }
  if (!isRestored) {
    const why = {
      missed: `You were without a ${name} for too long, so your protection has to build up again.`,
      began: 'Your protection is still building up.',
      entered:
        'Went straight on from your last one? Then you are protected. If this is your first, or you had a longer break, your protection is still building up.',
    };
    const until = inWords(dayOf(wear.protectedFrom));
    return {
      headline: isDue ? today : on,
      note: `Condoms until ${until}`,
      advice: `${isDue ? `Today is the day to ${put}. ` : ''}${why[wear.cause]} Use condoms until ${until}${skipsBreak ? ', and skip the break this time' : ''}.`,
      isPending: isDue,
    };
  }
  if (isOverdue) {
    const lastDay = inWords(dayOf(coveredUntil));
    return {
      headline: isOff ? off : `Your new ${name} is late`,
      note: putNow,
      advice: `You are still covered if you ${isOff && at < end ? putAgain : put} before ${timeInWords(coveredUntil)} on ${lastDay}.${next.hasBreak ? '' : ' Keep your usual day for the next change.'} Already done? Log it.`,
      isPending: true,
    };
  }
  if (isDue) {
    const isToday = dayOf(at) === dayOf(next.at);
    return {
      headline: today,
      note: isToday ? `At ${timeInWords(usualTime)}` : `Due since ${inWords(dayOf(next.at))}`,
      advice: isToday
        ? `Today is the day to ${put}. Log it once it is done, and you stay protected.`
        : `You are still protected, but it is time: ${put} now, and no later than ${inWords(dayOf(since))}.`,
      isPending: true,
    };
  }
  if (inBreak) {
    const first = inWords(dayOf(next.at));
    const isFirstDay = dayOf(at) === dayOf(end) && wear.takenOffAt === undefined;
    return {
      headline: isFirstDay ? `${takeOff} today` : free,
      note: `New ${name} on ${first}`,
      advice: `You stay protected during the break if you ${put} on ${first}. Not a day later: a longer break is what lets protection slip.`,
      isPending: isFirstDay,
    };
  }
  const changeDay = inWords(dayOf(next.hasBreak ? end : next.at));
  return {
    headline: on,
    note: next.hasBreak ? `${takeOff} on ${changeDay}` : `Next one on ${changeDay}`,
    advice:
      'You are up to date. Check now and then that it is in place: up to 48 hours without it does no harm.',
  };
}

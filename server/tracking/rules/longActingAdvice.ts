/** The texts on Today for injection, implant and IUD. */

import { count, type Day, inWords, inWordsFrom } from '../../time/days';
import { EMERGENCY, EMERGENCY_SINCE } from './emergency';
import type { LongActing, Placed } from './placements';
import type { Verdict } from './usage';

type Texts = {
  /** `name` is for the middle of a sentence, `title` for its start. */
  name: string;
  title: string;
  /** What to book when it runs out. */
  next: string;
  isDue: string;
  isOver: string;
  /** The pregnancy risk around its removal. */
  removal: string;
};

const TEXTS: Record<LongActing, Texts> = {
  INJECTION: {
    name: 'injection',
    title: 'Injection',
    next: 'your next injection',
    isDue: 'Next injection due',
    isOver: 'Injection overdue',
    removal: '',
  },
  IMPLANT: {
    name: 'implant',
    title: 'Implant',
    next: 'a replacement',
    isDue: 'Replace your implant soon',
    isOver: 'Your implant has run out',
    removal: `Without it you can become pregnant right away. ${EMERGENCY_SINCE}`,
  },
  IUD: {
    name: 'IUD',
    title: 'IUD',
    next: 'a replacement',
    isDue: 'Replace your IUD soon',
    isOver: 'Your IUD has run out',
    removal: `Without it you can become pregnant right away, also from sex in the days before. ${EMERGENCY}`,
  },
};

export function nothingPlaced(kind: LongActing): Verdict {
  const { name } = TEXTS[kind];
  return {
    protection: 'NOT_PROTECTED',
    headline: `Log your ${name}`,
    note: 'Use condoms until then',
    advice: `Log the day of your ${name}, and from then on you can see here how long it protects you. Until then, use condoms.`,
    isPending: true,
  };
}

export function adviseLongActing(
  today: Day,
  placed: Placed,
  kind: LongActing,
): Omit<Verdict, 'protection'> {
  const { on, protectsFrom, remindFrom, endsOn, removedOn, isEntered, isCopper } = placed;
  const { name, title, next, isDue, isOver, removal } = TEXTS[kind];

  if (removedOn !== undefined && today >= removedOn) {
    return {
      headline: `${title} removed`,
      note: 'Use condoms',
      advice: `Use condoms now, and choose your next method under "Log", "Change Method". Had it replaced? Log the new one. ${removal}`,
      isPending: true,
    };
  }
  if (today >= endsOn) {
    return {
      headline: isOver,
      note: 'Use condoms',
      advice: `It protected you until ${inWordsFrom(today, endsOn - 1)}. Book ${next} now and use condoms until 7 days after it. Already done? Log it. ${EMERGENCY}`,
      isPending: true,
    };
  }
  if (today < protectsFrom) {
    const day = inWords(protectsFrom);
    return {
      headline: 'Building up',
      note: `Condoms until ${day}`,
      advice: `${isEntered ? `Had another ${name} right before, or did you get it in the first days of your period? Then you are protected. If not, your` : 'Your'} protection needs 7 days to build up: use condoms until ${day}.`,
    };
  }
  if (today >= remindFrom) {
    return {
      headline: isDue,
      note: `Covered for ${count(endsOn - today, 'more day')}`,
      advice: `You are still covered up to ${inWords(endsOn - 1)}. Book ${next} now, so that there is no gap. Already done? Log it.`,
      isPending: true,
    };
  }
  if (kind === 'INJECTION') {
    const day = inWordsFrom(today, remindFrom);
    return {
      headline: 'Injection in place',
      note: `Next: ${day}`,
      advice: `Nothing to do until your next injection on ${day}. Book it early: it is easiest to keep when it stands in the calendar.`,
    };
  }
  const day = inWordsFrom(today, endsOn);
  // A log doesn't say which kind was inserted, so the kind from the settings is assumed.
  const otherKind =
    isCopper && !isEntered && today - on < 7
      ? 'Is your new IUD one with hormones? Then use condoms for its first 7 days, and tell us under "Log", "Change Method". If it is copper again: '
      : '';
  return {
    headline: `${title} in place`,
    note: `Until ${day}`,
    advice: `${otherKind}Nothing to do from day to day. It protects you until ${day}. See a doctor if you have strong pain, heavy bleeding or fever, or if you think that it has moved.`,
  };
}

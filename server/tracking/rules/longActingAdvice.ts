/** The texts on Today for injection, implant and IUD. */

import { count, type Day, inWords, inWordsFrom, lastDayInWords } from '../../time/days';
import { CONDOMS_UNTIL, USE_CONDOMS } from './condoms';
import { EMERGENCY, EMERGENCY_AFTER } from './emergency';
import { type LongActing, type Placed, START_WITH_PERIOD_DAYS } from './placements';
import { explainStarts, isUnsure } from './starts';
import { type Steps, steps, type Verdict } from './usage';

type Texts = {
  /** `name` is for the middle of a sentence, `title` for its start. */
  name: string;
  title: string;
  /** What to book when it runs out. */
  next: string;
  isDue: string;
  /** The step to take once it has run out. */
  book: string;
  /** The pregnancy risk around its removal. */
  removal?: Steps;
};

const TEXTS: Record<LongActing, Texts> = {
  INJECTION: {
    name: 'injection',
    title: 'Injection',
    next: 'your next injection',
    isDue: 'Next injection due',
    book: 'Book your injection',
  },
  IMPLANT: {
    name: 'implant',
    title: 'Implant',
    next: 'a replacement',
    isDue: 'Replace implant soon',
    book: 'Book a new implant',
    removal: EMERGENCY_AFTER.removal,
  },
  IUD: {
    name: 'IUD',
    title: 'IUD',
    next: 'a replacement',
    isDue: 'Replace your IUD soon',
    book: 'Book a new IUD',
    removal: steps('Sex in the days before the removal can lead to a pregnancy too.', EMERGENCY),
  },
};

/** The shortest and the longest time for which the common products are approved. */
const LIFESPANS = {
  hormonal: ['A hormonal IUD', 3, 8],
  copper: ['A copper IUD', 5, 10],
  implant: ['An implant', 3, 5],
} as const;

/** An IUD or implant may last longer than the set-up's default. */
function askHowLong({ isCopper, months }: Placed, kind: LongActing) {
  if (kind === 'INJECTION') return undefined;
  const type = isCopper ? 'copper' : 'hormonal';
  const [name, least, most] = LIFESPANS[kind === 'IMPLANT' ? 'implant' : type];
  if (months >= most * 12) return undefined;
  const entered = months % 12 === 0 ? count(months / 12, 'year') : count(months, 'month');
  return `This goes by the ${entered} that you entered. ${name} lasts ${least} to ${most} years: check how long yours does.`;
}

export function nothingPlaced(kind: LongActing): Verdict {
  const { name } = TEXTS[kind];
  return {
    protection: 'NOT_PROTECTED',
    headline: `Log your ${name}`,
    note: 'Use condoms for now',
    advice: steps(`Log your ${name} to see how long it protects you.`, `${CONDOMS_UNTIL} then.`),
    isPending: true,
  };
}

export function adviseLongActing(
  today: Day,
  placed: Placed,
  kind: LongActing,
): Omit<Verdict, 'protection'> {
  const { on, protectsFrom, remindFrom, endsOn, removedOn, isEntered, isCopper, cause } = placed;
  const { name, title, next, isDue, book, removal } = TEXTS[kind];

  if (removedOn !== undefined && today >= removedOn) {
    return {
      headline: USE_CONDOMS,
      note: `Your ${name} was removed`,
      advice: steps(
        `Use condoms: without your ${name} you can become pregnant right away.`,
        removal,
        `Had your ${name} replaced? Log the new one.`,
        'Choose your next method under "Log", "Change Method".',
      ),
      isPending: true,
    };
  }
  const usageStep = askHowLong(placed, kind);
  const asksUsage = usageStep !== undefined;
  if (today >= endsOn) {
    return {
      headline: book,
      note: 'Use condoms',
      asksUsage,
      advice: steps(
        usageStep,
        `${book} now: the last one protected you until ${inWordsFrom(today, endsOn - 1)}.`,
        `${CONDOMS_UNTIL} 7 days after you get it.`,
        EMERGENCY,
        `Got a new ${name}? Log it.`,
      ),
      isPending: true,
    };
  }
  if (today < protectsFrom) {
    const day = inWords(protectsFrom);
    const why = {
      ...explainStarts(`your last ${name} had not run out yet`, START_WITH_PERIOD_DAYS[kind]),
      gap: steps(`There was a gap before this ${name}, so it needs 7 days to protect.`, EMERGENCY),
    };
    return {
      headline: isUnsure(cause) ? 'Building up' : USE_CONDOMS,
      note: `Condoms until ${day}`,
      keptSteps: [`${CONDOMS_UNTIL} ${day}.`],
      advice: steps(`${CONDOMS_UNTIL} ${day}.`, why[cause]),
    };
  }
  if (today >= remindFrom) {
    const lastDay = lastDayInWords(endsOn - 1, today);
    return {
      headline: isDue,
      note: `Covered until ${lastDay}`,
      asksUsage,
      advice: steps(
        usageStep,
        `Book ${next} now, so that there is no gap.`,
        `You are still covered until ${lastDay}.`,
        `Got a new ${name}? Log it.`,
      ),
      isPending: true,
    };
  }
  if (kind === 'INJECTION') {
    const day = inWordsFrom(today, remindFrom);
    return {
      headline: 'Injection in place',
      note: `Next one on ${day}`,
      advice: [
        `Nothing to do until your next injection on ${day}. Book it early, and put it in your calendar.`,
      ],
    };
  }
  const day = inWordsFrom(today, endsOn - 1);
  // A log doesn't say which kind was inserted, so the kind from the settings is assumed.
  const otherKind =
    isCopper && !isEntered && today - on < 7
      ? 'Is your new IUD one with hormones? Then use condoms for its first 7 days, and tell us under "Profile", "My Birth Control", "Usage Method". If it is copper again: '
      : '';
  return {
    headline: `${title} in place`,
    note: `Lasts until ${day}`,
    advice: [
      `${otherKind}Nothing to do from day to day. It protects you until ${day}. See a doctor if you have strong pain, heavy bleeding or fever, or if you think that it has moved.`,
    ],
  };
}

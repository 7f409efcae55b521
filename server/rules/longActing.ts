/**
 * What protects by itself for weeks or years: injection, implant and IUD.
 *
 * Source: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR).
 */

import { EMERGENCY, EMERGENCY_SINCE } from './emergency';
import { addMonths, count, type Day, dayOf, type Hours, inWords, inWordsFrom } from './time';
import {
  type Assessment,
  isNearPeriod,
  type MethodDay,
  toldFor,
  type Usage,
  type Verdict,
} from './usage';

/** Days before the end of an implant or IUD on which she is told to have it replaced. */
const REMINDED_BEFORE = 14;
/** SPR: hormones need seven days unless begun close to a period; copper protects at once. */
const BUILDS_UP = 7;
/** SPR: an injection or hormonal IUD begun within seven days of a period's first day protects at once. */
const START_WITH_PERIOD_DAYS = 7;

/** SPR: an injection of the usual kind is given every 13 weeks and holds up to 2 weeks longer. */
const INJECTION = { weeks: 13, graceDays: 14 };
/** WHO: a monthly injection holds up to 7 days longer. */
const MONTHLY_GRACE_DAYS = 7;

type Kind = 'INJECTION' | 'IMPLANT' | 'IUD';

const KINDS = {
  INJECTION: {
    name: 'injection',
    placed: 'ACTIVITY_LOG_NEW_INJECTION',
    removed: undefined,
    first: 'Log your injection',
  },
  IMPLANT: {
    name: 'implant',
    placed: 'ACTIVITY_LOG_NEW_IMPLANT',
    removed: 'ACTIVITY_LOG_REMOVED_IMPLANT',
    first: 'Log your implant',
  },
  IUD: {
    name: 'IUD',
    placed: 'ACTIVITY_LOG_IUD_INSERTED',
    removed: 'ACTIVITY_LOG_IUD_REMOVED',
    first: 'Log your IUD',
  },
} as const;

/** One injection, implant or IUD, and how long it protects. */
type Placed = {
  on: Day;
  protectsFrom: Day;
  /** From this day on she is told that it runs out. */
  remindFrom: Day;
  /** The first day without protection. */
  endsOn: Day;
  removedOn?: Day;
  isTold: boolean;
  isCopper: boolean;
};

/** How long it holds. No injection holds longer than 13 weeks, whatever was answered. */
function spanOf(kind: Kind, on: Day, months: number) {
  if (kind !== 'INJECTION') {
    const endsOn = addMonths(on, months);
    return { remindFrom: endsOn - REMINDED_BEFORE, endsOn };
  }
  const weeks = Math.min(INJECTION.weeks, Math.floor((months * 13) / 3));
  const grace = weeks < 8 ? MONTHLY_GRACE_DAYS : INJECTION.graceDays;
  const due = on + weeks * 7;
  return { remindFrom: due, endsOn: due + grace + 1 };
}

type Event = {
  day: Day;
  at: Hours;
  /** How long what was given or put in lasts; without it something was removed. */
  months?: number;
  isHormonal: boolean;
  isTold: boolean;
  withPeriod: boolean;
};

/** What she told and logged, in the order of the days. */
function eventsOf(usage: Usage, kind: Kind): Event[] {
  const { placed, removed } = KINDS[kind];
  const told = usage.told.flatMap((now, index): Event[] => {
    const { at, start, months, isHormonal } = now;
    const before = usage.told[index - 1];
    const isNews =
      start !== before?.start || months !== before?.months || isHormonal !== before?.isHormonal;
    return start !== undefined && isNews
      ? [{ day: start, at, months, isHormonal, isTold: true, withPeriod: false }]
      : [];
  });
  const logged = usage.logs
    .filter(({ value }) => value === placed || value === removed)
    .map(({ at, value, months, isFirstDayPeriod }): Event => {
      const day = dayOf(at);
      const usual = toldFor(usage, day + 1);
      return {
        day,
        at,
        months: value === placed ? months || usual.months : undefined,
        isHormonal: usual.isHormonal,
        isTold: false,
        withPeriod: isFirstDayPeriod,
      };
    });
  return [...told, ...logged].sort((one, two) => one.day - two.day || one.at - two.at);
}

function placedOf(usage: Usage, kind: Kind): Placed[] {
  const all: Placed[] = [];
  for (const { day, months, isHormonal, isTold, withPeriod } of eventsOf(usage, kind)) {
    const before = all.at(-1);
    if (months === undefined) {
      if (before) before.removedOn ??= day;
      continue;
    }
    const isCopper = kind === 'IUD' && !isHormonal;
    const within = kind === 'IMPLANT' ? undefined : START_WITH_PERIOD_DAYS;
    const isAtOnce = isCopper || withPeriod || isNearPeriod(day, usage, within);
    const isInTime = before !== undefined && day <= (before.removedOn ?? before.endsOn - 1);
    // SPR: hormones that follow copper have to build up like any others.
    const goesOn = isInTime && (isCopper || !before.isCopper);
    all.push({
      on: day,
      protectsFrom: goesOn ? before.protectsFrom : day + (isAtOnce ? 0 : BUILDS_UP),
      isTold,
      isCopper,
      ...spanOf(kind, day, months),
    });
  }
  return all;
}

function protectionOn(day: Day, placed: Placed): MethodDay['protection'] {
  if (day >= placed.endsOn || day >= (placed.removedOn ?? Number.POSITIVE_INFINITY)) {
    return 'NOT_PROTECTED';
  }
  if (day < placed.protectsFrom) return placed.isTold ? 'PROTECTION_AFFECTED' : 'NOT_PROTECTED';
  return day >= placed.remindFrom ? 'PROTECTION_AFFECTED' : 'PROTECTED';
}

export function assessLongActing(usage: Usage, now: Hours): Assessment {
  const kind = usage.method as Kind;
  const { name, first } = KINDS[kind];
  const today = dayOf(now);
  const all = placedOf(usage, kind).filter(({ on }) => on <= today);
  const current = all.at(-1);
  if (!current) {
    return {
      days: [],
      verdict: {
        protection: 'NOT_PROTECTED',
        headline: first,
        note: 'Use condoms until then',
        advice: `Log the day of your ${name}, and from then on you can see here how long it protects you. Until then, use condoms.`,
        isOpen: true,
      },
    };
  }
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
    verdict: { ...say(today, current, kind), protection: protectionOn(today, current) },
    progress:
      current.removedOn === undefined
        ? { days: Math.min(today - current.on + 1, due - current.on), totalDays: due - current.on }
        : undefined,
  };
}

function say(today: Day, placed: Placed, kind: Kind): Omit<Verdict, 'protection'> {
  const { name } = KINDS[kind];
  const { protectsFrom, remindFrom, endsOn, removedOn, isTold } = placed;
  if (removedOn !== undefined && today >= removedOn) {
    return {
      headline: `${kind === 'IUD' ? 'IUD' : 'Implant'} removed`,
      note: 'Use condoms',
      advice: `Without it you can become pregnant right away${kind === 'IUD' ? ', also from sex in the last days before' : ''}. Use condoms, and choose your next method in Settings. Had it replaced? Log the new one. ${kind === 'IUD' ? EMERGENCY : EMERGENCY_SINCE}`,
      isOpen: true,
    };
  }
  if (today >= endsOn) {
    return {
      headline: kind === 'INJECTION' ? 'Injection overdue' : `Your ${name} has run out`,
      note: 'Use condoms',
      advice: `It protected you until ${inWordsFrom(today, endsOn - 1)}. Book ${kind === 'INJECTION' ? 'your next injection' : 'a replacement'} now and use condoms until 7 days after it. Already done? Log it. ${EMERGENCY}`,
      isOpen: true,
    };
  }
  if (today < protectsFrom) {
    const day = inWords(protectsFrom);
    return {
      headline: 'Building up',
      note: `Condoms until ${day}`,
      advice: `${isTold ? `Had another ${name} right before, or did you get it in the first days of your period? Then you are protected. If not, your` : 'Your'} protection needs 7 days to build up: use condoms until ${day}.`,
    };
  }
  if (today >= remindFrom) {
    const left = endsOn - today;
    return {
      headline: kind === 'INJECTION' ? 'Next injection due' : `Replace your ${name} soon`,
      note: `Covered for ${count(left, 'more day')}`,
      advice: `You are still covered up to ${inWords(endsOn - 1)}. Book ${kind === 'INJECTION' ? 'your next injection' : 'the replacement'} now, so that there is no gap. Already done? Log it.`,
      isOpen: true,
    };
  }
  const until = kind === 'INJECTION' ? remindFrom : endsOn;
  return {
    headline:
      kind === 'INJECTION'
        ? 'Injection in place'
        : `${kind === 'IUD' ? 'IUD' : 'Implant'} in place`,
    note:
      kind === 'INJECTION'
        ? `Next: ${inWordsFrom(today, until)}`
        : `Until ${inWordsFrom(today, until)}`,
    advice:
      kind === 'INJECTION'
        ? `Nothing to do until your next injection on ${inWordsFrom(today, until)}. Book it early: it is easiest to keep when it stands in the calendar.`
        : `Nothing to do from day to day. It protects you until ${inWordsFrom(today, until)}. See a doctor if you have strong pain, heavy bleeding or fever, or if you think that it has moved.`,
  };
}

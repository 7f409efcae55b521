import type { IconName } from '#/constants/IconName';
import { TEST_AFTER_SEX, TEST_ONCE_LATE, WHEN_TO_TEST } from '#/constants/pregnancyTest';
import type { CycleRatingKey, PeriodStatusKey } from '#/constants/statuses';
import type { ProtectionStatus } from '#/store/entities/protectionStatuses/types';
import { count, type Day, inWords, inWordsFrom } from '../../time/days';
import {
  type Forecast,
  fertileDays,
  isVague,
  LONG_ABSENCE,
  type Period,
  RECENT_CYCLES,
  recentCycles,
  USUAL,
  YEAR,
} from './cycles';
import { hormonesText, type Phase, phaseText } from './phaseTexts';
import { inLines } from './usage';

/** A period counts as imminent this many days before it is expected. */
const NEAR = 2;
/** A period counts as long overdue from a week on. */
const LONG_LATE = 7;
/** She may open the app, or log the day, a little later. */
const NEWS_DAYS = 3;

/** Close to what is usual is worth watching. */
const CLOSE = { cycle: [18, 40], period: [1, 8] } as const;

const LAST_DAY = 'Probably the last day';

const ICONS: Record<PeriodStatusKey, IconName> = {
  PERIOD_IN: 'period-in',
  PERIOD_LATE: 'period-late',
  PERIOD_PREDICTED: 'period-predicted',
  PERIOD_FERTILE: 'period-fertile',
  PERIOD_NORMAL: 'period-normal',
};

/** A hormonal method that affects bleeding. */
export type Hormones = {
  /** For the middle of a sentence. */
  name: string;
  /** It didn't protect her all the time since her last bleeding. */
  hasSlipped: boolean;
};

type CycleDay = {
  status: PeriodStatusKey;
  /** For the general text; absent while a period is late. */
  phase?: Phase;
  /** The day of the cycle, from 1. */
  number: number;
  label: string;
  note?: string;
};

/** During a period: how long it will probably last. */
function noteInPeriod(day: Day, { first, last, end }: Period) {
  if (day - first >= USUAL.period[1]) return 'Longer than usual';
  if (end === 'guessed') return 'Log each day you bleed';
  return day < last ? `Ends in about ${count(last - day, 'day')}` : LAST_DAY;
}

/** While no single day can be foretold for the next period. */
function vagueDay(day: Day, { from, until, isLearning }: Forecast) {
  if (day >= from) {
    return {
      status: 'PERIOD_PREDICTED',
      label: 'Period possible',
      note: `Likely by ${inWords(until)}`,
    } as const;
  }
  return {
    status: 'PERIOD_NORMAL',
    label: `Period in ${from - day} to ${until - day} days`,
    note: isLearning ? 'Learning your cycle' : 'Your cycles vary',
  } as const;
}

/** A day's place in the cycle; undefined before the first period. */
export function cycleDayOn(
  day: Day,
  periods: Period[],
  expected: Forecast,
  isOnHormones: boolean,
): CycleDay | undefined {
  const period = periods.findLast(({ first }) => first <= day);
  if (!period) return undefined;
  const number = day - period.first + 1;
  if (day <= period.last) {
    return {
      status: 'PERIOD_IN',
      phase: 'period',
      number,
      label: `Period, day ${number}`,
      note: noteInPeriod(day, period),
    };
  }
  const { next, until } =
    period.cycle === undefined
      ? expected
      : { next: period.first + period.cycle, until: period.first + period.cycle };
  const away = next - day;
  if (!Number.isFinite(away)) {
    return {
      status: 'PERIOD_NORMAL',
      number,
      label: 'Bleeding can vary',
      note: 'Bleeding can also stay away',
    };
  }
  if (day - period.first > LONG_ABSENCE) {
    return {
      status: 'PERIOD_LATE',
      number,
      label: isOnHormones ? 'No bleeding logged' : 'No period logged',
      note: `Last one: ${inWordsFrom(day, period.first)}`,
    };
  }
  if (day > until) {
    const late = { status: 'PERIOD_LATE', number } as const;
    if (isOnHormones) {
      return { ...late, label: 'No bleeding yet', note: `Bleed was due ${inWords(next)}` };
    }
    return expected.isLearning
      ? { ...late, label: 'No period yet', note: `Most come by ${inWords(until)}` }
      : { ...late, label: `Period ${count(day - until, 'day')} late` };
  }
  if (period.cycle === undefined && isVague(expected)) {
    return { ...vagueDay(day, expected), phase: 'uncertain', number };
  }
  if (away <= NEAR) {
    return {
      status: 'PERIOD_PREDICTED',
      phase: 'periodNear',
      number,
      label: away > 0 ? `Period in ${count(away, 'day')}` : 'Period expected',
      note: day < until ? `Likely by ${inWords(until)}` : undefined,
    };
  }
  const fertile = fertileDays(next);
  if (!isOnHormones && day >= fertile.from && day <= fertile.to) {
    return {
      status: 'PERIOD_FERTILE',
      phase: 'fertile',
      number,
      label: day === fertile.ovulation ? 'Ovulation likely' : 'Fertile days',
      note: day === fertile.to ? LAST_DAY : `Fertile until about ${inWords(fertile.to)}`,
    };
  }
  return {
    status: 'PERIOD_NORMAL',
    phase: day < fertile.from ? 'beforeOvulation' : 'afterOvulation',
    number,
    label: `Period in ${count(away, 'day')}`,
    note: `Period around ${inWords(next)}`,
  };
}

type Rating = { value: CycleRatingKey; label: string; message: string };

const NORMAL = 'Normal';
const UNUSUAL = 'A little unusual';
const SEE_DOCTOR = 'Worth a check-up';

const isWithin = (value: number, [least, most]: readonly [number, number]) =>
  value >= least && value <= most;

/**
 * On hormones, bleeding says little about the cycle. NHS, FSRH: if none comes after a lapse, she needs a test,
 * also once the next pack has begun.
 */
function adviseOnHormones(
  { name, hasSlipped }: Hormones,
  { status, phase, number }: CycleDay,
  { hasSkippedBleed }: Forecast,
  mayBleed: boolean,
): Rating {
  const isAbsent = status === 'PERIOD_LATE' || (hasSlipped && hasSkippedBleed);
  const absent = hasSlipped
    ? inLines(
        'Your bleeding has not come, and at some time since the last one your protection was weaker.',
        TEST_AFTER_SEX,
        'Have you bled since? Log it on its day.',
      )
    : `Bleeding can stay away with ${name}, and that is fine if you used it as planned. Not sure? ${TEST_ONCE_LATE}`;
  const isLong = mayBleed && number > USUAL.period[1];
  const time = isLong ? 'longBleeding' : phase === 'period' ? 'bleeding' : 'between';
  const general = phase === 'periodNear' ? phaseText(phase, number) : hormonesText(time, number);
  return {
    value: 'NORMAL_DAY',
    label: `Guided by ${name}`,
    message: isAbsent ? absent : general,
  };
}

/** Compares the latest of these lengths with what is usual. */
function rateLength(lengths: number[], kind: keyof typeof USUAL): Rating {
  const [least, most] = USUAL[kind];
  const latest = lengths.at(-1) ?? least;
  const facts = `Your last ${kind} took ${count(latest, 'day')}. Between ${least} and ${most} is usual.`;
  if (isWithin(latest, USUAL[kind])) return { value: 'NORMAL', label: NORMAL, message: facts };
  const isFar = !isWithin(latest, CLOSE[kind]);
  const limits = (isFar ? CLOSE : USUAL)[kind];
  const times = lengths.filter((length) => !isWithin(length, limits)).length;
  if (times >= (isFar ? 2 : 3)) {
    return {
      value: 'ABNORMAL',
      label: SEE_DOCTOR,
      message: `${facts} It is not the first time lately, so talk to a doctor. Your history in the Journey tab helps with that.`,
    };
  }
  const again = isFar ? 'happens again' : 'goes on for three cycles';
  return {
    value: 'SLIGHTLY_ABNORMAL',
    label: UNUSUAL,
    message: `${facts} Stress, travel or illness can do this. Talk to a doctor if it ${again}.`,
  };
}

/** Rates the recent cycles; undefined until one is complete. */
function rateCycles(all: Period[], expected: Forecast): Rating | undefined {
  const { returnedFrom = Number.NEGATIVE_INFINITY } = expected;
  const periods = all.filter(({ first }) => first >= returnedFrom);
  const { cycle: latest = 0, lacksPeriod } = periods.at(-2) ?? {};
  if (lacksPeriod) {
    const advice =
      latest > LONG_ABSENCE
        ? 'If none came, see a doctor: three months without one need a check-up.'
        : 'If none came, once is often chance; talk to a doctor if it happens again.';
    return {
      value: 'NORMAL_DAY',
      label: 'Not clear yet',
      message: `By your logs your last cycle took ${latest} days. Did you have a period in between? Log its first day. ${advice}`,
    };
  }
  const cycles = recentCycles(periods).map(({ cycle }) => cycle);
  if (cycles.length === 0) return undefined;
  const rating = rateLength(cycles, 'cycle');
  if (rating.value === 'ABNORMAL' || cycles.length < 2 || !isVague(expected)) return rating;
  const advice =
    cycles.length > 3 ? 'Talk to a doctor about it.' : 'Talk to a doctor if they stay so uneven.';
  return {
    value: 'SLIGHTLY_ABNORMAL',
    label: 'Uneven',
    message: `Your latest cycles took between ${Math.min(...cycles)} and ${Math.max(...cycles)} days, so your next period and your fertile days are hard to foresee. ${advice}`,
  };
}

/** Rates the latest period while that is news: once it is longer than usual, or over. */
function ratePeriod(day: Day, periods: Period[]): Rating | undefined {
  const latest = periods.at(-1);
  if (!latest) return undefined;
  const [, most] = USUAL.period;
  const number = day - latest.first + 1;
  if (number <= most) return undefined;
  if (day <= latest.last) {
    const isFar = !isWithin(number, CLOSE.period);
    return {
      value: isFar ? 'ABNORMAL' : 'SLIGHTLY_ABNORMAL',
      label: isFar ? SEE_DOCTOR : UNUSUAL,
      message: `Your period has lasted ${number} days so far. Up to ${most} are usual. If it goes on, or if you bleed heavily, talk to a doctor.`,
    };
  }
  const newsUntil = Math.max(latest.first + most - 1, latest.last) + NEWS_DAYS;
  if (latest.end !== 'logged' || day > newsUntil) return undefined;
  const logged = periods.slice(-RECENT_CYCLES).filter(({ end }) => end === 'logged');
  return rateLength(
    logged.map(({ first, last }) => last - first + 1),
    'period',
  );
}

/** The advice for a late period replaces the cycle rating. */
function adviseLate(rating: Rating | undefined, late: number, isLearning = false): Rating {
  const facts = isLearning
    ? 'Most periods have come by now.'
    : `Your period is ${count(late, 'day')} late.`;
  const begun = `${facts} Has it begun? Log its first day.`;
  if (late < LONG_LATE) {
    return {
      value: rating?.value ?? 'NORMAL_DAY',
      label: rating?.label ?? 'A little late',
      message: inLines(begun, 'A few days late is common.', WHEN_TO_TEST),
    };
  }
  return {
    value: 'SLIGHTLY_ABNORMAL',
    label: 'Late',
    message: inLines(
      begun,
      WHEN_TO_TEST,
      'If it is negative and your period stays away, see a doctor too.',
    ),
  };
}

const ABSENT: Rating = {
  value: 'ABNORMAL',
  label: SEE_DOCTOR,
  message: inLines(
    'No period is logged for three months. Had one? Log it on its day. If not, see a doctor: there are many possible reasons, and most can be treated well.',
    WHEN_TO_TEST,
  ),
};

/** NHS: any bleeding after a year without periods needs a check-up. */
const afterYear = (cycle: number): Rating => ({
  value: 'ABNORMAL',
  label: SEE_DOCTOR,
  message: inLines(
    'See a doctor about this bleeding soon, even if it was light or has stopped.',
    `By your logs it came after ${Math.floor(cycle / 30.4)} months without a period, and that always needs a check-up.`,
    'Had periods in between? Log the latest one.',
  ),
});

const LEARNING: Rating = {
  value: 'NORMAL_DAY',
  label: 'Not known yet',
  message: 'Nolu is still learning how long your cycles take. Each period that you log helps.',
};

/** What a cycle day means for her. A rating is told while it is news, and the text of the day after that. */
function adviseOnCycle(
  day: Day,
  { phase, number }: CycleDay,
  periods: Period[],
  expected: Forecast,
): Rating | undefined {
  if (number > LONG_ABSENCE) return ABSENT;
  const lastCycle = periods.at(-2)?.cycle ?? 0;
  if (lastCycle >= YEAR) return afterYear(lastCycle);
  const { until, isLearning, returnedFrom } = expected;
  const isUnknown = isLearning || returnedFrom !== undefined;
  const cycles = rateCycles(periods, expected) ?? (isUnknown ? LEARNING : undefined);
  if (!phase) {
    return adviseLate(isLearning ? LEARNING : cycles, day - until, isLearning);
  }
  const period = ratePeriod(day, periods);
  const rating = period && period.value !== 'NORMAL' ? period : cycles;
  const isNew = number <= NEWS_DAYS || cycles === LEARNING;
  const news = period?.message ?? (isNew && cycles?.message);
  return rating && { ...rating, message: inLines(news, phaseText(phase, number)) };
}

const SPOTTING =
  'Your bleeding is logged. A light day between two periods counts as spotting. Does more follow? Log it, and your period starts from there.';
const ESTIMATE = 'Fertile days are an estimate: never rely on them alone to prevent a pregnancy.';

const NOT_RATED: Rating = {
  value: 'NORMAL_DAY',
  label: 'Not rated yet',
  message: 'Log your next period to get a report on your first cycle.',
};

/** Converts a cycle day for the status ring and the card below it. */
export function toPeriodStatus(
  day: Day,
  periods: Period[],
  expected: Forecast,
  hormones: Hormones | undefined,
  isSpotting = false,
): ProtectionStatus | undefined {
  const cycleDay = cycleDayOn(day, periods, expected, hormones !== undefined);
  if (!cycleDay) return undefined;
  const { status, number, label, note } = cycleDay;
  const isUnknown = number > LONG_ABSENCE;
  // She may open the app before she has logged the day.
  const mayGoOn = periods.at(-1)?.last === day - 1;
  let message = hormones
    ? adviseOnHormones(hormones, cycleDay, expected, mayGoOn || status === 'PERIOD_IN')
    : adviseOnCycle(day, cycleDay, periods, expected);
  const notes = inLines(isSpotting && SPOTTING, status === 'PERIOD_FERTILE' && ESTIMATE);
  if (notes) {
    const rating = message ?? NOT_RATED;
    message = { ...rating, message: inLines(notes, rating.message) };
  }
  const name = isUnknown ? 'Cycle not known' : `Cycle day ${number}`;
  return {
    status: { value: status, label: status === 'PERIOD_IN' ? 'On your period' : name },
    upperStatus: label,
    shortMessage: isSpotting ? 'Spotting is logged' : mayGoOn ? 'Still bleeding? Log it' : note,
    icon: { name: ICONS[status], type: 'image' },
    message,
  };
}

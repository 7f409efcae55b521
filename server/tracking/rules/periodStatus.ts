import type { IconName } from '#/constants/IconName';
import { TEST_AFTER_SEX, TEST_ONCE_LATE, WHEN_TO_TEST } from '#/constants/pregnancyTest';
import type { CycleRatingKey, PeriodStatusKey } from '#/constants/statuses';
import type { ProtectionStatus } from '#/records/protectionStatuses';
import { count, type Day, inWords, inWordsFrom } from '../../time/days';
import {
  daysWithout,
  type Forecast,
  fertileDays,
  isVague,
  LONG_ABSENCE,
  type Period,
  periodsSinceYear,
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
/** From then on she may well know why: she is pregnant, or hasn't logged one. */
const MISSED_LATE = 28;
/** She may open the app, or log the day, a little later. */
const NEWS_DAYS = 3;
/** Bleeding between periods needs a check-up if it comes in this many cycles in a row. */
const SPOTTED_CYCLES = 3;

/** Close to what is usual is worth watching. */
const CLOSE_CYCLE = [18, 40] as const;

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
function noteInPeriod(day: Day, { flowFrom, last, end }: Period) {
  if (day - flowFrom >= USUAL.period[1]) return 'Longer than usual';
  if (end === 'guessed') return 'Log each day you bleed';
  return day < last ? `Ends in about ${count(last - day, 'day')}` : LAST_DAY;
}

/** FSRH: for up to a year after an injection nobody can tell when periods return. */
const UP_TO_A_YEAR = 'It can take up to a year';
const mayStayAway = (day: Day, { returnsBy = 0 }: Forecast) => day <= returnsBy;

/** While no single day can be foretold for the next period. */
function vagueDay(day: Day, expected: Forecast) {
  const { from, until, isLearning } = expected;
  if (day >= from) {
    return {
      status: 'PERIOD_PREDICTED',
      label: 'Period possible',
      note: mayStayAway(day, expected) ? UP_TO_A_YEAR : `Likely by ${inWords(until)}`,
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
  const isMissed = !isOnHormones && !mayStayAway(day, expected) && day - until >= MISSED_LATE;
  if (isMissed || daysWithout(day, period.first, expected) > LONG_ABSENCE) {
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
      ? {
          ...late,
          label: 'No period yet',
          note: mayStayAway(day, expected) ? UP_TO_A_YEAR : `Most come by ${inWords(until)}`,
        }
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

const seeDoctor = (...lines: string[]): Rating => ({
  value: 'ABNORMAL',
  label: 'Worth a check-up',
  message: inLines(...lines),
});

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
        'Was it negative? Then all is well, also without bleeding.',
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

/** Compares the latest of these cycles with what is usual. */
function rateLatest(cycles: number[]): Rating {
  const latest = cycles.at(-1) ?? 0;
  const facts = `Your last cycle took ${latest} days. Between ${USUAL.cycle.join(' and ')} is usual.`;
  if (isWithin(latest, USUAL.cycle)) return { value: 'NORMAL', label: NORMAL, message: facts };
  const isFar = !isWithin(latest, CLOSE_CYCLE);
  const limits = isFar ? CLOSE_CYCLE : USUAL.cycle;
  const times = cycles.filter((cycle) => !isWithin(cycle, limits)).length;
  if (times >= (isFar ? 2 : 3)) {
    return seeDoctor(
      `${facts} It is not the first time lately, so talk to a doctor. Your history in the Journey tab helps with that.`,
    );
  }
  const again = isFar ? 'happens again' : 'goes on for three cycles';
  return {
    value: 'SLIGHTLY_ABNORMAL',
    label: UNUSUAL,
    message: `${facts} Stress, travel or illness can do this. Talk to a doctor if it ${again}.`,
  };
}

/** Rates the recent cycles; undefined until one is complete. */
function rateCycles(periods: Period[], expected: Forecast): Rating | undefined {
  const { cycle: latest = 0, lacksPeriod } = periods.at(-2) ?? {};
  if (lacksPeriod) {
    const facts = `By your logs your last cycle took ${latest} days. Did you have a period in between? Log its first day.`;
    const ifNone = `${facts} If none came, and you had no baby, see a doctor: there are many possible reasons.`;
    if ((periods.at(-3)?.cycle ?? 0) > CLOSE_CYCLE[1]) return seeDoctor(ifNone);
    return {
      value: 'NORMAL_DAY',
      label: 'Not clear yet',
      message:
        latest > LONG_ABSENCE
          ? ifNone
          : `${facts} If none came, once is often chance; talk to a doctor if it happens again.`,
    };
  }
  const cycles = recentCycles(periods).map(({ cycle }) => cycle);
  if (cycles.length === 0) return undefined;
  const rating = rateLatest(cycles);
  // What may be spotting says nothing about how much they vary.
  const isUneven = cycles.length > 1 && isVague(expected) && !periods.at(-1)?.isLight;
  if (rating.value === 'ABNORMAL' || !isUneven) return rating;
  const advice =
    cycles.length > 3 ? 'Talk to a doctor about it.' : 'Talk to a doctor if they stay so uneven.';
  return {
    value: 'SLIGHTLY_ABNORMAL',
    label: 'Uneven',
    message: `Your latest cycles took between ${Math.min(...cycles)} and ${Math.max(...cycles)} days, so your next period and your fertile days are hard to foresee. ${advice}`,
  };
}

const TELL_DOCTOR = 'Talk to a doctor about it, even if it has stopped.';

/** Rates the latest period while that is news: once it is long or heavy, or over. */
function ratePeriod(day: Day, periods: Period[]): Rating | undefined {
  const latest = periods.at(-1);
  if (!latest) return undefined;
  const { first, flowFrom, last, end, heavyDays } = latest;
  const [, most] = USUAL.period;
  if (day < first || day > Math.max(first + most - 1, last) + NEWS_DAYS) return undefined;
  const until = Math.min(day, last);
  const length = until - Math.min(first, flowFrom) + 1;
  if (until - flowFrom >= most) {
    return seeDoctor(
      `Your period has lasted ${length} days. Up to ${most} are usual. ${TELL_DOCTOR}`,
    );
  }
  if (heavyDays >= most) {
    return seeDoctor(`Your flow has been heavy on ${heavyDays} days. ${TELL_DOCTOR}`);
  }
  // Light days at its start may have made it a little longer.
  if (end !== 'logged' || day - first < most || length > most) return undefined;
  const message = `Your last period took ${count(length, 'day')}. Up to ${most} are usual.`;
  return { value: 'NORMAL', label: NORMAL, message };
}

/** NHS: bleeding between periods that comes again and again needs a check-up. */
function rateSpotting(periods: Period[]): Rating | undefined {
  const latest = periods.slice(-SPOTTED_CYCLES);
  // If the period itself was as light, there is none that the others could be spotting between.
  const isRow = latest.some(
    (period, index) => period.isLight && period.hasSpotting && latest[index - 1]?.hasSpotting,
  );
  if (isRow) {
    return seeDoctor(
      'You have bled lightly several times, less than 3 weeks apart. Talk to a doctor about it.',
    );
  }
  const spotted = latest.filter(({ hasSpotting }) => hasSpotting);
  if (spotted.length < SPOTTED_CYCLES) return undefined;
  return seeDoctor(
    `You bled between your periods in ${SPOTTED_CYCLES} cycles in a row. It is often harmless, but talk to a doctor about it.`,
  );
}

/** The advice for a late period replaces the cycle rating. */
function adviseLate(rating: Rating | undefined, late: number, isLearning = false): Rating {
  const facts = isLearning
    ? 'Most periods have come by now.'
    : `Your period is ${count(late, 'day')} late.`;
  const begun =
    late < MISSED_LATE
      ? `${facts} Has it begun? Log its first day.`
      : 'Has a period come since? Log its first day. Are you pregnant? Then there is nothing to log: Nolu goes on from your next one.';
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

const ABSENT = seeDoctor(
  'No period is logged for three months. Had one? Log it on its day.',
  'That is normal while you are pregnant or breastfeeding, and for up to a year after a contraceptive injection. Otherwise see a doctor: there are many possible reasons, and most can be treated well.',
  WHEN_TO_TEST,
);

/** After hormones it can take a while until periods return. */
const RETURNING: Rating = {
  value: 'NORMAL_DAY',
  label: 'Not known yet',
  message: inLines(
    'Has your period begun? Log its first day.',
    'After hormones it can take up to three months to return, and up to a year after a contraceptive injection.',
    WHEN_TO_TEST,
  ),
};

/** NHS: any bleeding after a year without periods needs a check-up, unless she has had a baby. */
const afterYear = (days: number) =>
  seeDoctor(
    'Had a baby since your last period? Then this is normal: your periods are coming back.',
    `If not, see a doctor soon, even if the bleeding was light or has stopped. By your logs it came after ${Math.floor(days / 30.4)} months without a period, and that always needs a check-up.`,
    'Had periods in between? Log the latest one.',
  );

const LEARNING: Rating = {
  value: 'NORMAL_DAY',
  label: 'Not known yet',
  message: 'Nolu is still learning how long your cycles take. Each period that you log helps.',
};

/**
 * What a cycle day means for her. That all is well is told while it is news, and any other rating for as long as its label
 * stands there. The text of the day comes after it.
 */
function adviseOnCycle(
  day: Day,
  { phase, number }: CycleDay,
  periods: Period[],
  expected: Forecast,
): Rating | undefined {
  const first = day - number + 1;
  if (daysWithout(day, first, expected) > LONG_ABSENCE) {
    return mayStayAway(day, expected) ? RETURNING : ABSENT;
  }
  const gap = daysWithout(first, periods.at(-2)?.first ?? first, expected);
  if (gap >= YEAR) return afterYear(gap);
  const { until, isLearning, returnedFrom = 0 } = expected;
  const isUnknown = isLearning || returnedFrom > 0;
  const own = periodsSinceYear(periods).filter((period) => period.first >= returnedFrom);
  const cycles = rateCycles(own, expected) ?? (isUnknown ? LEARNING : undefined);
  if (!phase) {
    if (own.length === 0) return RETURNING;
    return adviseLate(isLearning ? LEARNING : cycles, day - until, isLearning);
  }
  const period = rateSpotting(own) ?? ratePeriod(day, periods);
  const rating = period && period.value !== 'NORMAL' ? period : cycles;
  if (!rating) return undefined;
  const isNew = number <= NEWS_DAYS || rating.value !== 'NORMAL';
  const news = isNew ? rating.message : period?.message;
  return { ...rating, message: inLines(news, phaseText(phase, number)) };
}

const SPOTTING =
  'Your bleeding is logged. A light day between two periods counts as spotting. Does more follow? Log it, and your period starts from there.';
const ESTIMATE = 'Fertile days are an estimate: never rely on them alone to prevent a pregnancy.';

export const NOT_RATED: Rating = {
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
    // The most urgent line comes first.
    const lines = [notes, rating.message];
    if (rating.value === 'ABNORMAL') lines.reverse();
    message = { ...rating, message: inLines(...lines) };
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

import type { IconName } from '#/constants/IconName';
import type { CycleRatingKey, PeriodStatusKey } from '#/constants/statuses';
import type { ProtectionStatus } from '#/store/entities/protectionStatuses/types';
import { count, type Day, inWords, inWordsFrom } from '../../time/days';
import { type Forecast, fertileDays, LONG_ABSENCE, type Period, recentCycles } from './cycles';
import { hormonesText, type Phase, phaseText } from './phaseTexts';
import { steps } from './usage';

/** A period counts as imminent this many days before it is expected. */
const NEAR = 2;
/** A test is reliable from a week after the expected period. */
const TEST_AFTER = 7;
/** She may open the app, or log the day, a little later. */
const NEWS_DAYS = 3;

/** ACOG: cycles of 21 to 35 days and periods of up to 7 are usual. Close to it is worth watching. */
const USUAL = { cycle: [21, 35], period: [2, 7] } as const;
const CLOSE = { cycle: [18, 40], period: [1, 8] } as const;
/** FIGO: cycles that differ by more than 9 days are irregular. */
const STEADY_WITHIN = 9;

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

/** A day's place in the cycle; undefined before the first period. */
export function cycleDayOn(
  day: Day,
  periods: Period[],
  { next, length }: Forecast,
  isOnHormones: boolean,
): CycleDay | undefined {
  const period = periods.findLast(({ first }) => first <= day);
  if (!period) return undefined;
  const number = day - period.first + 1;
  if (day <= period.last) {
    const left = period.last - day;
    const lastDay = number > USUAL.period[1] ? 'Longer than usual' : LAST_DAY;
    return {
      status: 'PERIOD_IN',
      phase: 'period',
      number,
      label: `Period, day ${number}`,
      note: left > 0 ? `Ends in about ${count(left, 'day')}` : lastDay,
    };
  }
  const nextFirst = period.cycle === undefined ? next : period.first + period.cycle;
  const away = nextFirst - day;
  if (!Number.isFinite(away)) {
    return {
      status: 'PERIOD_NORMAL',
      number,
      label: 'No bleeding expected',
      note: 'You have no break planned',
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
  if (away < 0) {
    return isOnHormones
      ? {
          status: 'PERIOD_LATE',
          number,
          label: 'No bleeding yet',
          note: `Bleed was due ${inWords(nextFirst)}`,
        }
      : { status: 'PERIOD_LATE', number, label: `Period ${count(-away, 'day')} late` };
  }
  if (away <= NEAR) {
    return {
      status: 'PERIOD_PREDICTED',
      phase: 'periodNear',
      number,
      label: away === 0 ? 'Period expected' : `Period in ${count(away, 'day')}`,
      note: `Your periods last ${count(length, 'day')}`,
    };
  }
  const fertile = fertileDays(nextFirst);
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
    note: `Period around ${inWords(nextFirst)}`,
  };
}

type Rating = { value: CycleRatingKey; label: string; message: string };

const NORMAL = 'Normal';
const UNUSUAL = 'A little unusual';
const SEE_DOCTOR = 'Worth a check-up';

const isWithin = (value: number, [least, most]: readonly [number, number]) =>
  value >= least && value <= most;

/** On hormones, bleeding says little about the cycle. */
function adviseOnHormones(
  { name, hasSlipped }: Hormones,
  { status, phase, number }: CycleDay,
): Rating {
  const absent = hasSlipped
    ? 'Your bleeding has not come, and at some time since the last one your protection was weaker. Take a pregnancy test.'
    : `Bleeding can stay away with ${name}, and that is fine if you used it as planned. Not sure? Take a pregnancy test.`;
  const general =
    phase === 'periodNear' ? phaseText(phase, number) : hormonesText(phase === 'period', number);
  return {
    value: 'NORMAL_DAY',
    label: `Guided by ${name}`,
    message: status === 'PERIOD_LATE' ? absent : general,
  };
}

/** Rates the recent cycles; undefined until one is complete. */
function rateCycles(periods: Period[], today: Day): Rating | undefined {
  const latest = periods.at(-1);
  if (latest && today - latest.first > LONG_ABSENCE) {
    return {
      value: 'ABNORMAL',
      label: SEE_DOCTOR,
      message:
        'No period is logged for three months. Had one? Log it on its day. If not, take a pregnancy test and see a doctor: there are many possible reasons, and most can be treated well.',
    };
  }
  const complete = periods.at(-2);
  if (complete?.lacksPeriod) {
    return {
      value: 'NORMAL_DAY',
      label: 'Not clear yet',
      message: `By your logs your last cycle took ${complete.cycle} days. Did you have a period in between? Log its first day. If none came, once is often chance; talk to a doctor if it happens again.`,
    };
  }
  const whole = recentCycles(periods);
  const lastWhole = whole.at(-1);
  if (!lastWhole) return undefined;
  const { cycle } = lastWhole;
  // The latest period. One that is still going on counts once it is longer than usual.
  const period =
    periods.findLast(({ first, last }) => last < today || today - first >= USUAL.period[1]) ??
    lastWhole;
  const isOver = period.last < today;
  const length = Math.min(period.last, today) - period.first + 1;
  const which = isOver ? 'your last period' : 'this period so far';
  const cycles = whole.map((one) => one.cycle);
  const [shortest, longest] = [Math.min(...cycles), Math.max(...cycles)];
  const facts = `Your last cycle took ${count(cycle, 'day')} and ${which} ${count(length, 'day')}.`;

  /** How many of the recent cycles were outside the limits, in their own length or their period's. */
  const countOutside = (limits: typeof USUAL | typeof CLOSE) =>
    whole.filter(
      ({ first, last, cycle: days }) =>
        !isWithin(days, limits.cycle) || !isWithin(last - first + 1, limits.period),
    ).length;

  if (!isWithin(cycle, CLOSE.cycle) || !isWithin(length, CLOSE.period)) {
    const once = `${isOver ? 'Once is often chance; if it happens again' : 'If it goes on'}, or if you bleed heavily, talk to a doctor.`;
    const advice =
      countOutside(CLOSE) > 1 ? 'It is not the first time lately, so talk to a doctor.' : once;
    return {
      value: 'ABNORMAL',
      label: SEE_DOCTOR,
      message: `${facts} Usual are cycles of 21 to 35 days and periods of 2 to 7. ${advice} Your history in the Journey tab helps with that.`,
    };
  }
  if (!isWithin(cycle, USUAL.cycle) || !isWithin(length, USUAL.period)) {
    const advice =
      countOutside(USUAL) > 2
        ? 'It has happened in three cycles lately, so ask a doctor about it.'
        : 'Keep logging, and ask a doctor if it goes on for three cycles.';
    return {
      value: 'SLIGHTLY_ABNORMAL',
      label: UNUSUAL,
      message: `${facts} That is just outside the usual 21 to 35 days and 2 to 7 days. Stress, travel or illness can do this. ${advice}`,
    };
  }
  if (longest - shortest > STEADY_WITHIN) {
    return {
      value: 'SLIGHTLY_ABNORMAL',
      label: UNUSUAL,
      message: `Your latest cycles took between ${shortest} and ${longest} days, so the next period is hard to foresee. Ask a doctor if this goes on for more than three months.`,
    };
  }
  return {
    value: 'NORMAL',
    label: NORMAL,
    message: `${facts} Both are within the usual range.`,
  };
}

/** The advice for a late period replaces the cycle rating. */
function adviseLate(rating: Rating | undefined, late: number): Rating {
  const begun = `Your period is ${count(late, 'day')} late. Has it begun? Log its first day.`;
  if (late < TEST_AFTER) {
    return {
      value: rating?.value ?? 'NORMAL_DAY',
      label: rating?.label ?? 'A little late',
      message: `${begun} A few days late is common. If you had sex since your last period and it is a week late, take a pregnancy test.`,
    };
  }
  return {
    value: 'SLIGHTLY_ABNORMAL',
    label: 'Late',
    message: `${begun} If you had sex since your last one, take a pregnancy test now: by this time it is reliable. If it shows nothing and your period stays away, see a doctor.`,
  };
}

const SPOTTING =
  'Your bleeding is logged. A light day between two periods counts as spotting. Does more follow? Log it, and your period starts from there.';
const ESTIMATE = 'Fertile days are an estimate: never rely on them alone to prevent a pregnancy.';

const NOT_RATED: Rating = {
  value: 'NORMAL_DAY',
  label: 'Not rated yet',
  message: 'Log your next period to get a report on your first cycle.',
};

/** The report on the last cycle is news when the next one begins, and again once its period is over. */
const isReportNew = (cycleDay: number) =>
  [1, USUAL.period[1] + 1].some((from) => cycleDay >= from && cycleDay < from + NEWS_DAYS);

/** A normal report gives way to the text of the day; advice stays. */
function addPhaseText({ phase, number }: CycleDay, rating: Rating | undefined): Rating | undefined {
  if (!rating || !phase) return rating;
  const showsReport = isReportNew(number) || rating.value !== 'NORMAL';
  return { ...rating, message: steps(showsReport && rating.message, phaseText(phase, number)) };
}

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
  let message = hormones
    ? adviseOnHormones(hormones, cycleDay)
    : addPhaseText(cycleDay, rateCycles(periods, day));
  if (status === 'PERIOD_LATE' && !isUnknown && !hormones) {
    message = adviseLate(message, day - expected.next);
  }
  const notes = steps(isSpotting && SPOTTING, status === 'PERIOD_FERTILE' && ESTIMATE);
  if (notes) {
    const rating = message ?? NOT_RATED;
    message = { ...rating, message: steps(notes, rating.message) };
  }
  const name = isUnknown ? 'Cycle not known' : `Cycle day ${number}`;
  return {
    status: { value: status, label: status === 'PERIOD_IN' ? 'On your period' : name },
    upperStatus: label,
    shortMessage: isSpotting ? 'Spotting is logged' : note,
    icon: { name: ICONS[status], type: 'image' },
    message,
  };
}

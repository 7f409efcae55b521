import type { JourneyStat } from '#/records/journeys';
import { averageDays } from '#/utils/lists';
import { count, type Day } from '../../time/days';
import { markLabel } from './calendar';
import { type Period, USUAL, wholeCycles } from './cycles';
import type { MethodKey } from './methods';
import { type DayMark, isDose, isMissed, type MethodDay } from './usage';

type Ring = {
  label: string;
  value: number;
  unit: string;
  /** The value of a full ring. */
  outOf: number;
  description: string;
  color: string;
  symbol?: JourneyStat['fullRingSymbol'];
};

const GREEN = '#457672';
const RED = '#D07C69';
const SAND = '#E7CBB1';

function toStat({ label, value, unit, outOf, description, color, symbol }: Ring): JourneyStat {
  const whole = Math.max(outOf, value);
  return {
    label,
    data: { value, caption: unit + (value === 1 ? '' : 's') },
    description,
    color,
    isShowSymbol: symbol !== undefined,
    fullRingSymbol: symbol,
    allTimeDenominator: whole,
    monthlyDenominator: whole,
  };
}

/** Tips shown after a miss. */
const TIPS: Partial<Record<MethodKey, string>> = {
  THE_PILL: 'It happens to everyone. A daily reminder at a calm time of day helps most.',
  MINI_PILL: 'It happens to everyone. A daily reminder at a calm time of day helps most.',
  THE_PATCH: 'It happens to everyone. A reminder on the day of the change helps most.',
  THE_RING: 'It happens to everyone. A reminder on the day of the change helps most.',
};
const AFTER_SEX =
  'Emergency contraception can help up to 5 days after sex. A condom at hand spares you the worry.';

type UsedDay = MethodDay & { method: MethodKey };

const labelOf = (method: MethodKey, mark: DayMark) =>
  markLabel(method, { day: 0, protection: 'NONE', mark });

/** A mini-pill that came too late is not missed, but protected her as little. */
const praise = (days: UsedDay[]) =>
  days.some(({ protection }) => protection === 'NOT_PROTECTED')
    ? 'Not one, though you were not protected on every day.'
    : 'Not one. Well done!';

/** How often a method was used as planned. Methods with the same labels count together. */
function adherence(method: MethodKey, all: UsedDay[]): Ring[] {
  const [takenLabel, missedLabel] = [labelOf(method, 'TAKEN'), labelOf(method, 'MISSED')];
  const days = all.filter((day) => labelOf(day.method, 'TAKEN') === takenLabel);
  const taken = days.filter(({ mark }) => isDose(mark)).length;
  const missed = days.filter(({ mark }) => isMissed(mark)).length;
  const due = taken + missed;
  if (!takenLabel || !missedLabel || due === 0) return [];
  return [
    {
      label: takenLabel,
      value: taken,
      unit: 'day',
      outOf: due,
      description: `That is ${Math.floor((taken / due) * 100)}% of the days that counted.`,
      color: GREEN,
      symbol: missed === 0 ? 'star' : undefined,
    },
    {
      label: missedLabel,
      value: missed,
      unit: 'day',
      outOf: due,
      description: missed === 0 ? praise(days) : (TIPS[method] ?? AFTER_SEX),
      color: RED,
      symbol: missed > 0 ? 'warning' : undefined,
    },
  ];
}

/** Adherence statistics, latest method first. */
export function methodStatistics(days: UsedDay[]): JourneyStat[] {
  const judged = days.filter(({ protection }) => protection !== 'NONE');
  const safe = judged.filter(({ protection }) => protection === 'PROTECTED').length;
  const latest = days.toReversed().map(({ method }) => [labelOf(method, 'TAKEN'), method] as const);
  const rings = [...new Map(latest).values()].flatMap((method) => adherence(method, days));
  if (judged.length > 0) {
    rings.push({
      label: 'Protected',
      value: safe,
      unit: 'day',
      outOf: judged.length,
      description: `Out of ${count(judged.length, 'day')} with your method.`,
      color: SAND,
      symbol: safe === judged.length ? 'star' : undefined,
    });
  }
  return rings.map(toStat);
}

/** Cycle statistics from a day on. A full ring is the upper end of the usual range. */
export function cycleStatistics(all: Period[], from: Day): JourneyStat[] {
  const periods = all.filter(({ first }) => first >= from);
  if (periods.length === 0) return [];
  const cycles = wholeCycles(periods).map(({ cycle }) => cycle);
  const lengths = periods
    .filter(({ end }) => end !== 'guessed')
    .map(({ first, last }) => last - first + 1);
  const rings: Ring[] = [
    {
      label: 'Periods logged',
      value: periods.length,
      unit: 'period',
      outOf: periods.length,
      description: 'Each one makes the next prediction better.',
      color: SAND,
    },
  ];
  if (lengths.length > 0) {
    rings.unshift({
      label: 'Average period',
      value: averageDays(lengths),
      unit: 'day',
      outOf: USUAL.period[1],
      description: `Between ${USUAL.period.join(' and ')} days is usual.`,
      color: RED,
    });
  }
  if (cycles.length > 0) {
    const [least, most] = [Math.min(...cycles), Math.max(...cycles)];
    const span = least === most ? `${most}` : `${least} to ${most}`;
    const note = periods.some(({ lacksPeriod }) => lacksPeriod)
      ? 'Those that may lack a logged period are left out.'
      : `Between ${USUAL.cycle.join(' and ')} is usual.`;
    rings.unshift({
      label: 'Average cycle',
      value: averageDays(cycles),
      unit: 'day',
      outOf: USUAL.cycle[1],
      description: `Your cycles took ${span} days. ${note}`,
      color: GREEN,
    });
  }
  return rings.map(toStat);
}

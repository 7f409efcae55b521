import { PROTECTION_STATUS } from '#/constants/statuses';
import type { JourneyDay, JourneyLegendEntry } from '#/records/journeys';
import type { Day } from '../../time/days';
import {
  daysWithout,
  type Forecast,
  fertileDays,
  isVague,
  LONG_ABSENCE,
  type Period,
} from './cycles';
import type { MethodKey } from './methods';
import { type Assessment, type DayMark, dayIn, isMissed, type MethodDay } from './usage';

type Look = Pick<JourneyLegendEntry, 'color' | 'border' | 'borderColor'> & { fill?: string };

const NO_FILL = 'transparent';
const GREEN = '#457672';
const RUST = '#B0523D';

/**
 * The month view draws `color` and the border, the week view `fill`. Looks that share a calendar
 * differ in border or in being filled, so that they can be told apart without colour.
 */
const LOOKS = {
  taken: { color: '#A9D3BF', fill: GREEN },
  start: { color: '#64BF99', border: 'solid', borderColor: '#14452F' },
  missed: { color: NO_FILL, border: 'solid', borderColor: '#C0392B', fill: RUST },
  placebo: { color: '#EACBB9', border: 'dotted', borderColor: '#8A5A3C' },
  off: { color: '#DCDCDC', border: 'dotted', borderColor: '#5F6B6B' },
  affected: {
    color: '#EBD48C',
    border: 'dashed',
    borderColor: '#8A6B12',
    fill: PROTECTION_STATUS.PROTECTION_AFFECTED.color,
  },
  due: { color: NO_FILL, border: 'dashed', borderColor: GREEN },
  startAhead: { color: '#DDF1E7', border: 'dashed', borderColor: '#14452F' },
  offAhead: { color: NO_FILL, border: 'dotted', borderColor: '#5F6B6B' },
  period: { color: '#EBAE9F', fill: RUST },
  periodAhead: { color: NO_FILL, border: 'dashed', borderColor: '#C96A56' },
  periodPossible: { color: NO_FILL, border: 'dotted', borderColor: '#C96A56' },
  fertile: { color: '#D9ECEF', border: 'dotted', borderColor: '#3E8FB0', fill: '#3B7280' },
  ovulation: { color: '#7DBBD3', border: 'solid', borderColor: '#17475A', fill: '#17475A' },
} satisfies Record<string, Look>;

type Style = [label: string, look: keyof typeof LOOKS];
type CycleMark = 'PERIOD' | 'PREDICTED' | 'POSSIBLE' | 'FERTILE' | 'OVULATION';
type Kind = DayMark | MethodDay['protection'] | CycleMark;
/** A planned day has its own entry where it would otherwise read as something that happened. */
type LegendKey = Kind | `${Kind}_AHEAD`;
type Styles = Partial<Record<LegendKey, Style>>;

const LASTING: Styles = {
  DUE: ['Time to replace', 'due'],
  PROTECTED: ['Protected', 'taken'],
  PROTECTION_AFFECTED: ['Protection affected', 'affected'],
  NOT_PROTECTED: ['Not protected', 'missed'],
};
const INSERTED: Styles = {
  NEW_PACK: ['Inserted', 'start'],
  REMOVED: ['Removed', 'off'],
  ...LASTING,
};
const SEX: Styles = { TAKEN: ['Protected sex', 'taken'], MISSED: ['Unprotected sex', 'missed'] };
const PILL: Styles = {
  NEW_PACK: ['New pack', 'start'],
  TAKEN: ['Pill taken', 'taken'],
  MISSED: ['Pill missed', 'missed'],
  PACK_LATE: ['New pack late', 'missed'],
  PLACEBO: ['Placebo', 'placebo'],
  BREAK: ['No pill', 'off'],
  PAUSE: ['No pill', 'off'],
  DUE: ['Pill due', 'due'],
  PLACEBO_AHEAD: ['Next placebo days', 'offAhead'],
  BREAK_AHEAD: ['Next break', 'offAhead'],
  NEW_PACK_AHEAD: ['Next pack', 'startAhead'],
};

/** Each method's labels and looks, in legend order. */
const MARK_STYLES: Record<MethodKey, Styles> = {
  THE_PILL: PILL,
  MINI_PILL: PILL,
  THE_PATCH: {
    NEW_PACK: ['New pack', 'start'],
    TAKEN: ['Patch on', 'taken'],
    MISSED: ['Patch missing', 'missed'],
    BREAK: ['Patch off', 'off'],
    DUE: ['Patch due', 'due'],
    BREAK_AHEAD: ['Next break', 'offAhead'],
    NEW_PACK_AHEAD: ['Next pack', 'startAhead'],
  },
  THE_RING: {
    NEW_PACK: ['New ring', 'start'],
    TAKEN: ['Ring in', 'taken'],
    MISSED: ['Ring missing or late', 'missed'],
    BREAK: ['Ring out', 'off'],
    DUE: ['Ring due', 'due'],
    BREAK_AHEAD: ['Next break', 'offAhead'],
    NEW_PACK_AHEAD: ['Next ring', 'startAhead'],
  },
  INJECTION: { NEW_PACK: ['Injection', 'start'], ...LASTING },
  IMPLANT: INSERTED,
  IUD: INSERTED,
  CONDOMS: SEX,
  DIAPHRAGM: SEX,
  WITHDRAWAL: SEX,
  RHYTHM_METHOD: SEX,
  NONE: SEX,
  PERIOD_TRACKER: {
    PERIOD: ['Period', 'period'],
    PREDICTED: ['Expected period', 'periodAhead'],
    POSSIBLE: ['Period may start', 'periodPossible'],
    FERTILE: ['Fertile days', 'fertile'],
    OVULATION: ['Ovulation', 'ovulation'],
  },
};

/** The week view is coloured by protection, as the status ring is, unless the method only protects during use. */
const PROTECTION_FILLS: Record<MethodDay['protection'], string | undefined> = {
  PROTECTED: LOOKS.taken.fill,
  PROTECTION_AFFECTED: LOOKS.affected.fill,
  NOT_PROTECTED: LOOKS.missed.fill,
  NONE: undefined,
};

/** How a calendar day is marked. */
export type Marking = Look & {
  /** Identifies its legend entry. */
  key: string;
  label: string;
  /** Its place in the legend; periods come after the method. */
  order: number;
};

/**
 * After a change of method one mark has two meanings, such as "Pill taken" and "Patch on". What differs from
 * the current method gets its own legend entry.
 */
const legendKeyOf = (key: LegendKey, label: string, current: MethodKey) =>
  MARK_STYLES[current][key]?.[0] === label ? key : label;

function markingOf(
  method: MethodKey,
  kind: Kind,
  isAhead = false,
  current = method,
): Marking | undefined {
  const styles = MARK_STYLES[method];
  const key: LegendKey = isAhead && styles[`${kind}_AHEAD`] ? `${kind}_AHEAD` : kind;
  const [label, name] = styles[key] ?? [];
  if (!label || !name) return undefined;
  const look: Look = LOOKS[name];
  const order = Object.keys(styles).indexOf(key) + (method === 'PERIOD_TRACKER' ? 20 : 0);
  const fill = isAhead ? undefined : look.fill;
  return { ...look, fill, key: legendKeyOf(key, label, current), label, order };
}

/** A day's label, such as "Pill taken". */
export const markLabel = (method: MethodKey, { mark, protection }: MethodDay) =>
  MARK_STYLES[method][mark ?? protection]?.[0];

export function markMethodDay(
  method: MethodKey,
  assessment: Assessment,
  day: Day,
  today: Day,
  current = method,
): Marking | undefined {
  if (day > today) {
    const plan = assessment.planFor?.(day);
    return plan && markingOf(method, plan, true);
  }
  const found = dayIn(assessment, day);
  const { mark, isEnding } = found ?? {};
  const marking = found && markingOf(method, mark ?? found.protection, isEnding, current);
  if (!marking) return undefined;
  if (MARK_STYLES[method] === SEX) return marking;
  const { protection } = day === today ? assessment.verdict : found;
  // While she is protected, a day that is due or was missed stays unfilled: only its border tells it apart.
  const isOpen = (mark === 'DUE' || isMissed(mark) || isEnding) && protection === 'PROTECTED';
  return { ...marking, fill: isOpen ? undefined : PROTECTION_FILLS[protection] };
}

export function markCycleDay(
  day: Day,
  today: Day,
  periods: Period[],
  expected: Forecast,
  isOnHormones: boolean,
): Marking | undefined {
  const { next, cycle, length, from, until } = expected;
  const mark = (key: Kind) => markingOf('PERIOD_TRACKER', key, day > today);
  const period = periods.findLast(({ first }) => first <= day);
  if (!period) return undefined;
  if (day <= period.last) return mark(day > today ? 'PREDICTED' : 'PERIOD');

  const isAbsent = daysWithout(today, period.first, expected) > LONG_ABSENCE;
  if (period.cycle === undefined && isVague(expected)) {
    const mayStart = day >= Math.max(from, today) && day <= Math.max(until, today);
    return mayStart && !isAbsent ? markingOf('PERIOD_TRACKER', 'POSSIBLE', true) : undefined;
  }
  // A cycle ends where the next one began, or will begin.
  let end = period.cycle === undefined ? next : period.first + period.cycle;
  if (day >= end) {
    // A late period can begin any day, and the cycles after it follow from there.
    const begins = Math.max(next, today);
    if (day < begins || isAbsent) return undefined;
    const place = (day - begins) % cycle;
    if (place < length) return markingOf('PERIOD_TRACKER', 'PREDICTED', true);
    end = day - place + cycle;
  }
  if (isOnHormones) return undefined;
  const fertile = fertileDays(end);
  if (day === fertile.ovulation) return mark('OVULATION');
  return day >= fertile.from && day <= fertile.to ? mark('FERTILE') : undefined;
}

/** A day's label as the calendars draw it. */
export function toDayLabel(marking: Marking | undefined): JourneyDay['journeyCalendarLabel'] {
  if (!marking) return { color: NO_FILL, bgColor: NO_FILL };
  const { key, color, fill = NO_FILL, border, borderColor } = marking;
  return { value: key, color, bgColor: fill, border, borderColor };
}

/** Two markings on one day share its circle. */
export const toChartItems = (markings: Marking[]) =>
  markings.length > 1 ? markings.map(({ color }) => ({ color })) : [];

/** The legend for the markings shown. */
export const toLegend = (markings: Marking[]): Record<string, JourneyLegendEntry> =>
  Object.fromEntries(markings.map(({ key, fill: _fill, ...entry }) => [key, entry]));

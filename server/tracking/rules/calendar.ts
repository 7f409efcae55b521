import type { BorderStyle, JourneyDay, JourneyLegendEntry } from '#/store/entities/journeys/types';
import type { Day } from '../../time/days';
import { type Forecast, fertileDays, LONG_ABSENCE, type Period } from './cycles';
import type { MethodKey } from './methods';
import type { Assessment, DayMark, MethodDay } from './usage';

/**
 * The month view draws dark text on `color`, the week view white text on `fill`.
 * Future days are outlined in `line`; missed days are unfilled with a solid border.
 */
const COLORS = {
  green: { color: '#A9D3BF', fill: '#457672', line: '#457672' },
  newGreen: { color: '#64BF99', fill: '#2F7D5B', line: '#1E9E68' },
  sand: { color: '#EACBB9', fill: '#457672', line: '#B98A6C' },
  grey: { color: '#DCDCDC', fill: '#457672', line: '#8A9393' },
  amber: { color: '#EBD48C', fill: '#8A6B12', line: '#8A6B12' },
  rose: { color: '#EBAE9F', fill: '#B0523D', line: '#C96A56' },
  red: { color: 'transparent', fill: '#B0523D', line: '#C0392B', border: 'solid' },
  sea: { color: '#BFDCE0', fill: '#3B7280', line: '#3E8FB0' },
} satisfies Record<string, Color>;
type Color = { color: string; fill: string; line: string; border?: BorderStyle };
type ColorName = keyof typeof COLORS;

type MarkStyle = { label: string; color: ColorName };
type LegendKey =
  DayMark | MethodDay['protection'] | 'PERIOD' | 'PREDICTED' | 'FERTILE' | 'OVULATION';

const LASTING: Partial<Record<LegendKey, MarkStyle>> = {
  DUE: { label: 'Time to replace', color: 'amber' },
  PROTECTED: { label: 'Protected', color: 'green' },
  PROTECTION_AFFECTED: { label: 'Protection affected', color: 'amber' },
  NOT_PROTECTED: { label: 'Not protected', color: 'red' },
};
const INSERTED: Partial<Record<LegendKey, MarkStyle>> = {
  NEW_PACK: { label: 'Inserted', color: 'newGreen' },
  REMOVED: { label: 'Removed', color: 'grey' },
  ...LASTING,
};
const SEX: Partial<Record<LegendKey, MarkStyle>> = {
  TAKEN: { label: 'Protected sex', color: 'green' },
  MISSED: { label: 'Unprotected sex', color: 'red' },
};
const PILL: Partial<Record<LegendKey, MarkStyle>> = {
  NEW_PACK: { label: 'New pack', color: 'newGreen' },
  TAKEN: { label: 'Pill taken', color: 'green' },
  MISSED: { label: 'Pill missed', color: 'red' },
  PLACEBO: { label: 'Placebo', color: 'sand' },
  BREAK: { label: 'No pill', color: 'grey' },
  DUE: { label: 'Pill due', color: 'green' },
};

/** Each method's labels and colours, in legend order. */
const MARK_STYLES: Record<MethodKey, Partial<Record<LegendKey, MarkStyle>>> = {
  THE_PILL: PILL,
  MINI_PILL: PILL,
  THE_PATCH: {
    NEW_PACK: { label: 'New pack', color: 'newGreen' },
    TAKEN: { label: 'Patch on', color: 'green' },
    MISSED: { label: 'Patch missing', color: 'red' },
    BREAK: { label: 'Patch off', color: 'grey' },
    DUE: { label: 'Patch due', color: 'green' },
  },
  THE_RING: {
    NEW_PACK: { label: 'New ring', color: 'newGreen' },
    TAKEN: { label: 'Ring in', color: 'green' },
    MISSED: { label: 'Ring missing', color: 'red' },
    BREAK: { label: 'Ring out', color: 'grey' },
    DUE: { label: 'Ring due', color: 'green' },
  },
  INJECTION: { NEW_PACK: { label: 'Injection', color: 'newGreen' }, ...LASTING },
  IMPLANT: INSERTED,
  IUD: INSERTED,
  CONDOMS: SEX,
  DIAPHRAGM: SEX,
  WITHDRAWAL: SEX,
  RHYTHM_METHOD: SEX,
  NONE: SEX,
  PERIOD_TRACKER: {
    PERIOD: { label: 'Period', color: 'rose' },
    PREDICTED: { label: 'Expected period', color: 'rose' },
    FERTILE: { label: 'Fertile days', color: 'sea' },
    OVULATION: { label: 'Ovulation', color: 'newGreen' },
  },
};

/** The week view is coloured by protection. */
const PROTECTION_COLORS: Record<MethodDay['protection'], ColorName | undefined> = {
  PROTECTED: 'green',
  PROTECTION_AFFECTED: 'amber',
  NOT_PROTECTED: 'red',
  NONE: undefined,
};

/** How a calendar day is marked; expected days are drawn as outlines. */
export type Marking = MarkStyle & {
  key: LegendKey;
  /** Its place in the legend; periods come after the method. */
  order: number;
  isExpected: boolean;
  weekColor?: ColorName;
};

function markingOf(method: MethodKey, key: LegendKey, isExpected = false): Marking | undefined {
  const styles = MARK_STYLES[method];
  const style = styles[key];
  const order = Object.keys(styles).indexOf(key) + (method === 'PERIOD_TRACKER' ? 10 : 0);
  return style && { ...style, key, order, isExpected };
}

/** A day's label, such as "Pill taken". */
export const markLabel = (method: MethodKey, { mark, protection }: MethodDay) =>
  MARK_STYLES[method][mark ?? protection]?.label;

export function markMethodDay(
  method: MethodKey,
  { days, planFor }: Assessment,
  day: Day,
  today: Day,
): Marking | undefined {
  if (day > today) {
    const plan = planFor?.(day);
    return plan && markingOf(method, plan, true);
  }
  const found = days.find((candidate) => candidate.day === day);
  const marking = found && markingOf(method, found.mark ?? found.protection, found.mark === 'DUE');
  return marking && { ...marking, weekColor: PROTECTION_COLORS[found.protection] };
}

export function markCycleDay(
  day: Day,
  today: Day,
  periods: Period[],
  { next, cycle, length }: Forecast,
  isOnHormones: boolean,
): Marking | undefined {
  const mark = (key: LegendKey) => markingOf('PERIOD_TRACKER', key, day > today);
  const period = periods.findLast(({ first }) => first <= day);
  if (!period) return undefined;
  if (day <= period.last) return mark('PERIOD');

  // A cycle ends where the next one began, or will begin.
  let end = period.cycle === undefined ? next : period.first + period.cycle;
  if (day >= end) {
    // A late period can begin any day, and the cycles after it follow from there.
    const begins = Math.max(next, today);
    if (day < begins || today - period.first > LONG_ABSENCE) return undefined;
    const place = (day - begins) % cycle;
    if (place < length) return markingOf('PERIOD_TRACKER', 'PREDICTED', true);
    end = day - place + cycle;
  }
  if (isOnHormones) return undefined;
  const fertile = fertileDays(end);
  if (day === fertile.ovulation) return mark('OVULATION');
  return day >= fertile.from && day <= fertile.to ? mark('FERTILE') : undefined;
}

/** The style of a marking in the month view and its legend. */
function toDayStyle({ color: name, isExpected }: Pick<Marking, 'color' | 'isExpected'>) {
  const { color, line, border }: Color = COLORS[name];
  if (isExpected) return { color: 'transparent', border: 'dashed', borderColor: line } as const;
  return border ? { color, border, borderColor: line } : { color };
}

/** A day's label as the calendars draw it. */
export function toDayLabel(marking: Marking | undefined): JourneyDay['journeyCalendarLabel'] {
  if (!marking) return { color: 'transparent', bgColor: 'transparent' };
  const { key, color, weekColor, isExpected } = marking;
  const bgColor = isExpected ? 'transparent' : COLORS[weekColor ?? color].fill;
  return { value: key, bgColor, ...toDayStyle(marking) };
}

/** Two markings on one day share its circle. */
export const toChartItems = (markings: Marking[]) =>
  markings.length > 1 ? markings.map(({ color }) => ({ color: COLORS[color].color })) : [];

const EXPECTED = {
  label: 'Expected',
  order: 99,
  ...toDayStyle({ color: 'grey', isExpected: true }),
};

const toEntries = (markings: Marking[]): Record<string, JourneyLegendEntry> =>
  Object.fromEntries(
    markings.map((marking) => {
      const { key, label, order } = marking;
      return [key, { label, order, ...toDayStyle(marking) }];
    }),
  );

/** The legend for the markings shown. */
export function toLegend(markings: Marking[]) {
  const ahead = toEntries(markings.filter(({ isExpected }) => isExpected));
  const done = toEntries(markings.filter(({ isExpected }) => !isExpected));
  // A kind that is both past and expected is listed once, plus one "Expected" entry for all outlines.
  const isMixed = Object.keys(ahead).some((key) => key in done);
  return { ...ahead, ...done, ...(isMixed && { EXPECTED }) };
}

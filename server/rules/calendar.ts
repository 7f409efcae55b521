/*
 * Decides what each calendar day shows and in which colours. markMethodDay reads an assessment of
 * a contraceptive method, markCycleDay reads recorded periods and a forecast, and both give a
 * Marking. toDayLabel paints that marking and toLegend explains the keys in use, both through the
 * same LOOKS table. A key that a method lacks there is drawn transparent and has no legend entry.
 */
import type { BorderStyle, JourneyDay, JourneyLegendEntry } from '#/store/entities/journeys/types';
import { type Forecast, fertileDays, type Period } from './cycles';
import type { MethodKey } from './methods';
import type { Day } from './time';
import type { Assessment, DayMark, MethodDay } from './usage';

/** The day's number stands in dark letters on a light `color` in the month, in white on a deep `fill` in the week. */
const COLORS = {
  green: { color: '#A9D3BF', fill: '#457672' },
  newGreen: { color: '#64BF99', fill: '#2F7D5B' },
  sand: { color: '#EACBB9', fill: '#457672' },
  grey: { color: '#DCDCDC', fill: '#457672' },
  amber: { color: '#EBD48C', fill: '#8A6B12' },
  red: { color: '#EBAE9F', fill: '#B0523D' },
  sea: { color: '#BFDCE0', fill: '#3B7280' },
} as const;
type ColorName = keyof typeof COLORS;

type Look = { label: string; color: ColorName };
type LegendKey =
  DayMark | MethodDay['protection'] | 'PERIOD' | 'PREDICTED' | 'FERTILE' | 'OVULATION';

/**
 * Spread after a method's own entries in LOOKS, so these states come last in the legend.
 */
const LASTING: Partial<Record<LegendKey, Look>> = {
  DUE: { label: 'Time to replace', color: 'amber' },
  PROTECTED: { label: 'Protected', color: 'green' },
  PROTECTION_AFFECTED: { label: 'Protection affected', color: 'amber' },
  NOT_PROTECTED: { label: 'Not protected', color: 'red' },
};
const SEX: Partial<Record<LegendKey, Look>> = {
  TAKEN: { label: 'Protected sex', color: 'green' },
  MISSED: { label: 'Unprotected sex', color: 'red' },
};
/**
 * There are no entries for protection here: a pill day without a mark falls back to its protection
 * as the key, finds no look and stays blank.
 */
const PILL: Partial<Record<LegendKey, Look>> = {
  NEW_PACK: { label: 'New pack', color: 'newGreen' },
  TAKEN: { label: 'Pill taken', color: 'green' },
  MISSED: { label: 'Pill missed', color: 'red' },
  PLACEBO: { label: 'Placebo', color: 'sand' },
  BREAK: { label: 'No pill', color: 'grey' },
  DUE: { label: 'Pill due', color: 'green' },
};

/** How each method's days are called and coloured, in the order of the legend. */
const LOOKS: Record<MethodKey, Partial<Record<LegendKey, Look>>> = {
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
  IMPLANT: {
    NEW_PACK: { label: 'Inserted', color: 'newGreen' },
    REMOVED: { label: 'Removed', color: 'grey' },
    ...LASTING,
  },
  IUD: {
    NEW_PACK: { label: 'Inserted', color: 'newGreen' },
    REMOVED: { label: 'Removed', color: 'grey' },
    ...LASTING,
  },
  CONDOMS: SEX,
  DIAPHRAGM: SEX,
  WITHDRAWAL: SEX,
  RHYTHM_METHOD: SEX,
  NONE: SEX,
  PERIOD_TRACKER: {
    PERIOD: { label: 'Period', color: 'red' },
    PREDICTED: { label: 'Expected period', color: 'red' },
    FERTILE: { label: 'Fertile days', color: 'sea' },
    OVULATION: { label: 'Ovulation', color: 'newGreen' },
  },
};

/** The week shows how protected she was. */
const PROTECTION_COLORS: Record<MethodDay['protection'], ColorName | undefined> = {
  PROTECTED: 'green',
  PROTECTION_AFFECTED: 'amber',
  NOT_PROTECTED: 'red',
  NONE: undefined,
};

/** What a day of the calendar is; expected days are drawn as outlines. */
export type Marking = { key: LegendKey; isExpected?: boolean; weekColor?: ColorName };

/** How a day went, in words: "Pill taken". */
export const markLabel = (method: MethodKey, { mark, protection }: MethodDay) =>
  LOOKS[method][mark ?? protection]?.label;

export function markMethodDay(
  { days, planFor }: Assessment,
  day: Day,
  today: Day,
): Marking | undefined {
  if (day > today) {
    // Coming days have no protection yet and so no weekColor. Without a plan, or with nothing
    // planned for the day, the result is undefined.
    const key = planFor?.(day);
    return key && { key, isExpected: true };
  }
  const first = days[0]?.day ?? day;
  // Where the days follow each other without a gap, the distance from the first is the index: with
  // first 100, day 103 sits at 3. The entry is checked, and a full search covers lists with gaps.
  const found =
    days[day - first]?.day === day ? days[day - first] : days.find((one) => one.day === day);
  if (!found) return undefined;
  const { mark, protection } = found;
  // A mark wins over the protection as the key, but the protection still sets the week's colour. A
  // pill taken while protection is affected is TAKEN with an amber weekColor.
  return {
    key: mark ?? protection,
    isExpected: mark === 'DUE',
    weekColor: PROTECTION_COLORS[protection],
  };
}

export function markCycleDay(
  day: Day,
  today: Day,
  periods: Period[],
  { next, cycle, length }: Forecast,
  hidesFertileDays: boolean,
): Marking | undefined {
  // Relies on periods being sorted by first day, earliest first. Days before the first known
  // period get no marking.
  const period = periods.findLast(({ first }) => first <= day);
  if (!period) return undefined;
  if (day <= period.last) return { key: 'PERIOD', isExpected: day > today };
  // Past cycles end where the next one began; coming ones go on as predicted.
  const isLatest = period.cycle === undefined;
  // Counts the whole cycles since the predicted start. With next 128, cycle 28 and length 5, day
  // 160 gives 1 round, so begins is 156 and the day falls in the expected period of 156 to 160.
  const rounds = isLatest && day >= next ? Math.floor((day - next) / cycle) : 0;
  const begins = next + rounds * cycle;
  // The last condition means today or later: an expected period that hasn't come isn't drawn on
  // days gone by. With next 128 and today 130, days 128 and 129 go on to the fertile check.
  if (isLatest && day >= begins && day < begins + length && day > today - 1) {
    return { key: 'PREDICTED', isExpected: true };
  }
  if (hidesFertileDays) return undefined;
  // Finds the start of the period that follows this day: the recorded one for an ended cycle, else
  // next, else the one after begins. In the example above, day 165 leads to 156 + 28 = 184.
  const upcoming =
    period.cycle !== undefined ? period.first + period.cycle : day < next ? next : begins + cycle;
  const fertile = fertileDays(upcoming);
  // Tested before the range, so that ovulation keeps its own key even when it lies among the
  // fertile days.
  if (day === fertile.ovulation) return { key: 'OVULATION', isExpected: day > today };
  const isFertile = day >= fertile.from && day <= fertile.to;
  return isFertile ? { key: 'FERTILE', isExpected: day > today } : undefined;
}

/** A day's label as the calendars draw it. */
export function toDayLabel(
  marking: Marking | undefined,
  method: MethodKey,
): JourneyDay['journeyCalendarLabel'] {
  const look = marking && LOOKS[method][marking.key];
  if (!look) return { color: 'transparent', bgColor: 'transparent' };
  // weekColor changes only the fill and the outline; the month's colour stays with the look. TAKEN
  // with an amber weekColor gives #A9D3BF for the month and #8A6B12 for the week.
  const { color, fill } = COLORS[marking.weekColor ?? look.color];
  const outline = marking.isExpected && { border: 'dashed' as const, borderColor: fill };
  return {
    value: marking.key,
    color: marking.isExpected ? 'transparent' : COLORS[look.color].color,
    bgColor: marking.isExpected ? 'transparent' : fill,
    ...outline,
  };
}

/** The legend of the markings that a calendar shows. */
export function toLegend(keys: Set<LegendKey>, method: MethodKey) {
  const looks = Object.entries(LOOKS[method]) as [LegendKey, Look][];
  return Object.fromEntries(
    looks.flatMap(([key, { label, color }], order): [string, JourneyLegendEntry][] => {
      // The order is the place in the full table, not among the shown entries, so it may have
      // gaps: a pill calendar with only TAKEN and BREAK gets 1 and 4.
      if (!keys.has(key)) return [];
      // A key has one legend entry however its days are drawn. Fertile days still to come are
      // outlined in the calendar, yet their entry here is filled.
      const isOutline = key === 'DUE' || key === 'PREDICTED';
      const border: BorderStyle = 'dashed';
      return [
        [
          key,
          {
            label,
            order,
            color: isOutline ? 'transparent' : COLORS[color].color,
            ...(isOutline && { border, borderColor: COLORS[color].fill }),
          },
        ],
      ];
    }),
  );
}

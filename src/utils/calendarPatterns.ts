import type { CalendarLabel } from '#/constants/calendarPatterns';
import { color } from '#/constants/theme';
import { addDays, today } from './dates';

type PatternDays = readonly CalendarLabel[];

/** A colour for each day of a pattern. */
export const getCalendarFigureColorMap = (days: PatternDays) =>
  days.flatMap((label) => Array<string>(label.amount ?? 0).fill(label.color));

/** Whether each day of a pattern counts as taken. */
export const getCalendarIsTakenMap = (days: PatternDays) =>
  days.flatMap(({ amount = 0, isTaken }) =>
    isTaken === undefined ? [] : Array<boolean>(amount).fill(isTaken),
  );

export type MarkedDays = Record<string, { selected: true; selectedColor?: string }>;

/** Marks the day on which a pattern began, and what followed until yesterday. */
export function getMarkedDates(takenDays: readonly boolean[], startDay: string): MarkedDays {
  const marks: MarkedDays = { [startDay]: { selected: true } };
  for (const [index, isTaken] of takenDays.entries()) {
    const day = addDays(startDay, index);
    if (index === 0 || day >= today()) continue;
    marks[day] = {
      selected: true,
      selectedColor: isTaken ? color.selectedLabel : color.disabledBackground,
    };
  }
  return marks;
}

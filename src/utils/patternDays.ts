import type { CalendarLabel } from '#/constants/calendarPatterns';
import { color } from '#/constants/theme';
import { addDays, today } from './dates';

type MarkedDates = Record<string, { selected: true; selectedColor?: string }>;

/** The colour of each day of a pattern. */
export const getCalendarFigureColorMap = (pattern: readonly CalendarLabel[]) =>
  pattern.flatMap(({ color: dayColor, amount = 0 }) => Array<string>(amount).fill(dayColor));

/** Whether each day of a pattern is a day of use; entries without `isTaken` are skipped. */
export const getCalendarIsTakenMap = (pattern: readonly CalendarLabel[]) =>
  pattern.flatMap(({ isTaken, amount = 0 }) =>
    isTaken === undefined ? [] : Array<boolean>(amount).fill(isTaken),
  );

/** Marks a pattern's start date and the days since then, except today. */
export function getMarkedDates(isTakenMap: readonly boolean[], startDay: string) {
  const marked: MarkedDates = { [startDay]: { selected: true } };
  for (const [place, isTaken] of isTakenMap.entries()) {
    const day = addDays(startDay, place);
    if (place === 0 || day >= today()) continue;
    marked[day] = {
      selected: true,
      selectedColor: isTaken ? color.selectedLabel : color.disabledBackground,
    };
  }
  return marked;
}

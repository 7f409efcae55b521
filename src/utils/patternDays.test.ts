import { PATCH_ANSWERS, PILL_ANSWERS } from '#/constants/calendarPatterns';
import { color } from '#/constants/theme';
import { addDays, today } from './dates';
import { getCalendarFigureColorMap, getCalendarIsTakenMap, getMarkedDates } from './patternDays';

const { DAYS_21_BREAK_7, DAYS_24 } = PILL_ANSWERS;

const LETTERS: Record<string, string> = {
  [color.primaryBackground]: 'P',
  [color.voidBackground]: '-',
  '#64BF99': 'N',
};

test.each([
  ['21 days, then a break', DAYS_21_BREAK_7, 'PPPPPPPPPPPPPPPPPPPPP-------'],
  ['24 days, then a new pack', DAYS_24, 'PPPPPPPPPPPPPPPPPPPPPPPPNNNN'],
  ['the patch without a break', PATCH_ANSWERS.WEEK_ONCE_BREAK_0, 'PPPPPPPPPPPPPPPPPPPPPNNNNNNN'],
])('%s', (_, { calendarData }, days) => {
  const colors = getCalendarFigureColorMap(calendarData);
  expect(colors.map((day) => LETTERS[day]).join('')).toBe(days);
});

describe('getMarkedDates', () => {
  const marksSince = (daysAgo: number) => {
    const marks = getMarkedDates(
      getCalendarIsTakenMap(DAYS_21_BREAK_7.calendarData),
      addDays(today(), -daysAgo),
    );
    return Array.from({ length: daysAgo + 1 }, (_, day) => {
      const mark = marks[addDays(today(), day - daysAgo)];
      if (!mark) return ' ';
      if (!mark.selectedColor) return 'S';
      return mark.selectedColor === color.selectedLabel ? 'x' : '-';
    }).join('');
  };

  test.each([
    ['today', 0, 'S'],
    ['yesterday', 1, 'S '],
    ['three days ago', 3, 'Sxx '],
    ['28 days ago', 28, 'Sxxxxxxxxxxxxxxxxxxxx------- '],
  ])('%s', (_, daysAgo, marks) => expect(marksSince(daysAgo)).toBe(marks));
});

import { PATCH_ANSWERS, PILL_ANSWERS, RING_ANSWERS } from '#/constants/calendarPatterns';
import { color } from '#/constants/theme';
import {
  getCalendarFigureColorMap,
  getCalendarIsTakenMap,
  getMarkedDates,
} from './calendarPatterns';

const ALL = Object.values({ ...PILL_ANSWERS, ...PATCH_ANSWERS, ...RING_ANSWERS });

test.each(ALL.map((pattern) => [pattern.value, pattern.calendarData] as const))(
  '%s says of each of its 28 days what it is',
  (_, days) => {
    expect(getCalendarFigureColorMap(days)).toHaveLength(28);
    expect(getCalendarIsTakenMap(days)).toHaveLength(28);
  },
);

test('the days since a pack began are marked as taken or not, today and later ones not at all', () => {
  jest.useFakeTimers({ now: new Date('2024-05-25T00:30') });
  const taken = getCalendarIsTakenMap(PILL_ANSWERS.DAYS_21_BREAK_7.calendarData);
  const marks = getMarkedDates(taken, '2024-05-02');

  expect(marks['2024-05-02']).toEqual({ selected: true });
  expect(marks['2024-05-22']?.selectedColor).toBe(color.selectedLabel);
  expect(marks['2024-05-24']?.selectedColor).toBe(color.disabledBackground);
  expect(Object.keys(marks)).toHaveLength(23);
  jest.useRealTimers();
});

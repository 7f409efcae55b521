import { runInThisContext } from 'node:vm';
import {
  addDays,
  addMonths,
  checkYMDIsValid,
  convertDMYToYMD,
  daysBetween,
  extractDateTime,
  formatDate,
  formatIOString,
  formatISOString,
  formatLongDateTime,
  formatShortDateTime,
  getCurrentTimeWithDate,
  getGreetingMessage,
  getMonthDays,
  getTodayWindow,
  isToday,
  isUnderAge,
} from './dates';

/** Jest gives tests a copy of `process`, but the time zone follows the real one. */
const { env } = runInThisContext('process') as NodeJS.Process;

/** Sets the clock to a local time. */
const at = (local: string) => jest.setSystemTime(new Date(local));

const before = env.TZ;
beforeAll(() => jest.useFakeTimers());
afterAll(() => {
  env.TZ = before;
  jest.useRealTimers();
});

test.each([
  [
    'Asia/Singapore',
    'days of a month that lost its last half hour',
    () => getMonthDays('1981-12-05').length,
    31,
  ],
  [
    'Asia/Singapore',
    'the same day of the next month, which is that one',
    () => addMonths('1981-11-15', 1),
    '1981-12-15',
  ],
  [
    'Africa/Cairo',
    'days after one that begins at 1 AM',
    () => daysBetween('2026-04-24', '2026-04-26'),
    2,
  ],
])('in %s, %s', (zone, _, result, expected) => {
  env.TZ = zone;
  expect(result()).toBe(expected);
});

/** Singapore and Panama have no daylight saving time. */
describe.each([
  ['Asia/Singapore', 8],
  ['America/Panama', -5],
])('in %s', (zone, hoursAhead) => {
  beforeAll(() => {
    env.TZ = zone;
  });

  /** The timestamp of a local day and hour in May 2024. */
  const utc = (day: number, hour: number) =>
    new Date(Date.UTC(2024, 4, day, hour - hoursAhead)).toISOString();

  test.each([
    ['no date', () => formatDate(undefined), ''],
    ['the day of an instant just after midnight', () => formatDate(utc(2, 0)), '2024-05-02'],
    ['the day of an instant just before midnight', () => formatDate(utc(1, 23)), '2024-05-01'],
    ['a day, which stays itself', () => formatDate('2024-05-02'), '2024-05-02'],
    ['a long time', () => formatLongDateTime('2024-05-01T20:05'), '01 May 2024  8:05 PM'],
    ['a short time', () => formatShortDateTime('2024-05-01T20:05'), '01 May - 8:05 PM'],
    ['a log of a day alone', () => formatShortDateTime('2024-05-01'), '01 May'],
    [
      'an instant for the server',
      () => formatIOString('2024-05-02'),
      utc(2, 0).replace('.000', ''),
    ],
    ['a day with milliseconds', () => formatISOString('2024-05-02'), utc(2, 0)],
    ['a day that does not exist', () => checkYMDIsValid('2023-02-29'), ''],
    ['a day from the web shop', () => convertDMYToYMD('31-12-1990'), '1990-12-31'],
    ['the day after a leap day', () => addDays('2024-02-29', 1), '2024-03-01'],
    ['a month after the 31st', () => addMonths('2024-01-31', 1), '2024-02-29'],
    ['days across a month', () => daysBetween('2024-05-02', '2024-04-30T23:59'), -2],
    ['a place in a chart', () => extractDateTime('2024-05-01T08:20').timeInHour, 8.33],
  ])('%s', (_, result, expected) => {
    expect(result()).toEqual(expected);
  });

  test('a log made at any hour falls on the intended day', () => {
    for (const hour of ['00', '07', '09', '23']) {
      at(`2024-05-02T${hour}:05:09`);
      const loggedAt = getCurrentTimeWithDate('2024-05-01');
      expect(formatDate(loggedAt)).toBe('2024-05-01');
      expect(loggedAt).toMatch(/:05:09\.00Z$/);
      expect(formatDate(getCurrentTimeWithDate())).toBe('2024-05-02');
    }
  });

  test('today begins at local midnight', () => {
    at('2024-05-02T00:00:01');
    expect(isToday('2024-05-02T23:59')).toBe(true);
    expect(isToday('2024-05-01T23:59')).toBe(false);
    expect(getTodayWindow()).toEqual({ startDate: '2024-04-18', endDate: '2024-05-05' });
  });

  test.each([
    ['2006-05-02', false],
    ['2006-05-03', true],
    ['1990-02-30', true],
    [undefined, true],
  ])('born on %s, under age on 2 May 2024: %s', (birthDate, expected) => {
    at('2024-05-02T00:00:01');
    expect(isUnderAge(birthDate)).toBe(expected);
  });

  test('born on 29 February, she comes of age on 1 March', () => {
    at('2026-02-28T12:00');
    expect(isUnderAge('2008-02-29')).toBe(true);
    at('2026-03-01T00:00:01');
    expect(isUnderAge('2008-02-29')).toBe(false);
  });

  test.each([
    ['03:59', 'Good Evening'],
    ['04:00', 'Good Morning'],
    ['12:00', 'Good Afternoon'],
    ['17:59', 'Good Afternoon'],
    ['18:00', 'Good Evening'],
  ])('the greeting at %s', (time, greeting) => {
    at(`2024-05-02T${time}`);
    expect(getGreetingMessage()).toBe(greeting);
  });
});

import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import { assessLongActing } from './longActing';
import { inLines } from './usage';

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';
const NEW_INJECTION = 'ACTIVITY_LOG_NEW_INJECTION';

type Case = [string, Parameters<typeof usageOf>[1], number, string];

/** Day 0 is the day of the injection or insertion. */
test.each<Case>([
  ['12 weeks after it', { months: 3, start: MONDAY }, 84, P],
  ['13 weeks after it: the next one is due', { months: 3, start: MONDAY }, 91, P],
  ['two weeks overdue', { months: 3, start: MONDAY }, 105, P],
  ['more than two weeks overdue', { months: 3, start: MONDAY }, 106, N],
  ['an entered duration of a year is capped', { months: 12, start: MONDAY }, 120, N],
  ['a monthly one after five weeks', { months: 1, start: MONDAY }, 35, P],
  ['a monthly one after six weeks', { months: 1, start: MONDAY }, 42, N],
  [
    'the next one given a week late',
    { months: 3, start: MONDAY, logs: [logged(at(98), NEW_INJECTION)] },
    98,
    P,
  ],
  [
    'the next one given a month late',
    { months: 3, start: MONDAY, logs: [logged(at(121), NEW_INJECTION)] },
    127,
    N,
  ],
  [
    'the same, a week later',
    { months: 3, start: MONDAY, logs: [logged(at(121), NEW_INJECTION)] },
    128,
    P,
  ],
  [
    'its day corrected to four months earlier',
    { months: 3, start: MONDAY, later: { at: at(1), start: MONDAY - 120 } },
    1,
    N,
  ],
  ['the first one, in mid-cycle', { ...MID_CYCLE, logs: [logged(at(0), NEW_INJECTION)] }, 3, N],
  [
    'entered and logged, with no history',
    { start: MONDAY, logs: [logged(at(0), NEW_INJECTION)] },
    3,
    A,
  ],
  [
    'repeated after 18 weeks, during a bleed',
    {
      months: 3,
      start: MONDAY,
      periodStarts: [MONDAY + 124],
      logs: [logged(at(126), NEW_INJECTION)],
    },
    126,
    N,
  ],
  [
    'the first one, on the sixth day of a period',
    { months: 3, periodStarts: [MONDAY - 5], logs: [logged(at(0), NEW_INJECTION)] },
    3,
    P,
  ],
])('injection: %s', (_, settings, day, protection) => {
  expect(assessLongActing(usageOf('INJECTION', settings), at(day, 9)).verdict.protection).toBe(
    protection,
  );
});

test('an injection that is late keeps counting its days', () => {
  const { days } = assessLongActing(usageOf('INJECTION', { months: 3, start: MONDAY }), at(100));
  expect(days.at(-1)?.progress).toEqual({ days: 101, totalDays: 101 });
});

const inserted = logged(at(0), 'ACTIVITY_LOG_IUD_INSERTED');
test.each<Case>([
  ['copper, from the first day', { isHormonal: false, logs: [inserted] }, 0, P],
  ['hormonal, in the first week', { ...MID_CYCLE, logs: [inserted] }, 6, N],
  ['hormonal, after a week', { logs: [inserted] }, 7, P],
  ['entered in the set-up, inserted last year', { start: MONDAY - 365 }, 0, P],
  [
    'hormonal, put in when the copper one came out',
    {
      start: MONDAY - 365,
      isHormonal: false,
      later: { at: at(5), start: MONDAY + 5, isHormonal: true },
    },
    6,
    A,
  ],
  [
    'the same, in mid-cycle',
    {
      start: MONDAY - 365,
      isHormonal: false,
      periodStarts: [MONDAY - 10],
      later: { at: at(5), start: MONDAY + 5, isHormonal: true },
    },
    6,
    N,
  ],
  [
    'inserted and taken out again on one day',
    { logs: [inserted, logged(at(0, 9), 'ACTIVITY_LOG_IUD_REMOVED')] },
    0,
    N,
  ],
  [
    'replaced on one day, and logged as inserted, then removed',
    {
      start: MONDAY - 365,
      logs: [inserted, logged(at(0, 9), 'ACTIVITY_LOG_IUD_REMOVED')],
    },
    5,
    P,
  ],
  [
    'replaced on one day, when the new one came out as well',
    {
      start: MONDAY - 365,
      logs: [inserted, logged(at(0, 0), 'ACTIVITY_LOG_IUD_REMOVED', { isNewOne: true })],
    },
    5,
    N,
  ],
  [
    'the first one that the app knows, and a removal of the old one',
    { logs: [inserted, logged(at(0, 9), 'ACTIVITY_LOG_IUD_REMOVED', { isNewOne: false })] },
    7,
    P,
  ],
  [
    'the duration was raised later',
    { start: MONDAY, months: 12, later: { at: at(5), months: 60 } },
    600,
    P,
  ],
  [
    'replaced after it had run out, during a bleed',
    { start: MONDAY - 1200, periodStarts: [MONDAY - 1], logs: [inserted] },
    0,
    N,
  ],
  ['two weeks before it runs out', { months: 24, logs: [inserted] }, 717, P],
  ['when it has run out', { months: 24, logs: [inserted] }, 731, N],
  [
    'on the day it was removed',
    { start: MONDAY - 365, logs: [logged(at(5), 'ACTIVITY_LOG_IUD_REMOVED')] },
    5,
    N,
  ],
  ['a hormonal one is capped at 8 years', { months: 240, logs: [inserted] }, 9 * 365, N],
  ['a copper one can', { months: 240, isHormonal: false, logs: [inserted] }, 9 * 365, P],
  [
    'replaced on one day, months after it had run out',
    {
      start: MONDAY - 1200,
      logs: [
        logged(at(5), 'ACTIVITY_LOG_IUD_REMOVED'),
        logged(at(5, 9), 'ACTIVITY_LOG_IUD_INSERTED'),
      ],
    },
    5,
    N,
  ],
  [
    'removed and replaced on one day',
    {
      start: MONDAY - 365,
      logs: [
        logged(at(5), 'ACTIVITY_LOG_IUD_REMOVED'),
        logged(at(5, 9), 'ACTIVITY_LOG_IUD_INSERTED'),
      ],
    },
    5,
    P,
  ],
])('IUD: %s', (_, settings, day, protection) => {
  expect(assessLongActing(usageOf('IUD', settings), at(day, 10)).verdict.protection).toBe(
    protection,
  );
});

test('a hormonal IUD after a copper one: the text promises nothing for the old one', () => {
  const later = { at: at(5), start: MONDAY + 5, isHormonal: true };
  const usage = usageOf('IUD', { start: MONDAY - 365, isHormonal: false, later });
  expect(inLines(assessLongActing(usage, at(6)).verdict.advice)).not.toMatch(/had not run out/);
});

test.each([
  ['hormonal, 3 years', { months: 36 }, /^This goes by the 3 years .* hormonal IUD lasts 3 to 8/],
  ['copper, 5 years', { months: 60, isHormonal: false }, /^This goes by the 5 years .* 5 to 10/],
  ['hormonal, 8 years', { months: 96 }, /^Book a new IUD now/],
])(
  'an IUD that has run out (%s) is asked how long it lasts, unless none lasts longer',
  (...given) => {
    const [, settings, text] = given;
    const usage = usageOf('IUD', { start: MONDAY, ...settings });
    const { verdict } = assessLongActing(usage, at(settings.months * 30.6));
    expect(inLines(verdict.advice)).toMatch(text);
    expect(verdict.asksUsage).toBe(settings.months < 96);
  },
);

test.each([
  [36, /^This goes by the 3 years .* An implant lasts 3 to 5 years/],
  [60, /^Book a new implant now/],
])('an implant that has run out after %s months', (months, text) => {
  const usage = usageOf('IMPLANT', { start: MONDAY, months });
  const { verdict } = assessLongActing(usage, at(months * 30.6));
  expect(inLines(verdict.advice)).toMatch(text);
  expect(verdict.asksUsage).toBe(months < 60);
});

test('the last day of an IUD is the same before and after', () => {
  const adviceOn = (day: number) =>
    inLines(assessLongActing(usageOf('IUD', { start: MONDAY, months: 1 }), at(day)).verdict.advice);
  for (const day of [10, 20, 31]) expect(adviceOn(day)).toMatch(/Wed 1 Apr/);
});

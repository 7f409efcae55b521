import { range } from '#/utils/lists';
import type { Day } from '../../time/days';
import { markCycleDay } from './calendar';
import {
  type Bleeding,
  type Forecast,
  forecast,
  forecastAfterHormones,
  forecastInBreaks,
  type Habits,
  periodsOf,
  sureStartsOf,
} from './cycles';
import { MONDAY } from './fixtures';
import { cycleDayOn, toPeriodStatus } from './periodStatus';
import { cycleStatistics } from './statistics';

/** Days of bleeding, logged one by one and counted from a Monday. */
const logged = (...days: number[]): Bleeding[] =>
  days.map((day, index) => ({ id: index + 1, first: MONDAY + day, length: 1, isEntered: false }));

const settings = (day: number, length: number): Bleeding => ({
  id: 99,
  first: MONDAY + day,
  length,
  isEntered: true,
});

/** The periods as computed months later. */
const shape = (bleeding: Bleeding[], habits: Habits = {}, today = 200) =>
  periodsOf(bleeding, habits, MONDAY + today).map(({ first, last, cycle }) => [
    first - MONDAY,
    last - first + 1,
    cycle,
  ]);

test.each<[string, Bleeding[], Habits, unknown[]]>([
  ['three days in a row', logged(0, 1, 2), {}, [[0, 3, undefined]]],
  ['a day left out', logged(0, 1, 3), {}, [[0, 4, undefined]]],
  [
    'only first days logged: the length from the set-up is used',
    logged(0, 28),
    { length: 5 },
    [
      [0, 5, 28],
      [28, 5, undefined],
    ],
  ],
  ['only first days logged, no length in the set-up', logged(0), {}, [[0, 4, undefined]]],
  [
    'a first day like the longer periods before',
    logged(0, 1, 2, 3, 4, 5, 30),
    {},
    [
      [0, 6, 30],
      [30, 6, undefined],
    ],
  ],
  [
    'entered as a whole, then more days logged',
    [settings(0, 5), ...logged(2, 27)],
    {},
    [
      [0, 5, 27],
      [27, 5, undefined],
    ],
  ],
])('periods: %s', (_, bleeding, habits, expected) => {
  expect(shape(bleeding, habits)).toEqual(expected);
});

/** A period on days 0 to 4, and another on days 28 to 30. */
test.each<[string, number[], number[], number[]]>([
  ['a light day in mid-cycle', [14], [], [0, 28]],
  ['two light days shortly before the next period', [19, 20], [], [0, 28]],
  ['a light day four days before the next period', [24], [], [0, 28]],
  ['light days that go over into the next period', [26, 27], [], [0, 26]],
  ['a light day in the middle of a cycle of 35 days', [50], [63, 64], [0, 28, 63]],
  ['a light day before the first period', [-4], [], [0, 28]],
  ['a light day that more bleeding follows', [14], [15, 16], [0, 14, 28]],
  ['a light day next to the period', [5], [], [0, 28]],
  ['a light period after 23 days', [51, 52], [], [0, 28, 51]],
])('%s', (_, light, flow, starts) => {
  const bleeding = [
    ...logged(0, 1, 2, 3, 4, 28, 29, 30, ...flow),
    ...logged(...light).map((day) => ({ ...day, isLight: true })),
  ];
  expect(shape(bleeding).map(([first]) => first)).toEqual(starts);
});

test('a period that has just begun is expected to last as long as usual', () => {
  expect(shape(logged(0, 1), { length: 5 }, 1)).toEqual([[0, 5, undefined]]);
  expect(shape(logged(0, 1), { length: 5 }, 6)).toEqual([[0, 2, undefined]]);
});

test('a period is only called longer than usual if its days are logged', () => {
  const elevenDays = logged(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
  expect(shape([...elevenDays, ...logged(28, 29)], {}, 30)[1]).toEqual([28, 7, undefined]);
  expect(shape([...elevenDays, ...logged(28, 29)], {}, 35)[1]).toEqual([28, 2, undefined]);
});

test.each<[string, number[], number[], number[]]>([
  ['two periods', [0, 28], [], [0, 28]],
  ['light flow only', [0], [28, 29], [0]],
  ['a period that begins lightly', [0, 29], [28], [0, 28]],
  ['bleeding in mid-cycle', [0, 14, 28], [], [0, 28]],
  ['bleeding two weeks after a light period', [0, 42], [28, 29], [0]],
  ['spotting in mid-cycle, and shortly before a period', [0, 28], [16, 24], [0, 28]],
])('periods that a start can rely on: %s', (_, flow, light, expected) => {
  const bleeding = [
    ...logged(...flow),
    ...logged(...light).map((day) => ({ ...day, isLight: true })),
  ];
  const starts = sureStartsOf(periodsOf(bleeding, {}, MONDAY + 40), bleeding);
  expect(starts.map((day) => day - MONDAY)).toEqual(expected);
});

/** The status of a day, given the periods' first days. */
function dayOf(starts: number[], day: number, habits: Habits = {}, onHormones = false) {
  const periods = periodsOf(logged(...starts), habits, MONDAY + day);
  const expected = forecast(periods, habits);
  return expected && cycleDayOn(MONDAY + day, periods, expected, onHormones);
}

test.each<[string, number[], number, Habits, string, string]>([
  ['nothing known: any usual cycle', [0], 18, {}, 'PERIOD_NORMAL', 'Period in 3 to 17 days'],
  ['nothing known, after 3 weeks', [0], 21, {}, 'PERIOD_PREDICTED', 'Period possible'],
  ['nothing known, after 5 weeks', [0], 36, {}, 'PERIOD_LATE', 'No period yet'],
  [
    '32, 23 and 38 days, on day 12',
    [0, 32, 55, 93],
    104,
    {},
    'PERIOD_NORMAL',
    'Period in 12 to 27 days',
  ],
  ['on day 36: not late yet', [0, 32, 55, 93], 128, {}, 'PERIOD_PREDICTED', 'Period possible'],
  ['after her longest cycle', [0, 32, 55, 93], 132, {}, 'PERIOD_LATE', 'Period 1 day late'],
  ['26 and 30 days, on day 30', [0, 26, 56], 85, {}, 'PERIOD_PREDICTED', 'Period expected'],
  [
    'one long cycle among many',
    [0, 28, 56, 84, 112, 152],
    181,
    {},
    'PERIOD_LATE',
    'Period 1 day late',
  ],
  ['a single cycle, of 23 days', [0, 23], 30, {}, 'PERIOD_NORMAL', 'Period in 14 to 28 days'],
  ['the same, after 24 days', [0, 23], 47, {}, 'PERIOD_PREDICTED', 'Period possible'],
  ['a cycle as she told', [0, 28], 42, { cycle: 30 }, 'PERIOD_FERTILE', 'Fertile days'],
  [
    'a cycle far from what she told',
    [0, 40],
    50,
    { cycle: 28 },
    'PERIOD_NORMAL',
    'Period in 18 to 30 days',
  ],
  [
    'after a year without a period',
    [0, 28, 428],
    446,
    { cycle: 28 },
    'PERIOD_NORMAL',
    'Period in 3 to 17 days',
  ],
  [
    'no history, cycle length from the set-up',
    [0],
    28,
    { cycle: 31 },
    'PERIOD_NORMAL',
    'Period in 3 days',
  ],
  ['the average of the logged cycles', [0, 30, 56], 82, {}, 'PERIOD_PREDICTED', 'Period in 2 days'],
  [
    'a cycle of three months is no guide',
    [-28, 0, 28, 120],
    147,
    {},
    'PERIOD_PREDICTED',
    'Period in 1 day',
  ],
  [
    'a period that was not logged',
    [-28, 0, 28, 84],
    110,
    {},
    'PERIOD_PREDICTED',
    'Period in 2 days',
  ],
  [
    'every other period not logged',
    [0, 56, 112],
    138,
    { cycle: 28 },
    'PERIOD_PREDICTED',
    'Period in 2 days',
  ],
  ['one short cycle', [0, 28, 44], 57, {}, 'PERIOD_NORMAL', 'Period in 3 to 15 days'],
  ['in her period', [0, 28], 29, {}, 'PERIOD_IN', 'Period, day 2'],
  ['the first fertile day', [-28, 0, 28], 37, {}, 'PERIOD_FERTILE', 'Fertile days'],
  ['the day before it', [-28, 0, 28], 36, {}, 'PERIOD_NORMAL', 'Period in 20 days'],
  ['two weeks before the next period', [-28, 0, 28], 42, {}, 'PERIOD_FERTILE', 'Ovulation likely'],
  ['the day after ovulation', [-28, 0, 28], 43, {}, 'PERIOD_FERTILE', 'Fertile days'],
  ['two days after it', [-28, 0, 28], 44, {}, 'PERIOD_NORMAL', 'Period in 12 days'],
  ['the expected day', [-28, 0, 28], 56, {}, 'PERIOD_PREDICTED', 'Period expected'],
  ['the day after', [-28, 0, 28], 57, {}, 'PERIOD_LATE', 'Period 1 day late'],
  [
    'a past cycle ends when the next period came',
    [0, 33],
    32,
    {},
    'PERIOD_PREDICTED',
    'Period in 1 day',
  ],
])('cycle day: %s', (_, starts, day, habits, status, label) => {
  expect(dayOf(starts, day, habits)).toMatchObject({ status, label });
});

test('with hormones no fertile days are shown, and absent bleeding is not called late', () => {
  expect(dayOf([0, 28], 42, {}, true)?.status).toBe('PERIOD_NORMAL');
  expect(dayOf([0, 28], 70, {}, true)?.label).toBe('No bleeding yet');
});

/** The pill, with breaks from these days on, and a period that began on day 0. */
test.each<[string, number[], number, string]>([
  ['two weeks before the break', [21, 49], 9, 'Period in 14 days'],
  ['its third day', [21, 49], 23, 'Period expected'],
  ['two days later', [21, 49], 25, 'No bleeding yet'],
  ['over a week later, the next break counts', [21, 49], 31, 'Period in 20 days'],
  ['a skipped break', [42], 23, 'Period in 21 days'],
  ['no breaks at all', [], 28, 'Bleeding can vary'],
])('bleeding on the pill: %s', (_, breaks, day, label) => {
  const periods = periodsOf(logged(0), {}, MONDAY + day);
  const usual = forecast(periods, {});
  const [latest] = periods;
  if (!usual || !latest) throw new Error('No forecast');
  const isInBreak = (other: number) =>
    breaks.some((first) => other >= MONDAY + first && other < MONDAY + first + 7);
  const expected = forecastInBreaks(usual, latest, isInBreak, MONDAY + day);
  expect(cycleDayOn(MONDAY + day, periods, expected, true)?.label).toBe(label);
});

/** The pill from day 0 to 20, with a period that began on day 0. */
test.each([
  ['on the day after', [0], 21, 'Period possible'],
  ['after the withdrawal bleed', [0, 23], 30, 'Period in 4 to 18 days'],
  ['once a period has returned', [0, 23, 45], 60, 'Fertile days'],
  ['after 4 weeks without one', [0, 23], 49, 'No period yet', /^Most come by Sun 19 Apr$/],
  ['the same, after an injection', [0], 49, 'No period yet', /up to a year$/, MONDAY + 20],
])('after the last hormones: %s', (_, starts, day, label, note = /^/, injectedUntil = 0) => {
  const periods = periodsOf(logged(...starts), {}, MONDAY + day);
  const usual = forecast(periods.slice(-1), { cycle: 28 });
  const latest = periods.at(-1);
  if (!usual || !latest) throw new Error('No forecast');
  const expected = forecastAfterHormones(usual, latest, MONDAY + 20, injectedUntil);
  const cycleDay = cycleDayOn(MONDAY + day, periods, expected, false);
  expect(cycleDay?.label).toBe(label);
  expect(cycleDay?.note).toMatch(note);
});

/** Hormones until day 487, and before it periods on days 0, 28 and 56. */
test.each<[string, Day[], Day, string, Day?]>([
  ['on the day after', [], 488, 'Not known yet'],
  ['for three months', [], 570, 'Not known yet'],
  ['after that', [], 592, 'Worth a check-up'],
  ['for a year after an injection', [], 767, 'Not known yet', MONDAY + 402],
  ['after that year', [], 768, 'Worth a check-up', MONDAY + 402],
  ['once a period has come', [502], 502, 'Not known yet'],
  ['once a whole cycle is over', [502, 534], 534, 'Normal'],
  ['when none had come for a year', [900], 900, 'Worth a check-up'],
])('the cycle after hormones: %s', (_, returned, day, label, injectedUntil = 0) => {
  const periods = periodsOf(logged(0, 28, 56, ...returned), {}, MONDAY + day);
  const usual = forecast(periods, {});
  const latest = periods.at(-1);
  if (!usual || !latest) throw new Error('No forecast');
  const expected = forecastAfterHormones(usual, latest, MONDAY + 487, injectedUntil);
  const status = toPeriodStatus(MONDAY + day, periods, expected, undefined);
  expect(status?.message?.label).toBe(label);
});

test('a period that is four weeks late: she may be pregnant, and is told no more how late it is', () => {
  const periods = periodsOf(logged(0, 28), {}, MONDAY + 84);
  const expected = forecast(periods, { cycle: 28 });
  if (!expected) throw new Error('No forecast');
  const statusOn = (day: number) => toPeriodStatus(MONDAY + day, periods, expected, undefined);
  expect(statusOn(83)?.upperStatus).toBe('Period 27 days late');
  expect(statusOn(84)).toMatchObject({
    upperStatus: 'No period logged',
    message: { message: expect.stringMatching(/^Has a period come since.* Are you pregnant/) },
  });
});

const LETTERS = { PERIOD: 'P', PREDICTED: 'p', POSSIBLE: '?', FERTILE: 'f', OVULATION: 'o' };

/** The calendar's markings from day 28 on. */
test.each([
  ['in her cycle', [-28, 0, 28], 35, 'PPPP.....fffffof............pppp.....fffff'],
  [
    'six days late: it may begin any day',
    [-28, 0, 28],
    62,
    'PPPP.....fffffof..................pppp.....fffffo',
  ],
  ['nothing for three months', [-28, 0, 28], 120, 'PPPP.....fffffof.....................'],
  ['16 and 28 days before', [-16, 0, 28], 35, 'PPPP............?????????????......'],
])('calendar, %s', (_, starts, day, line) => {
  const periods = periodsOf(logged(...starts), {}, MONDAY + day);
  const expected = forecast(periods, {});
  const marks = Array.from({ length: line.length }, (_unused, index) => {
    const marking =
      expected && markCycleDay(MONDAY + 28 + index, MONDAY + day, periods, expected, false);
    return LETTERS[marking?.key as keyof typeof LETTERS] ?? '.';
  });
  expect(marks.join('')).toBe(line);
});

test.each<[string, number[], number, string | undefined, string | undefined, RegExp]>([
  ['one period, no cycle known', [0], 6, undefined, 'NORMAL_DAY', /still learning/],
  ['28 days', [0, 28], 30, undefined, 'NORMAL', /took 28 days. Between 21 and 35 is usual/],
  ['28 days, no longer news', [0, 28], 31, undefined, 'NORMAL', /^((?!cycle took).)+$/s],
  ['38 days', [0, 38], 38, undefined, 'SLIGHTLY_ABNORMAL', /took 38 days.*if it goes on/],
  ['38 days, in mid-cycle', [0, 38], 55, undefined, 'SLIGHTLY_ABNORMAL', /took 38 days/],
  ['23 days, then none for 37', [0, 23], 60, undefined, 'NORMAL_DAY', /^Most periods have come/],
  ['38 days, three times', [0, 38, 76, 114], 114, undefined, 'ABNORMAL', /so talk to a doctor/],
  [
    '60 days, three times, in mid-cycle',
    [0, 60, 120, 180],
    198,
    undefined,
    'ABNORMAL',
    /took 60 days/,
  ],
  ['50 days', [0, 50], 50, undefined, 'SLIGHTLY_ABNORMAL', /doctor if it happens again/],
  ['50 days, twice', [0, 50, 100], 100, undefined, 'ABNORMAL', /so talk to a doctor/],
  ['32, 23 and 38 days', [0, 32, 55, 93], 93, undefined, 'SLIGHTLY_ABNORMAL', /hard to foresee/],
  ['28, 28, 56 and 50 days', [0, 28, 56, 112, 162], 162, undefined, 'ABNORMAL', /doctor/],
  [
    '28, 28, 50 and 56 days',
    [0, 28, 56, 106, 162],
    162,
    undefined,
    'ABNORMAL',
    /If none came.*see a doctor/,
  ],
  ['28 and 56 days', [0, 28, 84], 84, undefined, 'NORMAL_DAY', /56 days.*once is often chance/],
  [
    '28 and 100 days',
    [0, 28, 128],
    128,
    undefined,
    'NORMAL_DAY',
    /If none came, and you had no baby, see a doctor/,
  ],
  [
    '28 days and 14 months',
    [0, 28, 455],
    470,
    undefined,
    'ABNORMAL',
    /^Had a baby.*see a doctor soon.*14 months/s,
  ],
  ['28 days, 14 months and 30 days', [0, 28, 455, 485], 485, undefined, 'NORMAL', /took 30 days/],
  ['28, 56 and 28 days', [0, 28, 84, 112], 112, undefined, 'NORMAL', /took 28 days/],
  ['3 days late', [-28, 0, 28], 59, undefined, 'NORMAL', /common.*3 weeks after you last had sex/s],
  [
    'a week late',
    [-28, 0, 28],
    63,
    undefined,
    'SLIGHTLY_ABNORMAL',
    /3 weeks after you last had sex/,
  ],
  ['nothing for three months', [-28, 0, 28], 120, undefined, 'ABNORMAL', /see a doctor/],
  ['the same after a single period', [0], 92, undefined, 'ABNORMAL', /see a doctor/],
  ['fertile days', [-28, 0, 28], 40, undefined, 'NORMAL', /never rely on them alone/],
  ['on the pill', [0, 28], 34, 'the pill', 'NORMAL_DAY', /new hormones/],
])('cycle rating: %s', (_, starts, day, method, rating, text) => {
  const periods = periodsOf(logged(...starts), {}, MONDAY + day);
  const expected = forecast(periods, {});
  const hormones = method ? { name: method, hasSlipped: false } : undefined;
  const status = expected && toPeriodStatus(MONDAY + day, periods, expected, hormones);
  expect(status?.message?.value).toBe(rating);
  expect(status?.message?.message ?? '').toMatch(text);
});

/** A period of 28 days before, and one of this many days, read on this day of the cycle. */
test.each<[string, number, number, string | undefined, string, RegExp]>([
  ['on the last day of a usual one', 7, 7, 'Probably the last day', 'NORMAL', /Cramps|pad|tired/],
  ['on day 8, before she has logged it', 7, 8, 'Still bleeding? Log it', 'NORMAL', /took 7 days/],
  [
    'on day 9, still bleeding',
    9,
    9,
    'Longer than usual',
    'ABNORMAL',
    /lasted 9 days.*Talk to a doctor/,
  ],
  ['9 days, once it is over', 9, 12, undefined, 'ABNORMAL', /lasted 9 days.*Talk to a doctor/],
  ['4 days, once it is surely over', 4, 8, undefined, 'NORMAL', /period took 4 days. Up to 7/],
  ['4 days, no longer news', 4, 11, undefined, 'NORMAL', /^((?!period took).)+$/s],
  ['9 days, no longer news', 9, 13, undefined, 'NORMAL', /^((?!9 days).)+$/s],
])('period: %s', (_, length, number, note, rating, text) => {
  const day = 27 + number;
  const bleeding = Array.from({ length }, (_unused, index) => 28 + index);
  const periods = periodsOf(logged(0, 1, 2, ...bleeding), {}, MONDAY + day);
  const expected = forecast(periods, {});
  const status = expected && toPeriodStatus(MONDAY + day, periods, expected, undefined);
  if (note) expect(status?.shortMessage).toBe(note);
  expect(status?.message?.value).toBe(rating);
  expect(status?.message?.message).toMatch(text);
});

/** The pill, with breaks on days 21 and 49. She bled from day 0, and on these days. */
test.each<[string, boolean, number[], number, RegExp]>([
  ['after a lapse', true, [], 25, /weaker.\nTake a pregnancy test 3 weeks after you last had sex/],
  ['after a lapse, in the next pack', true, [], 40, /weaker.\nTake a pregnancy test 3 weeks/],
  ['after a lapse, before the break', true, [], 15, /^((?!test).)*$/],
  ['after a lapse, once she has bled', true, [32], 40, /^((?!test).)*$/],
  ['otherwise', false, [], 25, /Not sure\? .*the day your period is late, and again a week later/],
  ['otherwise, in the next pack', false, [], 40, /^((?!test).)*$/],
])('no bleeding in the break: when to take a test %s', (_, hasSlipped, bled, day, text) => {
  const periods = periodsOf(logged(0, ...bled), {}, MONDAY + day);
  const latest = periods.at(-1);
  const usual = forecast(periods, {});
  if (!usual || !latest) throw new Error('No forecast');
  const isInBreak = (other: number) => (other - MONDAY) % 28 >= 21;
  const expected = forecastInBreaks(usual, latest, isInBreak, MONDAY + day);
  const hormones = { name: 'the pill', hasSlipped };
  expect(toPeriodStatus(MONDAY + day, periods, expected, hormones)?.message?.message).toMatch(text);
});

/** Periods every 28 days. */
test.each<[string, number[], RegExp]>([
  ['in two cycles', [42, 70], /^Your bleeding is logged/],
  ['in three cycles', [14, 42, 70], /^You bled between your periods in 3 cycles.*doctor/],
  ['shortly before or after three periods', [24, 52, 65], /^((?!You bled).)+$/s],
])('a light day %s', (_, light, text) => {
  const bleeding = [
    ...logged(0, 1, 2, 28, 29, 30, 56, 57, 58),
    ...logged(...light).map((day) => ({ ...day, isLight: true })),
  ];
  const periods = periodsOf(bleeding, {}, MONDAY + 70);
  const expected = forecast(periods, {}) as Forecast;
  const status = toPeriodStatus(MONDAY + 70, periods, expected, undefined, light.includes(70));
  expect(status?.message?.message).toMatch(text);
});

/** What she reads about a period 28 days after another one, given day by day with light days and others. */
function statusOf(days: string, after: number) {
  const bleeding = logged(...range(28, 28 + days.length))
    .map((day, index) => ({ ...day, isLight: days[index] === 'l' }))
    .filter((_, index) => days[index] !== '.');
  const today = MONDAY + 27 + days.length + after;
  const periods = periodsOf([...logged(0), ...bleeding], {}, today);
  return toPeriodStatus(today, periods, forecast(periods, {}) as Forecast, undefined);
}

test.each([
  ['l.FFFFFl', 'NORMAL'],
  ['llFFFFFF', 'NORMAL'],
  ['llFFFFFFFF', 'ABNORMAL'],
  ['FFFFFFFll', 'ABNORMAL'],
  ['lllllllll', 'ABNORMAL'],
  ['lllFFFFFF', 'NORMAL'],
  ['lllllFFFFF', 'ABNORMAL'],
])('a period of %s, on its last day: %s', (days, rating) => {
  const status = statusOf(days, 0);
  expect(status?.message?.value).toBe(rating);
  expect(status?.shortMessage === 'Longer than usual').toBe(rating === 'ABNORMAL');
});

test.each([
  ['llFFFF', /^Your last period took 6 days\. Up to 7/],
  ['llFFFFFF', /^((?!usual).)+$/s],
  ['lFFFFFFFF', /^Your period has lasted 9 days\. Up to 7/],
])('how long a period of %s took', (days, text) => {
  expect(statusOf(days, 2)?.message?.message).toMatch(text);
});

test.each([
  [6, 'NORMAL'],
  [7, 'ABNORMAL'],
])('%i heavy days in a period of 7: %s', (heavy, rating) => {
  const bleeding = logged(0, 28, 29, 30, 31, 32, 33, 34).map((day, index) => ({
    ...day,
    isHeavy: index > 0 && index <= heavy,
  }));
  const periods = periodsOf(bleeding, {}, MONDAY + 34);
  const expected = forecast(periods, {}) as Forecast;
  expect(toPeriodStatus(MONDAY + 34, periods, expected, undefined)?.message?.value).toBe(rating);
});

test.each([8, 9, 10, 11])('bleeding on the pill, on day %i: see a doctor', (length) => {
  const bleeding = Array.from({ length }, (_, day) => day);
  const periods = periodsOf(logged(...bleeding), {}, MONDAY + length);
  const expected = forecast(periods, {}) as Forecast;
  const hormones = { name: 'the pill', hasSlipped: false };
  // On the next morning she has not logged the day yet.
  for (const day of [length - 1, length]) {
    const { message } = toPeriodStatus(MONDAY + day, periods, expected, hormones) ?? {};
    expect(message?.message).toMatch(/^See a doctor if you bleed/);
  }
});

test('the average cycle leaves out, and says so, the ones that may lack a period', () => {
  const statisticsOf = (...starts: number[]) =>
    cycleStatistics(periodsOf(logged(...starts), {}, MONDAY + 80), MONDAY)[0];
  expect(statisticsOf(0, 24)).toMatchObject({
    data: { value: 24 },
    description: expect.stringContaining('21 and 35'),
  });
  expect(statisticsOf(0, 24, 69)).toMatchObject({
    data: { value: 24 },
    description: expect.stringContaining('left out'),
  });
});

test('who was never asked how long her periods last is not told', () => {
  const noteOn = (day: number, habits: Habits) => {
    const periods = periodsOf(logged(0), habits, MONDAY + day);
    return cycleDayOn(MONDAY + day, periods, forecast(periods, habits) as Forecast, false)?.note;
  };
  expect(noteOn(1, {})).toBe('Log each day you bleed');
  expect(noteOn(1, { length: 5 })).toBe('Ends in about 3 days');
});

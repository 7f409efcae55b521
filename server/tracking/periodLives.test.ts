/**
 * Plays lives with periods, on the stored records and day by day. In healthy ones nobody may read that something is
 * wrong; in worrying ones she must be sent to a doctor once it is clear. `npm run stories` plays them all.
 */

import { range } from '#/utils/lists';
import { type Day, dayText, midnight, toDay } from '../time/days';
import { instantOf } from '../time/zones';
import type { Records } from './records';
import type { ActivityCode, MethodKey } from './rules/methods';
import { toPeriodStatus } from './rules/periodStatus';
import { logRecord, settingRecord } from './testRecords';
import { trackingOf } from './tracking';

const ZONE = 'Asia/Singapore';
const FIRST_DAY = toDay('2026-03-02') ?? 0;
const LIGHT = 'ACTIVITY_LOG_PERIOD_LIGTH';
const FLOW = 'ACTIVITY_LOG_PERIOD_MEDIUM';

/** A log of a day, saved on that day or later. */
type Entry = { day: Day; value: ActivityCode; savedOn?: Day; method?: MethodKey };
type Use = { method: MethodKey; from: Day };

const instantOn = (day: Day, hour: number) => instantOf(midnight(FIRST_DAY + day) + hour, ZONE);

/** What she reads about her cycle in the evening. */
function readOn(day: Day, entries: Entry[], uses: Use[] = []) {
  const records: Records = {
    answers: { contraceptiveMethodKey: uses.findLast(({ from }) => from <= day)?.method },
    uses: uses
      .filter(({ from }) => from <= day)
      .map(({ method, from }) => {
        const savedAt = instantOn(from, 8).toISOString();
        const startDate = dayText(FIRST_DAY + from);
        return settingRecord({ method, savedAt, startDate, dailyAt: savedAt, zone: ZONE });
      }),
    logs: entries
      .filter((entry) => (entry.savedOn ?? entry.day) <= day)
      .map(({ day: own, value, method = 'PERIOD_TRACKER' }, index) => {
        const activityAt = instantOn(own, 9).toISOString();
        return logRecord({
          id: index + 1,
          value,
          contraceptiveMethodKey: method,
          activityAt,
          zone: ZONE,
        });
      }),
    checkIns: [],
    enteredPeriods: [],
  };
  const tracking = trackingOf(records, ZONE, instantOn(day, 20));
  const { today, periods, expected, spotting, hormonesOn } = tracking;
  return (
    expected &&
    toPeriodStatus(today, periods, expected, hormonesOn(today), spotting.includes(today))?.message
  );
}

const bleed = (first: Day, length: number, value: ActivityCode = FLOW): Entry[] =>
  range(first, first + length).map((day) => ({ day, value }));

/** The first days of periods, given the cycles between them. */
function startsOf(cycles: number[], first = 0) {
  const starts = [first];
  for (const cycle of cycles) starts.push((starts.at(-1) ?? first) + cycle);
  return starts;
}

const CYCLES = {
  'of 24 days': [24, 24, 24, 24, 24, 24],
  'of 28 days': [28, 28, 28, 28, 28, 28],
  'of 33 days': [33, 33, 33, 33, 33],
  'of 25 to 32 days': [26, 31, 25, 29, 32, 27],
};

const PERIODS: Record<string, (first: Day) => Entry[]> = {
  '3 days': (first) => bleed(first, 3),
  '5 days, with a light start and end': (first) => [
    ...bleed(first, 1, LIGHT),
    ...bleed(first + 1, 3),
    ...bleed(first + 4, 1, LIGHT),
  ],
};

/** Light days between a period and the next one, in the cycle with that number. */
type LightDays = (first: Day, next: Day, cycle: number) => Day[];
const LIGHT_DAYS: Record<string, LightDays> = {
  'no light days': () => [],
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((days): [string, LightDays] => [
      `a light day ${days} days before each`,
      (_first, next) => [next - days],
    ]),
  ),
  'two light days before each': (_first, next) => [next - 5, next - 4],
  'a light day after each': (first) => [first + 6],
  'a light day some days after each': (first) => [first + 8],
  'a light day in the middle of two cycles': (first, next, cycle) =>
    cycle === 2 || cycle === 3 ? [Math.round((first + next) / 2)] : [],
  'a light day two weeks before one': (_first, next, cycle) => (cycle === 3 ? [next - 14] : []),
};

const LOGGING: Record<string, (entries: Entry[]) => Entry[]> = {
  'each day': (entries) => entries,
  'not every day': (entries) => entries.filter((_, index) => index % 4 !== 1),
  'days later': (entries) => entries.map((entry) => ({ ...entry, savedOn: entry.day + 4 })),
  'from mid-cycle on': (entries) => entries.filter(({ day }) => day > 10),
};

/** She reads the app from a day on, until another. */
type Life = {
  name: string;
  entries: Entry[];
  uses?: Use[];
  from?: Day;
  until: Day;
  /** What first explains an alarm to her, where the app can't know better. */
  explained?: RegExp;
};

const usualLives = Object.entries(CYCLES).flatMap(([cycles, lengths]) =>
  Object.entries(PERIODS).flatMap(([length, period]) =>
    Object.entries(LIGHT_DAYS).flatMap(([light, lightDays]) =>
      Object.entries(LOGGING).map(([logging, log]): Life => {
        const starts = startsOf(lengths);
        const entries = starts.flatMap((first, index) => [
          ...period(first),
          ...lightDays(first, starts[index + 1] ?? first + 28, index + 1).flatMap((day) =>
            bleed(day, 1, LIGHT),
          ),
        ]);
        const name = `cycles ${cycles}, periods of ${length}, ${light}, logged ${logging}`;
        return { name, entries: log(entries), until: (starts.at(-1) ?? 0) + 21 };
      }),
    ),
  ),
);

const DOSES: Partial<Record<MethodKey, Entry[]>> = {
  THE_PILL: range(0, 400).map((day) => ({
    day,
    value: 'ACTIVITY_LOG_PILL_TAKEN',
    method: 'THE_PILL',
  })),
  INJECTION: range(0, 5).map((quarter) => ({
    day: quarter * 91,
    value: 'ACTIVITY_LOG_NEW_INJECTION',
    method: 'INJECTION',
  })),
};

/** One period, hormones for some days, and periods again so many days after them. */
const livesAfterHormones = (['THE_PILL', 'IMPLANT', 'IUD', 'INJECTION'] as const).flatMap(
  (method) =>
    [120, 400].flatMap((days) =>
      [28, 80, ...(method === 'INJECTION' ? [300] : [])].map((returnsAfter): Life => {
        const returned = days + returnsAfter;
        return {
          name: `${days} days with ${method}, and periods again after ${returnsAfter}`,
          entries: [
            ...(DOSES[method] ?? []).filter(({ day }) => day < days),
            ...[0, ...startsOf([28, 28], returned)].flatMap((first) => bleed(first, 4)),
          ],
          uses: [
            { method, from: 0 },
            { method: 'PERIOD_TRACKER', from: days },
          ],
          from: days,
          until: returned + 70,
        };
      }),
    ),
);

const livesWithGap = [
  { name: 'a period that is not logged', gap: 56, explained: /Has it begun/ },
  ...[300, 340, 420, 700].map((gap) => ({
    name: `a baby, and a period after ${gap} days`,
    gap,
    explained:
      /Has it begun|Are you pregnant\?|normal while you are pregnant or breastfeeding|^Had a baby.* this is normal/,
  })),
].map(({ gap, ...life }): Life => {
  const starts = startsOf([28, 28, gap, 28, 30, 28]);
  return { ...life, entries: starts.flatMap((first) => bleed(first, 4)), until: gap + 170 };
});

/** "2/8" is the second of eight parts. */
const [part = 1, parts = 19] = process.env.STORIES_PART?.split('/').map(Number) ?? [];

const onlyLight: Life = {
  name: 'periods of light days alone, and one more some days after each',
  entries: startsOf([28, 28, 28, 28]).flatMap((first) => [
    ...bleed(first, 4, LIGHT),
    ...bleed(first + 8, 1, LIGHT),
  ]),
  until: 130,
};

const healthy = [onlyLight, ...usualLives, ...livesAfterHormones, ...livesWithGap];
test.each(healthy.filter((_, index) => index % parts === part - 1))(
  'healthy: $name',
  ({ entries, uses, from = 0, until, explained }) => {
    const alarms = range(from, until).flatMap((day) => {
      const { value = '', label, message = '' } = readOn(day, entries, uses) ?? {};
      const isAlarm = value.endsWith('ABNORMAL') && !explained?.test(message);
      return isAlarm ? [`day ${day}: ${label}. ${message}`] : [];
    });
    expect(alarms).toEqual([]);
  },
);

const periodsAfter = (cycles: number[]) => startsOf(cycles).flatMap((first) => bleed(first, 4));
const cyclesOf = (...cycles: number[]) => ({
  entries: periodsAfter(cycles),
  clear: startsOf(cycles).at(-1) ?? 0,
});

/** What should send her to a doctor, from the first day of a period on, and the day on which it is clear. */
const WORRYING: Record<string, { entries: Entry[]; clear: Day }> = {
  'bleeding for 8 days': { entries: bleed(0, 8), clear: 7 },
  'bleeding for 10 days': { entries: bleed(0, 10), clear: 7 },
  'the same, logged once it is over': {
    entries: bleed(0, 10).map((entry) => ({ ...entry, savedOn: 10 })),
    clear: 10,
  },
  'the same, with days not logged': {
    entries: bleed(0, 10).filter(({ day }) => day % 3 !== 1),
    clear: 8,
  },
  'a heavy flow for 7 days': { entries: bleed(0, 7, 'ACTIVITY_LOG_PERIOD_HEAVY'), clear: 6 },
  'no period for three months': { entries: bleed(0, 4), clear: 91 },
  'bleeding after a year': cyclesOf(400),
  'light bleeding after a year': {
    entries: [...bleed(0, 4), ...bleed(400, 1, LIGHT)],
    clear: 400,
  },
  'three cycles of 38 days': cyclesOf(38, 38, 38),
  'three cycles of 19 days': cyclesOf(19, 19, 19),
  'two cycles of 17 days': cyclesOf(17, 17),
  'two cycles of 45 days': cyclesOf(45, 45),
  'three cycles of 46 to 75 days': cyclesOf(46, 75, 60),
  'the same in another order': cyclesOf(60, 46, 56),
  'three cycles of 56 days': cyclesOf(56, 56, 56),
  'bleeding between periods in three cycles': {
    entries: [...periodsAfter([28, 28]), ...[13, 40, 69].flatMap((day) => bleed(day, 1, LIGHT))],
    clear: 69,
  },
  'bleeding for 10 days, lightly at first': {
    entries: [...bleed(0, 6, LIGHT), ...bleed(6, 4)],
    clear: 9,
  },
  'light bleeding every 16 days': {
    entries: startsOf([16, 16, 16]).flatMap((first) => bleed(first, 2, LIGHT)),
    clear: 48,
  },
};

const worrying = Object.entries(WORRYING).flatMap(([name, { entries, clear }]) =>
  [0, 1, 3, 6].map((cycles) => {
    const before = startsOf(Array.from({ length: cycles }, () => 28));
    const first = before.at(-1) ?? 0;
    const move = ({ day, savedOn, ...entry }: Entry): Entry => ({
      ...entry,
      day: day + first,
      savedOn: (savedOn ?? day) + first,
    });
    return {
      name,
      cycles,
      entries: [...before.slice(0, -1).flatMap((day) => bleed(day, 4)), ...entries.map(move)],
      clear: clear + first,
    };
  }),
);

test.each(worrying)('worrying: $name, after $cycles usual cycles', ({ entries, clear }) => {
  // She may look at the app a day or two later.
  const ratings = range(clear, clear + 3).map((day) => readOn(day, entries));
  expect(ratings).toEqual(
    ratings.map(() =>
      expect.objectContaining({ value: 'ABNORMAL', message: expect.stringMatching(/a doctor/) }),
    ),
  );
});

/** An injection on day 0 protects her until day 105. She changes the method in the app on day 280. */
test.each([
  ['no period since: a year later', [], 471],
  ['periods that came back, and stay away again: after three months', [200, 228, 256], 347],
])('after an injection, a check-up for %s', (_, returned, checkUpOn) => {
  const uses: Use[] = [
    { method: 'INJECTION', from: 0 },
    { method: 'PERIOD_TRACKER', from: 280 },
  ];
  const entries = [-20, ...returned].flatMap((first) => bleed(first, 4));
  const isAlarmed = (day: Day) => readOn(day, entries, uses)?.value === 'ABNORMAL';
  expect(range(280, 600).find(isAlarmed)).toBe(checkUpOn);
});

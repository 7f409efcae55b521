import { range } from '#/utils/lists';
import { dayText, type Hours, toDay } from '../time/days';
import { clockTime, instantOf } from '../time/zones';
import { localCourse } from './localCourse';
import { at, MONDAY, usageOf } from './rules/fixtures';
import type { MethodKey } from './rules/methods';
import { assessPills } from './rules/pills';
import { logRecord, settingRecord } from './testRecords';

const HOME = 'Asia/Singapore';
const LONDON = 'Europe/London';
const WEST_COAST = 'America/Los_Angeles';
const AUCKLAND = 'Pacific/Auckland';

const instant = (local: Hours, zone: string) => instantOf(local, zone).toISOString();

const pillLog = (
  contraceptiveMethodKey: MethodKey,
  activityAt: string,
  zone: string,
  isNewPack = false,
) =>
  logRecord({
    value: 'ACTIVITY_LOG_PILL_TAKEN',
    contraceptiveMethodKey,
    activityAt,
    zone,
    isNewPack,
  });

/**
 * She enters day 0 as her start and takes a pill at 8 AM each day. From day 10 she is away, and takes
 * it at 8 AM on the given clock, from that date or from the same date as the day before. Returns the
 * assessment an hour after the pill of `day`.
 */
function travel(
  method: MethodKey,
  away: string,
  clock: string,
  day: number,
  isDateRepeated = false,
) {
  const dateOf = (index: number) => (isDateRepeated && index >= 10 ? index - 1 : index);
  const use = settingRecord({
    method,
    savedAt: instant(at(0, 7), HOME),
    startDate: dayText(MONDAY),
    dailyAt: instant(at(0), HOME),
    zone: HOME,
  });
  const logs = Array.from({ length: day + 1 }, (_, index) => {
    const activityAt = instant(at(dateOf(index)), index < 10 ? HOME : clock);
    return pillLog(method, activityAt, index < 10 ? HOME : away);
  });
  const now = new Date(instant(at(dateOf(day), 9), clock));
  const course = localCourse([use], logs, away, now);
  return { course, ...assessPills({ ...usageOf(method), ...course }, clockTime(now, away)) };
}

test.each<[string, MethodKey, string, string, number, string, boolean?]>([
  ['west, on home time', 'THE_PILL', WEST_COAST, HOME, 14, 'PROTECTED'],
  ['west, on local time', 'THE_PILL', WEST_COAST, WEST_COAST, 14, 'PROTECTED'],
  ['west, on home time', 'MINI_PILL', WEST_COAST, HOME, 10, 'PROTECTED'],
  ['west, 32 hours between two pills', 'MINI_PILL', LONDON, LONDON, 10, 'NOT_PROTECTED'],
  ['west, two days on local time', 'MINI_PILL', LONDON, LONDON, 12, 'PROTECTED'],
  ['far west, two days on local time', 'MINI_PILL', WEST_COAST, WEST_COAST, 12, 'PROTECTED'],
  ['far west, two pills on one date', 'THE_PILL', WEST_COAST, WEST_COAST, 10, 'PROTECTED', true],
  ['far west, all 21 pills', 'THE_PILL', WEST_COAST, WEST_COAST, 20, 'PROTECTED', true],
  ['west, two pills on one date', 'MINI_PILL', LONDON, LONDON, 14, 'PROTECTED', true],
  ['east, on local time', 'MINI_PILL', AUCKLAND, AUCKLAND, 10, 'PROTECTED'],
])(
  '%s, %s: each pill is one day of the pack',
  (_, method, away, clock, day, protection, repeats = false) => {
    const { verdict, days } = travel(method, away, clock, day, repeats);
    expect([verdict.protection, days.at(-1)?.progress?.days]).toEqual([protection, day + 1]);
  },
);

test('after a flight with a repeated date, each pill is shown on its own date', () => {
  const { course, days } = travel('THE_PILL', WEST_COAST, WEST_COAST, 14, true);
  const dates = days.map(({ day }) => course.dateOf(day) - MONDAY);
  expect(dates).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 9, 10, 11, 12, 13]);
});

/** At home on the west coast, she takes it at 8 AM on days 0 to 9, and in Singapore from day 11 until this one. */
test.each<[MethodKey, number, number, string]>([
  ['THE_PILL', 11, 11, 'Pill taken'],
  ['THE_PILL', 20, 20, 'Pill taken'],
  ['MINI_PILL', 11, 11, 'Use condoms'],
  ['MINI_PILL', 13, 13, 'Pill taken'],
])(
  '%s: a date that a flight left out lacks no pill, on day %s',
  (method, last, today, headline) => {
    const dates = range(0, last + 1).filter((day) => day !== 10);
    const use = settingRecord({
      method,
      savedAt: instant(at(0, 7), WEST_COAST),
      startDate: dayText(MONDAY),
      dailyAt: instant(at(0), WEST_COAST),
      zone: WEST_COAST,
    });
    const logs = dates.map((day) => {
      const zone = day < 10 ? WEST_COAST : HOME;
      return pillLog(method, instant(at(day), zone), zone);
    });
    const now = new Date(instant(at(today, 9), HOME));
    const course = localCourse([use], logs, HOME, now);
    const usage = { ...usageOf(method), ...course };
    const { verdict, days } = assessPills(usage, clockTime(now, HOME));
    expect(verdict.headline).toBe(headline);
    expect(days.map(({ day }) => course.dateOf(day) - MONDAY)).toEqual(dates);
    expect(days.map(({ mark }) => mark)).not.toContain('MISSED');
  },
);

/** She took her pills at 9 PM on the local clock, in Tokyo and then in Singapore, and flies west after that of day 9. */
test.each([
  ['18 hours', 'Pacific/Honolulu', 'Take your pill now'],
  ['8 hours', LONDON, 'Pill taken'],
])('on the evening of a date that has come twice, %s behind', (_, zone, headline) => {
  const use = settingRecord({
    method: 'THE_PILL',
    savedAt: instant(at(0, 7), HOME),
    startDate: dayText(MONDAY),
    dailyAt: instant(at(0, 21), HOME),
    zone: HOME,
  });
  const logs = range(0, 10).map((day) => {
    const clock = day < 5 ? 'Asia/Tokyo' : HOME;
    return pillLog('THE_PILL', instant(at(day, 21), clock), clock);
  });
  const now = new Date(instant(at(9, 21.5), zone));
  const usage = { ...usageOf('THE_PILL'), ...localCourse([use], logs, zone, now) };
  expect(assessPills(usage, clockTime(now, zone)).verdict.headline).toBe(headline);
});

/** She takes her pills at 9 PM on the local clock, and has set that time again abroad, where she is on days 5 to 9. */
test.each([LONDON, WEST_COAST])('back from %s, no pill of the journey is missed', (away) => {
  const setOn = (day: number, zone: string) =>
    settingRecord({
      method: 'THE_PILL',
      savedAt: instant(at(day, 7), zone),
      startDate: dayText(MONDAY),
      dailyAt: instant(at(day, 21), zone),
      zone,
    });
  const logs = range(0, 10).map((day) => {
    const zone = day < 5 ? HOME : away;
    return pillLog('THE_PILL', instant(at(day, 21), zone), zone);
  });
  const now = new Date(instant(at(11, 9), HOME));
  const course = localCourse([setOn(0, HOME), setOn(5, away)], logs, HOME, now);
  const { days } = assessPills({ ...usageOf('THE_PILL'), ...course }, clockTime(now, HOME));
  expect(days.map(({ mark }) => mark)).not.toContain('MISSED');
});

/** She sets up the app in Singapore on the first day of her pack, logs it there, and flies east that night. */
test.each([
  ['an hour, to exactly midnight', 'Asia/Tokyo', 20, 23],
  ['two hours, past midnight', 'Australia/Brisbane', 20, 22.5],
  ['two hours, with a pill that is usually taken in the morning', 'Australia/Brisbane', 8, 23.5],
  ['two hours, with the usual time past midnight', 'Australia/Brisbane', 22.5, 21],
])('a new pack logged in the evening, then east by %s', (_, away, usualTime, takenAt) => {
  const use = settingRecord({
    method: 'THE_PILL',
    savedAt: instant(at(0, takenAt - 0.2), HOME),
    startDate: dayText(MONDAY),
    dailyAt: instant(at(0, usualTime), HOME),
    zone: HOME,
  });
  const logs = [pillLog('THE_PILL', instant(at(0, takenAt), HOME), HOME, true)];
  const now = instant(at(1, 12), HOME);
  const course = localCourse([use], logs, away, new Date(now));
  const { planFor } = assessPills({ ...usageOf('THE_PILL'), ...course }, clockTime(now, away));
  const next = [26, 27, 28, 29, 30].find((day) => planFor?.(MONDAY + day) === 'NEW_PACK') ?? 0;
  const dueAt = instantOf(at(next, course.settings[0].usualTime), away).toISOString();
  expect(clockTime(dueAt, HOME)).toBeCloseTo(at(28, usualTime));
});

/** She chose 8 AM at home in London, in winter. */
test.each([
  ['at home, in winter', LONDON, '2026-01-20', 8],
  ['at home, in summer', LONDON, '2026-07-20', 8],
  ['in Singapore, in winter', HOME, '2026-01-20', 16],
  ['in Singapore, in summer', HOME, '2026-07-20', 15],
])('her usual time %s', (_, zone, today, usualTime) => {
  const savedAt = '2026-01-10T08:00:00Z';
  const use = settingRecord({ method: 'THE_PILL', savedAt, dailyAt: savedAt, zone: LONDON });
  const { settings } = localCourse([use], [], zone, new Date(`${today}T12:00:00Z`));
  expect(settings[0].usualTime).toBe(usualTime);
});

/**
 * She takes her mini-pill at this hour in Singapore, but lives elsewhere. This many hours late is the one before
 * the clocks change there, on the thirteenth day of the pack.
 */
test.each([
  ['London, 3.5 hours late in spring', LONDON, '2026-03-28', 21, 3.5, 'NOT_PROTECTED'],
  ['London, 2.5 hours late in autumn', LONDON, '2026-10-24', 21, 2.5, 'PROTECTED'],
  ['New York, around midnight', 'America/New_York', '2026-03-08', 12.5, 0, 'PROTECTED'],
])('a change of the clocks moves no pill: %s', (_, zone, date, usualTime, late, protection) => {
  const start = (toDay(date) ?? 0) - 12;
  const pillAt = (day: number) => instant((start + day) * 24 + usualTime + 1 / 60, HOME);
  const use = settingRecord({
    method: 'MINI_PILL',
    savedAt: instant(start * 24 + 2, HOME),
    startDate: dayText(start),
    dailyAt: instant(start * 24 + usualTime, HOME),
    zone: HOME,
  });
  const logs = Array.from({ length: 15 }, (_unused, day) =>
    pillLog('MINI_PILL', pillAt(day === 12 ? day + late / 24 : day), zone),
  );
  const now = new Date(pillAt(14.01));
  const course = localCourse([use], logs, zone, now);
  const { verdict, days } = assessPills(
    { ...usageOf('MINI_PILL'), ...course },
    clockTime(now, zone),
  );
  expect([verdict.protection, days.length]).toEqual([protection, 15]);
});

/** On 25 March, she sets up her pill in Singapore half an hour after taking the first one, and doesn't log it. */
test.each([
  ['at home time, after the clocks have changed', LONDON, HOME],
  ['at the usual time on the local clock', WEST_COAST, WEST_COAST],
])('abroad, the pill before her set-up stays unanswered: %s', (_, zone, clock) => {
  const start = toDay('2026-03-25') ?? 0;
  const pillAt = (day: number) => instant((start + day) * 24 + 8, clock);
  const use = settingRecord({
    method: 'THE_PILL',
    savedAt: instant(start * 24 + 8.5, HOME),
    startDate: dayText(start),
    dailyAt: instant(start * 24 + 8, HOME),
    zone: HOME,
  });
  const logs = [1, 2, 3, 4, 5].map((day) => pillLog('THE_PILL', pillAt(day), zone));
  const now = new Date(pillAt(5));
  const course = localCourse([use], logs, zone, now);
  const { days } = assessPills({ ...usageOf('THE_PILL'), ...course }, clockTime(now, zone));
  expect(days.map(({ mark }) => mark)).toEqual([undefined, ...logs.map(() => 'TAKEN')]);
});

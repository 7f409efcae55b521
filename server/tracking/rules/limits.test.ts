/** Each limit of the rules, at the limit and just past it. */

import { type Hours, toDay } from '../../time/days';
import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import type { MethodKey } from './methods';
import { assessProtection } from './protection';

type Scenario = Parameters<typeof usageOf>[1];

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

const verdictOf = (method: MethodKey, scenario: Scenario, now: Hours) =>
  assessProtection(usageOf(method, scenario), [], now).verdict;
const protectionOf = (...args: Parameters<typeof verdictOf>) => verdictOf(...args).protection;

/** Given or put in on Monday 2 March 2026. */
test.each<[string, MethodKey, Scenario, string]>([
  ['13 weeks and 2 more', 'INJECTION', { months: 3 }, '2026-06-15'],
  ['the same, said to last a year', 'INJECTION', { months: 12 }, '2026-06-15'],
  ['4 weeks and 1 more', 'INJECTION', { months: 1 }, '2026-04-06'],
  ['5 years at most', 'IMPLANT', { months: 120 }, '2031-03-01'],
  ['8 years at most with hormones', 'IUD', { months: 240 }, '2034-03-01'],
  ['12 years at most with copper', 'IUD', { months: 240, isHormonal: false }, '2038-03-01'],
])('it protects for %s (%s)', (_, method, scenario, date) => {
  const last = (toDay(date) ?? 0) - MONDAY;
  const on = (day: number) => protectionOf(method, { start: MONDAY, ...scenario }, at(day));
  expect([on(last), on(last + 1)]).toEqual([P, N]);
});

test.each<[MethodKey, string]>([
  ['IMPLANT', 'Implant in place'],
  ['IUD', 'IUD in place'],
])('%s: two weeks before its end she is asked to book the next one', (method, before) => {
  const end = (toDay('2027-03-02') ?? 0) - MONDAY;
  const on = (day: number) => verdictOf(method, { start: MONDAY, months: 12 }, at(day)).headline;
  expect([on(end - 15), on(end - 14)]).toEqual([before, expect.stringMatching(/^Replace/)]);
});

const DOSES = {
  THE_PILL: 'ACTIVITY_LOG_PILL_TAKEN',
  THE_PATCH: 'ACTIVITY_LOG_PATCH_APPLIED',
  THE_RING: 'ACTIVITY_LOG_RING_INSERTED',
  INJECTION: 'ACTIVITY_LOG_NEW_INJECTION',
  IMPLANT: 'ACTIVITY_LOG_NEW_IMPLANT',
  IUD: 'ACTIVITY_LOG_IUD_INSERTED',
} as const;

const OFF = { THE_PATCH: 'ACTIVITY_LOG_PATCH_OFF', THE_RING: 'ACTIVITY_LOG_RING_REMOVED' } as const;

test.each<[keyof typeof DOSES, number]>([
  ['THE_PILL', 5],
  ['THE_PATCH', 5],
  ['THE_RING', 5],
  ['INJECTION', 7],
  ['IMPLANT', 5],
  ['IUD', 7],
])('%s protects at once if begun by day %i of a period', (method, last) => {
  const begunOn = (day: number) =>
    protectionOf(
      method,
      { ...MID_CYCLE, periodStarts: [MONDAY - day + 1], logs: [logged(at(0), DOSES[method])] },
      at(0, 9),
    );
  expect([begunOn(last), begunOn(last + 1)]).toEqual([P, N]);
});

/** The one before was given or put in on day 0. The next one comes on the first day of bleeding. */
test.each<[string, keyof typeof DOSES, Scenario, number]>([
  ['half a year after an injection has run out', 'INJECTION', { months: 3 }, 106 + 180],
  [
    'three weeks after an implant was removed',
    'IMPLANT',
    { logs: [logged(at(100), 'ACTIVITY_LOG_REMOVED_IMPLANT')] },
    121,
  ],
])('bleeding is a period again %s', (_, method, scenario, first) => {
  const on = (day: number) => {
    const logs = [...(scenario?.logs ?? []), logged(at(day), DOSES[method])];
    const usage = { start: MONDAY, ...scenario, periodStarts: [MONDAY + day], logs };
    return protectionOf(method, usage, at(day, 9));
  };
  expect([on(first - 1), on(first)]).toEqual([N, P]);
});

/** The mini-pill is taken at 8 AM, and she was sick on day 0. */
test.each<[string, Hours, number, string]>([
  ['within 3 hours of it, the next day', 10.9, 1, N],
  ['3 hours after it, the next day', 11, 1, P],
  ['at an unknown time, two days later', 0, 2, A],
  ['at an unknown time, three days later', 0, 3, P],
])('sick %s', (_, sickAt, day, protection) => {
  const pills = Array.from({ length: day + 1 }, (_unused, index) =>
    logged(at(index), DOSES.THE_PILL),
  );
  const logs = [...pills, logged(at(0, sickAt), 'ACTIVITY_LOG_VOMITED')];
  expect(protectionOf('MINI_PILL', { start: MONDAY - 28, logs }, at(day, 9))).toBe(protection);
});

/** It was off for three days, and has been on again since day 4, so that protection is back on day 11. */
test.each<[keyof typeof OFF, Hours, string]>([
  ['THE_PATCH', 3, P],
  ['THE_PATCH', 3.1, N],
  ['THE_RING', 3, P],
  ['THE_RING', 3.1, N],
])('%s, off again for %d hours while protection builds up', (method, hours, protection) => {
  const [on, off] = [DOSES[method], OFF[method]];
  const logs = [
    logged(at(1), off),
    logged(at(4), on),
    logged(at(6), off),
    logged(at(6) + hours, on),
  ];
  const usage = { start: MONDAY - 28, logs: [logged(at(0), on), ...logs] };
  expect(protectionOf(method, usage, at(10, 9))).toBe(N);
  expect(protectionOf(method, usage, at(11, 9))).toBe(protection);
});

test.each([
  ['until 5 AM it is that of the evening', 0, 4.9, 2],
  ['later it is that of the day', 0, 5, 1],
  ['if it was due, it is that of the evening until 5 PM', -1, 16.9, 2],
  ['if it was due, it is later that of the day', -1, 17, 1],
])('a new pack, begun at 11 PM and logged after midnight: %s', (_, due, hour, place) => {
  const logs = [logged(at(1, hour), DOSES.THE_PILL, { isNewPack: true })];
  const usage = usageOf('THE_PILL', { start: MONDAY - 27 + due, usualTime: 23, logs });
  const { days } = assessProtection(usage, [], at(1, 18));
  expect(days.at(-1)?.progress?.days).toBe(place);
});

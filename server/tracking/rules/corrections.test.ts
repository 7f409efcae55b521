import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import type { MethodKey } from './methods';
import { assessProtection } from './protection';

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

/** She sets up her method on day 0, and corrects its start on day 1. */
test.each<[string, MethodKey, number, number, string]>([
  ['a first pack, begun on the day of the set-up', 'THE_PILL', -11, 0, A],
  ['a pack in its second week', 'THE_PILL', 0, -11, P],
  ['a first pack of mini-pills', 'MINI_PILL', -11, 0, A],
  ['a first patch', 'THE_PATCH', -11, 0, A],
  ['a patch in its second week', 'THE_PATCH', 0, -11, P],
  ['a first ring', 'THE_RING', -11, 0, A],
  ['a new hormonal IUD', 'IUD', -400, 0, A],
  ['an IUD that was put in last year', 'IUD', 0, -400, P],
  ['an injection that has run out', 'INJECTION', 0, -120, N],
])('%s (%s), corrected from day %i to day %i', (_, method, wrong, right, protection) => {
  const logs = [0, 1].map((day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'));
  const later = { at: at(1, 10), start: MONDAY + right };
  const usage = usageOf(method, { at: at(0, 7), start: MONDAY + wrong, later, logs });
  expect(assessProtection(usage, [], at(1, 11)).verdict.protection).toBe(protection);
});

test('a new pack, entered once it has begun, corrects nothing before it', () => {
  const start = MONDAY - 7;
  const pills = Array.from({ length: 14 }, (_, day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'));
  const later = { at: at(22), start: MONDAY + 21 };
  const usage = usageOf('THE_PILL', { ...MID_CYCLE, start, logs: pills, later });
  const { days } = assessProtection(usage, [], at(22));
  expect(days.find(({ day }) => day === MONDAY + 13)).toMatchObject({
    protection: P,
    mark: 'TAKEN',
  });
  expect(days.at(-1)).toMatchObject({ protection: P, mark: 'DUE' });
});

/** She corrects her usual time on the day of her set-up. It is noon. */
test.each<[string, number, number, number, string]>([
  ['still to come, not past', 11, 8, 20, 'Pill due today'],
  ['still to come, once the wrong one has passed', 7, 8, 20, 'Pill due today'],
  ['past, not still to come', 7, 20, 8, "Taken today's pill?"],
])('her usual time is %s', (_, setUpAt, wrong, right, headline) => {
  for (const method of ['THE_PILL', 'MINI_PILL'] as const) {
    const later = { at: at(0, 11.5), usualTime: right };
    const usage = usageOf(method, {
      at: at(0, setUpAt),
      start: MONDAY - 9,
      usualTime: wrong,
      later,
    });
    expect(assessProtection(usage, [], at(0, 12)).verdict.headline).toBe(headline);
  }
});

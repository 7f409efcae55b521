import { at, logged, MONDAY, usageOf } from './fixtures';
import type { MethodKey } from './methods';
import { assessPills } from './pills';
import { assessProtection } from './protection';
import { earlierOf } from './starts';
import { type DayMark, inLines, type MethodDay, type MethodLog } from './usage';

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

/** An earlier method from `from` to `to`, counted in days from the new pack, with its last day's status. */
const used = (
  method: MethodKey,
  from: number,
  to: number,
  protection: MethodDay['protection'] = P,
  mark: DayMark = 'TAKEN',
) => ({
  method,
  isHormonal: ['THE_PILL', 'THE_PATCH', 'INJECTION'].includes(method),
  until: MONDAY + to,
  days: Array.from({ length: to - from + 1 }, (_, index): MethodDay => {
    const isBreak = mark === 'BREAK' && index > to - from - 5;
    return { day: MONDAY + from + index, protection, mark: isBreak ? 'BREAK' : 'TAKEN' };
  }),
  doses: method === 'THE_PILL' ? [{ method, from: at(from), until: at(to + 1) }] : [],
});

/** A new pack of the pill, on a day that she calls the first of her period or not. */
test.each<[string, ReturnType<typeof used>[], boolean, string, RegExp]>([
  ['nothing known before, with a period', [], true, P, /up to date/],
  ['nothing known before, at another time', [], false, A, /last month too.*within 5 days/s],
  [
    'the pill until last week, then none',
    [used('THE_PILL', -12, -7), used('NONE', -7, 0)],
    true,
    N,
    /emergency/,
  ],
  [
    'the pill until last week, then tracking off',
    [used('THE_PILL', -12, -7), used('PERIOD_TRACKER', -7, 0)],
    true,
    A,
    /nor does bleeding after you stop hormones/,
  ],
  [
    'the pill until last month, then none',
    [used('THE_PILL', -60, -25), used('NONE', -25, 0)],
    true,
    P,
    /up to date/,
  ],
  [
    'the pill until last month, told last week',
    [{ ...used('THE_PILL', -60, -25), until: MONDAY - 5 }, used('NONE', -5, 0)],
    true,
    A,
    /already protected if you began within 5 days/,
  ],
  [
    'the injection until last month',
    [used('INJECTION', -120, -25), used('CONDOMS', -25, 0)],
    true,
    N,
    /emergency/,
  ],
  [
    'straight from the patch',
    [used('THE_PATCH', -60, 0)],
    false,
    A,
    /^Use condoms.*changed your method/s,
  ],
  [
    'from the patch, at the end of its break',
    [used('THE_PATCH', -60, -2, P, 'BREAK')],
    false,
    A,
    /changed your method/,
  ],
  ['from a patch that came off days ago', [used('THE_PATCH', -60, 0, N)], false, N, /emergency/],
  ['from the patch, four days without', [used('THE_PATCH', -60, -4)], false, N, /emergency/],
  [
    'the pill, and "None" for an hour',
    [used('THE_PILL', -60, 0), used('NONE', 0, 0)],
    false,
    P,
    /up to date/,
  ],
])('a new pack after %s', (_, past, isFirstDayPeriod, protection, advice) => {
  const logs = [logged(at(0), 'ACTIVITY_LOG_PILL_TAKEN', { isNewPack: true, isFirstDayPeriod })];
  const { verdict } = assessPills(
    usageOf('THE_PILL', { logs, earlier: earlierOf(past) }),
    at(0, 9),
  );
  expect(verdict.protection).toBe(protection);
  expect(inLines(verdict.advice)).toMatch(advice);
});

/** She has stopped for so many days, and begins again. Her last logged period is months ago, or began on the day given. */
test.each<[MethodKey, MethodLog['value'], number, string, boolean, number?]>([
  ['THE_PILL', 'ACTIVITY_LOG_PILL_TAKEN', 30, A, true],
  ['THE_PILL', 'ACTIVITY_LOG_PILL_TAKEN', 30, A, true, 29],
  ['THE_PILL', 'ACTIVITY_LOG_PILL_TAKEN', 51, A, true],
  ['THE_PILL', 'ACTIVITY_LOG_PILL_TAKEN', 15, N, false],
  ['MINI_PILL', 'ACTIVITY_LOG_PILL_TAKEN', 30, A, true],
  ['THE_PATCH', 'ACTIVITY_LOG_PATCH_APPLIED', 40, A, true],
  ['THE_PATCH', 'ACTIVITY_LOG_PATCH_APPLIED', 15, N, false],
])(
  '%s again (%s) after %i days',
  (method, dose, day, protection, mayBeWithPeriod, period = -70) => {
    const logs = [logged(at(0), dose), logged(at(day), dose)];
    const periodStarts = [MONDAY + period];
    const usage = usageOf(method, { start: MONDAY - 28, logs, periodStarts });
    const { verdict } = assessProtection(usage, [], at(day));
    expect(verdict.protection).toBe(protection);
    expect(/already protected if you began/.test(inLines(verdict.advice))).toBe(mayBeWithPeriod);
  },
);

test('a new pack that she begins on the sixth day of her period counts for no earlier day', () => {
  const again = logged(at(29), 'ACTIVITY_LOG_PILL_TAKEN', { isNewPack: true });
  const logs = [logged(at(0, 21), 'ACTIVITY_LOG_PILL_TAKEN'), again];
  const settings = { start: MONDAY - 28, usualTime: 21, periodStarts: [MONDAY + 24] };
  const usage = usageOf('THE_PILL', { ...settings, logs });
  expect(assessPills(usage, at(29, 9)).verdict.protection).toBe(N);
});

test('a new pack after the wait for an emergency pill needs seven days, also with a period', () => {
  const logs = [
    logged(at(0), 'ACTIVITY_LOG_PILL_TAKEN', { isNewPack: true, isFirstDayPeriod: true }),
  ];
  const usage = usageOf('THE_PILL', { logs, emergencyPills: [at(-5)], isUlipristal: true });
  expect(assessPills(usage, at(0, 9)).verdict.protection).toBe(N);
});

test('going on with the pill after a change and back, before the first pill is taken', () => {
  const earlier = earlierOf([used('THE_PILL', -60, -1), used('CONDOMS', -1, 0)]);
  const usage = usageOf('THE_PILL', { at: at(0, 7), start: MONDAY, earlier });
  expect(assessPills(usage, at(0, 7)).verdict).toMatchObject({ protection: P, isPending: true });
});

/** Her earlier pack has a missed pill on day -3. She changes her method and back, and misses the pill of day 2. */
test.each([
  ['the same pill', 'TAKEN' as const, /stay protected/],
  ['the same pill, with a miss', 'MISSED' as const, /they add up/],
])('a pill missed in a new pack after %s', (_, mark, advice) => {
  const before = used('THE_PILL', -60, 0);
  const days = before.days.map((one) => (one.day === MONDAY - 3 ? { ...one, mark } : one));
  const earlier = earlierOf([{ ...before, days }, used('CONDOMS', 0, 0)]);
  const logs = [0, 1].map((day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'));
  const { verdict } = assessPills(usageOf('THE_PILL', { logs, earlier }), at(3, 9));
  expect(inLines(verdict.advice)).toMatch(advice);
});

/** She sets up the app at seven, and begins later that day. */
test.each([
  ['MINI_PILL', 'ACTIVITY_LOG_PILL_TAKEN', 20, false, A],
  ['THE_RING', 'ACTIVITY_LOG_RING_INSERTED', 9, true, P],
] as const)(
  'a first dose, both entered and logged: %s',
  (method, dose, hour, isFirstDayPeriod, protection) => {
    const logs = [logged(at(0, hour), dose, { isFirstDayPeriod })];
    const usage = usageOf(method, { at: at(0, 7), start: MONDAY, logs });
    expect(assessProtection(usage, [], at(0, 21)).verdict.protection).toBe(protection);
  },
);

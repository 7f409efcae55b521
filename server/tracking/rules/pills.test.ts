import { at, logged, MONDAY, usageOf } from './fixtures';
import { PATTERNS } from './methods';
import { assessPills } from './pills';
import type { Usage } from './usage';

const { DAYS_28_PLACEBO_7, DAYS_21 } = PATTERNS;
const PILL = 'ACTIVITY_LOG_PILL_TAKEN';

/**
 * A pack as a line of days from its first one: "t" taken in time, "5" taken five hours late (1 to 9),
 * "-" not taken, "." a break or placebo day. "N" is a first pill logged as a new pack.
 */
function pack(
  line: string,
  method: 'THE_PILL' | 'MINI_PILL',
  settings: Parameters<typeof usageOf>[1],
) {
  const logs = [...line].flatMap((mark, day) =>
    /[-.]/.test(mark)
      ? []
      : [logged(at(day, 8 + (Number(mark) || 0)), PILL, { isNewPack: mark === 'N' })],
  );
  return usageOf(method, { start: MONDAY - 28, logs, ...settings });
}

/** The assessment on the morning after the line's last day, an hour after the usual time. */
const verdictAfter = (usage: Usage, line: string) => assessPills(usage, at(line.length, 9)).verdict;

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

describe('the pill, 21 days and 7 days break, taken for months', () => {
  test.each([
    ['every pill taken', 'ttttttt', P, 'Take your pill now'],
    ['one taken nine hours late', 'ttt9', P, 'Take your pill now'],
    ['one missed yesterday', 'tttttt-', A, '1 pill missed'],
    ['one missed, then taken again', 'ttttt-t', P, 'Take your pill now'],
    ['two missed in a row', 'ttttt--', N, '2 pills missed'],
    ['two missed, five taken since', 'ttt--ttttt', N, 'Take your pill now'],
    ['two missed, seven taken since', 'ttt--ttttttt', P, 'Take your pill now'],
    ['two missed, one more while it builds up', 'ttt--tttt-ttt', N, 'Take your pill now'],
    ['missed every other day', 'ttt-t-t', A, 'Take your pill now'],
    ['last day of the break', 'ttttttttttttttttttttt......', P, 'Break, day 7 of 7'],
    ['the last pill missed, in the break', 'tttttttttttttttttttt-.', P, 'Break, day 2 of 7'],
    ['the last two missed, in the break', 'ttttttttttttttttttt--..', N, 'Break, day 3 of 7'],
    ['new pack a day late', 'ttttttttttttttttttttt.......-', A, '1 pill missed'],
    ['new pack two days late', 'ttttttttttttttttttttt.......--', N, 'Your new pack is late'],
    [
      'last pill and first of the next missed',
      'tttttttttttttttttttt-.......-',
      N,
      'Your new pack is late',
    ],
    ['nothing for two weeks', 't--------------', N, 'No pills logged'],
  ])('%s', (_, line, protection, headline) => {
    expect(verdictAfter(pack(line, 'THE_PILL', {}), line)).toMatchObject({ protection, headline });
  });

  test('two missed in the last week: the advice is to skip the break', () => {
    const line = 'tttttttttttttttt--';
    expect(verdictAfter(pack(line, 'THE_PILL', {}), line).advice).toMatch(/skip the break/);
    const skipped = `${line}tttNttt`;
    expect(verdictAfter(pack(skipped, 'THE_PILL', {}), skipped).protection).toBe(P);
    const paused = `${line}ttt.......tttttt`;
    expect(verdictAfter(pack(paused, 'THE_PILL', {}), paused).protection).toBe(N);
  });

  test.each([
    [
      'placebo days ask for nothing',
      DAYS_28_PLACEBO_7,
      'ttttttttttttttttttttt..',
      P,
      'Placebo, day 3 of 7',
    ],
    [
      'without a break the next pack follows at once',
      DAYS_21,
      'ttttttttttttttttttttt--',
      N,
      'Your new pack is late',
    ],
  ])('%s', (_, pattern, line, protection, headline) => {
    const usage = pack(line, 'THE_PILL', { pattern, start: MONDAY - pattern.active - pattern.off });
    expect(verdictAfter(usage, line)).toMatchObject({ protection, headline });
  });
});

test('protection that is not back before the break: the next pack follows at once', () => {
  const line = 'tttttttttttttttttt--';
  const { planFor } = assessPills(pack(line, 'THE_PILL', {}), at(20, 9));
  expect([20, 21, 22, 28].map((day) => planFor?.(MONDAY + day))).toEqual([
    undefined,
    'NEW_PACK',
    undefined,
    undefined,
  ]);
});

test.each([
  ['the pack began a week before the set-up', { start: MONDAY - 7 }, P],
  ['the pack began yesterday, with no earlier history', { start: MONDAY - 1 }, A],
  [
    'the same, with a period three days before',
    { start: MONDAY - 1, periodStarts: [MONDAY - 4] },
    P,
  ],
  ['the pack begins today and no pill is logged', { start: MONDAY }, A],
  ['no start date and no logs', {}, N],
  [
    "today's pill may have been taken before she could log it",
    { start: MONDAY - 7, usualTime: 1 },
    P,
  ],
])('on the day of the set-up: %s', (_, settings, protection) => {
  expect(assessPills(usageOf('THE_PILL', settings), at(0, 9)).verdict.protection).toBe(protection);
});

test.each([
  ['on the first day of her period', true, 1, P],
  ['later: not yet after six pills', false, 6, N],
  ['later: after seven pills', false, 7, P],
])('a first pack logged %s', (_, isFirstDayPeriod, pills, protection) => {
  const logs = Array.from({ length: pills }, (_unused, day) =>
    logged(at(day), PILL, {
      isNewPack: day === 0,
      isFirstDayPeriod: isFirstDayPeriod && day === 0,
    }),
  );
  const usage = usageOf('THE_PILL', { logs });
  expect(assessPills(usage, at(pills - 1, 9)).verdict.protection).toBe(protection);
});

test('a start with her period does not cover a pill taken after weeks without any', () => {
  const first = logged(at(0), PILL, { isNewPack: true, isFirstDayPeriod: true });
  const usage = usageOf('THE_PILL', { logs: [first, logged(at(40), PILL)] });
  expect(assessPills(usage, at(40, 9)).verdict.protection).toBe(N);
});

test("on the first morning of the break last evening's pill is still due", () => {
  const usage = usageOf('THE_PILL', { start: MONDAY - 20, usualTime: 21 });
  expect(assessPills(usage, at(1, 9)).verdict.headline).toBe("Take yesterday's pill");
  const taken = { ...usage, logs: [logged(at(1, 18), PILL)] };
  expect(assessPills(taken, at(1, 22)).days.at(-2)?.mark).toBe('TAKEN');
});

describe('the mini-pill', () => {
  test.each([
    ['a first one, and the second just taken', undefined, [21, 24 + 21], 24 + 22, N],
    ['a first one, 48 hours later', undefined, [21, 24 + 21], 48 + 21, P],
    ['one taken in the morning, 26 hours later', MONDAY - 28, [10], 24 + 12, P],
    ['one taken in the morning, 27 hours later', MONDAY - 28, [10], 24 + 13, N],
    ['one in the morning, the next at her usual time', MONDAY - 28, [10, 24 + 21], 24 + 22, N],
  ])('usually at 9 PM: %s', (_, start, hours, now, protection) => {
    const logs = hours.map((hour) => logged(at(0, hour), PILL));
    const usage = usageOf('MINI_PILL', { start, usualTime: 21, logs });
    expect(assessPills(usage, at(0, now)).verdict.protection).toBe(protection);
  });

  test.each([
    ['every pill in time', 'tttt', P],
    ['one two hours late', 'ttt2', P],
    ['one five hours late', 'ttt5', N],
    ['five hours late, then one in time', 'tt5t', N],
    ['five hours late, then two in time', 'tt5tt', P],
    ['one missed', 'ttt-', N],
  ])('%s', (_, line, protection) => {
    const usage = pack(line, 'MINI_PILL', {});
    expect(verdictAfter(usage, line).protection).toBe(protection);
  });

  test.each([
    ['two hours after its time', 10, P],
    ['three hours after its time', 11, N],
  ])("today's is not taken %s", (_, hour, protection) => {
    const usage = usageOf('MINI_PILL', { start: MONDAY - 28 });
    expect(assessPills(usage, at(0, hour)).verdict.protection).toBe(protection);
  });
});

test("after midnight last evening's mini-pill can still be taken in time", () => {
  const logs = [logged(at(0, 23.5), PILL)];
  const usage = usageOf('MINI_PILL', { start: MONDAY - 28, usualTime: 23.5, logs });
  expect(assessPills(usage, at(2, 1)).verdict).toMatchObject({
    protection: P,
    headline: "Take yesterday's pill",
    advice: expect.stringContaining('up to 3 hours late'),
  });
});

test.each([
  [
    'an evening pill after midnight counts for the evening',
    23,
    [23, 24.5 + 24],
    48 + 9,
    P,
    'Pill due today',
  ],
  ["two on one day make up for yesterday's", 8, [8, 48 + 9, 48 + 9.1], 48 + 10, P, 'Pill taken'],
  [
    'a past day logged without a time counts for that day',
    20,
    [20, 24, 48],
    72 + 10,
    P,
    'Pill due today',
  ],
  [
    'one missed, and the next taken in the last of its 24 hours',
    20,
    [20, 72 + 19.5],
    72 + 21,
    P,
    'Take your pill now',
  ],
  [
    "yesterday's in the afternoon and today's in the evening, twice in a week: none is missed",
    20,
    [20, 48 + 16, 48 + 20.5, 96 + 16, 96 + 20.5],
    96 + 21,
    P,
    'Pill taken',
  ],
  ["yesterday's, still in time", 20, [20], 48 + 9, P, "Take yesterday's pill"],
])('%s', (_, usualTime, hours, now, protection, headline) => {
  const logs = hours.map((hour) => logged(at(0, hour), PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, usualTime, logs });
  expect(assessPills(usage, at(0, now)).verdict).toMatchObject({ protection, headline });
});

test('a pill vomited within three hours has to be taken again', () => {
  const sick = logged(at(0, 10), 'ACTIVITY_LOG_VOMITED');
  const usage = usageOf('THE_PILL', { start: MONDAY - 8, logs: [logged(at(0), PILL), sick] });
  expect(assessPills(usage, at(0, 10)).verdict.headline).toBe('Take your pill now');
  const again = { ...usage, logs: [...usage.logs, logged(at(0, 11), PILL)] };
  expect(assessPills(again, at(0, 12)).verdict.headline).toBe('Pill taken');
});

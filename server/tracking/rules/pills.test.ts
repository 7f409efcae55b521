import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import { PATTERNS } from './methods';
import { assessPills } from './pills';
import type { Usage } from './usage';

const { DAYS_28_PLACEBO_7, DAYS_21 } = PATTERNS;
const PILL = 'ACTIVITY_LOG_PILL_TAKEN';
const SICK = 'ACTIVITY_LOG_VOMITED';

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

const FULL_PACK = 'ttttttttttttttttttttt.......';

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

describe('the pill, 21 days and 7 days break, taken for months', () => {
  test.each([
    ['every pill taken', 'ttttttt', P, 'Take your pill now'],
    ['one taken nine hours late', 'ttt9', P, 'Take your pill now'],
    ['one missed yesterday', 'tttttt-', A, 'Take your pill now'],
    ['one missed, then taken again', 'ttttt-t', P, 'Take your pill now'],
    ['two missed in a row', 'ttttt--', N, 'Take your pill now'],
    ['two missed, five taken since', 'ttt--ttttt', N, 'Take your pill now'],
    ['two missed, seven taken since', 'ttt--ttttttt', P, 'Take your pill now'],
    ['two missed, one more while it builds up', 'ttt--tttt-ttt', N, 'Take your pill now'],
    ['missed every other day', 'ttt-t-t', A, 'Take your pill now'],
    ['two missed with six between', 'ttt-tttttt-t', A, 'Take your pill now'],
    ['two missed with seven between', 'ttt-ttttttt-t', P, 'Take your pill now'],
    ['two missed close together, six taken since', 'ttt-tt-tttttt', A, 'Take your pill now'],
    ['two missed close together, seven taken since', 'ttt-tt-ttttttt', P, 'Take your pill now'],
    [
      'one missed before the break, one after',
      'ttttttttttttttt-ttttt.......ttt-t',
      A,
      'Take your pill now',
    ],
    [
      'the last pill missed, new pack on time',
      'tttttttttttttttttttt-.......t',
      P,
      'Take your pill now',
    ],
    [
      'the last pill missed, new pack nine hours late',
      'tttttttttttttttttttt-.......9',
      N,
      'Take your pill now',
    ],
    [
      'no pill missed, new pack nine hours late',
      'ttttttttttttttttttttt.......9',
      P,
      'Take your pill now',
    ],
    ['last day of the break', 'ttttttttttttttttttttt......', P, 'Break, day 7 of 7'],
    ['the last pill missed, in the break', 'tttttttttttttttttttt-.', P, 'Break, day 2 of 7'],
    ['the last two missed, in the break', 'ttttttttttttttttttt--..', N, 'Start your next pack'],
    ['new pack a day late', 'ttttttttttttttttttttt.......-', A, 'Start your new pack'],
    ['new pack two days late', 'ttttttttttttttttttttt.......--', N, 'Start your new pack'],
    [
      'last pill and first of the next missed',
      'tttttttttttttttttttt-.......-',
      N,
      'Start your new pack',
    ],
    ['nothing for two weeks', 't--------------', N, 'Still on the pill?'],
    [
      'new pack two days late, all its pills taken',
      `${FULL_PACK}--ttttttttttttttttttttt`,
      P,
      'Break, day 1 of 7',
    ],
    ['the same, after the whole break', `${FULL_PACK}--${FULL_PACK}`, P, 'Start your new pack'],
    [
      'one skipped in mid-pack, all others taken',
      'tttttttttt-ttttttttttt......',
      P,
      'Break, day 7 of 7',
    ],
    ['one pill in place of the break', 't'.repeat(22), P, 'Break, day 1 of 7'],
    ['two pills in place of the break', 't'.repeat(23), P, 'Pill or break today?'],
    ['two, then a day without', `${'t'.repeat(23)}.`, P, 'Break, day 2 of 7'],
    ['pills through the whole break', 't'.repeat(28), P, 'Take your pill now'],
    ['a pill in mid-break', `${FULL_PACK.slice(0, 24)}t...`, P, 'Start your new pack'],
  ])('%s', (_, line, protection, headline) => {
    expect(verdictAfter(pack(line, 'THE_PILL', {}), line)).toMatchObject({ protection, headline });
  });

  test('two missed in the last week: the advice is to skip the break', () => {
    const line = 'tttttttttttttttt--';
    expect(verdictAfter(pack(line, 'THE_PILL', {}), line).advice).toMatch(/Skip the break/);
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
      'Take your pill now',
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
  const usage = usageOf('THE_PILL', { logs, ...MID_CYCLE });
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
    ['a first one, and the second just taken', undefined, [21, 24 + 21], 24 + 22, A],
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
    advice: expect.stringContaining('before 2:30 AM today'),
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
  [
    'one missed, then one a day shortly before its time: no later one is owed',
    20,
    [20, 48 + 19.5, 72 + 19.5],
    72 + 21,
    P,
    'Pill taken',
  ],
  [
    'two missed, the next one just in time, then one a day',
    20,
    [20, 72 + 19.5, 96 + 19.5],
    96 + 21,
    P,
    'Pill taken',
  ],
  [
    'the last two of a pack missed, on the first morning of the break',
    20,
    Array.from({ length: 19 }, (_unused, index) => 20 + index * 24),
    21 * 24 + 9,
    A,
    "Take yesterday's pill",
  ],
  ["yesterday's, still in time", 20, [20], 48 + 9, P, "Take yesterday's pill"],
  [
    "yesterday's, taken in the afternoon: today's is still due",
    20,
    [20, 48 + 17],
    48 + 18,
    P,
    'Pill due today',
  ],
])('%s', (_, usualTime, hours, now, protection, headline) => {
  const logs = hours.map((hour) => logged(at(0, hour), PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, usualTime, logs });
  expect(assessPills(usage, at(0, now)).verdict).toMatchObject({ protection, headline });
});

/** Two pills were missed, and the next one was made up on the day after, together with that day's. */
test.each([
  ['six', 9, N],
  ['seven', 10, P],
])('two pills on one day count as one of %s days', (_, lastDay, protection) => {
  const days = Array.from({ length: lastDay - 3 }, (_unused, index) => at(index + 4));
  const logs = [at(0), at(4, 7), ...days].map((moment) => logged(moment, PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, logs });
  expect(assessPills(usage, at(lastDay, 9)).verdict.protection).toBe(protection);
});

/** She joins at 11 AM, and her usual time is 8 AM. */
test.each<[string, 'THE_PILL' | 'MINI_PILL', number[], number, string, string]>([
  ['the app asks', 'THE_PILL', [], 12, P, "Taken today's pill?"],
  ['the next morning that pill is no concern', 'THE_PILL', [], 24 + 7, P, 'Pill due today'],
  ['the next one is logged', 'THE_PILL', [24 + 7], 24 + 9, P, 'Pill taken'],
  ['the next one is missed', 'THE_PILL', [], 48 + 9, A, 'Take your pill now'],
  ['a mini-pill, which may have been missed', 'MINI_PILL', [], 24 + 7, A, 'Pill due today'],
])('joined after the usual time: %s', (_, method, hours, now, protection, headline) => {
  const logs = hours.map((hour) => logged(at(0, hour), PILL));
  const usage = usageOf(method, { at: at(0, 11), start: MONDAY - 14, logs });
  const { verdict, days } = assessPills(usage, at(0, now));
  expect(verdict).toMatchObject({ protection, headline });
  expect(days.find(({ day }) => day === MONDAY)?.mark).not.toBe('MISSED');
});

/** The deadline is when she will need condoms, and not before. */
test.each([
  ['one is late', 'tttttttt', 'Deadline: 8:00 AM on Thu 12 Mar'],
  ['one is missed', 'ttttttt-', 'Deadline: 8:00 AM tomorrow'],
  ['one is late, four days after another slip', 'ttt-tttt', 'Deadline: 8:00 AM tomorrow'],
])('%s', (_, line, note) => {
  const { verdict } = assessPills(pack(line, 'THE_PILL', {}), at(8, 9));
  expect(verdict.note).toBe(note);
});

test('a placebo pill reads as logged', () => {
  const usage = pack(`${FULL_PACK.slice(0, 21)}t`, 'THE_PILL', { pattern: DAYS_28_PLACEBO_7 });
  expect(assessPills(usage, at(21, 9)).verdict).toMatchObject({
    headline: 'Placebo taken, day 1 of 7',
    advice: expect.stringContaining('is logged'),
  });
});

test('a pill vomited within three hours has to be taken again', () => {
  const sick = logged(at(0, 10), 'ACTIVITY_LOG_VOMITED');
  const usage = usageOf('THE_PILL', { start: MONDAY - 8, logs: [logged(at(0), PILL), sick] });
  expect(assessPills(usage, at(0, 10)).verdict.headline).toBe('Take your pill now');
  const again = { ...usage, logs: [...usage.logs, logged(at(0, 11), PILL)] };
  expect(assessPills(again, at(0, 12)).verdict.headline).toBe('Pill taken');
});

/** Every pill is taken at 8 AM. Times are hours from the start of day 0; a multiple of 24 is a log without a time. */
test.each<[string, 'THE_PILL' | 'MINI_PILL', number[], number, string]>([
  ['once, long after the pill', 'THE_PILL', [15], 1, P],
  ['for a day and a half', 'THE_PILL', [15, 24 + 15, 48 + 3], 2, P],
  ['for 48 hours', 'THE_PILL', [15, 24 + 15, 48 + 15], 2, N],
  ['on three days, logged without times', 'THE_PILL', [0, 24, 48], 3, N],
  ['for 48 hours, six pills after it stopped', 'THE_PILL', [15, 24 + 15, 48 + 15], 8, N],
  ['for 48 hours, seven pills after it stopped', 'THE_PILL', [15, 24 + 15, 48 + 15], 9, P],
  ['twice, four days apart', 'THE_PILL', [15, 96 + 15], 5, P],
  ['four hours after it', 'MINI_PILL', [12], 0, P],
  ['for 48 hours', 'MINI_PILL', [15, 24 + 15, 48 + 15], 3, N],
  ['for 48 hours, two days after it stopped', 'MINI_PILL', [15, 24 + 15, 48 + 15], 4, P],
])('sick %s, on %s', (_, method, hours, day, protection) => {
  const usage = pack('t'.repeat(day + 1), method, {});
  const logs = [...usage.logs, ...hours.map((hour) => logged(at(0, hour), SICK))];
  expect(assessPills({ ...usage, logs }, at(day, 16)).verdict.protection).toBe(protection);
});

test.each([
  [0, N],
  [1, N],
  [2, P],
])('a vomited mini-pill and a second one, %i days later', (day, protection) => {
  const { logs } = pack('t'.repeat(day + 1), 'MINI_PILL', {});
  const usage = usageOf('MINI_PILL', {
    start: MONDAY - 28,
    logs: [...logs, logged(at(0, 9), SICK), logged(at(0, 9.5), PILL)],
  });
  expect(assessPills(usage, at(day, 10)).verdict.protection).toBe(protection);
});

test('vomiting logged without a time leaves the pill of the evening before alone', () => {
  const logs = [logged(at(0, 22), PILL), logged(at(1, 0), SICK), logged(at(1, 22), PILL)];
  const usage = usageOf('THE_PILL', { start: MONDAY - 8, usualTime: 22, logs });
  const marks = assessPills(usage, at(2, 9)).days.map(({ mark }) => mark);
  expect(marks.slice(-3)).toEqual(['TAKEN', 'TAKEN', 'DUE']);
});

test.each([
  ['over the last two active pills', 19, N],
  ['from the last active pill on', 20, P],
  ['in the break', 23, P],
  ['over the first two pills of the new pack', 27, N],
])('sick for 48 hours %s', (_, from, protection) => {
  const usage = pack(`${FULL_PACK}tt`.slice(0, from + 3), 'THE_PILL', {});
  const logs = [...usage.logs, ...[0, 1, 2].map((day) => logged(at(from + day, 15), SICK))];
  expect(assessPills({ ...usage, logs }, at(from + 2, 16)).verdict.protection).toBe(protection);
});

test('a new pack started just before its deadline keeps the promised protection, and asks for no second pill', () => {
  const usage = pack(FULL_PACK, 'THE_PILL', {});
  expect(assessPills(usage, at(30, 6)).verdict.note).toBe('Deadline: 8:00 AM today');
  const logs = [...usage.logs, logged(at(30, 7), PILL, { isNewPack: true })];
  const after = (day: number) => assessPills({ ...usage, logs }, at(day, 9));
  expect(after(30).verdict).toMatchObject({ protection: P, headline: 'Pill taken' });
  expect(
    after(30)
      .days.slice(-3)
      .map(({ mark }) => mark),
  ).toEqual(['PACK_LATE', 'PACK_LATE', 'NEW_PACK']);
  expect(after(31).verdict).toMatchObject({ protection: P, headline: 'Take your pill now' });
});

test('after missed pills, those taken through the break restore the protection', () => {
  const usage = pack(`${'t'.repeat(18)}--${'t'.repeat(8)}`, 'THE_PILL', {});
  const verdicts = [25, 26].map((day) => assessPills(usage, at(day, 9)).verdict);
  expect(verdicts.map(({ protection }) => protection)).toEqual([N, P]);
  // Each pill may come an hour early.
  const early = { ...usage, logs: usage.logs.map((log) => ({ ...log, at: log.at - 1 })) };
  expect(assessPills(early, at(26, 9)).verdict.protection).toBe(P);
});

test('a vomited first pill still starts its pack', () => {
  const logs = [logged(at(0), PILL, { isNewPack: true }), logged(at(0, 9), SICK)];
  const usage = usageOf('THE_PILL', { start: MONDAY - 24, logs });
  expect(assessPills(usage, at(0, 10)).days.at(-1)?.progress?.days).toBe(1);
});

test.each([
  ['nothing is known about before', {}, A],
  ['from condoms, periods not tracked', { earlier: { isKnown: true } }, A],
  ['from condoms, last period months ago', { ...MID_CYCLE, periodStarts: [MONDAY - 70] }, A],
  ['from condoms in mid-cycle', MID_CYCLE, N],
  ['from condoms on day 5 of her period', { ...MID_CYCLE, periodStarts: [MONDAY - 4] }, P],
])('a pack that starts on the day of the set-up: %s', (_, history, protection) => {
  const logs = [logged(at(0), PILL, { isNewPack: true })];
  for (const method of ['THE_PILL', 'MINI_PILL'] as const) {
    const { verdict } = assessPills(usageOf(method, { start: MONDAY, logs, ...history }), at(0, 9));
    expect(verdict.protection).toBe(protection);
    expect(/within 5 days/.test(verdict.advice)).toBe(protection === A);
  }
});

test.each<[string, string, RegExp, RegExp]>([
  ['a pill is late', 'ttt', /before 8:00 AM on Sat 7 Mar.*combined pill/s, /emergency/],
  [
    'one is missed',
    'ttt-',
    /^Take your pill now.*before 8:00 AM tomorrow.*combined pill/s,
    /emergency/,
  ],
  ['pills go on after two missed', 'ttt--t', /emergency contraception/, /stay protected/],
  ['the new pack is a day late', `${FULL_PACK}-`, /^Start your new pack/, /missed/],
  ['the new pack began a day late', `${FULL_PACK}-N`, /^Take your pill now/, /yesterday/],
  ['the new pack began two days late', `${FULL_PACK}--N`, /break.*too long.*emergency/s, /missed/],
])('the advice when %s', (_, line, says, omits) => {
  const { advice } = verdictAfter(pack(line, 'THE_PILL', {}), line);
  expect(advice).toMatch(says);
  expect(advice).not.toMatch(omits);
});

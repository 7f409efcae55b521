import { range } from '#/utils/lists';
import { markMethodDay } from './calendar';
import { at, logged, loggedAt, MID_CYCLE, MONDAY, timeOf, usageOf } from './fixtures';
import { PATTERNS } from './methods';
import { assessPills } from './pills';
import { inLines, type Usage } from './usage';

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
/** She skips the break, and begins a new pack. */
const POSTPONED = `${'t'.repeat(21)}Ntt`;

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
    ['postponed by 3 pills, a break of 3 days', `${POSTPONED}---`, P, 'Pill or break today?'],
    ['the same, on its last day', `${POSTPONED}-------`, P, 'Start your new pack'],
    ['the same, two days too long', `${POSTPONED}---------`, N, 'Start your new pack'],
    ['the same, back after 7 days', `${POSTPONED}-------ttt`, P, 'Take your pill now'],
    ['by 10 pills', `${'t'.repeat(31)}---`, P, 'Pill or break today?'],
    ['by a pill on each day but one', `${'t'.repeat(20)}-tt`, P, 'Pill or break today?'],
    [
      'by 18 pills, 9 days without',
      `${POSTPONED}${'t'.repeat(15)}---------`,
      N,
      'Start your new pack',
    ],
    [
      'by 18 pills, 2 days without, a pill, 2 more',
      `${POSTPONED}${'t'.repeat(15)}--t--`,
      N,
      'Take your pill now',
    ],
  ])('%s', (_, line, protection, headline) => {
    expect(verdictAfter(pack(line, 'THE_PILL', {}), line)).toMatchObject({ protection, headline });
  });

  test('white pills, one forgotten, and the next pack late: the advice asks about them', () => {
    const line = `${'t'.repeat(27)}....`;
    expect(inLines(verdictAfter(pack(line, 'THE_PILL', {}), line).advice)).toMatch(
      /placebo pills\? Then your next pack was due on Mon 30 Mar: start it now, use condoms/,
    );
  });

  test('two missed in the last week: the advice is to skip the break', () => {
    const line = 'tttttttttttttttt--';
    expect(inLines(verdictAfter(pack(line, 'THE_PILL', {}), line).advice)).toMatch(
      /Skip the break/,
    );
    const skipped = `${line}tttNttt`;
    expect(verdictAfter(pack(skipped, 'THE_PILL', {}), skipped).protection).toBe(P);
    const paused = `${line}ttt.......tttttt`;
    expect(verdictAfter(pack(paused, 'THE_PILL', {}), paused).protection).toBe(N);
  });

  /** On the last day of the pack, her protection ends at 11 AM. */
  test.each(['t', '5'])(
    'nine missed, and the last one taken (%s): the break is skipped',
    (last) => {
      const line = `ttttttttttt---------${last}`;
      const { days, packDueOn, verdict } = assessPills(pack(line, 'THE_PILL', {}), at(20, 14));
      expect([days.at(-1)?.mark, packDueOn]).toEqual(['TAKEN', MONDAY + 21]);
      expect(inLines(verdict.advice)).toMatch(/Skip the break/);
    },
  );

  test.each([
    [
      'placebo days ask for nothing',
      DAYS_28_PLACEBO_7,
      'ttttttttttttttttttttt..',
      P,
      'Placebo, day 3 of 7',
    ],
    [
      'non-stop: two missed after 20 pills',
      DAYS_21,
      `-${'t'.repeat(20)}--`,
      N,
      'Take your pill now',
    ],
    [
      'non-stop: a day without, after 21',
      DAYS_21,
      `-${'t'.repeat(21)}-`,
      P,
      'Pill or break today?',
    ],
    ['non-stop: four days without', DAYS_21, `-${'t'.repeat(21)}----`, P, 'Pill or break today?'],
    ['non-stop: back after four', DAYS_21, `-${'t'.repeat(21)}----t`, P, 'Take your pill now'],
    ['non-stop: back after seven', DAYS_21, `-${'t'.repeat(21)}-------t`, P, 'Take your pill now'],
    [
      'non-stop: eight days without',
      DAYS_21,
      `-${'t'.repeat(21)}--------`,
      A,
      'Start your new pack',
    ],
    ['non-stop: nine', DAYS_21, `-${'t'.repeat(21)}---------`, N, 'Start your new pack'],
    [
      'non-stop: a second break after a week',
      DAYS_21,
      `-${'t'.repeat(21)}----${'t'.repeat(7)}--`,
      N,
      'Take your pill now',
    ],
  ])('%s', (_, pattern, line, protection, headline) => {
    const usage = pack(line, 'THE_PILL', { pattern, start: MONDAY - pattern.active - pattern.off });
    expect(verdictAfter(usage, line)).toMatchObject({ protection, headline });
  });
});

/** How the day of the first missed pill reads, on the morning after the line. */
test.each([
  ['one missed, and today not taken yet', 'tttttttt-', P],
  ['one missed, and made up for', 'tttttttt-t', P],
  ['two missed in a row', 'tttttttt--', A],
  ['two with six between', 'tttttttt-tttttt-', P],
  ['one missed while protection builds up', 'tt--ttt-t', N],
])('the day of a missed pill: %s', (_, line, protection) => {
  const { days } = assessPills(pack(line, 'THE_PILL', {}), at(line.length, 9));
  const missedOn = line.startsWith('tt-') ? 7 : 8;
  expect(days.find(({ day }) => day === MONDAY + missedOn)?.protection).toBe(protection);
});

/** Non-stop, 21 pills in a row, and a day without: a planned break only if she was protected. */
test.each([
  ['all in time', [], [], 'PAUSE', P],
  ['two of them a day late', [17, 19], [], 'MISSED', A],
  ['sick for the last two days', [], [18, 19, 20], 'MISSED', N],
])('a pause after %s', (_, late: number[], sickOn: number[], mark, protection) => {
  const logs = Array.from({ length: 21 }, (_unused, day) =>
    logged(late.includes(day) ? at(day + 1, 8.5) : at(day), PILL),
  );
  const sick = sickOn.map((day) => logged(at(day, 15), SICK));
  const usage = usageOf('THE_PILL', {
    start: MONDAY - 21,
    pattern: DAYS_21,
    logs: [...logs, ...sick],
  });
  const { days, verdict } = assessPills(usage, at(22, 9));
  expect([days.at(-2)?.mark, verdict.protection]).toEqual([mark, protection]);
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
  expect(assessPills(usage, at(40, 9)).verdict.protection).toBe(A);
});

test('bleeding after missed pills does not make up for them in the new pack', () => {
  const { logs, ...usage } = pack('tttttttttt---', 'THE_PILL', {});
  const next = logged(at(13), PILL, { isNewPack: true, isFirstDayPeriod: true });
  const { verdict } = assessPills({ ...usage, logs: [...logs, next] }, at(13, 9));
  expect(verdict.protection).toBe(N);
});

test("on the first morning of the break last evening's pill is still due", () => {
  const usage = usageOf('THE_PILL', { start: MONDAY - 20, usualTime: 21 });
  expect(assessPills(usage, at(1, 9)).verdict.headline).toBe("Take yesterday's pill");
  const taken = { ...usage, logs: [logged(at(1, 18), PILL)] };
  expect(assessPills(taken, at(1, 22)).days.at(-2)?.mark).toBe('TAKEN');
});

test('the same with the one before it missed', () => {
  const logs = Array.from({ length: 19 }, (_, day) => logged(at(day, 20), PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, usualTime: 20, logs });
  expect(assessPills(usage, at(21, 9)).verdict).toMatchObject({
    protection: A,
    headline: "Take yesterday's pill",
  });
});

test.each([
  ['the next began by itself', 't', "Take yesterday's pill"],
  ['she began a new one', 'N', 'Pill taken'],
])('non-stop, the last pill of a pack missed: %s', (_, next, headline) => {
  const line = `tttttttttt-ttttttttt-${next}`;
  const usage = pack(line, 'THE_PILL', { pattern: DAYS_21, start: MONDAY });
  expect(assessPills(usage, at(line.length - 1, 9)).verdict.headline).toBe(headline);
});

describe('the mini-pill', () => {
  test.each([
    ['a first one, and the second just taken', undefined, 'Mon 21:00, Tue 21:00', 'Tue 22:00', A],
    ['a first one, 47 hours later', undefined, 'Mon 21:00, Tue 21:00', 'Wed 20:00', A],
    ['a first one, 48 hours later', undefined, 'Mon 21:00, Tue 21:00', 'Wed 21:00', P],
    ['one taken in the morning, 26 hours later', MONDAY - 28, 'Mon 10:00', 'Tue 12:00', P],
    ['one taken in the morning, 27 hours later', MONDAY - 28, 'Mon 10:00', 'Tue 13:00', N],
    [
      'one in the morning, the next at her usual time',
      MONDAY - 28,
      'Mon 10:00, Tue 21:00',
      'Tue 22:00',
      N,
    ],
  ])('usually at 9 PM: %s', (_, start, pills, now, protection) => {
    const usage = usageOf('MINI_PILL', { start, usualTime: 21, logs: loggedAt(pills, PILL) });
    expect(assessPills(usage, timeOf(now)).verdict.protection).toBe(protection);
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

test.each([
  ['one late', 'ttt5ttt', false],
  ['one missed', 'ttt-ttt', false],
  ['two missed', 'tt--ttt', true],
  ['two missed, before the seventh', 'tt--tttttt.', true, 7],
  ['two missed, after the seventh', 'tt--ttttttt', false],
])('drospirenone needs seven pills again after %s: %s', (_, line, isAffected, hour = 14) => {
  const { verdict } = assessPills(pack(line, 'MINI_PILL', {}), at(line.length - 1, hour));
  expect([verdict.protection, /drospirenone/.test(inLines(verdict.advice))]).toEqual([
    P,
    isAffected,
  ]);
});

test.each([
  ['the first', 1, A, true],
  ['the third', 3, P, true],
  ['the sixth', 6, P, true],
  ['the seventh', 7, P, false],
])(
  'a first mini-pill pack, joined on its first day: drospirenone on %s day',
  (_, pills, ...now) => {
    const line = 't'.repeat(pills);
    const usage = pack(line, 'MINI_PILL', { start: MONDAY });
    const { protection, advice } = assessPills(usage, at(pills - 1, 9)).verdict;
    expect([
      protection,
      /drospirenone.*condoms until you have taken 7/.test(inLines(advice)),
    ]).toEqual(now);
  },
);

/** Her pill is due at 9 PM, and on the last day she takes one in the morning, too. She forgets the next. */
test.each([
  ['the mini-pill, 2 hours late', 'MINI_PILL', [0, 1, 2, 3], 23],
  ['the pill, 15 hours late', 'THE_PILL', [...range(0, 21), 29, 30], 36],
] as const)('after two pills on one day, the later one counts: %s', (_, method, days, hour) => {
  const last = days.at(-1) ?? 0;
  const logs = [...days.map((day) => at(day, 21)), at(last, 8)].map((time) => logged(time, PILL));
  const usage = usageOf(method, { start: MONDAY - 28, usualTime: 21, logs });
  expect(assessPills(usage, at(last + 1, hour)).verdict.protection).toBe(P);
});

test('the last day with condoms after a late mini-pill shows the time', () => {
  const usage = pack('tt5tt', 'MINI_PILL', {});
  const noteOn = (day: number) => assessPills(usage, at(day, 9)).verdict.note;
  expect([noteOn(3), noteOn(4)]).toEqual([
    'Condoms until Fri 6 Mar',
    'Condoms until 1:00 PM today',
  ]);
});

/** She has taken each pill. */
test.each([
  ['MINI_PILL', 'tt-t', [3, 4, 5, 6], /Log it with its time/],
  ['THE_PILL', 'tttttttt--t', [10, 13], /Log it on its day/],
] as const)('%s, not logged once or twice: the alarm says so', (method, line, days, says) => {
  const { logs } = pack(line, method, {});
  for (const day of days) {
    const later = range(line.length, day + 1).map((one) => logged(at(one), PILL));
    const usage = usageOf(method, { start: MONDAY - 28, logs: [...logs, ...later] });
    const { advice } = assessPills(usage, at(day, 9)).verdict;
    expect(inLines(advice)).toMatch(/emergency contraception/);
    expect(inLines(advice)).toMatch(says);
  }
});

test('the two days with condoms begin with a first mini-pill that she has yet to take', () => {
  const { verdict } = assessPills(usageOf('MINI_PILL', { start: MONDAY }), at(0, 20));
  expect(verdict.advice).toContain('Use condoms until 8:00 PM on Wed 4 Mar.');
});

test("after midnight last evening's mini-pill can still be taken in time", () => {
  const logs = [logged(at(0, 23.5), PILL)];
  const usage = usageOf('MINI_PILL', { start: MONDAY - 28, usualTime: 23.5, logs });
  expect(assessPills(usage, at(2, 1)).verdict).toMatchObject({
    protection: P,
    headline: "Take yesterday's pill",
    advice: expect.arrayContaining([expect.stringContaining('before 2:30 AM today')]),
  });
});

test.each([
  [
    'an evening pill after midnight counts for the evening',
    23,
    'Mon 23:00, Wed 0:30',
    'Wed 9:00',
    P,
    'Pill due today',
  ],
  [
    "two on one day make up for yesterday's",
    8,
    'Mon 8:00, Wed 9:00, Wed 9:06',
    'Wed 10:00',
    P,
    'Pill taken',
  ],
  [
    'a past day logged without a time counts for that day',
    20,
    'Mon 20:00, Tue, Wed',
    'Thu 10:00',
    P,
    'Pill due today',
  ],
  [
    'one missed, and the next taken in the last of its 24 hours',
    20,
    'Mon 20:00, Thu 19:30',
    'Thu 21:00',
    P,
    'Take your pill now',
  ],
  [
    "yesterday's in the afternoon and today's in the evening, twice in a week: none is missed",
    20,
    'Mon 20:00, Wed 16:00, Wed 20:30, Fri 16:00, Fri 20:30',
    'Fri 21:00',
    P,
    'Pill taken',
  ],
  [
    'one missed, then one a day shortly before its time: no later one is owed',
    20,
    'Mon 20:00, Wed 19:30, Thu 19:30',
    'Thu 21:00',
    P,
    'Pill taken',
  ],
  [
    'two missed, the next one just in time, then one a day',
    20,
    'Mon 20:00, Thu 19:30, Fri 19:30',
    'Fri 21:00',
    P,
    'Pill taken',
  ],
  ["yesterday's, still in time", 20, 'Mon 20:00', 'Wed 9:00', P, "Take yesterday's pill"],
  [
    "yesterday's, taken in the afternoon: today's is still due",
    20,
    'Mon 20:00, Wed 17:00',
    'Wed 18:00',
    P,
    'Pill due today',
  ],
])('%s', (_, usualTime, pills, now, protection, headline) => {
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, usualTime, logs: loggedAt(pills, PILL) });
  expect(assessPills(usage, timeOf(now)).verdict).toMatchObject({ protection, headline });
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

/** Two pills were missed. Since then she has taken one an evening, but the last one only this morning. */
test.each([
  ['before', [], '4 to go'],
  ['after', [20], '3 to go'],
])("the days to go %s tonight's pill", (_, tonight, toGo) => {
  const times = [at(0, 20), at(3, 20), at(4, 20), at(5, 20), at(7, 9)];
  const logs = [...times, ...tonight.map((hour) => at(7, hour))].map((one) => logged(one, PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, usualTime: 20, logs });
  expect(inLines(assessPills(usage, at(7, 21)).verdict.advice)).toContain(toGo);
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
  const { headline, advice } = assessPills(usage, at(21, 9)).verdict;
  expect(headline).toBe('Placebo taken, 1 of 7');
  // Her pattern is called "28 days without break", so that must not sound like a mini-pill.
  expect(inLines(advice)).toMatch(/is logged.*mini-pill\? Most of those have no placebo pills/s);
});

test.each([
  ['takes her last pill three days late', [20, 21, 22], 30, P],
  ['is a day behind, and forgets some placebo pills', [10, 24, 26, 28], 32, P],
  ['has taken none for two days', [28, 29], 31, N],
])('a placebo pill when the next pack is due: she %s', (_, missed, today, ifNotTold) => {
  const days = range(0, today + 1).filter((day) => !missed.includes(day));
  const protectionIf = (isPlacebo: boolean) => {
    const logs = days.map((day) =>
      logged(at(day), PILL, { isPlacebo: isPlacebo && day >= 28 && day < today }),
    );
    const usage = usageOf('THE_PILL', { start: MONDAY, pattern: DAYS_28_PLACEBO_7, logs });
    return assessPills(usage, at(today, 9)).verdict.protection;
  };
  expect([false, true].map(protectionIf)).toEqual([ifNotTold, N]);
});

test.each([
  ['all', []],
  ['all but one', [24]],
])('%s placebo pills logged after midnight leave the next pack its first pill', (_, missed) => {
  const days = range(0, 28).filter((day) => !missed.includes(day));
  const logs = days.map((day) => logged(at(day + 1, 0.25), PILL));
  const settings = { start: MONDAY, pattern: DAYS_28_PLACEBO_7, usualTime: 23 };
  const usage = usageOf('THE_PILL', { ...settings, logs });
  expect(assessPills(usage, at(28, 23.5)).verdict.headline).toBe('Start your new pack');
});

test('who takes her pill in the morning, not in the evening, may begin a pack a day late', () => {
  const logs = range(0, 21).map((day) => logged(at(day), PILL));
  const first = logged(at(29), PILL, { isNewPack: true });
  const usage = usageOf('THE_PILL', { start: MONDAY, usualTime: 21, logs: [...logs, first] });
  expect(assessPills(usage, at(29, 22)).verdict.headline).toBe('Pill taken');
});

/** She has missed a pill, so her last placebo pill comes when the next pack is due. */
test.each([
  ['in time', [10], at(28, 20), 'Placebo taken, 7 of 7'],
  ['logged the next morning', [10, 28], at(29, 9), 'New pack today'],
  ['a day later', [10, 28], at(29, 20), 'Placebo taken, 8 of 8'],
])('a placebo pill that she takes a day behind, %s', (_, missed, placeboAt, headline) => {
  const days = range(0, 28).filter((day) => !missed.includes(day));
  const logs = [
    ...days.map((day) => logged(at(day, 20), PILL)),
    logged(placeboAt, PILL, { isPlacebo: true }),
  ];
  const settings = { start: MONDAY, usualTime: 20, pattern: DAYS_28_PLACEBO_7, logs };
  const { verdict } = assessPills(usageOf('THE_PILL', settings), placeboAt + 1);
  expect(verdict.headline).toBe(headline);
});

test('a pill vomited within three hours has to be taken again', () => {
  const sick = logged(at(0, 10), 'ACTIVITY_LOG_VOMITED');
  const usage = usageOf('THE_PILL', { start: MONDAY - 8, logs: [logged(at(0), PILL), sick] });
  expect(assessPills(usage, at(0, 10)).verdict.headline).toBe('Take your pill now');
  const again = { ...usage, logs: [...usage.logs, logged(at(0, 11), PILL)] };
  expect(assessPills(again, at(0, 12)).verdict.headline).toBe('Pill taken');
});

/** Every pill is taken at 8 AM, from Monday on. */
test.each<[string, 'THE_PILL' | 'MINI_PILL', string, number, string]>([
  ['once, long after the pill', 'THE_PILL', 'Mon 15:00', 2, P],
  ['for a day and a half', 'THE_PILL', 'Mon 15:00, Tue 15:00, Wed 3:00', 3, P],
  ['for 48 hours', 'THE_PILL', 'Mon 15:00, Tue 15:00, Wed 15:00', 3, N],
  ['on three evenings', 'THE_PILL', 'Mon 22:00, Tue 20:00, Wed 18:00', 4, N],
  ['on two days, logged without times', 'THE_PILL', 'Mon, Tue', 4, P],
  ['on three days, logged without times', 'THE_PILL', 'Mon, Tue, Wed', 4, N],
  ['for 48 hours, six pills after it stopped', 'THE_PILL', 'Mon 15:00, Tue 15:00, Wed 15:00', 9, N],
  [
    'for 48 hours, seven pills after it stopped',
    'THE_PILL',
    'Mon 15:00, Tue 15:00, Wed 15:00',
    10,
    P,
  ],
  ['twice, four days apart', 'THE_PILL', 'Mon 15:00, Fri 15:00', 6, P],
  ['four hours after it', 'MINI_PILL', 'Mon 12:00', 1, P],
  ['for 48 hours', 'MINI_PILL', 'Mon 15:00, Tue 15:00, Wed 15:00', 4, N],
  ['for 50 hours, 47 after it stopped', 'MINI_PILL', 'Mon 15:00, Tue 15:00, Wed 17:00', 5, N],
  ['for 48 hours, two days after it stopped', 'MINI_PILL', 'Mon 15:00, Tue 15:00, Wed 15:00', 5, P],
])('sick %s, on %s: %s, after %i pills', (_, method, times, pills, protection) => {
  const usage = pack('t'.repeat(pills), method, {});
  const logs = [...usage.logs, ...loggedAt(times, SICK)];
  expect(assessPills({ ...usage, logs }, at(pills - 1, 16)).verdict.protection).toBe(protection);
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

test('after a vomited mini-pill without a second one, the two days begin with the next', () => {
  const { logs } = pack('tt', 'MINI_PILL', {});
  const usage = usageOf('MINI_PILL', {
    start: MONDAY - 28,
    logs: [...logs, logged(at(0, 9), SICK)],
  });
  expect(assessPills(usage, at(1, 10)).verdict.advice).toContain(
    'Use condoms until 8:00 AM on Thu 5 Mar.',
  );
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
  // A second pill that day was not missed before the first one.
  const twice = { ...usage, logs: [...logs, logged(at(30, 8.5), PILL)] };
  expect(assessPills(twice, at(30, 9)).verdict.protection).toBe(P);
});

/** She begins the new pack 47 hours late, and takes the next pill after this many hours. */
test.each([
  ['47 hours', 47, P],
  ['49 hours', 49, N],
])('a pack begun two days late, and the next pill after %s', (_, hours, protection) => {
  const second = at(30, 7) + hours;
  const { logs } = pack(FULL_PACK, 'THE_PILL', {});
  const pills = Array.from({ length: 7 }, (_unused, index) => logged(at(32 + index), PILL));
  const usage = usageOf('THE_PILL', {
    start: MONDAY - 28,
    logs: [...logs, logged(at(30, 7), PILL, { isNewPack: true }), logged(second, PILL), ...pills],
  });
  const protectionOn = (day: number) => assessPills(usage, at(day, 9)).verdict.protection;
  expect([32, 36, 38].map(protectionOn)).toEqual([protection, protection, P]);
});

test('after missed pills, those taken through the break restore the protection', () => {
  const usage = pack(`${'t'.repeat(18)}--${'t'.repeat(8)}`, 'THE_PILL', {});
  const verdicts = [25, 26].map((day) => assessPills(usage, at(day, 9)).verdict);
  expect(verdicts.map(({ protection }) => protection)).toEqual([N, P]);
  // Each pill may come an hour early.
  const early = { ...usage, logs: usage.logs.map((log) => ({ ...log, at: log.at - 1 })) };
  expect(assessPills(early, at(26, 9)).verdict.protection).toBe(P);
});

test.each([
  ['an hour before', 22, [], 'Pill taken', 'Next: 11:00 PM today'],
  ['at its time', 23, [], 'Take your pill now', 'Deadline: 2:00 AM tomorrow'],
  ['once taken', 23.5, [23], 'Pill taken', 'Next: 11:00 PM tomorrow'],
])("a mini-pill that is due before midnight, on tomorrow's day: %s", (_, hour, taken, ...lines) => {
  const times = [at(0, 0.5), at(1, 0.5), at(2, 0.5), at(2, 23), ...taken.map((one) => at(3, one))];
  const usage = usageOf('MINI_PILL', {
    start: MONDAY - 28,
    usualTime: 0.5,
    logs: times.map((time) => logged(time, PILL)),
  });
  const { headline, note, protection } = assessPills(usage, at(3, hour)).verdict;
  expect([protection, headline, note]).toEqual([P, ...lines]);
});

test('two missed pills count from the last one, also if she takes it long before her usual time', () => {
  const logs = [0, 1, 2].map((day) => logged(at(day, 8), PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY - 7, usualTime: 21, logs });
  const protectionAt = (hour: number) => assessPills(usage, at(5, hour)).verdict.protection;
  expect([protectionAt(10), protectionAt(12)]).toEqual([A, N]);
});

test('a vomited first pill still starts its pack', () => {
  const logs = [logged(at(0), PILL, { isNewPack: true }), logged(at(0, 9), SICK)];
  const usage = usageOf('THE_PILL', { start: MONDAY - 24, logs });
  expect(assessPills(usage, at(0, 10)).days.at(-1)?.progress?.days).toBe(1);
});

test.each([
  ['the first in the evening, and six', 8, [23, 32, 56, 80, 104, 128, 152], 153, P, /up to date/],
  [
    'two forgotten after the break, and one made up today',
    21,
    [21, 69, 70, 129],
    132,
    N,
    /: 7 to go/,
  ],
])('how many pills are to go: %s', (_, usualTime, hours, now, protection, advice) => {
  const logs = hours.map((hour) => logged(at(0, hour), PILL));
  const start = usualTime === 8 ? MONDAY : MONDAY - 28;
  const usage = usageOf('THE_PILL', { ...MID_CYCLE, start, usualTime, logs });
  const { verdict } = assessPills(usage, at(0, now));
  expect(verdict.protection).toBe(protection);
  expect(inLines(verdict.advice)).toMatch(advice);
});

test('a pill vomited on the day of the set-up is to be taken again', () => {
  const logs = [logged(at(0), PILL), logged(at(0, 9), SICK)];
  const usage = usageOf('THE_PILL', { at: at(0, 10), start: MONDAY - 14, logs });
  expect(assessPills(usage, at(0, 11)).verdict.headline).toBe('Take your pill now');
});

test.each([
  ['nothing is known about before', {}, A],
  ['from condoms, periods not tracked', { earlier: { isKnown: true } }, A],
  ['from condoms, last period months ago', { ...MID_CYCLE, periodStarts: [MONDAY - 70] }, A],
  ['from condoms in mid-cycle', MID_CYCLE, N],
  ['from condoms when a period is due', { ...MID_CYCLE, periodStarts: [MONDAY - 28] }, A],
  ['from condoms on day 5 of her period', { ...MID_CYCLE, periodStarts: [MONDAY - 4] }, P],
])('a pack that starts on the day of the set-up: %s', (_, history, protection) => {
  const logs = [logged(at(0), PILL, { isNewPack: true })];
  for (const method of ['THE_PILL', 'MINI_PILL'] as const) {
    const { verdict } = assessPills(usageOf(method, { start: MONDAY, logs, ...history }), at(0, 9));
    expect(verdict.protection).toBe(protection);
    expect(/within 5 days/.test(inLines(verdict.advice))).toBe(protection === A);
  }
});

test.each<[string, string, RegExp, RegExp]>([
  ['a pill is late', 'ttt', /before 8:00 AM on Sat 7 Mar/, /emergency|mini-pill/],
  ['one is missed', 'ttt-', /^Take your pill now.*before 8:00 AM tomorrow/s, /emergency|mini-pill/],
  ['pills go on after two missed', 'ttt--t', /emergency contraception/, /stay protected/],
  ['the new pack is a day late', `${FULL_PACK}-`, /^Start your new pack/, /missed/],
  ['the new pack began a day late', `${FULL_PACK}-N`, /^Take your pill now/, /yesterday/],
  ['the new pack began two days late', `${FULL_PACK}--N`, /break.*too long.*emergency/s, /missed/],
  [
    'three pills early in a pack are missed',
    `${FULL_PACK}Nt-t-t-t`,
    /slips.*add up.*emergency/s,
    /break/,
  ],
])('the advice when %s', (_, line, says, omits) => {
  const advice = inLines(verdictAfter(pack(line, 'THE_PILL', {}), line).advice);
  expect(advice).toMatch(says);
  expect(advice).not.toMatch(omits);
});

test('a pack without a break may hold mini-pills, so a late pill mentions them', () => {
  const usage = pack('ttt', 'THE_PILL', { pattern: DAYS_28_PLACEBO_7 });
  expect(inLines(verdictAfter(usage, 'ttt').advice)).toMatch(/On a mini-pill, use condoms/);
});

test('two evening pills missed: the next morning she takes only the last one', () => {
  const logs = Array.from({ length: 8 }, (_, day) => logged(at(day, 21), PILL));
  const usage = usageOf('THE_PILL', { start: MONDAY, usualTime: 21, logs });
  expect(inLines(assessPills(usage, at(10, 9)).verdict.advice)).toMatch(
    /only the last one you missed\.\nTake today's at your usual time/,
  );
});

test('a missed pill can be told from the taken ones in the week, also while she is protected', () => {
  const assessment = assessPills(pack('tttttttttt-t', 'THE_PILL', {}), at(11, 9));
  const fillOn = (day: number) =>
    markMethodDay('THE_PILL', assessment, MONDAY + day, MONDAY + 11)?.fill;
  expect(assessment.verdict.protection).toBe(P);
  expect(fillOn(10)).not.toBe(fillOn(9));
});

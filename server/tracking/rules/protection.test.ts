import { range } from '#/utils/lists';
import { emergencyPillsOf } from './emergency';
import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import { medicineNamesIn } from './medicines';
import { type MethodKey, PATTERNS } from './methods';
import { assessProtection, toProtectionStatus } from './protection';
import { earlierOf } from './starts';
import { inLines, type MethodLog } from './usage';

/** The new method starts on the second day of a period. */
const WITH_PERIOD = { start: MONDAY + 1, periodStarts: [MONDAY - 1] };

const RING_IN = 'ACTIVITY_LOG_RING_INSERTED';
const RING_OUT = 'ACTIVITY_LOG_RING_REMOVED';
const REMOVED_IUD = { logs: [logged(at(0, 10), 'ACTIVITY_LOG_IUD_REMOVED')] };

test.each<[MethodKey, string, number, string]>([
  ['IMPLANT', 'Carbamazepine', 0, 'PROTECTION_AFFECTED'],
  ['IMPLANT', ' st john’s WORT', 0, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Carbamazepine', 28, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Carbamazepine', 290, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Aprepitant', 28, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Aprepitant', 29, 'PROTECTED'],
  ['IMPLANT', 'Tirzepatide', 0, 'PROTECTED'],
  ['IMPLANT', 'Tegretol', 0, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Nurofen', 0, 'PROTECTED'],
  ['IMPLANT', 'Calmadorm', 28, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Calmadorm', 29, 'PROTECTED'],
  ['IMPLANT', 'Amoxicillin', 0, 'PROTECTED'],
  ['INJECTION', 'Carbamazepine', 0, 'PROTECTED'],
  ['IUD', 'Carbamazepine', 0, 'PROTECTED'],
])('%s with %s, %i days after the last dose', (method, name, days, protection) => {
  const usage = usageOf(method, { start: MONDAY - 30 });
  const { verdict } = assessProtection(usage, [{ at: at(0), name }], at(days, 9));
  expect(verdict.protection).toBe(protection);
});

/** She goes on with her pills all the time. After one with ulipristal, they count from the fifth day on. */
test.each<[MethodKey, boolean | undefined, number, string]>([
  ['THE_PILL', true, 10, 'NOT_PROTECTED'],
  ['THE_PILL', true, 11, 'PROTECTED'],
  ['THE_PILL', undefined, 10, 'NOT_PROTECTED'],
  ['THE_PILL', false, 7, 'PROTECTION_AFFECTED'],
  ['THE_PILL', false, 8, 'PROTECTED'],
  ['MINI_PILL', true, 6, 'NOT_PROTECTED'],
  ['MINI_PILL', true, 7, 'PROTECTED'],
  ['MINI_PILL', false, 2, 'PROTECTION_AFFECTED'],
  ['MINI_PILL', false, 3, 'PROTECTED'],
  ['INJECTION', undefined, 1, 'PROTECTED'],
])(
  '%s, ulipristal: %s, %i days after an emergency pill',
  (method, isUlipristal, days, protection) => {
    const pills = Array.from({ length: days + 1 }, (_, day) =>
      logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'),
    );
    const logs = [logged(at(0, 20), 'ACTIVITY_LOG_PLAN_B'), ...pills];
    const usage = usageOf(method, { start: MONDAY - 30, logs, isUlipristal });
    expect(assessProtection(usage, [], at(days, 9)).verdict.protection).toBe(protection);
  },
);

/** The pill, taken every day for months. */
test.each([
  ['Tirzepatide', 28, 'PROTECTION_AFFECTED', /Use condoms.*each higher one/s],
  ['Tirzepatide', 29, 'PROTECTED', /^((?!tirzepatide).)*$/is],
  ['Carbamazepine', 40, 'PROTECTION_AFFECTED', /Still taking Carbamazepine\? Log it/],
  ['Tegretol 200 mg', 3, 'PROTECTION_AFFECTED', /Use condoms: Tegretol 200 mg makes/],
  ['Calmadorm 5 mg', 3, 'PROTECTION_AFFECTED', /can't judge whether "Calmadorm 5 mg".*Ask a/],
  ['Ibuprofen', 3, 'PROTECTED', /^((?!judge).)*$/s],
])('the pill with %s, %i days after it was logged', (name, days, protection, advice) => {
  const usage = usageOf('THE_PILL', {
    at: at(days, 7),
    pattern: PATTERNS.DAYS_21,
    start: MONDAY - 28,
  });
  const { verdict } = assessProtection(usage, [{ at: at(0), name }], at(days, 7.5));
  expect(verdict.protection).toBe(protection);
  expect(inLines(verdict.advice)).toMatch(advice);
});

/** The implant, and what she typed in one line. */
test.each([
  ['Ibuprofen, Tegretol', 'Protection Affected', /^Use condoms: Tegretol/],
  ['nurofen and st johns wort', 'Protection Affected', /^Use condoms: st johns wort/],
  ['Ibuprofen Tegretol', 'Protection Affected', /^Use condoms/],
  ['Panadol; Calmadorm', 'Protection Unclear', /^We can't judge whether "Calmadorm" makes/],
  ['Tegretol + Calmadorm', 'Protection Affected', /^Use condoms: Tegretol.*whether "Calmadorm"/s],
  ['Panadol, Zyrtec', 'Protected', /^((?!condoms|judge).)*$/s],
])('%s: %s', (line, label, advice) => {
  const taken = medicineNamesIn(line).map((name) => ({ at: at(0), name }));
  const { verdict } = assessProtection(usageOf('IMPLANT', { start: MONDAY - 30 }), taken, at(1));
  const { status, message } = toProtectionStatus(verdict, 'IMPLANT');
  expect(status?.label).toBe(label);
  expect(message?.message).toMatch(advice);
});

/** Hormones begin on day 0, within a period, so that they would protect at once. */
test.each<[MethodKey, number, number, string]>([
  ['THE_PILL', -1, 0, 'NOT_PROTECTED'],
  ['THE_PILL', -1, 9, 'NOT_PROTECTED'],
  ['THE_PILL', -1, 10, 'PROTECTED'],
  ['THE_PILL', -5, 0, 'NOT_PROTECTED'],
  ['MINI_PILL', -1, 5, 'NOT_PROTECTED'],
  ['MINI_PILL', -1, 6, 'PROTECTED'],
  ['IMPLANT', -5, 7, 'PROTECTION_AFFECTED'],
  ['THE_PILL', -6, 0, 'PROTECTED'],
  ['IMPLANT', 1, 2, 'PROTECTED'],
])('%s with an emergency pill on day %i, on day %i', (method, takenOn, day, protection) => {
  const code = method === 'IMPLANT' ? 'ACTIVITY_LOG_NEW_IMPLANT' : 'ACTIVITY_LOG_PILL_TAKEN';
  const doses = method === 'IMPLANT' ? 1 : day + 1;
  const usage = usageOf(method, {
    periodStarts: [MONDAY - 2],
    emergencyPills: [at(takenOn)],
    logs: Array.from({ length: doses }, (_, index) => logged(at(index), code)),
  });
  expect(assessProtection(usage, [], at(day, 9)).verdict.protection).toBe(protection);
});

/** She takes it on day 0, after months on the method, and looks in the morning. */
test.each<[MethodKey, boolean | undefined, number, string, RegExp]>([
  ['THE_PILL', true, 1, 'Wait with your pill', /^Take no pill before Sat 7 Mar.*Log it again/s],
  [
    'THE_PILL',
    undefined,
    4,
    'Wait with your pill',
    /before Sat 7 Mar.*package.*pharmacist.*Log it again/s,
  ],
  ['THE_PILL', true, 5, 'Start your next pack', /^((?!you missed).)*$/s],
  ['THE_PILL', false, 0, "Taken today's pill?", /Use condoms until Mon 9 Mar((?!ulipristal).)*$/s],
  [
    'THE_PATCH',
    true,
    4,
    'Wait with your patch',
    /^Is your patch on\? Take it off now.\nWear no patch before Sat 7/,
  ],
  ['THE_PATCH', true, 5, 'Put on a new patch', /until you have worn it for 7 days/],
  [
    'THE_RING',
    true,
    4,
    'Wait with your ring',
    /^Is your ring in\? Take it out now.\nWear no ring before Sat 7/,
  ],
  ['THE_RING', true, 5, 'Put in a new ring', /until you have worn it for 7 days/],
])(
  '%s, ulipristal: %s, %i days after an emergency pill: "%s"',
  (method, isUlipristal, day, headline, advice) => {
    const emergencyPills = [at(0, 9)];
    const usage = usageOf(method, {
      at: at(0, 8.5),
      start: MONDAY - 17,
      emergencyPills,
      isUlipristal,
    });
    const { days, verdict } = assessProtection(usage, [], at(day, 10));
    expect(verdict.headline).toBe(headline);
    expect(inLines(verdict.advice)).toMatch(advice);
    expect(days.filter(({ mark }) => mark === 'MISSED')).toEqual([]);
  },
);

/** She missed her pills on the first days, takes one on each day since, and levonorgestrel on day 10 at 8 PM. */
test.each<[MethodKey, number[], number, RegExp]>([
  [
    'THE_PILL',
    [8, 9],
    10,
    /^Use condoms until you have taken your pill on 7 days in a row: 6 to go\.$/,
  ],
  ['THE_PILL', [8, 9], 15, /^Use condoms until .* 7 days in a row: 1 to go\.$/],
  [
    'THE_PILL',
    [6, 7],
    10,
    /^Use condoms until Thu 19 Mar: you took an emergency pill on Thu 12 Mar\.$/,
  ],
  ['THE_PILL', [6, 7, 12, 13], 14, /^Use condoms until .* 7 days in a row: 6 to go\.$/],
  ['MINI_PILL', [9], 10, /^Use condoms until 8:00 AM on Sat 14 Mar\.$/],
])(
  '%s, missed on days %j: on day %i one text tells until when she needs condoms',
  (method, missed, day, text) => {
    const pills = Array.from({ length: day + 1 }, (_, index) => index)
      .filter((index) => !missed.includes(index))
      .map((index) => logged(at(index), 'ACTIVITY_LOG_PILL_TAKEN'));
    const usage = usageOf(method, {
      start: MONDAY,
      logs: [...pills, logged(at(10, 20), 'ACTIVITY_LOG_PLAN_B')],
      isUlipristal: false,
    });
    const { advice } = assessProtection(usage, [], at(day, 21)).verdict;
    expect(advice.filter((step) => /^Use condoms|reasons/.test(step))).toEqual([
      expect.stringMatching(text),
    ]);
  },
);

test('a pill taken while she should wait may have undone the emergency pill', () => {
  const askedOn = (day: number) => {
    const logs = [
      logged(at(0), 'ACTIVITY_LOG_PILL_TAKEN'),
      logged(at(0, 18), 'ACTIVITY_LOG_PLAN_B'),
      logged(at(1), 'ACTIVITY_LOG_PILL_TAKEN'),
    ];
    const usage = usageOf('THE_PILL', { start: MONDAY - 7, logs, isUlipristal: true });
    const { advice } = assessProtection(usage, [], at(day, 19)).verdict;
    return /whether you need another emergency pill/.test(inLines(advice));
  };
  expect([askedOn(0), askedOn(1)]).toEqual([false, true]);
});

/** With the ring in, she takes one with ulipristal on day 0 at 9 AM. What she logs then, and reads on day 2. */
test.each([
  ['it is out', [logged(at(0, 10), RING_OUT)], /^Wear no ring before Sat 7/],
  ['it is in again', [logged(at(0, 10), RING_OUT), logged(at(1), RING_IN)], /^Is your ring in\?/],
])('the wait with a ring: %s', (_, logs, advice) => {
  const usage = usageOf('THE_RING', {
    start: MONDAY - 10,
    logs,
    emergencyPills: [at(0, 9)],
    isUlipristal: true,
  });
  expect(inLines(assessProtection(usage, [], at(2)).verdict.advice)).toMatch(advice);
});

/** She waits from day 3 to 7, and takes all other pills of her pack at 8 AM. It is 7 AM. */
test.each([
  ['the first day after the wait', 8, 'Use condoms', /^Go on with pill 9 of your pack: leave out/],
  ['the first day of the next pack', 28, 'New pack today', /^Take today's pill at 8:00 AM/],
])('a 28-day strip after ulipristal: %s', (_, day, headline, text) => {
  const taken = range(0, day).filter((one) => one < 3 || one > 7);
  const usage = usageOf('THE_PILL', {
    start: MONDAY,
    pattern: PATTERNS.DAYS_28_PLACEBO_7,
    logs: taken.map((one) => logged(at(one), 'ACTIVITY_LOG_PILL_TAKEN')),
    emergencyPills: [at(3)],
    isUlipristal: true,
  });
  const { verdict } = assessProtection(usage, [], at(day, 7));
  expect(verdict.headline).toBe(headline);
  expect(inLines(verdict.advice)).toMatch(text);
});

test('the reason for condoms after the wait also holds if she went on with her pill', () => {
  const usage = usageOf('THE_PILL', {
    start: MONDAY - 7,
    logs: range(0, 6).map((day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN')),
    emergencyPills: [at(0, 9)],
    isUlipristal: true,
  });
  expect(inLines(assessProtection(usage, [], at(5, 9)).verdict.advice)).toMatch(
    /pill couldn't protect you in the days after your emergency pill/,
  );
});

/**
 * Emergency pills in the order in which she logs them, each with its hour, from day 0 on. One that she logs again has
 * the same hour.
 */
test.each<[string, [hour: number, isUlipristal?: boolean][], (boolean | undefined)[]]>([
  ['she finds out which one it was', [[20], [20, false]], [false, false]],
  [
    'she pressed the wrong answer',
    [
      [8, true],
      [8, false],
    ],
    [false, false],
  ],
  [
    'another one the same evening',
    [
      [8, true],
      [21, false],
    ],
    [true, false],
  ],
  ['another one that she does not know', [[8, false], [32]], [false, undefined]],
])('two logs of emergency pills: %s', (_, logs, counted) => {
  const taken = logs.map(([hour, isUlipristal]) => ({ at: at(0, hour), isUlipristal }));
  expect(emergencyPillsOf(taken, []).map(({ isUlipristal }) => isUlipristal)).toEqual(counted);
});

/** Each is taken on its day at 8 AM, and she is sick an hour after the first one. */
test.each<[string, number[], boolean[]]>([
  ['no other one', [0], [true]],
  ['another one the next day', [0, 1], [false, false]],
  ['one the day before', [0, -1], [true, false]],
])('a vomited emergency pill, and %s', (_, days, lost) => {
  const taken = days.map((day) => ({ at: at(day) }));
  expect(emergencyPillsOf(taken, [at(0, 9)]).map(({ isLost }) => isLost)).toEqual(lost);
});

test.each([
  [2, /since your emergency pill\?/],
  [6, /in the last 5 days\?/],
])('with an emergency pill %i days ago, asks about later sex only', (daysAgo, text) => {
  const usage = usageOf('THE_PATCH', {
    ...MID_CYCLE,
    logs: [logged(at(0), 'ACTIVITY_LOG_PATCH_APPLIED')],
    emergencyPills: [at(1 - daysAgo)],
  });
  expect(inLines(assessProtection(usage, [], at(1)).verdict.advice)).toMatch(text);
});

test.each<[MethodKey, number, boolean, number[]?, number[]?]>([
  ['MINI_PILL', 20, false],
  ['MINI_PILL', 21, true],
  ['CONDOMS', 27, true],
  ['CONDOMS', 28, false],
  ['CONDOMS', 21, false, [10]],
  ['CONDOMS', 21, false, [0], [14]],
  ['CONDOMS', 21, true, [0], [4]],
])(
  '%s, %i days after an emergency pill: a pregnancy test is due: %s',
  (method, days, isDue, sexOn = [0], periods = []) => {
    const usage = usageOf(method, {
      start: MONDAY - 28,
      emergencyPills: [at(0, 15)],
      periodStarts: periods.map((day) => MONDAY + day),
      unprotectedSex: sexOn.map((day) => at(day)),
    });
    const { advice } = assessProtection(usage, [], at(days, 7)).verdict;
    expect(/pregnancy test now/.test(inLines(advice))).toBe(isDue);
  },
);

test('once she has stopped logging, an emergency pill repeats no advice', () => {
  const usage = usageOf('THE_PILL', {
    start: MONDAY,
    emergencyPills: [at(10)],
    isUlipristal: false,
  });
  const { advice } = assessProtection(usage, [], at(15)).verdict;
  expect(inLines(advice).match(/pregnancy test/g)).toHaveLength(1);
});

test('an emergency pill covers the sex since a mini-pill was due', () => {
  const usage = usageOf('MINI_PILL', { start: MONDAY - 28, emergencyPills: [at(0, 15)] });
  const advice = inLines(assessProtection(usage, [], at(0, 16)).verdict.advice);
  expect(advice).toMatch(/since your emergency pill\?/);
  expect(advice).not.toMatch(/since your pill was due\?/);
});

test('after two emergency pills only the later one gives the dates', () => {
  const emergencyPills = [at(-1), at(3)];
  const usage = usageOf('THE_RING', { start: MONDAY - 7, emergencyPills, isUlipristal: false });
  const advice = inLines(assessProtection(usage, [], at(5, 7)).verdict.advice);
  expect(advice.match(/you took an emergency pill/g)).toHaveLength(1);
});

test.each([
  ['THE_PILL', 'ACTIVITY_LOG_PILL_TAKEN'],
  ['MINI_PILL', 'ACTIVITY_LOG_PILL_TAKEN'],
  ['IMPLANT', 'ACTIVITY_LOG_REMOVED_IMPLANT'],
] as const)('%s: sex that she has logged is not asked about again', (method, last) => {
  const logs = [logged(at(10), last), logged(at(14), 'ACTIVITY_LOG_UNPROTECTED_SEX')];
  const { verdict } = assessProtection(usageOf(method, { start: MONDAY, logs }), [], at(15, 12));
  expect(inLines(verdict.advice).match(/about emergency contraception/g)).toHaveLength(1);
});

/** She takes one without ulipristal on day 0 at 8 PM, and is sick 90 minutes later. */
test.each<[string, Parameters<typeof usageOf>[1], string[]]>([
  ["with today's pill due", { start: MONDAY - 7 }, []],
  ['after missed pills', { logs: [logged(at(-4), 'ACTIVITY_LOG_PILL_TAKEN')] }, []],
  ['on a medicine that weakens it', { start: MONDAY - 7 }, ['Carbamazepine']],
])('a vomited emergency pill comes first %s', (_, more, medicines) => {
  const logs = [...(more?.logs ?? []), logged(at(0, 21.5), 'ACTIVITY_LOG_VOMITED')];
  const usage = usageOf('THE_PILL', {
    ...more,
    logs,
    emergencyPills: [at(0, 20)],
    isUlipristal: false,
  });
  const taken = medicines.map((name) => ({ at: at(0), name }));
  const { advice } = assessProtection(usage, taken, at(1, 9)).verdict;
  expect(advice[0]).toMatch(/sick within 3 hours of your emergency pill/);
});

/** She had sex without protection on day 0, and took an emergency pill at 8 PM. */
test.each([
  ['kept down', 23, [], false],
  ['vomited within 3 hours', 22.9, [], true],
  ['vomited, and taken again', 22.9, [at(1)], false],
])('an emergency pill that was %s', (_, sickAt, more, isDue) => {
  const logs = [
    logged(at(0), 'ACTIVITY_LOG_UNPROTECTED_SEX'),
    ...[at(0, 20), ...more].map((time) => logged(time, 'ACTIVITY_LOG_PLAN_B')),
    logged(at(0, sickAt), 'ACTIVITY_LOG_VOMITED'),
  ];
  const { verdict } = assessProtection(usageOf('THE_PILL', { logs }), [], at(1));
  const advice = inLines(verdict.advice);
  expect(verdict.protection).toBe('NOT_PROTECTED');
  expect(/^Ask a doctor or pharmacist today about emergency/.test(advice)).toBe(isDue);
  expect(/sick within 3 hours of your emergency pill/.test(advice)).toBe(isDue);
});

test.each<[MethodKey, string | undefined, string | undefined, boolean]>([
  ['CONDOMS', undefined, '87% effective in typical use', true],
  ['WITHDRAWAL', undefined, '80% effective in typical use', true],
  ['NONE', undefined, undefined, false],
])('%s has no daily protection status', (method, label, percent, hideLabel) => {
  const { verdict } = assessProtection(usageOf(method), [], at(0));
  expect(toProtectionStatus(verdict, method).status).toEqual({
    value: 'NONE',
    label,
    protectionPercentMessage: percent,
    hideLabel,
  });
});

test.each<[MethodLog['value'], number, string, string | undefined]>([
  ['ACTIVITY_LOG_UNPROTECTED_SEX', 5, 'You can still act', 'Ask a doctor or pharmacist today'],
  ['ACTIVITY_LOG_UNPROTECTED_SEX', 6, 'Protects when used', undefined],
  ['ACTIVITY_LOG_PLAN_B', 6, 'Protects when used', undefined],
  ['ACTIVITY_LOG_CONDOM_USED', 6, 'Protects when used', 'Condom Used: Mon 2 Mar'],
])('with condoms, %s %i days ago', (value, day, headline, note) => {
  const usage = usageOf('CONDOMS', { logs: [logged(at(0), value)] });
  expect(assessProtection(usage, [], at(day)).verdict).toMatchObject({ headline, note });
});

const TAKEN_SINCE = { emergencyPills: [at(0, 20)], isUlipristal: false };

/** Logged without a method on day 0, before she changes to this one. */
test.each<[string, MethodKey, Parameters<typeof usageOf>[1], number, boolean]>([
  ['the first day of hormones', 'THE_PILL', { start: MONDAY + 1 }, 1, true],
  ['the last day on which it can work', 'IMPLANT', WITH_PERIOD, 5, true],
  ['the day after', 'IMPLANT', WITH_PERIOD, 6, false],
  ['sex on the day of the start', 'IMPLANT', { ...WITH_PERIOD, start: MONDAY }, 2, true],
  ['an implant that protected her already', 'IMPLANT', { start: MONDAY - 60 }, 2, false],
  ['an emergency pill since then', 'THE_PILL', TAKEN_SINCE, 2, false],
  ['the same, logged by its day alone', 'NONE', { emergencyPills: [at(0, 0)] }, 2, false],
  ['an emergency pill of the day before', 'NONE', { emergencyPills: [at(-1, 0)] }, 2, true],
  ['a new copper IUD', 'IUD', { start: MONDAY + 1, isHormonal: false }, 2, false],
  ['a copper IUD that is not in place yet', 'IUD', { isHormonal: false }, 2, true],
  ['a change to condoms', 'CONDOMS', {}, 2, true],
])('emergency contraception after unprotected sex: %s', (_, method, scenario, day, isDue) => {
  const usage = usageOf(method, { at: at(1), unprotectedSex: [at(0)], ...scenario });
  const advice = inLines(assessProtection(usage, [], at(day)).verdict.advice);
  expect(
    /^(You need no .* Otherwise a|A)sk a doctor or pharmacist.*sex on Mon 2 Mar.*can work until/s.test(
      advice,
    ),
  ).toBe(isDue);
  expect(advice.match(/emergency contraception/g) ?? []).toHaveLength(isDue ? 1 : 0);
});

test('vomiting without a time may have cost a mini-pill', () => {
  const logs = [logged(at(0), 'ACTIVITY_LOG_PILL_TAKEN'), logged(at(0, 0), 'ACTIVITY_LOG_VOMITED')];
  const { verdict } = assessProtection(
    usageOf('MINI_PILL', { start: MONDAY - 30, logs }),
    [],
    at(1, 7),
  );
  expect(verdict.protection).toBe('PROTECTION_AFFECTED');
});

test.each([
  ['skip the break after two slips', [15, 18], 19, /Use condoms.*Skip the break/s],
  ['start the next pack on time', [], 24, /Use condoms.*no later than Mon 30 Mar/s],
])('after an emergency pill she is still told to %s', (_, missed: number[], day, advice) => {
  const pills = Array.from({ length: Math.min(day + 1, 21) }, (_unused, index) => index)
    .filter((index) => !missed.includes(index))
    .map((index) => logged(at(index), 'ACTIVITY_LOG_PILL_TAKEN'));
  const logs = [...pills, logged(at(day, 9), 'ACTIVITY_LOG_PLAN_B')];
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, logs, isUlipristal: false });
  expect(inLines(assessProtection(usage, [], at(day, 10)).verdict.advice)).toMatch(advice);
});

/** She took the last pill of her pack on day -1, and changes to another method on day 2 of the break. */
test.each<[MethodKey, number, string, RegExp]>([
  ['THE_PATCH', 2, 'PROTECTED', /by Mon 9 Mar/],
  ['THE_PATCH', 7, 'PROTECTED', /Start your new method today/],
  ['THE_PATCH', 8, 'NOT_PROTECTED', /Use condoms/],
  ['INJECTION', 7, 'PROTECTED', /Start your new method today/],
])('%s from the pill, not yet begun on day %i', (method, day, protection, advice) => {
  const pill = assessProtection(usageOf('THE_PILL', { start: MONDAY - 21 }), [], at(2));
  const past = { method: 'THE_PILL' as const, isHormonal: true, until: MONDAY + 2 };
  const earlier = earlierOf([{ ...past, days: pill.days, doses: pill.doses }]);
  const { verdict } = assessProtection(usageOf(method, { at: at(2), earlier }), [], at(day));
  expect(verdict.protection).toBe(protection);
  expect(inLines(verdict.advice)).toMatch(advice);
});

/** The same, after two pills of that pack came a day late: they add up, so the break protects her no longer. */
test('a new method not yet begun, from a pill that no longer protected her', () => {
  const logs = Array.from({ length: 21 }, (_, day) =>
    logged([15, 18].includes(day) ? at(day - 20, 8.5) : at(day - 21), 'ACTIVITY_LOG_PILL_TAKEN'),
  );
  const pill = assessProtection(
    usageOf('THE_PILL', { at: at(-21, 0), start: MONDAY - 49, logs }),
    [],
    at(2),
  );
  const past = { method: 'THE_PILL' as const, isHormonal: true, until: MONDAY + 2 };
  const earlier = earlierOf([{ ...past, days: pill.days, doses: pill.doses }]);
  const { verdict } = assessProtection(usageOf('THE_PATCH', { at: at(2), earlier }), [], at(2));
  expect([pill.verdict.protection, verdict.protection]).toEqual([
    'PROTECTION_AFFECTED',
    'NOT_PROTECTED',
  ]);
});

/** A three-monthly injection from day -60 works until day 45. She changes on day 0. */
test.each<[string, MethodKey, number[], number, string, RegExp]>([
  ['nothing taken yet', 'MINI_PILL', [], 1, 'PROTECTED', /^Your last injection still protects/],
  ['the first pill', 'MINI_PILL', [0], 0, 'PROTECTED', /^Your last injection still protects/],
  ['a late pill', 'MINI_PILL', [0, 1, 2], 3, 'PROTECTED', /^Your last injection still protects/],
  ['no pill for weeks, on its last day', 'THE_PILL', [0], 45, 'PROTECTED', /until Thu 16 Apr/],
  ['no pill for weeks, the day after', 'THE_PILL', [0], 46, 'NOT_PROTECTED', /emergency/],
  ['condoms', 'CONDOMS', [], 3, 'NONE', /^Use a new condom/],
])('after an injection: %s (%s)', (_, method, pills, day, protection, advice) => {
  const injection = assessProtection(
    usageOf('INJECTION', { start: MONDAY - 60, months: 3 }),
    [],
    at(0),
  );
  const past = { method: 'INJECTION' as const, isHormonal: true, until: MONDAY };
  const usage = usageOf(method, {
    at: at(0, 7),
    earlier: earlierOf([{ ...past, ...injection }].map(({ verdict: _verdict, ...use }) => use)),
    logs: pills.map((one) => logged(at(one), 'ACTIVITY_LOG_PILL_TAKEN')),
    unprotectedSex: [at(Math.min(day, 45) - 1)],
  });
  const { verdict } = assessProtection(usage, [], at(day, 20));
  expect(verdict.protection).toBe(protection);
  expect(inLines(verdict.advice)).toMatch(advice);
});

test('an injection that is no dose protects nobody', () => {
  const injection = { from: MONDAY - 7, until: MONDAY + 90, isEntered: false };
  const { verdict } = assessProtection(usageOf('MINI_PILL', { earlier: { injection } }), [], at(0));
  expect(verdict).toMatchObject({ protection: 'PROTECTION_AFFECTED', note: 'Use condoms' });
});

/** She used the first method for months, stopped on day 0, and changed to the second one that day. */
test.each<[string, MethodKey, MethodKey, number, Parameters<typeof usageOf>[1], boolean]>([
  ['a hormonal IUD taken out', 'IUD', 'CONDOMS', 0, REMOVED_IUD, true],
  ['a hormonal IUD taken out', 'IUD', 'THE_PILL', 5, REMOVED_IUD, true],
  ['a hormonal IUD taken out', 'IUD', 'THE_PILL', 6, REMOVED_IUD, false],
  ['an IUD whose removal is not logged', 'IUD', 'CONDOMS', 0, {}, true],
  ['pills missed for days', 'THE_PILL', 'CONDOMS', 1, { at: at(-5) }, true],
  ['an implant taken out in time', 'IMPLANT', 'CONDOMS', 0, {}, false],
])('%s (%s), then %s, on day %i', (_, method, next, day, scenario, isAsked) => {
  const last = assessProtection(
    usageOf(method, { start: MONDAY - 60, ...scenario }),
    [],
    at(0, 12),
  );
  const { days, verdict } = last;
  const past = { method, isHormonal: true, until: MONDAY, days, advice: verdict.advice };
  const usage = usageOf(next, { at: at(0, 12), earlier: earlierOf([past]) });
  const advice = inLines(assessProtection(usage, [], at(day, 13)).verdict.advice);
  expect(/^Had sex without a condom .* emergency contraception/.test(advice)).toBe(isAsked);
});

/** She takes an emergency pill on day 0, and gets her next injection on the day after. */
test.each([
  ['had run out', -130, 'PROTECTION_AFFECTED'],
  ['still works', -60, 'PROTECTED'],
])('an emergency pill while the last injection %s', (_, start, protection) => {
  const logs = [logged(at(1), 'ACTIVITY_LOG_NEW_INJECTION', { months: 3 })];
  const first = { at: at(start), start: MONDAY + start, months: 3 };
  const usage = usageOf('INJECTION', { ...first, logs, emergencyPills: [at(0)] });
  expect(assessProtection(usage, [], at(10)).verdict.protection).toBe(protection);
});

test('after ulipristal, an emergency pill without it counts as hormones', () => {
  const taken = [
    { at: at(0), isUlipristal: true },
    { at: at(0, 20), isUlipristal: false },
  ];
  const usage = usageOf('THE_PILL', { start: MONDAY - 28 });
  const emergencyPills = emergencyPillsOf(taken, []);
  const { advice } = assessProtection({ ...usage, emergencyPills }, [], at(1)).verdict;
  expect(inLines(advice)).toMatch(/you have had some since then/);
});

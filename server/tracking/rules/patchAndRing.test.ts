import { markMethodDay } from './calendar';
import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import { PATTERNS, type Pattern } from './methods';
import { assessPatchOrRing } from './patchAndRing';
import { type Earlier, inLines, type Usage } from './usage';

const { WEEK_3_BREAK_0, WEEK_ONCE_BREAK_0, WEEK_ONCE_BREAK_1 } = PATTERNS;
const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

const CODES = {
  THE_PATCH: { on: 'ACTIVITY_LOG_PATCH_APPLIED', off: 'ACTIVITY_LOG_PATCH_OFF' },
  THE_RING: { on: 'ACTIVITY_LOG_RING_INSERTED', off: 'ACTIVITY_LOG_RING_REMOVED' },
} as const;

/**
 * Months of earlier use, then a new cycle on day 0. Each change is "day:what": "on", "off", "new" for the first one of
 * a cycle, "gone" for a new patch that came off, or "same" for one that she has put back on. A fraction
 * of a day gives the hours.
 */
function worn(method: keyof typeof CODES, changes: string, pattern?: Pattern) {
  const logs = changes.split(' ').map((change) => {
    const [day, what = ''] = change.split(':');
    const code = CODES[method][['off', 'gone'].includes(what) ? 'off' : 'on'];
    const isNewOne = { gone: true, same: false }[what];
    return logged(at(Number(day)), code, { isNewPack: what === 'new', isNewOne });
  });
  const start = MONDAY - (pattern ? pattern.active + pattern.off : 28);
  return usageOf(method, { start, logs, ...(pattern && { pattern }) });
}

const PATCHES = '0:on 7:on 14:on';

const protectionOn = (day: number, usage: Usage) =>
  assessPatchOrRing(usage, at(day, 9)).verdict.protection;

test.each<[string, string, number, string, string]>([
  ['three patches, one a week', PATCHES, 16, P, 'Patch on'],
  ['the patch-free week', PATCHES, 24, P, 'Patch-free week'],
  ['the day of the new patch', PATCHES, 28, P, 'New patch today'],
  ['a new cycle a day late', PATCHES, 29, A, 'Put on a new patch'],
  ['a new cycle two days late', PATCHES, 30, N, 'Put on a new patch'],
  ['the second patch a day late', '0:on', 8, A, 'Put on a new patch'],
  ['the second patch two days late', '0:on', 9, N, 'Put on a new patch'],
  ['it fell off yesterday', '0:on 3:off', 4, A, 'Put on a new patch'],
  ['it fell off and was replaced the next day', '0:on 3:off 4:on', 5, P, 'Patch on'],
  ['it was off for three days', '0:on 3:off 6:on', 7, N, 'Use condoms'],
  ['off for three days, then worn for seven', '0:on 1:off 4:on 7:on', 11, P, 'Patch on'],
  [
    'off for three days in the last week, break taken',
    `${PATCHES} 15:off 18:on 28:on`,
    30,
    N,
    'Use condoms',
  ],
  [
    'off for three days in the last week, break skipped',
    `${PATCHES} 15:off 18:on 21:on`,
    26,
    P,
    'Patch on',
  ],
  [
    'changed two hours late while protection builds up',
    '0:on 1:off 4:on 7.08:on',
    11,
    P,
    'Patch on',
  ],
  [
    'off for a day while it builds up: from the start',
    '0:on 1:off 4:on 6:off 7:on',
    11,
    N,
    'Use condoms',
  ],
  ['off again before protection was back', '0:on 1:off 4:on 10:off', 11.5, N, 'Put on a new patch'],
  ['the same, and on again a day later', '0:on 1:off 4:on 10:off 11.5:on', 12, N, 'Use condoms'],
  ['logged as off twice', '0:on 1:off 3:off', 4, N, 'Put on a new patch'],
  ['the same one put back on the evening before', '0:on 6.5:off 6.6:same', 7, P, 'New patch today'],
  ['the same, and never changed', '0:on 6.5:off 6.6:same', 9, N, 'Put on a new patch'],
  ['the same, and changed a day late', '0:on 6.5:off 6.6:same 8:on', 9, P, 'Patch on'],
  [
    'the same one put back when it is a day late',
    '0:on 7.9:off 8:same',
    8,
    A,
    'Put on a new patch',
  ],
  ['a new one, which came off and is back on', '0:on 7:on 7.1:gone 7.2:same', 8, P, 'Patch on'],
  ['a new one on the evening before', '0:on 6.5:off 6.6:on', 7, P, 'Patch on'],
  [
    'the same one put back on the day on which the break begins',
    `${PATCHES} 20.9:off 21:same`,
    21,
    P,
    'Take it off today',
  ],
])('the patch: %s', (_, changes, day, protection, headline) => {
  const { verdict } = assessPatchOrRing(worn('THE_PATCH', changes), at(day, 9));
  expect(verdict).toMatchObject({ protection, headline });
});

test.each([
  [true, P, 'Patch on'],
  [false, A, 'Put on a new patch'],
])(
  'a patch that went on after a removal, without a time; a new one: %s',
  (isNewOne, protection, headline) => {
    const { on, off } = CODES.THE_PATCH;
    const logs = [logged(at(0), on), logged(at(7, 0), on, { isNewOne }), logged(at(7, 20), off)];
    const { verdict } = assessPatchOrRing(
      usageOf('THE_PATCH', { start: MONDAY - 28, logs }),
      at(8),
    );
    expect(verdict).toMatchObject({ protection, headline });
  },
);

/** Her usual time is 8 PM. She logs each change a day later, for its day alone. */
test('two changes, each logged as a removal and a new patch', () => {
  const { on, off } = CODES.THE_PATCH;
  const changes = [7, 14].flatMap((day) => [
    logged(at(day, 0), off),
    logged(at(day, 0), on, { isNewOne: true }),
  ]);
  const logs = [logged(at(0, 20), on), ...changes];
  const usage = usageOf('THE_PATCH', { start: MONDAY - 28, usualTime: 20, logs });
  expect(protectionOn(15, usage)).toBe(P);
});

test('a patch put back on before the set-up changes none of the planned ones', () => {
  const { on, off } = CODES.THE_PATCH;
  const logs = [logged(at(13, 0), off), logged(at(13, 0), on, { isNewOne: false })];
  const usage = usageOf('THE_PATCH', { at: at(16, 9), start: MONDAY, logs });
  expect(assessPatchOrRing(usage, at(16, 10)).verdict.headline).toBe('Patch on');
});

test.each([6, 20])(
  'the patch: a new cycle in place of the break is due all day (%i:00)',
  (hour) => {
    const usage = worn('THE_PATCH', `${PATCHES} 15:off 18:on`);
    const { verdict, packDueOn, days } = assessPatchOrRing(usage, at(21, hour));
    expect(verdict).toMatchObject({ headline: 'Put on a new patch', isPending: true });
    // The patch of day 18 counts towards the seven days.
    expect(verdict.advice).toContain('Use condoms until 8:00 AM on Fri 27 Mar.');
    expect([packDueOn, days.at(-1)?.mark]).toEqual([MONDAY + 21, 'DUE']);
  },
);

test.each<[string, string, number, string, string]>([
  ['in its second week', '0:on', 10, P, 'Ring in'],
  ['the ring-free week', '0:on 21:off', 23, P, 'Ring-free week'],
  ['out since yesterday', '0:on 9:off', 10, A, 'Put your ring back in'],
  ['out for two days', '0:on 9:off', 11, N, 'Put your ring back in'],
  ['taken out a day and some hours early', '0:on 19.9:off', 23, P, 'Ring-free week'],
  ['left in four days longer, then seven days without', '0:on 25:off 32:on', 33, P, 'Ring in'],
  [
    'taken out a day early, and the next one put in a day late',
    '0:on 20:off 29:on',
    30,
    N,
    'Use condoms',
  ],
  [
    'out and back in on its last day: no new one',
    '0:on 20.2:off 20.3:on',
    21,
    P,
    'Take it out today',
  ],
])('the ring: %s', (_, changes, day, protection, headline) => {
  const { verdict } = assessPatchOrRing(worn('THE_RING', changes), at(day, 9));
  expect(verdict).toMatchObject({ protection, headline });
});

test.each<[string, keyof typeof CODES, string, number, string, string]>([
  ['a break of four days', 'THE_PATCH', `${PATCHES} 21:off`, 25, P, 'Patch-free week'],
  [
    'the next break, a day and some hours early',
    'THE_PATCH',
    `${PATCHES} 21:off 28:on 35:on 42:on 47.9:off`,
    51,
    P,
    'Patch-free week',
  ],
  ['back after four days', 'THE_PATCH', `${PATCHES} 21:off 25:on`, 26, P, 'Patch on'],
  ['back after seven', 'THE_PATCH', `${PATCHES} 21:off 28:on`, 29, P, 'Patch on'],
  ['nine days off', 'THE_PATCH', `${PATCHES} 21:off`, 30, N, 'Put on a new patch'],
  [
    'a break after two weeks',
    'THE_PATCH',
    '0:on 2:off 5:on 12:on 19:off',
    22,
    N,
    'Put on a new patch',
  ],
  ['a weekly change', 'THE_PATCH', `${PATCHES} 21:off 21.01:on 28:off 28.01:on`, 30, P, 'Patch on'],
  ['a break of four days', 'THE_RING', '0:on 21:off', 25, P, 'Ring-free week'],
  ['a new ring a day early', 'THE_RING', '0:on 20:on', 40, P, 'Ring in'],
  ['out and back in a day early', 'THE_RING', '0:on 20:off 20.1:on', 21, P, 'New ring today'],
  [
    'out and back in on day 15, and left in for 30 days',
    'THE_RING',
    '0:on 15:off 15.1:on',
    30,
    N,
    'Put in a new ring',
  ],
  ['a new one on day 15, 15 days later', 'THE_RING', '0:on 15:off 15.1:new', 30, P, 'Ring in'],
  ['left in for 26 days', 'THE_RING', '0:on', 26, P, 'New ring today'],
  ['left in for 29 days', 'THE_RING', '0:on', 29, A, 'Put in a new ring'],
  ['left in for 30 days', 'THE_RING', '0:on', 30, N, 'Put in a new ring'],
])('non-stop, %s (%s)', (_, method, changes, day, protection, headline) => {
  const pattern = method === 'THE_RING' ? WEEK_3_BREAK_0 : WEEK_ONCE_BREAK_0;
  const { verdict } = assessPatchOrRing(worn(method, changes, pattern), at(day, 9));
  expect(verdict).toMatchObject({ protection, headline });
});

test('past days keep their end-of-day status, and a change due today is pending', () => {
  const usage = worn('THE_PATCH', `${PATCHES} 29:on`);
  const marks = (now: number) =>
    assessPatchOrRing(usage, at(now, 7))
      .days.filter(({ day }) => day >= MONDAY + 20)
      .map(({ mark }) => mark);
  const week = Array.from({ length: 7 }, () => 'BREAK');
  expect(marks(28)).toEqual(['TAKEN', ...week, 'DUE']);
  expect(marks(29)).toEqual(['TAKEN', ...week, 'BREAK', 'MISSED']);
  expect(marks(30)).toEqual(['TAKEN', ...week, 'BREAK', 'NEW_PACK', 'TAKEN']);
});

test.each([
  ['replaced the next day', '0:on 3:off 4:on', P],
  ['replaced after three days', '0:on 3:off 6:on', A],
])('the day on which a patch fell off, once it is %s', (_, changes, protection) => {
  const { days } = assessPatchOrRing(worn('THE_PATCH', changes), at(7, 9));
  expect(days.find(({ day }) => day === MONDAY + 3)?.protection).toBe(protection);
});

test.each([
  ['before she has taken it off', PATCHES, 'Next break'],
  ['after that', `${PATCHES} 21:off`, 'Patch off'],
])('the first day of the break in the calendar, %s', (_, changes, label) => {
  const assessment = assessPatchOrRing(worn('THE_PATCH', changes), at(21, 10));
  const today = MONDAY + 21;
  expect(markMethodDay('THE_PATCH', assessment, today, today)?.label).toBe(label);
});

test('a ring that she logs in the evening after the set-up began then', () => {
  const logs = [logged(at(0, 21), CODES.THE_RING.on)];
  const usage = usageOf('THE_RING', { ...MID_CYCLE, at: at(0, 7), start: MONDAY, logs });
  expect([protectionOn(7, usage), protectionOn(8, usage)]).toEqual([N, P]);
});

test('a ring inserted today before the usual time counts as in', () => {
  const usage = usageOf('THE_RING', { at: at(0, 10), start: MONDAY, usualTime: 20 });
  expect(assessPatchOrRing(usage, at(0, 11)).verdict.headline).toBe('Ring in');
});

test.each([
  ['a first patch on the second day of her period', { periodStarts: [MONDAY - 1] }, 0, P],
  ['a first patch at another time, six days later', MID_CYCLE, 6, N],
  ['a patch with no known history', { start: MONDAY }, 0, A],
  ['a first patch at another time, seven days later', MID_CYCLE, 7, P],
])('%s', (_, settings, day, protection) => {
  const logs = [logged(at(0), CODES.THE_PATCH.on, { isNewPack: true })];
  expect(protectionOn(day, usageOf('THE_PATCH', { ...settings, logs }))).toBe(protection);
});

test.each<[string, keyof typeof CODES, string, number, string]>([
  ['40 hours out, a day in, 40 hours out', 'THE_RING', '0:on 8:off 9.7:on 10.7:off 12.4:on', 13, N],
  ['the same with the patch', 'THE_PATCH', '0:on 1:off 2.7:on 3.7:off 5.4:on', 6, N],
  ['out again a day after a slip', 'THE_RING', '0:on 8:off 9.7:on 10.7:off', 11, N],
  ['two slips over a week apart', 'THE_RING', '0:on 2:off 3.7:on 12:off 13.7:on', 14, P],
  ['out for two hours, twice', 'THE_RING', '0:on 8:off 8.08:on 9:off 9.08:on', 10, P],
  ['a slip in week 3, new ring on time', 'THE_RING', '0:on 17:off 18.7:on 21:off 28.3:on', 29, P],
  ['a slip in week 3, new ring a day late', 'THE_RING', '0:on 17:off 18.7:on 21:off 29:on', 30, N],
  [
    'slips on both sides of the break',
    'THE_RING',
    '0:on 17:off 18:on 21:off 28:on 30:off 31:on',
    32,
    N,
  ],
  ['a late change, then off for a day', 'THE_PATCH', '0:on 8.5:on 10:off 11:on', 12, N],
  ['in for 28 days, then a week without', 'THE_RING', '0:on 28:off 35:on', 36, P],
  ['in for 29 days, and just taken out', 'THE_RING', '0:on 29:off', 29, A],
  ['in for 30 days, then a week without', 'THE_RING', '0:on 30:off', 33, N],
  ['changed, and logged as on, then off', 'THE_PATCH', '0:on 7:on 7.01:off', 10, P],
  ['changed, and off twelve hours later', 'THE_PATCH', '0:on 7:on 7.5:off', 10, N],
  [
    'changed twice, each time logged as on, then off',
    'THE_PATCH',
    '0:on 7:on 7.01:off 14:on 14.01:off',
    17,
    P,
  ],
  [
    'put on after the break, and fallen off at noon',
    'THE_PATCH',
    '0:on 21:off 28:on 28.2:off',
    31,
    N,
  ],
  ['changed, and fallen off at noon', 'THE_PATCH', '0:on 7:off 7.01:on 7.2:off', 10, N],
  ['a new ring, logged as in, then out', 'THE_RING', '0:on 28:on 28.01:off', 31, P],
  ['the third patch left on through the break', 'THE_PATCH', '0:on 7:on 14:on 27:off 28:on', 29, P],
])('%s', (_, method, line, day, protection) => {
  const { verdict } = assessPatchOrRing(worn(method, line), at(day, 9));
  expect(verdict.protection).toBe(protection);
  expect(inLines(verdict.advice).includes('emergency contraception')).toBe(protection === N);
});

/** On the day of a change, at 8 AM, she logs a removal and tells which one it was. */
test.each<[string, keyof typeof CODES, boolean, number, number, string]>([
  ['the new one, without a time', 'THE_PATCH', true, 0, 1, A],
  ['the same, two days later', 'THE_PATCH', true, 0, 2, N],
  ['the new one, an hour later', 'THE_PATCH', true, 9, 2, N],
  ['the new one, with an earlier time', 'THE_PATCH', true, 7, 2, N],
  ['the old one, without a time', 'THE_PATCH', false, 0, 3, P],
  ['the old one, hours later', 'THE_PATCH', false, 20, 3, P],
  ['the new one', 'THE_RING', true, 0, 2, N],
  ['the old one', 'THE_RING', false, 0, 3, P],
])('a removal of %s (%s)', (_, method, isNewOne, hour, daysLater, protection) => {
  const changedOn = method === 'THE_RING' ? 28 : 7;
  const usage = worn(method, `0:on ${changedOn}:on`);
  usage.logs.push(logged(at(changedOn, hour), CODES[method].off, { isNewOne }));
  usage.logs.sort((one, other) => one.at - other.at);
  expect(protectionOn(changedOn + daysLater, usage)).toBe(protection);
});

test.each<[string, string, number, string]>([
  ['off for three days', '0:on 1:off 4:on', 5, 'without a working patch for too long'],
  ['off for a day, twice', '0:on 1:off 2:on 4:off 5:on', 6, 'two slips close together'],
  ['changed late, then off for a day', '0:on 8.5:on 10:off 11:on', 12, 'two slips close together'],
  ['off for a day while it builds up', '0:on 1:off 4:on 6:off 7:on', 8, 'before your protection'],
  [
    'the break taken while it builds up',
    `${PATCHES} 15:off 18:on 28:on`,
    30,
    'before your protection',
  ],
])('why she needs condoms: %s', (_, changes, day, reason) => {
  const { verdict } = assessPatchOrRing(worn('THE_PATCH', changes), at(day, 9));
  expect(verdict.advice.filter((step) => step.startsWith('You '))).toEqual([
    expect.stringContaining(reason),
  ]);
});

test.each<[string, string, string[]]>([
  ['changed on its day', '0:on 7:on', []],
  [
    'changed a day early',
    '0:on 6:on',
    ['You stay protected if you do it before 8:00 AM tomorrow.'],
  ],
])('until when to change a patch that was %s', (_, changes, promise) => {
  const { verdict } = assessPatchOrRing(worn('THE_PATCH', changes), at(14, 9));
  expect(verdict.headline).toBe('New patch today');
  expect(verdict.advice.filter((step) => step.startsWith('You '))).toEqual(promise);
});

test('a patch after too many days without one, and a day with one, needs seven days', () => {
  const { verdict } = assessPatchOrRing(worn('THE_PATCH', '0:on 20:off 28:on 29:off'), at(30, 20));
  expect(verdict.advice).toContain('Use condoms until you have worn it for 7 days in a row.');
});

test('the same patch, if she chose "None" in between', () => {
  const past = { method: 'THE_PATCH', protection: P } as const;
  const earlier: Partial<Earlier> = {
    hormoneDays: [
      { ...past, day: MONDAY - 6, mark: 'TAKEN' },
      { ...past, day: MONDAY - 5, mark: 'BREAK' },
    ],
    doses: [
      { method: 'THE_PATCH', from: at(-32), until: at(-11) },
      { method: 'THE_PATCH', from: at(-6), until: at(-5) },
    ],
  };
  const { verdict } = assessPatchOrRing(usageOf('THE_PATCH', { start: MONDAY, earlier }), at(1));
  expect(verdict).toMatchObject({ protection: N, note: 'Condoms until Mon 9 Mar' });
});

test('a ring that is out again soon after a late start: its deadline passes, and does not move on', () => {
  const usage = worn('THE_RING', '0:on 21:off 28.6:on 30:off');
  const noteAt = (hour: number) => assessPatchOrRing(usage, at(31, hour)).verdict.note;
  expect([noteAt(19), noteAt(22)]).toEqual(['Deadline: 8:36 PM today', 'Use condoms']);
});

test('a ring after weeks without one protects at once if she begins with a period', () => {
  const { logs, ...usage } = worn('THE_RING', '0:on 21:off');
  const next = logged(at(60), CODES.THE_RING.on, { isNewPack: true, isFirstDayPeriod: true });
  expect(protectionOn(60, { ...usage, logs: [...logs, next] })).toBe(P);
});

test('a ring that fell out at an unknown time of a day counts as out since its start', () => {
  const logs = [logged(at(0, 22), CODES.THE_RING.on), logged(at(12, 0), CODES.THE_RING.off)];
  const usage = usageOf('THE_RING', { start: MONDAY, usualTime: 22, logs });
  expect(assessPatchOrRing(usage, at(14, 1)).verdict.protection).toBe(N);
});

test('a ring whose removal is not logged is not taken to be out', () => {
  const { verdict, days } = assessPatchOrRing(worn('THE_RING', '0:on'), at(24));
  expect([verdict.headline, days.at(-1)?.mark]).toEqual(['Is your ring out?', 'TAKEN']);
});

/** She joins on day 16 of a cycle that began on day 0, and adds what she did before. */
test.each<[string, keyof typeof CODES, string, number, string]>([
  ['her last change', 'THE_PATCH', '14:on', 16, P],
  ['her last change, a day late', 'THE_PATCH', '15:on', 16, P],
  ['the change of the week before', 'THE_PATCH', '7:on', 16, P],
  ['that one, over two days late', 'THE_PATCH', '9.5:on', 16, N],
  ['the day on which it fell off, and no new one', 'THE_PATCH', '15:off', 17, N],
  ['a ring that was out for a day', 'THE_RING', '9:off 10:on', 16, P],
])('joined in week 3, and logged %s', (_, method, changes, day, protection) => {
  const { logs } = worn(method, changes);
  const usage = usageOf(method, { at: at(16), start: MONDAY, logs });
  expect(protectionOn(day, usage)).toBe(protection);
});

test('a corrected pattern applies to the pack that she logged on its start', () => {
  const logs = [logged(at(0, 9), CODES.THE_PATCH.on, { isNewPack: true })];
  const corrected = { at: at(5), start: MONDAY, pattern: WEEK_ONCE_BREAK_1 };
  const usage = usageOf('THE_PATCH', {
    start: MONDAY - 21,
    pattern: WEEK_ONCE_BREAK_0,
    logs: [...logs, logged(at(7), CODES.THE_PATCH.on), logged(at(14), CODES.THE_PATCH.on)],
    later: corrected,
  });
  expect(assessPatchOrRing(usage, at(21, 10)).verdict.headline).toBe('Take it off today');
});

import { range } from '#/utils/lists';
import { at, logged, MID_CYCLE, MONDAY, usageOf } from './fixtures';
import { type MethodKey, PATTERNS } from './methods';
import * as notices from './notices';
import { assessProtection } from './protection';
import type { MethodLog } from './usage';

const PILL = 'ACTIVITY_LOG_PILL_TAKEN';
const NEW_PACK = 'ACTIVITY_LOG_STARTED_NEW_PACK';
const SICK = 'ACTIVITY_LOG_VOMITED';
const RING = 'ACTIVITY_LOG_RING_INSERTED';
const SEX = 'ACTIVITY_LOG_UNPROTECTED_SEX';

/** She has used one method. */
const noticesFor = (log: Omit<Parameters<typeof notices.noticesFor>[0], 'days'>) =>
  notices.noticesFor({ ...log, days: log.assessment.days });

/** The notice for a new log. The third column is the day on which the pack started. */
test.each<[string, MethodKey, number, MethodLog[], string[], number, RegExp | undefined]>([
  ['the first pill of a day', 'THE_PILL', 0, [], [PILL], 0, undefined],
  ['a second one', 'THE_PILL', 0, [logged(at(0), PILL)], [PILL], 0, /one a day is enough/],
  [
    "a second one, with yesterday's missing",
    'THE_PILL',
    0,
    [logged(at(0), PILL), logged(at(2), PILL)],
    [PILL],
    2,
    /the one you missed on Tue 3 Mar/,
  ],
  [
    'a second one on the first day of a late pack',
    'THE_PILL',
    -28,
    [logged(at(1), PILL, { isNewPack: true })],
    [PILL],
    1,
    /one a day is enough/,
  ],
  [
    'a second one after vomiting',
    'THE_PILL',
    0,
    [logged(at(0), PILL), logged(at(0, 9), SICK)],
    [PILL],
    0,
    undefined,
  ],
  ['a pill in the break', 'THE_PILL', -22, [], [PILL], 0, /first pill of a new pack/],
  [
    'a pill in a break that she is told to skip',
    'THE_PILL',
    -17,
    [logged(at(0), PILL), logged(at(3), PILL)],
    [PILL],
    4,
    /^You skip the break this time.*new pack/,
  ],
  ['vomiting, with a pack that has a break', 'THE_PILL', -9, [], [SICK], 0, /^(?!.*mini-pill)/s],
  ['a new pack in the break', 'THE_PILL', -22, [], [NEW_PACK, PILL], 0, undefined],
  [
    'a new pack after 31 pills in a row and four days without',
    'THE_PILL',
    -28,
    range(0, 31).map((day) => logged(at(day), PILL)),
    [NEW_PACK, PILL],
    35,
    undefined,
  ],
  [
    'a pill after 31 in a row and four days without',
    'THE_PILL',
    -28,
    range(0, 31).map((day) => logged(at(day), PILL)),
    [PILL],
    35,
    /days without.*new pack/,
  ],
  ['a new pack in the middle of one', 'THE_PILL', -9, [], [NEW_PACK, PILL], 0, /11 pills left/],
  ['a new pack that begins a day late', 'THE_PILL', -28, [], [NEW_PACK, PILL], 1, undefined],
  [
    'the first pill of a pack, two days late',
    'THE_PILL',
    -28,
    [],
    [PILL],
    2,
    /due on Mon 2 Mar.*new pack/,
  ],
  ['the first pill of a pack, on time', 'THE_PILL', -28, [], [PILL], 0, undefined],
  ['the first pill after two weeks', 'THE_PILL', -5, [], [PILL], 14, /over a week.*new pack/],
  ['the first pill after two days', 'THE_PILL', -5, [], [PILL], 2, undefined],
  ['a mini-pill in time', 'MINI_PILL', -9, [], [PILL], 0, undefined],
  [
    'a mini-pill 29 hours after the last one',
    'MINI_PILL',
    -9,
    [logged(at(0, 5), PILL)],
    [PILL],
    1,
    /after its time, 5:00 AM/,
  ],
  ['a ring in its second week', 'THE_RING', -9, [], [RING], 0, /same ring/],
  ['a ring on the day that it should come out', 'THE_RING', -21, [], [RING], 0, /a new ring\?/],
  [
    'a removed patch on the day of a new one',
    'THE_PATCH',
    -7,
    [logged(at(0), 'ACTIVITY_LOG_PATCH_APPLIED')],
    ['ACTIVITY_LOG_PATCH_OFF'],
    0,
    /Which one is no longer in place\?/,
  ],
  [
    'a patch on the day on which one came off',
    'THE_PATCH',
    -7,
    [logged(at(0), 'ACTIVITY_LOG_PATCH_OFF')],
    ['ACTIVITY_LOG_PATCH_APPLIED'],
    0,
    /same patch back on, or a new one\?/,
  ],
  [
    'a removed patch on the day on which she put it back on',
    'THE_PATCH',
    -7,
    [logged(at(0), 'ACTIVITY_LOG_PATCH_APPLIED', { isNewOne: false })],
    ['ACTIVITY_LOG_PATCH_OFF'],
    0,
    undefined,
  ],
  ['a patch a day early', 'THE_PATCH', -6, [], ['ACTIVITY_LOG_PATCH_APPLIED'], 0, undefined],
  [
    'an emergency pill before any hormones',
    'NONE',
    0,
    [],
    ['ACTIVITY_LOG_PLAN_B'],
    0,
    /first 7 days too \(2 for the mini-pill\).*ulipristal, start no earlier than Sat 7 Mar/,
  ],
  [
    'an emergency pill during an injection',
    'INJECTION',
    -20,
    [],
    ['ACTIVITY_LOG_PLAN_B'],
    0,
    /you stay protected/,
  ],
  ['a ring after the break', 'THE_RING', -28, [], [RING], 0, undefined],
  ['unprotected sex today', 'CONDOMS', 0, [], [SEX], 0, /until Sat 7 Mar/],
])('%s', (_, method, start, logs, selected, day, message) => {
  const usage = usageOf(method, { start: MONDAY + start, logs });
  const now = at(day, 10);
  const [notice] = noticesFor({
    selected,
    at: now,
    now,
    method,
    assessment: assessProtection(usage, [], now),
    sameDay: logs.filter(({ at: when }) => now - when < 12),
  });
  if (message) expect(notice?.message).toMatch(message);
  else expect(notice).toBeUndefined();
});

test.each([
  ['in the evening', 21, /after its time, 8:00 AM. Took it earlier\?/],
  ['shortly before the next one', 27, undefined],
])('a mini-pill of the morning, logged %s', (_, hour, message) => {
  const now = at(0, hour);
  const usage = usageOf('MINI_PILL', { start: MONDAY - 9, usualTime: 8 });
  const assessment = assessProtection(usage, [], now);
  const [notice] = noticesFor({
    selected: [PILL],
    at: now,
    now,
    method: 'MINI_PILL',
    assessment,
    sameDay: [],
  });
  if (message) expect(notice?.message).toMatch(message);
  else expect(notice).toBeUndefined();
});

/** She set up the app an hour after Monday's pill, and logs that on Tuesday at 8 AM. */
test.each(['THE_PILL', 'MINI_PILL'] as const)('the pill before the set-up (%s)', (method) => {
  const now = at(1);
  const settings = { at: at(0, 22), start: MONDAY - 9, usualTime: 21, isAnswered: () => false };
  const assessment = assessProtection(usageOf(method, settings), [], now);
  const [notice] = noticesFor({ selected: [PILL], at: now, now, method, assessment, sameDay: [] });
  expect(notice?.message).toMatch(/If this is yesterday's, .* choose Mon 2 Mar/);
});

/** Her new pack was due on Monday at 9 PM. She has begun it last night, and logs that at 8 AM. */
test.each([
  ['on its day', 1, undefined],
  ['a day late', 2, /Took it yesterday\? Go back to Today, choose Tue 3 Mar/],
])('a pack begun %s, logged the next morning', (_, day, message) => {
  const now = at(day);
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, usualTime: 21 });
  const assessment = assessProtection(usage, [], now);
  const log = { selected: [PILL], at: now, now, method: 'THE_PILL' as const };
  const [notice] = noticesFor({ ...log, assessment, sameDay: [] });
  if (message) expect(notice?.message).toMatch(message);
  else expect(notice).toBeUndefined();
});

/** Her pill is due at 9 PM. She took Tuesday's in time, and logs it on Wednesday at 8 AM. */
test.each([
  ['THE_PILL', undefined, /Is this the same one\?$/],
  [
    'MINI_PILL',
    /choose Tue 3 Mar, and log it there/,
    /same one, and did you take it within 3 hours of 9:00 PM\?$/,
  ],
] as const)('%s, logged the next morning, and then on its day', (method, first, withoutTime) => {
  const now = at(2, 8);
  const noticeFor = (time: number, logs: MethodLog[]) => {
    const usage = usageOf(method, { start: MONDAY - 9, usualTime: 21, logs });
    const assessment = assessProtection(usage, [], now);
    return noticesFor({ selected: [PILL], at: time, now, method, assessment, sameDay: [] })[0];
  };
  const before = [logged(at(0, 21), PILL)];
  if (first) expect(noticeFor(now, before)?.message).toMatch(first);
  else expect(noticeFor(now, before)).toBeUndefined();
  expect(noticeFor(at(1, 21), before)).toBeUndefined();
  const again = noticeFor(at(1, 21), [...before, logged(now, PILL)]);
  expect(again?.message).toMatch(/logged for 8:00 AM today counts for Tue 3 Mar. Is this the same/);
  expect(again?.actions?.[0]?.params).toEqual({ isSamePill: true });
  expect(noticeFor(at(1, 0), [...before, logged(now, PILL)])?.message).toMatch(withoutTime);
});

/** Her pill is due at 9 PM. She took each in time until Monday, and logs one on Tuesday. */
test.each<[string, number, number, RegExp | undefined]>([
  [
    'the next morning',
    at(1, 8),
    at(1, 8),
    /Yesterday's pill is already.*today's is due at 9:00 PM/,
  ],
  ['in the evening, a little early', at(1, 17), at(1, 17), undefined],
  [
    'after midnight, on the wrong date',
    at(1, 0.5),
    at(2, 9),
    /in the night to Wed 4 Mar\?.*go back/,
  ],
  ['for the morning, a day later', at(1, 8), at(2, 9), undefined],
])('a pill that she logs %s', (_, when, now, message) => {
  for (const method of ['THE_PILL', 'MINI_PILL'] as const) {
    const logs = range(-7, 1).map((day) => logged(at(day, 21), PILL));
    const usage = usageOf(method, { at: at(-7), start: MONDAY - 7, usualTime: 21, logs });
    const assessment = assessProtection(usage, [], now);
    const [notice] = noticesFor({
      selected: [PILL],
      at: when,
      now,
      method,
      assessment,
      sameDay: [],
    });
    expect(notice?.message ?? '').toMatch(message ?? /^$/);
  }
});

test('who takes her pill in the morning instead is not asked each day', () => {
  const logs = range(-7, 1).map((day) => logged(at(day), PILL));
  const usage = usageOf('THE_PILL', { at: at(-7), start: MONDAY - 7, usualTime: 21, logs });
  const now = at(1);
  const assessment = assessProtection(usage, [], now);
  const log = { selected: [PILL], at: now, now, assessment, sameDay: [] };
  expect(noticesFor({ ...log, method: 'THE_PILL' })).toEqual([]);
});

test.each([
  ['asked for the new pack', 0, ['Yes, a new pack', 'No, just log it', 'Go back']],
  [
    'asked a day later whether she has begun it',
    1,
    ['Yes, a new pack', 'No, I began it earlier', 'No, just log it', 'Go back'],
  ],
])('told to skip the placebo pills after two slips, she is %s', (_, day, answers) => {
  const days = range(-21, day).filter((past) => ![-12, -5].includes(past));
  const usage = usageOf('THE_PILL', {
    at: at(-21, 0),
    start: MONDAY - 21,
    pattern: PATTERNS.DAYS_28_PLACEBO_7,
    logs: days.map((past) => logged(at(past), PILL)),
  });
  const now = at(day);
  const assessment = assessProtection(usage, [], now);
  expect(assessment.verdict.protection).toBe('PROTECTION_AFFECTED');
  const log = { selected: [PILL], at: now, now, assessment, sameDay: [] };
  const [notice] = noticesFor({ ...log, method: 'THE_PILL' });
  expect(notice?.message).toMatch(/^You skip the placebo pills this time.*new pack/);
  expect(notice?.actions?.map(({ label }) => label)).toEqual(answers);
});

/** Her pack ends on Monday with its seventh placebo pill. */
test.each([
  ['on the day after the placebo pills', 1, 1, /^By your pack, a new one is due on that day\. Is/],
  ['a day later', 1, 2, /^Your new pack was due on Tue 3 Mar\./],
  ['after placebo pills that she left out', -6, 1, undefined],
])('a pill alone, %s', (_, until, day, message) => {
  const usage = usageOf('THE_PILL', {
    at: at(-27, 0),
    start: MONDAY - 27,
    pattern: PATTERNS.DAYS_28_PLACEBO_7,
    logs: range(-27, until).map((past) => logged(at(past), PILL)),
  });
  const now = at(day);
  const log = { at: now, now, assessment: assessProtection(usage, [], now), sameDay: [] };
  const ask = (...selected: string[]) => noticesFor({ ...log, selected, method: 'THE_PILL' });
  const [notice, next] = ask(PILL);
  expect(notice?.message ?? '').toMatch(message ?? /^$/);
  expect(notice?.actions?.map(({ label }) => label)).toEqual(
    message && ['Yes, a new pack', 'No, a placebo pill', 'No, I began it earlier', 'Go back'],
  );
  expect(notice?.actions?.[1]?.params).toEqual(message && { isPlacebo: true });
  // In the middle of a pack, she can enter the day on which it began.
  expect(next?.actions?.[0]?.value).toBe(message && 'CHANGE_USAGE');
  expect(ask(PILL, NEW_PACK)).toEqual([]);
});

/** Her new pack was due on Tuesday at 9 PM. She logs a pill on Wednesday at 7 AM. */
test.each<[string, number, number[], boolean]>([
  ['nothing, since it is last night’s', 21, [], false],
  ['about the pack after a missed pill, which may have put her behind', 21, [-20], true],
  ['about the pack after a placebo pill that she has not logged', 21, [-3], true],
  ['about the pack if she takes her pills in the morning', 7, [], true],
])('she is asked %s', (_, hour, missed, isAsked) => {
  const usage = usageOf('THE_PILL', {
    at: at(-27, 0),
    start: MONDAY - 27,
    pattern: PATTERNS.DAYS_28_PLACEBO_7,
    usualTime: 21,
    logs: range(-27, 1)
      .filter((past) => !missed.includes(past))
      .map((past) => logged(at(past, hour), PILL)),
  });
  const now = at(2, 7);
  const assessment = assessProtection(usage, [], now);
  const log = { selected: [PILL], at: now, now, assessment, sameDay: [] };
  const messages = noticesFor({ ...log, method: 'THE_PILL' }).map(({ message }) => message);
  expect(messages.some((message) => message.includes('first pill of a new pack'))).toBe(isAsked);
});

/** She had an injection two weeks ago, and has changed her method. */
test.each<[MethodKey, string, number, RegExp | undefined]>([
  ['NONE', SEX, 9, /need no emergency contraception/],
  ['NONE', 'ACTIVITY_LOG_PLAN_B', 9, /need no condoms/],
  ['MINI_PILL', PILL, 14, undefined],
  ['MINI_PILL', SICK, 9, undefined],
])('%s, while an injection still works: the notice for %s', (method, code, hour, message) => {
  const injection = { from: MONDAY - 7, until: MONDAY + 90, isEntered: false };
  const usage = { ...usageOf(method, { start: MONDAY - 2, earlier: { injection } }) };
  const now = at(1, hour);
  const assessment = assessProtection(usage, [], now);
  const [notice] = noticesFor({ selected: [code], at: now, now, method, assessment, sameDay: [] });
  expect(notice?.message ?? '').toMatch(message ?? /^$/);
});

test.each([
  ['before an injection worked', 0, /can still prevent a pregnancy/],
  ['once it worked', 1, /need no emergency contraception/],
])('the notice for sex %s', (_, day, message) => {
  const injection = { from: MONDAY + 1, until: MONDAY + 90, isEntered: false };
  const now = at(2);
  const assessment = assessProtection(usageOf('NONE', { earlier: { injection } }), [], now);
  const log = { selected: [SEX], at: at(day), now, assessment, sameDay: [] };
  expect(noticesFor({ ...log, method: 'NONE' })[0]?.message).toMatch(message);
});

test.each([
  [false, /better the sooner you take it/, 2],
  [true, /weakens emergency pills, but no copper IUD/, 1],
])(
  'after sex, an emergency pill is offered unless a medicine weakens it: %s',
  (hasInterferingMedicine, message, length) => {
    const now = at(0);
    const assessment = assessProtection(usageOf('CONDOMS'), [], now);
    const log = { selected: [SEX], at: now, now, assessment, sameDay: [], hasProducts: true };
    const notices = noticesFor({ ...log, method: 'CONDOMS', hasInterferingMedicine });
    expect(notices[0]?.message).toMatch(message);
    expect(notices).toHaveLength(length);
  },
);

/** What she is asked when she logs an emergency pill, by her method and her last order. */
test.each<[MethodKey, boolean | undefined, RegExp, (boolean | undefined)[]]>([
  [
    'THE_PILL',
    undefined,
    /say ulipristal\? Then your pill has to wait until Sat 7/,
    [true, false, undefined],
  ],
  ['THE_RING', undefined, /say ulipristal\? Then your ring has to wait/, [true, false, undefined]],
  ['THE_PATCH', true, /holds ulipristal, so your patch has to wait/, [true, undefined]],
  ['MINI_PILL', false, /no ulipristal, so go on with your pill/, [false, undefined]],
  ['NONE', undefined, /use condoms from now on/, [undefined]],
  ['IUD', undefined, /you stay protected/, [undefined]],
])('an emergency pill with %s, ordered ulipristal: %s', (method, ordered, message, answers) => {
  const now = at(0, 10);
  const assessment = assessProtection(usageOf(method, { start: MONDAY - 15 }), [], now);
  const log = { selected: ['ACTIVITY_LOG_PLAN_B'], at: now, now, assessment, sameDay: [] };
  const [notice] = noticesFor({ ...log, method, hasOrderedUlipristal: ordered });
  expect(notice?.message).toMatch(message);
  const saving = notice?.actions?.filter(({ value }) => value === 'FORM_SUBMIT_AND_EXIT');
  expect(saving?.map(({ params }) => params?.isUlipristal)).toEqual(answers);
});

/** She has logged an emergency pill on day 0 at 8 AM. */
test.each<[string, MethodKey, number, RegExp[]]>([
  ['the same evening', 'THE_PILL', at(0, 21), [/for 8:00 AM today. Is this the same/, /say ulip/]],
  ['two days later', 'MINI_PILL', at(2, 9), [/for 8:00 AM on Mon 2 Mar/, /say ulipristal/]],
  ['a week later', 'THE_PILL', at(7), [/say ulipristal/]],
  ['with a method that waits for none', 'CONDOMS', at(0, 21), [/use condoms from now on/]],
])('another log of an emergency pill, %s', (_, method, now, texts) => {
  const usage = usageOf(method, { start: MONDAY - 15, emergencyPills: [at(0)] });
  const assessment = assessProtection(usage, [], now);
  const { emergencyPills } = usage;
  const log = { selected: ['ACTIVITY_LOG_PLAN_B'], at: now, now, assessment, sameDay: [] };
  const notices = noticesFor({ ...log, method, emergencyPills });
  expect(notices.map(({ message }) => message)).toEqual(
    texts.map((text) => expect.stringMatching(text)),
  );
});

test.each([
  [
    'after an emergency pill',
    at(1),
    /^By your logs this was after your emergency pill\. Was it before/,
  ],
  ['before an emergency pill', at(-1), /^By your logs you took your emergency pill after this/],
  [
    'the day before it, without a time',
    at(-1, 0),
    /^By your logs you took your emergency pill after/,
  ],
  ['on its day, without a time', at(0, 0), /^You can still prevent/],
  ['before one that she vomited', at(-1), /^You can still prevent/, [at(0, 9)]],
])('the notice for sex %s', (_, when, text, sick: number[] = []) => {
  const now = at(1, 10);
  const logs = sick.map((time) => logged(time, SICK));
  const usage = usageOf('CONDOMS', { emergencyPills: [at(0)], logs });
  const assessment = assessProtection(usage, [], now);
  const { emergencyPills } = usage;
  const log = { selected: [SEX], at: when, now, assessment, sameDay: [], emergencyPills };
  expect(noticesFor({ ...log, method: 'CONDOMS' })[0]?.message).toMatch(text);
});

test.each<[string, MethodKey, string, RegExp]>([
  ['a pill', 'THE_PILL', PILL, /has to wait until Sat 7 Mar/],
  ['a ring', 'THE_RING', RING, /has to wait until Sat 7 Mar/],
  ['vomiting', 'MINI_PILL', SICK, /^If it was within 3 hours of your emergency pill/],
])('the notice for %s in the days after an emergency pill', (_, method, code, message) => {
  const now = at(1, 10);
  const usage = usageOf(method, { start: MONDAY - 15, emergencyPills: [at(0)] });
  const assessment = assessProtection(usage, [], now);
  const notices = noticesFor({ selected: [code], at: now, now, method, assessment, sameDay: [] });
  expect(notices.map((notice) => notice.message)).toEqual([expect.stringMatching(message)]);
});

test('an emergency pill logged a week later has no wait ahead', () => {
  const now = at(7);
  const usage = usageOf('THE_PILL', { start: MONDAY });
  const assessment = assessProtection(usage, [], now);
  const log = { selected: ['ACTIVITY_LOG_PLAN_B'], at: at(0), now, assessment, sameDay: [] };
  expect(noticesFor({ ...log, method: 'THE_PILL' })[0]?.message).not.toMatch(/wait until/);
  expect(noticesFor({ ...log, method: 'NONE' })[0]?.message).not.toMatch(/no earlier than/);
});

/** On day 5 at 10 AM. The third column is when she took an emergency pill without ulipristal. */
test.each([
  [
    'an hour ago',
    at(5, 9),
    undefined,
    /^If it was within 3 hours of your daily pill, take another/,
  ],
  ['days ago', at(2, 9), undefined, /counts as missed/],
  ['on a past day, without a time', at(4, 0), undefined, /set the time/],
  ['after an emergency pill', at(5, 9), at(5, 7.5), /^If .* emergency pill, ask a.*daily pill/s],
  ['before an emergency pill', at(5, 7), at(5, 7.5), /^((?!emergency).)*$/s],
  ['two days after an emergency pill', at(5, 9), at(3, 7.5), /^((?!emergency).)*$/s],
  ['on the day of an emergency pill, without a time', at(4, 0), at(4, 20), /^If .* emergency pill/],
])('the notice for vomiting %s', (_, when, takenAt, message) => {
  const now = at(5, 10);
  const usage = usageOf('THE_PILL', {
    start: MONDAY,
    emergencyPills: takenAt ? [takenAt] : [],
    isUlipristal: false,
  });
  const { emergencyPills } = usage;
  const assessment = assessProtection(usage, [], now);
  const log = { selected: [SICK], at: when, now, assessment, emergencyPills, sameDay: [] };
  expect(noticesFor({ ...log, method: 'THE_PILL' })[0]?.message).toMatch(message);
});

/** She has taken each pill since the start but these, and logs sex of the day before at 9 AM on day 10. */
test.each<[string, MethodKey, number, number[], string[], RegExp]>([
  ['the pill for weeks', 'THE_PILL', -28, [], [], /^You need no emergency contraception: /],
  [
    "the pill for weeks, yesterday's missed",
    'THE_PILL',
    -28,
    [9, 10],
    [],
    /^You need no.*before 8:00 AM tom/s,
  ],
  ['the pill for weeks, two missed', 'THE_PILL', -28, [8, 9, 10], [], /^You can still/],
  [
    'the pill, with a medicine that weakens it',
    'THE_PILL',
    -28,
    [],
    ['Rifampicin'],
    /^You can still/,
  ],
  ['the pill, with an unknown medicine', 'THE_PILL', -28, [], ['Xyz'], /^Ask .* whether "Xyz"/],
  ['the same, two missed', 'THE_PILL', -28, [8, 9, 10], ['Xyz'], /^You can still/],
  ['a mini-pill that may be drospirenone', 'MINI_PILL', 3, [], [], /^You can still/],
  ['an IUD', 'IUD', -60, [], [], /^You need no.*think that your IUD has moved/s],
  ['an implant', 'IMPLANT', -60, [], [], /^You need no emergency contraception: /],
  ['condoms', 'CONDOMS', 0, [], [], /^You can still/],
])('the notice for sex with %s', (_, method, start, missed, medicines, text) => {
  const taken = range(Math.max(start, 0), 11).filter((day) => !missed.includes(day));
  const logs = taken.map((day) => logged(at(day), PILL));
  const usage = usageOf(method, { ...MID_CYCLE, start: MONDAY + start, logs });
  const now = at(10, 9);
  const names = medicines.map((name) => ({ at: at(8), name }));
  const assessment = assessProtection(usage, names, now);
  const log = { selected: [SEX], at: at(9), now, method, assessment, sameDay: [] };
  const found = noticesFor({ ...log, hasProducts: true });
  expect(found[0]?.message).toMatch(text);
  // Only who may need one is offered an emergency pill.
  expect(found).toHaveLength(text.source.startsWith('^You can') ? 2 : 1);
});

/** She sets up the pill on the second day of a pack, and has had sex since. */
test.each([
  [
    'it may have protected her',
    {},
    /^You need no .* if you have used your method for over a month/,
  ],
  ['she began in mid-cycle', MID_CYCLE, /^(Ask a doctor|You can still)/],
  [
    'she has taken an emergency pill before',
    { emergencyPills: [at(0, 8)] },
    /^(Ask a|By your logs)/,
  ],
])('the notice and the advice for sex begin with the same, as %s', (_, more, text) => {
  const now = at(0, 10);
  const logs = [logged(at(0, 7.5), PILL)];
  const settings = { at: at(0, 7), start: MONDAY - 1, logs, isUlipristal: false };
  const usage = usageOf('THE_PILL', { ...settings, ...more, unprotectedSex: [at(0, 9)] });
  const assessment = assessProtection(usage, [], now);
  const { emergencyPills } = usage;
  const log = { selected: [SEX], at: at(0, 9), now, assessment, sameDay: [], emergencyPills };
  expect(assessment.verdict.advice[0]).toMatch(text);
  expect(noticesFor({ ...log, method: 'THE_PILL' })[0]?.message).toMatch(text);
});

test('an unknown medicine is not the only doubt about a pill that she has just begun', () => {
  const now = at(8, 10);
  const logs = range(0, 9).map((day) => logged(at(day, 7.5), PILL));
  const usage = usageOf('THE_PILL', { at: at(0, 7), start: MONDAY - 1, logs });
  const assessment = assessProtection(usage, [{ at: at(0), name: 'Xyz' }], now);
  const log = { selected: [SEX], at: at(8, 9), now, assessment, sameDay: [] };
  expect(noticesFor({ ...log, method: 'THE_PILL' })[0]?.message).toMatch(/^You can still prevent/);
});

test.each([
  [0, /^You had put it back on that day\. Go back, and set the time/],
  [21, /^$/],
])('a patch that came off again on the day on which it went back on, at %i:00', (hour, message) => {
  const now = at(4);
  const sameDay = [
    logged(at(3, 9), 'ACTIVITY_LOG_PATCH_OFF'),
    logged(at(3, 9.1), 'ACTIVITY_LOG_PATCH_APPLIED', { isNewOne: false }),
  ];
  const usage = usageOf('THE_PATCH', { start: MONDAY - 28, logs: sameDay });
  const assessment = assessProtection(usage, [], now);
  const log = { selected: ['ACTIVITY_LOG_PATCH_OFF'], at: at(3, hour), now, assessment, sameDay };
  expect(noticesFor({ ...log, method: 'THE_PATCH' })[0]?.message ?? '').toMatch(message);
});

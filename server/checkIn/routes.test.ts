import type { ActivityLog } from '#/records/activityLogs';
import type { CheckIn } from '#/records/checkIn';
import type { ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { openServer, type TestServer } from '../testServer';
import { addDays } from '../time/days';
import { MORNING } from '../time/testTime';
import { tookEveryPill } from './testCheckIn';

const METHODS = { pill: 'THE_PILL', patch: 'THE_PATCH' };

let server: TestServer;
afterEach(() => server.close());

/** The seeds' last pill was on 19 March, and the patch was due on 16 March. */
async function open(name: keyof typeof METHODS, daysLater: number) {
  server = await openServer(`${name}@nolu.test`);
  await server.desk('clock', { now: addDays(new Date(MORNING), daysLater).toISOString() });
  const { request } = await server.signIn(`${name}@nolu.test`);
  const contraceptiveMethodKey = METHODS[name];
  return {
    isDue: async () => (await request('POST', '/auth', {})).data.hasBCQuestionnaire,
    check: async () =>
      (await request<CheckIn>('POST', '/user-questionnaires', { contraceptiveMethodKey })).data,
    answer: (selectedOptions: unknown[], askedAt?: string) =>
      request('POST', '/user-questionnaires/answer', {
        contraceptiveMethodKey,
        selectedOptions,
        askedAt,
      }),
    log: (value: string) => request('POST', '/activity-logs', { value }),
    async status() {
      const { data } = await request<ProtectionStatusAnswer>('GET', '/protection-status');
      return data.protectionStatus?.status?.value;
    },
    changeMethod: (data: object) =>
      request('POST', '/user-answers', { contraceptiveMethodKey, data }),
    lastLoggedAt: async () =>
      (await request<ActivityLog[]>('GET', '/activity-logs')).data[0]?.activityAt,
    logCount: async () => (await request<unknown[]>('GET', '/activity-logs?limit=500')).data.length,
  };
}

test('nothing is due after two days without a log', async () => {
  const user = await open('pill', 2);
  expect(await user.isDue()).toBe(false);
  expect((await user.check()).items).toEqual([]);
});

test.each(['pill', 'patch'] as const)(
  '%s: an emergency pill leaves nothing to ask',
  async (name) => {
    const user = await open(name, 4);
    expect(await user.isDue()).toBe(true);
    await user.log('ACTIVITY_LOG_PLAN_B');
    expect(await user.isDue()).toBe(false);
    await server.desk('clock', { now: addDays(new Date(MORNING), 9).toISOString() });
    expect(await user.isDue()).toBe(false);
  },
);

test('a pill that was vomited after midnight needs no question', async () => {
  const user = await open('pill', 4);
  const { options = [] } = await user.check();
  const [first] = options.map(({ value }) => value);
  const logAt = (value: string, activityAt: string) =>
    server.request('POST', '/activity-logs', { value, activityAt });
  await logAt('ACTIVITY_LOG_PILL_TAKEN', `${first}T15:00:00Z`);
  await logAt('ACTIVITY_LOG_VOMITED', `${first}T16:30:00Z`);
  expect((await user.check()).options?.map(({ value }) => value)).not.toContain(first);
});

/** She sets up the patch on 20 March. */
test.each([
  ['yesterday', '2026-03-12', '2026-03-20', '2026-03-19'],
  ['over three weeks ago', '2026-02-20', '2026-03-30', '2026-03-06'],
  ['four weeks ago, after months on it', '2025-12-04', '2026-03-26', '2026-02-26'],
])('a new patch user is asked about a change due %s', async (_, startDate, today, dueOn) => {
  server = await openServer('new@nolu.test');
  const method = { contraceptiveMethodKey: 'THE_PATCH' };
  await server.request('POST', '/user-answers', { data: { ...method, startDate } });
  await server.desk('clock', { now: `${today}T02:00:00Z` });
  const { data } = await server.request<CheckIn>('POST', '/user-questionnaires', method);
  expect(data.options?.at(-1)?.label).toBe(dueOn);
});

test('who has logged nothing since her set-up is asked about all days at once', async () => {
  server = await openServer('new@nolu.test');
  const method = { contraceptiveMethodKey: 'THE_PATCH' };
  await server.request('POST', '/user-answers', { data: { ...method, startDate: '2026-03-06' } });
  await server.desk('clock', { now: '2026-03-24T02:00:00Z' });
  const check = async () =>
    (await server.request<CheckIn>('POST', '/user-questionnaires', method)).data.options ?? [];
  const asked = await check();
  const selectedOptions = [asked.length];
  await server.request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
  expect([asked.at(-1)?.label, await check()]).toEqual(['2026-03-13', []]);
});

/** At 10 AM on 12 March she sets up her pack, or goes on with it after three days with "None". She took today's pill early, at 7:50. */
test.each([
  ['new, with a pack that begins today', '2026-03-12', false, 0],
  ['new, with a pack in use', '2026-03-02', false, 9],
  ['back from "None"', '2026-03-02', true, 3],
])(
  "%s, she is asked about all days before today's pill at once",
  async (_, start, isBack, asked) => {
    server = await openServer('new@nolu.test', { now: '2026-03-02T00:10:00Z' });
    const method = { contraceptiveMethodKey: 'THE_PILL' };
    const change = (data: object) =>
      server.request('POST', '/user-answers', { isChangedMethod: true, data });
    const take = (activityAt?: string) =>
      server.request('POST', '/activity-logs', { value: 'ACTIVITY_LOG_PILL_TAKEN', activityAt });
    if (isBack) {
      await change({ ...method, startDate: start });
      for (let day = 2; day < 9; day++) {
        await server.desk('clock', { now: `2026-03-0${day}T00:10:00Z` });
        await take();
      }
      await server.desk('clock', { now: '2026-03-08T12:00:00Z' });
      await change({ contraceptiveMethodKey: 'NONE' });
    }
    await server.desk('clock', { now: '2026-03-12T02:00:00Z' });
    await change({ ...method, startDate: start });
    const check = async () =>
      (await server.request<CheckIn>('POST', '/user-questionnaires', method)).data.options ?? [];
    const options = await check();
    await take('2026-03-11T23:50:00Z');
    expect([options.length, await check()]).toEqual([asked, options]);
    const selectedOptions = options.map(({ value }) => value);
    await server.request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
    const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
    expect([data.protectionStatus?.upperStatus, await check()]).toEqual(['Pill taken', []]);
  },
);

/** She joins at 9 PM, two hours after her mini-pill was due, and is asked about it the next day. */
test.each([
  ['yes', true, 'PROTECTED'],
  ['no', false, 'NOT_PROTECTED'],
])("the set-up day's mini-pill, taken: %s", async (_, isTaken, status) => {
  server = await openServer('new@nolu.test', { now: '2026-03-09T13:00:00Z' });
  const method = { contraceptiveMethodKey: 'MINI_PILL' };
  const data = { ...method, startDate: '2026-03-02', dailyAt: '2026-03-09T11:00:00Z' };
  await server.request('POST', '/user-answers', { data });
  await tookEveryPill(server, 'MINI_PILL');
  await server.desk('clock', { now: '2026-03-10T01:00:00Z' });
  const check = await server.request<CheckIn>('POST', '/user-questionnaires', method);
  expect(check.data.options?.map(({ value }) => value)).toEqual(['2026-03-09']);
  const selectedOptions = isTaken ? ['2026-03-09'] : [];
  await server.request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
  const now = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(now.data.protectionStatus?.status?.value).toBe(status);
});

/** At 11 AM she has set up her mini-pill with 8 AM in place of the evening, and answered the check-in. */
test('a usual time that is corrected on the day of the set-up also moves the logs of the check-in', async () => {
  server = await openServer('new@nolu.test', { now: '2026-03-09T03:00:00Z' });
  const data = { startDate: '2026-03-02', dailyAt: '2026-03-09T00:00:00Z' };
  await server.request('POST', '/user-answers', { contraceptiveMethodKey: 'MINI_PILL', data });
  await tookEveryPill(server, 'MINI_PILL');
  const corrected = { key: 'dailyAt', value: '2026-03-09T12:00:00Z' };
  await server.request('PUT', '/user-answers/active', corrected);
  const logs = await server.request<ActivityLog[]>('GET', '/activity-logs');
  expect(logs.data.map(({ activityAt }) => activityAt)).toEqual(
    [8, 7, 6, 5, 4, 3].map((day) => `2026-03-0${day}T12:00:00.000Z`),
  );
  const { data: answer } = await server.request<ProtectionStatusAnswer>(
    'GET',
    '/protection-status',
  );
  expect(answer.protectionStatus).toMatchObject({
    status: { value: 'PROTECTED' },
    shortMessage: 'Take your pill at 8:00 PM',
  });
});

/** She has set up her mini-pill, and answered that she took every one, this morning's too. */
test('another method with another usual time leaves the logs of the check-in', async () => {
  server = await openServer('new@nolu.test', { now: '2026-03-09T03:00:00Z' });
  const change = (contraceptiveMethodKey: string, data: object) =>
    server.request('POST', '/user-answers', { contraceptiveMethodKey, data });
  const logs = async () => (await server.request<ActivityLog[]>('GET', '/activity-logs')).data;
  await change('MINI_PILL', { startDate: '2026-03-02', dailyAt: '2026-03-09T00:00:00Z' });
  await tookEveryPill(server, 'MINI_PILL');
  const taken = await logs();
  expect(taken[0]?.activityAt).toBe('2026-03-09T00:00:00.000Z');
  await change('THE_PATCH', { startDate: '2026-03-09', dailyAt: '2026-03-09T12:00:00Z' });
  expect(await logs()).toEqual(taken);
});

const PATCH_DAYS = ['2026-03-19', '2026-03-18', '2026-03-17', '2026-03-16'];

/** She set up a pack or patch of 9 March with an earlier start, and answered the check-in about that. */
test.each([
  [
    'THE_PILL',
    'every day',
    '2026-02-25',
    ['2026-03-19', '2026-03-18'],
    (asked: unknown[]) => asked,
  ],
  ['THE_PATCH', 'no', '2026-02-18', PATCH_DAYS, () => [0]],
  ['THE_PATCH', 'on time', '2026-02-18', PATCH_DAYS, (asked: unknown[]) => asked.slice(-1)],
])('%s, answered "%s": a corrected start asks about the days that are new', async (...given) => {
  const [key, , wrongStart, expected, answerTo] = given;
  server = await openServer('new@nolu.test');
  const method = { contraceptiveMethodKey: key };
  const setUp = (startDate: string) =>
    server.request('POST', '/user-answers', { data: { ...method, startDate } });
  const check = async () =>
    (await server.request<CheckIn>('POST', '/user-questionnaires', method)).data.options ?? [];
  await setUp(wrongStart);
  const selectedOptions = answerTo((await check()).map(({ value }) => value));
  await server.request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
  expect(await check()).toEqual([]);
  await setUp('2026-03-09');
  expect((await check()).map(({ label }) => label)).toEqual(expected);
});

/** After "Answer later" she logged a patch on 20 March, and only then opens the check-in. */
test('a patch that is logged meanwhile leaves none out of a check-in', async () => {
  server = await openServer('new@nolu.test');
  const method = { contraceptiveMethodKey: 'THE_PATCH' };
  await server.request('POST', '/user-answers', { data: { ...method, startDate: '2026-02-28' } });
  await server.request('POST', '/activity-logs', { value: 'ACTIVITY_LOG_PATCH_APPLIED' });
  const { data } = await server.request<CheckIn>('POST', '/user-questionnaires', method);
  const selectedOptions = data.options?.slice(-1).map(({ value }) => value);
  await server.request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
  const logs = await server.request<ActivityLog[]>('GET', '/activity-logs');
  expect(logs.data.map(({ activityAt }) => activityAt.slice(0, 10))).toEqual([
    '2026-03-20',
    '2026-03-14',
    '2026-03-07',
  ]);
  const now = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(now.data.protectionStatus?.status?.value).toBe('PROTECTED');
});

test.each([
  ['the same start', 'WEEK_ONCE_BREAK_1', '2026-02-18'],
  ['the start of her current cycle', 'WEEK_ONCE_BREAK_1', '2026-03-18'],
  ['any change day of non-stop use', 'WEEK_ONCE_BREAK_0', '2026-03-04'],
])(
  'a patch user who changes by mistake and back, with %s, keeps her answers',
  async (_, selectedCalendarPattern, start) => {
    server = await openServer('new@nolu.test');
    const method = { contraceptiveMethodKey: 'THE_PATCH', selectedCalendarPattern };
    const change = (data: object) =>
      server.request('POST', '/user-answers', { isChangedMethod: true, data });
    const logs = async () => (await server.request<ActivityLog[]>('GET', '/activity-logs')).data;
    const check = async () =>
      (await server.request<CheckIn>('POST', '/user-questionnaires', method)).data.options ?? [];
    await change({ ...method, startDate: '2026-02-18' });
    const selectedOptions = [(await check()).length];
    await server.request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
    const confirmed = await logs();
    expect(confirmed.length).toBeGreaterThan(2);
    await change({ contraceptiveMethodKey: 'THE_PILL', startDate: '2026-03-20' });
    await change({ ...method, startDate: start });
    expect([await logs(), await check()]).toEqual([confirmed, []]);
  },
);

/** She joined with a pack of four weeks ago, answers after 8 days, and forgets a pill the day after. */
test('a check-in that is answered late leaves nothing to answer', async () => {
  server = await openServer('new@nolu.test');
  const method = { contraceptiveMethodKey: 'THE_PILL' };
  await server.request('POST', '/user-answers', { data: { ...method, startDate: '2026-02-18' } });
  await server.desk('clock', { now: '2026-03-28T02:00:00Z' });
  await tookEveryPill(server, 'THE_PILL');
  await server.desk('clock', { now: '2026-03-29T02:00:00Z' });
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus?.question).toBeUndefined();
  expect(data.protectionStatus?.message?.message).not.toMatch('check-in');
});

test('a later check-in asks only about the days since the last', async () => {
  const user = await open('pill', 5);
  await user.answer([]);
  await server.desk('clock', { now: '2026-03-28T02:00:00Z' });
  expect((await user.check()).options?.map(({ value }) => value)).toEqual([
    '2026-03-27',
    '2026-03-26',
    '2026-03-25',
  ]);
});

test('someone who never logs is asked before she reads for long that she is unprotected', async () => {
  const user = await open('pill', 0);
  const asked: number[] = [];
  for (const day of ['03-23', '03-26', '03-29', '04-09', '04-12']) {
    await server.desk('clock', { now: `2026-${day}T02:00:00Z` });
    const { options = [] } = await user.check();
    asked.push(options.length);
    await user.answer(options.map(({ value }) => value));
  }
  expect(asked).toEqual([3, 3, 3, 4, 3]);
});

test.each([
  ['every pill', 'pill', 3, ['2026-03-20', '2026-03-21', '2026-03-22'], 3, 'PROTECTED'],
  ['one of four pills', 'pill', 4, ['2026-03-20'], 1, 'NOT_PROTECTED'],
  ['no pill', 'pill', 3, [], 0, 'NOT_PROTECTED'],
  ['a patch on time', 'patch', 0, [4], 1, 'PROTECTED'],
  ['a patch three days late', 'patch', 0, [1], 1, 'NOT_PROTECTED'],
  ['no patch', 'patch', 0, [0], 0, 'NOT_PROTECTED'],
] as const)('an answer of %s', async (_, name, daysLater, selected, newLogs, status) => {
  const user = await open(name, daysLater);
  const before = await user.logCount();
  expect(await user.isDue()).toBe(true);

  await user.answer([...selected]);
  await user.answer([...selected]);
  expect(await user.logCount()).toBe(before + newLogs);
  expect(await user.status()).toBe(status);
  expect(await user.isDue()).toBe(false);
});

test('patches around a break are logged on their change days', async () => {
  const user = await open('patch', 0);
  const pattern = 'WEEK_ONCE_BREAK_1';
  await user.changeMethod({ selectedCalendarPattern: pattern, startDate: '2026-03-09' });
  const before = await user.logCount();
  await server.desk('clock', { now: addDays(new Date(MORNING), 20).toISOString() });
  await user.answer([24]);
  expect(await user.logCount()).toBe(before + 3);
  expect(await user.status()).toBe('PROTECTED');
});

/** She logs her pack until 19 March, takes every pill and logs none. The next packs begin on 6 April and 4 May. */
test.each([
  ['the first day of the next pack', '05-05', 22],
  ['its third day', '05-07', 24],
  ['its fourth day', '05-08', 25],
  ['its seventh day', '05-11', 28],
  ['its break', '05-29', 21],
])('after a whole pack without a log, on the morning after %s', async (_, date, asked) => {
  const user = await open('pill', 0);
  await server.desk('clock', { now: `2026-${date}T02:00:00Z` });
  const { options = [] } = await user.check();
  expect(options).toHaveLength(asked);
  await user.answer(options.map(({ value }) => value));
  expect(await user.status()).toBe('PROTECTED');
});

test('in non-stop use, nothing is asked about a planned break until it is too long', async () => {
  const user = await open('pill', 0);
  await user.changeMethod({ selectedCalendarPattern: 'DAYS_21', startDate: '2026-03-09' });
  const askedOn = async (date: string) => {
    await server.desk('clock', { now: `2026-${date}T02:00:00Z` });
    return (await user.check()).options?.map(({ value }) => value) ?? [];
  };
  await user.answer(await askedOn('03-30'));
  expect(await askedOn('04-03')).toEqual([]);
  const asked = await askedOn('04-10');
  expect([asked.at(-1), asked[0], asked.length]).toEqual(['2026-03-30', '2026-04-09', 11]);
});

test('a late new pack begins with the first pill that she took', async () => {
  const user = await open('pill', 0);
  await user.changeMethod({ startDate: '2026-02-20' });
  await server.desk('clock', { now: '2026-03-24T02:00:00Z' });
  await user.answer(['2026-03-22', '2026-03-23']);
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.myProgress?.days).toBe(3);
});

test('once the start of a late pack is logged, nothing is asked about the days before it', async () => {
  const user = await open('pill', 0);
  await user.changeMethod({ startDate: '2026-02-21' });
  await user.answer([]);
  await server.desk('clock', { now: '2026-03-25T02:00:00Z' });
  expect(await user.isDue()).toBe(true);
  const pack = { value: 'ACTIVITY_LOG_PILL_TAKEN', isNewPack: true };
  await server.request('POST', '/activity-logs', pack);
  expect(await user.isDue()).toBe(false);
});

test('a pill is logged at her usual time', async () => {
  const user = await open('pill', 3);
  await user.answer(['2026-03-20']);
  expect(await user.lastLoggedAt()).toBe('2026-03-20T13:00:00.000Z');
});

test('an answer after midnight counts the days from when she was asked', async () => {
  const user = await open('patch', 0);
  const { askedAt } = await user.check();
  await server.desk('clock', { now: '2026-03-20T16:05:00Z' });
  await user.answer([4], askedAt);
  expect(await user.lastLoggedAt()).toBe('2026-03-16T13:00:00.000Z');
});

test.each([
  ['pill', ['2026-03-20', '2026-01-01']],
  ['patch', [99]],
  ['patch', [-1]],
  ['patch', ['soon']],
] as const)('%s: the answer %j is rejected and changes nothing', async (name, selected) => {
  const user = await open(name, 3);
  const before = await user.logCount();
  expect((await user.answer([...selected])).status).toBe(422);
  expect(await user.logCount()).toBe(before);
  expect(await user.isDue()).toBe(true);
});

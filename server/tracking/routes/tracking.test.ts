import { eq } from 'drizzle-orm';
import type { ActionPlan } from '#/records/actionPlans';
import type { ActivityLog, LogNotice } from '#/records/activityLogs';
import type { Cycle } from '#/records/cycles';
import type { Journey } from '#/records/journeys';
import type { ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { accounts } from '../../accounts/tables';
import { API_BASES } from '../../http/api';
import { placeOrder } from '../../orders/orders';
import { type Method, openServer, type TestServer } from '../../testServer';
import { clock } from '../../time/clock';

let server: TestServer;
/** Ten in the morning in Singapore. */
const open = async (email: string, now = '2026-03-10T02:00:00Z') => {
  server = await openServer(email, { now });
};
afterEach(() => server.close());

const CYCLES = '/period-trackers/cycle-history?includeCurrentPeriod=true';
const PILL = 'ACTIVITY_LOG_PILL_TAKEN';
const headline = async (path = '/protection-status') =>
  (await server.request<ProtectionStatusAnswer>('GET', path)).data.protectionStatus?.upperStatus;
const periodView = async () => {
  const path = '/protection-status?methodKey=PERIOD_TRACKER';
  return (await server.request<ProtectionStatusAnswer>('GET', path)).data.protectionStatus;
};
const log = (value: string, activityAt: string, more = {}) =>
  server.request<ActivityLog>('POST', '/activity-logs', { value, activityAt, ...more });
const month = async (query = '') =>
  (await server.request<Journey>('GET', `/journey?month=3&year=2026${query}`)).data.calendar?.dates;
const cycles = async () => (await server.request<Cycle[]>('GET', CYCLES)).data;

test("logging today's pill updates status, calendar and history; deleting it reverts the status", async () => {
  await open('pill@nolu.test');
  expect(await headline()).toBe('Pill due today');
  const { data: pill } = await log(PILL, '2026-03-10T02:00:00Z');

  expect(await headline()).toBe('Pill taken');
  expect((await month())?.['2026-03-10']).toMatchObject({
    journeyCalendarLabel: { value: 'TAKEN' },
    logs: [{ label: 'Pill Taken', icon: 'pill-taken' }],
  });
  const recent = await server.request<ActivityLog[]>('GET', '/activity-logs?limit=3');
  expect(recent.data.map(({ id }) => id)).toHaveLength(3);
  expect(recent.data[0]?.id).toBe(pill.id);

  await server.request('DELETE', `/activity-logs/${pill.id}`);
  expect(await headline()).toBe('Pill due today');
});

test('the period view says what a late pill asks for', async () => {
  await open('both@nolu.test');
  expect((await periodView())?.shortMessage).toMatch(/^Period around/);
  clock.set('2026-03-10T15:00:00Z');
  expect(await periodView()).toMatchObject({
    shortMessage: 'Take your pill now',
    message: { message: expect.stringMatching(/^Take your pill now/) },
  });
  clock.set('2026-03-13T15:00:00Z');
  expect(await periodView()).toMatchObject({
    message: { message: expect.stringMatching(/Use condoms until .*emergency contraception/s) },
    question: 'CHECK_IN',
  });
});

test('the period view says until when a new method needs condoms', async () => {
  await open('new@nolu.test');
  const periodTracker = { startDate: '2026-02-20', averageCycle: 28, duration: 5 };
  await server.request('POST', '/user-answers', {
    contraceptiveMethodKey: 'INJECTION',
    data: { duration: 3, startDate: '2026-03-09', periodTracker },
  });
  expect((await periodView())?.shortMessage).toBe('Condoms until Mon 16 Mar');
});

test('the period view says that her next injection is due while she is still covered', async () => {
  await open('both@nolu.test');
  const injection = { startDate: '2025-12-01', duration: 3, keepBoth: true };
  const answers = { contraceptiveMethodKey: 'INJECTION', data: injection };
  await server.request('POST', '/user-answers', { ...answers, isChangedMethod: true });
  expect(await periodView()).toMatchObject({
    shortMessage: 'Next injection due',
    message: { message: expect.stringMatching(/^Book your next injection now/) },
  });
});

test("the period view says that she needs condoms before tonight's pill is due", async () => {
  await open('both@nolu.test');
  await server.request('POST', '/user-medication-logs', { customMedications: ['Carbamazepine'] });
  expect((await periodView())?.shortMessage).toBe('Use condoms');
});

test('the period view says that a pill is late even before she has logged a period', async () => {
  await open('pill@nolu.test', '2026-03-10T15:00:00Z');
  const periods = { contraceptiveMethodKey: 'PERIOD_TRACKER', data: { keepBoth: true } };
  await server.request('POST', '/user-answers', periods);
  expect(await periodView()).toMatchObject({
    shortMessage: 'Take your pill now',
    message: { message: expect.stringMatching(/^Take your pill now.*Log your next period/s) },
  });
});

test("a day starts at midnight in the user's time zone", async () => {
  await open('pill@nolu.test', '2026-03-10T15:30:00Z');
  await log(PILL, '2026-03-10T15:30:00Z');
  expect(await headline()).toBe('Pill taken');
  clock.set('2026-03-10T16:30:00Z');
  expect(await headline()).toBe('Pill due today');
  expect(await headline('/protection-status/upper?date=2026-03-10')).toBe('Pill taken');
});

test('a flight far west leaves past periods and other logs on their dates', async () => {
  await open('period@nolu.test');
  await server.request('POST', '/user-symptom-log/mass-store', { symptomIds: [5] });
  await server.request('POST', '/user-medication-logs', { customMedications: ['Iron'] });
  await server.request('POST', '/user-action-plans', { params: { type: 'MEDICINES' } });
  const getIn = async (zone: string, path: string) => {
    const headers = { authorization: `Bearer ${server.token}`, 'timezone-id': zone };
    return (await server.inject({ url: API_BASES.main + path, headers })).json().data;
  };
  const datesIn = async (zone: string) => {
    const found: Cycle[] = await getIn(zone, CYCLES);
    const { calendar }: Journey = await getIn(zone, '/journey?month=3&year=2026');
    const days = Object.values(calendar?.dates ?? {});
    return {
      starts: found.map(({ periodStartAt }) => periodStartAt),
      days: days.map(({ key, logs, symptoms }) => [key, logs?.length, symptoms?.length]),
    };
  };
  const atHome = await datesIn('Asia/Singapore');
  expect(atHome.starts).toHaveLength(6);
  expect(atHome.days).toContainEqual(['2026-03-10', 2, 1]);
  expect(await datesIn('America/Los_Angeles')).toEqual(atHome);
});

test('a second pill on one day, or the morning after, needs a confirmation', async () => {
  await open('pill@nolu.test', '2026-03-10T12:30:00Z');
  const check = (activityAt: string) =>
    server.request<LogNotice[]>('POST', '/activity-logs/notification-on-submitting', {
      selectedOptions: [PILL],
      activityAt,
    });
  const [tooEarly] = (await check('2026-03-10T02:00:00Z')).data;
  expect(tooEarly?.message).toMatch(/Yesterday's pill is already logged/);
  expect((await check('2026-03-10T12:00:00Z')).data).toEqual([]);
  await log(PILL, '2026-03-10T12:00:00Z');
  const [notice] = (await check('2026-03-10T12:00:00Z')).data;
  expect(notice?.actions?.map(({ userAction }) => userAction?.value)).toEqual([
    'FORM_SUBMIT_AND_EXIT',
    'EXIT',
  ]);
});

test('last night’s mini-pill, logged in the morning and then on its own day, is one pill', async () => {
  await open('new@nolu.test', '2026-03-11T00:00:00Z');
  const data = { contraceptiveMethodKey: 'MINI_PILL', dailyAt: '2026-03-10T13:00:00Z' };
  await server.request('POST', '/user-answers', { data });
  await log(PILL, '2026-03-11T00:00:00Z', { note: 'At home' });
  await log(PILL, '2026-03-10T13:00:00Z', { isSamePill: true });
  const { data: logs } = await server.request<ActivityLog[]>('GET', '/activity-logs');
  expect(logs).toMatchObject([{ activityAt: '2026-03-10T13:00:00.000Z', note: 'At home' }]);
});

test('a placebo pill in a planned break: her pack has those, so she is asked only once', async () => {
  await open('pill@nolu.test', '2026-03-20T13:00:00Z');
  const data = { contraceptiveMethodKey: 'THE_PILL', startDate: '2026-02-27' };
  await server.request('POST', '/user-answers', { data });
  const check = async () => {
    const path = '/activity-logs/notification-on-submitting';
    return (await server.request<LogNotice[]>('POST', path, { selectedOptions: [PILL] })).data;
  };
  const [notice] = await check();
  const placebo = notice?.actions?.find(({ label }) => label === 'No, a placebo pill');
  await log(PILL, '2026-03-20T13:00:00Z', placebo?.params);
  expect(await headline()).toBe('Placebo taken, 1 of 7');
  clock.set('2026-03-21T13:00:00Z');
  expect(await check()).toEqual([]);
});

test('a new method that she has yet to begin: the last one still protected her', async () => {
  await open('pill@nolu.test');
  const data = { contraceptiveMethodKey: 'THE_PATCH' };
  await server.request('POST', '/user-answers', { isChangedMethod: true, data });
  const planned = { selectedOptions: ['ACTIVITY_LOG_UNPROTECTED_SEX'] };
  const path = '/activity-logs/notification-on-submitting';
  const { data: notices } = await server.request<LogNotice[]>('POST', path, planned);
  expect(notices.map(({ message }) => message)).toEqual([
    expect.stringMatching(/^You need no emergency contraception/),
  ]);
});

test('what she is asked about an emergency pill, before and after it is delivered and logged', async () => {
  await open('pill@nolu.test');
  const check = async (activityAt?: string) => {
    const planned = { selectedOptions: ['ACTIVITY_LOG_PLAN_B'], activityAt };
    const path = '/activity-logs/notification-on-submitting';
    return (await server.request<LogNotice[]>('POST', path, planned)).data[0]?.message;
  };
  const order = await server.store.write(async (context) => {
    const isHers = eq(accounts.email, 'pill@nolu.test');
    const { id = 0 } = { ...(await context.db.select().from(accounts).where(isHers).get()) };
    const items = [{ name: 'Pill', price: 40, quantity: 1, productCode: 'emergency-ulipristal' }];
    return placeOrder(context, { accountId: id, items, shipping: {} });
  });
  await server.desk('order-status', { orderId: order.id, status: 'shipped' });
  expect(await check()).toMatch(/Does the package say ulipristal/);
  clock.set('2026-03-20T03:00:00Z');
  await server.desk('order-status', { orderId: order.id, status: 'completed' });
  clock.set('2026-03-25T02:00:00Z');
  expect(await check()).toMatch(/you ordered here holds ulipristal/);
  expect(await check('2026-03-20T02:00:00Z')).toMatch(/Does the package say ulipristal/);
  clock.set('2026-03-25T04:00:00Z');
  expect(await check()).toMatch(/Does the package say ulipristal/);
  clock.set('2026-03-21T03:00:00Z');
  await log('ACTIVITY_LOG_PLAN_B', '2026-03-21T03:00:00Z', { isUlipristal: true });
  expect(await headline()).toBe('Wait with your pill');
  const plans = await server.request<ActionPlan[]>('GET', '/action-plans');
  const afterSex = plans.data.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(afterSex?.questionnaire[0]?.question).toMatch(
    /^Your emergency pill was for the sex before/,
  );

  clock.set('2026-03-22T03:00:00Z');
  expect(await check()).toMatch(/for 11:00 AM on Sat 21 Mar. Is this the same one/);
  const other = { isUlipristal: false };
  const { data: second } = await log('ACTIVITY_LOG_PLAN_B', '2026-03-22T02:00:00Z', other);
  expect(await headline()).toBe('Wait with your pill');
  await server.request('DELETE', `/activity-logs/${second.id}`);
  const same = { ...other, isSamePill: true };
  await log('ACTIVITY_LOG_PLAN_B', '2026-03-22T02:00:00Z', same);
  expect(await headline()).not.toBe('Wait with your pill');
});

test.each([
  ['an injection of 10 weeks', 'INJECTION', 'ACTIVITY_LOG_NEW_INJECTION', 2.5, 70],
  ['an injection of 12 weeks', 'INJECTION', 'ACTIVITY_LOG_NEW_INJECTION', 3, 84],
  ['a copper IUD of 12 years', 'IUD', 'ACTIVITY_LOG_IUD_INSERTED', 144, 4383],
])('%s counts with its lifespan', async (_, contraceptiveMethodKey, value, duration, totalDays) => {
  await open('pill@nolu.test');
  const data = { contraceptiveMethodKey, duration: 3, isHormonal: false };
  await server.request('POST', '/user-answers', { isChangedMethod: true, data });
  await log(value, '2026-03-10T02:00:00Z', { duration });
  const status = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(status.data.myProgress).toEqual({ days: 1, totalDays });
});

/** In the set-up on 10 March, she enters 20 January as the day of her last three-monthly injection. */
test.each([
  ['a log of 13 January corrects it', '2026-01-13', {}, '2026-01-13', 'Tue 14 Apr'],
  ['and so does one of 27 January', '2026-01-27', {}, '2026-01-27', 'Tue 28 Apr'],
  ['a log of October is of an earlier one', '2025-10-21', {}, '2026-01-20', 'Tue 21 Apr'],
  [
    'an earlier date, entered after the log',
    '2026-01-13',
    { startDate: '2026-01-06' },
    '2026-01-06',
    'Tue 7 Apr',
  ],
])('a guessed injection: %s', async (_, logged, later, injection, next) => {
  await open('new@nolu.test');
  const data = { contraceptiveMethodKey: 'INJECTION', duration: 3, startDate: '2026-01-20' };
  await server.request('POST', '/user-answers', { isChangedMethod: true, data });
  clock.set('2026-03-11T02:00:00Z');
  const { data: injected } = await log('ACTIVITY_LOG_NEW_INJECTION', `${logged}T02:00:00Z`);
  clock.set('2026-03-12T02:00:00Z');
  await server.request('POST', '/user-answers', {
    data: { ...data, dailyAt: '2026-03-12T02:00:00Z', ...later },
  });
  // A note says nothing about the date.
  clock.set('2026-03-13T02:00:00Z');
  await server.request('PUT', `/activity-logs/${injected.id}`, { note: 'Left arm' });
  const status = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(JSON.stringify(status.data)).toContain(`Next one on ${next}`);
  const { data: january } = await server.request<Journey>('GET', '/journey?month=1&year=2026');
  const days = Object.values(january.calendar?.dates ?? {});
  const injections = days.filter(
    ({ journeyCalendarLabel }) => journeyCalendarLabel?.value === 'NEW_PACK',
  );
  expect(injections.map(({ key }) => key)).toEqual([injection]);
});

test.each([
  ['an unknown code', 'ACTIVITY_LOG_MAGIC', '2026-03-10T02:00:00Z', {}],
  ['a time in the future', PILL, '2026-03-10T04:00:00Z', {}],
  [
    'a weight in words',
    'ACTIVITY_LOG_WEIGHT',
    '2026-03-10T02:00:00Z',
    { data: { inputValue: 'x' } },
  ],
])('rejects logging %s', async (_, value, activityAt, more) => {
  await open('pill@nolu.test');
  expect(await log(value, activityAt, more)).toMatchObject({ status: 422 });
});

test('a log counts for a day before the method was set up', async () => {
  await open('pill@nolu.test');
  await server.request('POST', '/user-answers', {
    contraceptiveMethodKey: 'IUD',
    isChangedMethod: true,
    data: { startDate: '2025-06-01', duration: 36 },
  });
  await log('ACTIVITY_LOG_IUD_REMOVED', '2026-03-09T02:00:00Z');
  expect(await headline()).toBe('Use condoms');
});

test('after the removal of a hormonal IUD her cycle has fertile days again', async () => {
  await open('period@nolu.test');
  await server.request('POST', '/user-answers', {
    contraceptiveMethodKey: 'IUD',
    data: { startDate: '2025-06-01', duration: 60, isHormonal: true, keepBoth: true },
  });
  const legend = async () => {
    const { data } = await server.request<Journey>('GET', '/journey?methodKey=PERIOD_TRACKER');
    return Object.keys(data.calendar?.journeyCalendarLabels ?? {});
  };
  expect(await legend()).not.toContain('FERTILE');
  await log('ACTIVITY_LOG_IUD_REMOVED', '2026-03-09T02:00:00Z');
  expect(await legend()).toContain('FERTILE');
});

type Row = { id: number };

test('a change that is told late counts from its day', async () => {
  await open('pill@nolu.test');
  clock.set('2026-03-16T02:00:00Z');
  const data = { startDate: '2026-03-12' };
  await server.request('POST', '/user-answers', { contraceptiveMethodKey: 'NONE', data });
  const dates = await month();
  const marks = [10, 12, 15].map((day) => dates?.[`2026-03-${day}`]?.journeyCalendarLabel?.value);
  expect(marks).toEqual(['Pill missed', undefined, undefined]);
});

test('after the pill neither past nor coming fertile days are shown, and no rating', async () => {
  await open('both@nolu.test');
  await server.request('POST', '/user-answers', { contraceptiveMethodKey: 'NONE', data: {} });
  const range = 'startDate=2026-02-01&endDate=2026-04-30&methodKey=PERIOD_TRACKER';
  const { data } = await server.request<Journey>('GET', `/journey?${range}`);
  expect(Object.keys(data.calendar?.journeyCalendarLabels ?? {})).toEqual(['PERIOD', 'POSSIBLE']);
  const path = '/protection-status?methodKey=PERIOD_TRACKER';
  const { protectionStatus } = (await server.request<ProtectionStatusAnswer>('GET', path)).data;
  expect(protectionStatus?.message?.label).toBe('Not known yet');
});

test.each<[Method, string, string, object | undefined]>([
  ['PUT', '/activity-logs', '/activity-logs', { note: 'Changed' }],
  ['DELETE', '/activity-logs', '/activity-logs', undefined],
  ['PUT', '/period-trackers/cycles', CYCLES, { startDate: '2026-03-01', duration: 3 }],
  ['DELETE', '/period-trackers/cycles', CYCLES, undefined],
  ['DELETE', '/user-symptom-log', '/user-symptom-log', undefined],
])(
  "%s %s with another user's id is a 404 and changes nothing",
  async (method, path, list, body) => {
    await open('period@nolu.test');
    const before = await server.request<Row[]>('GET', list);
    const other = await server.signIn('both@nolu.test');
    const response = await other.request(method, `${path}/${before.data[0]?.id}`, body);
    expect(before.data).not.toEqual([]);
    expect(response.status).toBe(404);
    expect(await server.request('GET', list)).toEqual(before);
  },
);

test('a period from the set-up never shares its id with a log', async () => {
  await open('new@nolu.test');
  await server.request('POST', '/user-answers', {
    contraceptiveMethodKey: 'PERIOD_TRACKER',
    data: { periodTracker: { startDate: '2026-02-01', duration: 5 } },
  });
  await log('ACTIVITY_LOG_PERIOD_MEDIUM', '2026-03-01T02:00:00Z');
  expect(new Set((await cycles()).map(({ id }) => id)).size).toBe(2);
});

test('the seeded patch user is protected once her last change is logged', async () => {
  await open('patch@nolu.test');
  const checkIn = { contraceptiveMethodKey: 'THE_PATCH', selectedOptions: [4] };
  await server.request('POST', '/user-questionnaires/answer', checkIn);
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus).toMatchObject({
    upperStatus: 'Patch on',
    status: { value: 'PROTECTED' },
  });
});

test('the history can be filtered by kind, text and dates, and is paged', async () => {
  await open('pill@nolu.test');
  const find = (query: string) => server.request<ActivityLog[]>('GET', `/activity-logs?${query}`);
  // 1 to 3 March, as the app in Singapore requests it.
  const days = 'startDateTime=2026-02-28T16:00:00.000Z&endDateTime=2026-03-03T16:00:00.000Z';
  expect(
    (await find(`${days}&values[]=${PILL}&q=`)).data.map(({ activityAt }) =>
      activityAt.slice(0, 10),
    ),
  ).toEqual(['2026-03-03', '2026-03-02', '2026-03-01']);
  expect((await find('q=dr+lim')).data).toHaveLength(1);
  expect((await find('page=2&limit=50')).paginator?.nextPage).toBe(0);
  expect((await find('page=1&limit=50')).paginator?.nextPage).toBe(2);
});

test('correcting or deleting a cycle updates the adjacent cycle and the calendar', async () => {
  await open('period@nolu.test');
  const [current, last] = await cycles();
  expect(current).toMatchObject({ periodStartAt: '2026-02-10', isCurrentPeriod: true });
  expect(last).toMatchObject({ cycleLength: 28, periodLength: 4 });

  const path = `/period-trackers/cycles/${current?.periodStartId}`;
  const changed = await server.request('PUT', path, { startDate: '2026-02-12', duration: 6 });
  expect(changed.data).toMatchObject({
    id: current?.id,
    periodStartAt: '2026-02-12',
    periodLength: 6,
  });
  expect((await cycles())[1]).toMatchObject({ cycleLength: 30 });
  const february = '/journey?month=2&year=2026&methodKey=PERIOD_TRACKER';
  const { calendar } = (await server.request<Journey>('GET', february)).data;
  expect(calendar?.dates?.['2026-02-11']?.journeyCalendarLabel?.value).toBe(undefined);

  const before = await cycles();
  await server.request('DELETE', `${path}?id=${current?.id}`);
  expect((await cycles()).map(({ id }) => id)).toEqual(before.slice(1).map(({ id }) => id));

  await server.request('DELETE', `/period-trackers/cycles/${before[2]?.periodStartId}`);
  expect((await cycles()).map(({ lacksPeriod }) => lacksPeriod).slice(0, 3)).toEqual([
    false,
    true,
    false,
  ]);
});

/** She has logged her bleeding from 6 to 10 March, which is today. */
test.each<[string, [startDate: string, duration: number][], string, number]>([
  ['an earlier first day', [['2026-03-05', 5]], '2026-03-05', 6],
  ['a later first day', [['2026-03-07', 5]], '2026-03-07', 4],
  [
    'one far too late, and put back',
    [
      ['2026-03-10', 5],
      ['2026-03-06', 1],
    ],
    '2026-03-06',
    5,
  ],
  [
    'a first day after its last one',
    [
      ['2026-03-06', 2],
      ['2026-03-09', 2],
    ],
    '2026-03-09',
    2,
  ],
  ['the week before', [['2026-02-27', 5]], '2026-02-27', 5],
  ['fewer days', [['2026-03-06', 4]], '2026-03-06', 4],
])('a period corrected to %s', async (_, corrections, periodStartAt, periodLength) => {
  await open('new@nolu.test');
  for (const day of ['06', '07', '08', '09', '10']) {
    await log('ACTIVITY_LOG_PERIOD_MEDIUM', `2026-03-${day}T01:00:00Z`);
  }
  for (const [startDate, duration] of corrections) {
    const [current] = await cycles();
    const path = `/period-trackers/cycles/${current?.periodStartId}`;
    await server.request('PUT', path, { startDate, duration });
  }
  expect((await cycles())[0]).toMatchObject({ periodStartAt, periodLength });
});

/** It is 10 AM on 10 March. She has logged these days of March at 8 PM, and corrects the first day. */
test.each<[string, string[], startDate: string, keptAt: string[], duration?: number]>([
  ['of one day, moved to the next', ['08'], '2026-03-09', ['2026-03-09T12:00']],
  ['of one day, moved to today', ['08'], '2026-03-10', ['2026-03-10T02:00']],
  ['moved far back', ['08', '09'], '2026-02-06', ['2026-02-07T12:00', '2026-02-06T12:00']],
  [
    'moved by five of its seven days',
    ['02', '08'],
    '2026-02-25',
    ['2026-03-03T12:00', '2026-02-25T12:00'],
  ],
  ['moved to a later day that she has logged', ['02', '07'], '2026-03-07', ['2026-03-07T12:00']],
  [
    'under way that began earlier',
    ['07', '08', '09'],
    '2026-03-03',
    ['2026-03-09T12:00', '2026-03-08T12:00', '2026-03-07T12:00'],
  ],
  [
    'under way that began five days earlier',
    ['08', '09'],
    '2026-03-03',
    ['2026-03-09T12:00', '2026-03-08T12:00'],
  ],
  [
    'that began much earlier and is longer',
    ['08', '09'],
    '2026-03-01',
    ['2026-03-09T12:00', '2026-03-08T12:00'],
    9,
  ],
])('the flow and notes of a period %s', async (_, days, startDate, keptAt, duration = 0) => {
  await open('new@nolu.test');
  for (const day of days) {
    await log('ACTIVITY_LOG_PERIOD_HEAVY', `2026-03-${day}T12:00:00Z`, { note: `Day ${day}` });
  }
  const [current] = await cycles();
  const path = `/period-trackers/cycles/${current?.periodStartId}`;
  await server.request('PUT', path, { startDate, duration: duration || current?.periodLength });
  const { data } = await server.request<ActivityLog[]>('GET', '/activity-logs');
  expect(data.map(({ activityAt }) => activityAt.slice(0, 16))).toEqual(keptAt);
  expect(data[0]?.note).toBe(`Day ${days.at(-1)}`);
});

/** She has logged light flow on 1 March, and more on the 6th. */
test.each([
  ['after a day without bleeding', '2026-03-03', '2026-03-03'],
  ['to the next day', '2026-03-02', '2026-03-01'],
])('a period is corrected to just after a light day: %s', async (_, startDate, periodStartAt) => {
  await open('new@nolu.test');
  await log('ACTIVITY_LOG_PERIOD_LIGTH', '2026-03-01T12:00:00Z');
  await log('ACTIVITY_LOG_PERIOD_HEAVY', '2026-03-06T12:00:00Z');
  const [current] = await cycles();
  const path = `/period-trackers/cycles/${current?.periodStartId}`;
  const correction = { startDate, duration: current?.periodLength };
  expect(await server.request('PUT', path, correction)).toMatchObject({
    status: 200,
    data: { periodStartAt },
  });
});

test('a corrected period that overlaps another is rejected and changes nothing', async () => {
  await open('period@nolu.test');
  const [current, last] = await cycles();
  const correct = (cycle: Cycle | undefined, startDate: string, duration: number) =>
    server.request('PUT', `/period-trackers/cycles/${cycle?.periodStartId}`, {
      startDate,
      duration,
    });
  await correct(last, '2026-01-21', 14);
  const before = await cycles();

  expect(await correct(last, '2026-01-26', 20)).toMatchObject({ status: 422 });
  expect(await correct(current, '2026-02-02', 5)).toMatchObject({ status: 422 });
  expect(await cycles()).toEqual(before);
});

test.each([
  ['a day earlier', '2026-02-09', 200, '2026-02-09'],
  ['to its second day', '2026-02-11', 200, '2026-02-11'],
  ['behind other days of bleeding', '2026-02-13', 422, '2026-02-10'],
  ['so far back that it would be another period', '2026-01-28', 422, '2026-02-10'],
])('the first day of the current period is moved %s', async (_, day, status, periodStartAt) => {
  await open('period@nolu.test');
  const [current] = await cycles();
  const moved = { note: '', activityAt: `${day}T02:00:00Z` };
  const response = await server.request('PUT', `/activity-logs/${current?.periodStartId}`, moved);
  expect(response.status).toBe(status);
  expect((await cycles())[0]).toMatchObject({ periodStartAt });
});

test('methodKey selects the method or the period status for a user who tracks both', async () => {
  await open('both@nolu.test');
  const status = async (query: string) =>
    (await server.request<ProtectionStatusAnswer>('GET', `/protection-status?${query}`)).data;
  expect((await status('')).protectionStatus?.status?.value).toBe('PROTECTED');
  expect((await status('methodKey=PERIOD_TRACKER')).protectionStatus?.status?.value).toBe(
    'PERIOD_NORMAL',
  );
});

describe('beside hormones', () => {
  test.each(['IMPLANT', 'INJECTION', 'IUD', 'MINI_PILL'])(
    '%s: no period is foretold',
    async (key) => {
      await open('both@nolu.test');
      const data = { startDate: '2026-03-01', isHormonal: true, duration: 3, keepBoth: true };
      await server.request('POST', '/user-answers', { contraceptiveMethodKey: key, data });
      clock.set('2026-03-15T02:00:00Z');
      expect((await periodView())?.upperStatus).toBe('Bleeding can vary');
    },
  );

  /** Today is the twelfth day of her pack. She misses days 16 and 17. */
  test('no period is foretold for a break that she is told to skip', async () => {
    await open('both@nolu.test');
    for (const day of [10, 11, 12, 13, 16, 17, 18, 19]) {
      clock.set(`2026-03-${day}T14:00:00Z`);
      await log(PILL, `2026-03-${day}T13:00:00Z`);
    }
    for (const day of ['2026-03-20', '2026-03-23']) {
      clock.set(`${day}T14:00:00Z`);
      const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
      expect(data.protectionStatus?.upperStatus).toBe('Start your next pack');
      expect((await periodView())?.upperStatus).toMatch(/^Period in 2\d days$/);
    }
  });
});

test.each([
  ['CONDOMS', 'ACTIVITY_LOG_PERIOD_MEDIUM', 'PROTECTED'],
  ['CONDOMS', 'ACTIVITY_LOG_PERIOD_LIGTH', 'PROTECTION_AFFECTED'],
  ['INJECTION', 'ACTIVITY_LOG_PERIOD_MEDIUM', 'PROTECTION_AFFECTED'],
])('a first pill after %s, on the day after %s', async (before, flow, protection) => {
  await open('new@nolu.test');
  const setUp = (data: object) => server.request('POST', '/user-answers', { data });
  await setUp({ contraceptiveMethodKey: before });
  await log('ACTIVITY_LOG_PERIOD_HEAVY', '2026-02-14T02:00:00Z');
  await log(flow, '2026-03-09T02:00:00Z');
  await setUp({ contraceptiveMethodKey: 'THE_PILL', startDate: '2026-03-10' });
  await log(PILL, '2026-03-10T02:00:00Z', { isNewPack: true });
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus?.status?.value).toBe(protection);
});

type Step = [at: string, 'set' | 'log' | 'off', what?: string];

/** Each history ends with the first pill of a new pack, on a day that she calls the first of her period. */
test.each<[string, Step[], string]>([
  [
    'an emergency pill two days before',
    [
      ['2026-03-01', 'set', 'NONE'],
      ['2026-03-10', 'log', 'ACTIVITY_LOG_PLAN_B'],
    ],
    'NOT_PROTECTED',
  ],
  ['an injection that still works', [['2026-03-01', 'set', 'INJECTION']], 'PROTECTED'],
  [
    'five pills, then none for a week',
    [
      ['2026-03-01', 'set', 'THE_PILL'],
      ['2026-03-05', 'log', PILL],
      ['2026-03-05', 'set', 'NONE'],
    ],
    'NOT_PROTECTED',
  ],
  [
    'five pills, then tracking off for a week',
    [
      ['2026-03-01', 'set', 'THE_PILL'],
      ['2026-03-05', 'log', PILL],
      ['2026-03-05', 'off'],
    ],
    'PROTECTION_AFFECTED',
  ],
])('the whole history counts: %s', async (_, history, protection) => {
  await open('new@nolu.test', '2026-03-01T00:00:00Z');
  const choose = (method: string, startDate: string) =>
    server.request('POST', '/user-answers', {
      isChangedMethod: true,
      data: { contraceptiveMethodKey: method, startDate },
    });
  for (const [day, action, what = ''] of history) {
    clock.set(`${day}T02:00:00Z`);
    if (action === 'set') await choose(what, day);
    if (action === 'log') await log(what, `${day}T02:00:00Z`);
    if (action === 'off') await server.request('DELETE', '/user-answers/deactive/all');
  }
  clock.set('2026-03-12T02:00:00Z');
  await choose('THE_PILL', '2026-03-12');
  await log(PILL, '2026-03-12T02:00:00Z', { isNewPack: true, isFirstDayPeriod: 1 });
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus?.status?.value).toBe(protection);
});

test('missed pills still count after tracking was switched off and on', async () => {
  await open('pill@nolu.test');
  clock.set('2026-03-14T02:00:00Z');
  expect(await headline()).toBe('Take your pill now');
  await server.request('DELETE', '/user-answers/deactive/all');
  const data = { contraceptiveMethodKey: 'THE_PILL', startDate: '2026-02-27' };
  await server.request('POST', '/user-answers', { data });
  const status = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(status.data.protectionStatus?.status?.value).toBe('NOT_PROTECTED');
});

test('a pill taken at midnight is that of the evening', async () => {
  await open('pill@nolu.test');
  clock.set('2026-03-10T16:00:00Z');
  await log(PILL, '2026-03-10T16:00:00Z');
  expect(await headline('/protection-status/upper?date=2026-03-10')).toBe('Pill taken');
  expect(await headline()).toBe('Pill due today');
});

test('a new pack is listed by that name, and a past day has its own progress', async () => {
  await open('pill@nolu.test');
  const { data: pack } = await log(PILL, '2026-03-10T02:00:00Z', { isNewPack: true });
  expect(pack).toMatchObject({ label: 'New Pack', icon: 'new-pack-pill' });
  const past = '/protection-status/upper?date=2026-03-05';
  const { data } = await server.request<ProtectionStatusAnswer>('GET', past);
  expect(data.myProgress?.totalDays).toBe(28);
  const today = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(today.data.myProgress?.days).toBe(1);
});

test.each(['pill', 'period'])('for %s@, only today has advice on what to do', async (name) => {
  await open(`${name}@nolu.test`);
  const adviceOn = async (date: string) => {
    const path = `/protection-status/upper?date=${date}`;
    const { data } = await server.request<ProtectionStatusAnswer>('GET', path);
    return data.protectionStatus?.message?.message;
  };
  expect(await adviceOn('2026-03-09')).toMatch(/^This is how you stood on that day/);
  expect(await adviceOn('2026-03-10')).not.toMatch(/that day/);
});

test('moving the start of a pack a day earlier and back changes nothing', async () => {
  await open('pill@nolu.test');
  const logs = async () =>
    (await server.request<ActivityLog[]>('GET', '/activity-logs?limit=500')).data.map(
      ({ label, activityAt, note }) => [label, activityAt, note],
    );
  const firstPill = { isNewPack: true, note: 'A new brand' };
  const { data: pack } = await log(PILL, '2026-03-10T02:00:00.000Z', firstPill);
  const before = await logs();
  for (const day of ['09', '10', '09', '10']) {
    const activityAt = `2026-03-${day}T02:00:00.000Z`;
    await server.request('PUT', `/activity-logs/${pack.id}`, { activityAt });
  }
  expect(await logs()).toEqual(before);
});

test("a pack that began yesterday, first logged for today, leaves today's pill to take", async () => {
  await open('pill@nolu.test');
  const { data: pack } = await log(PILL, '2026-03-10T02:00:00.000Z', { isNewPack: true });
  const activityAt = '2026-03-09T12:00:00.000Z';
  await server.request('PUT', `/activity-logs/${pack.id}`, { activityAt });
  expect(await headline()).toBe('Pill due today');
});

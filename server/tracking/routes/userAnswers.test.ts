import type { Cycle } from '#/records/cycles';
import type { ProtectionStatusAnswer } from '#/records/protectionStatuses';
import type { User, UserAnswer } from '#/records/users';
import { openServer, type TestServer } from '../../testServer';
import { clock } from '../../time/clock';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('new@nolu.test', { now: '2026-03-10T02:00:00Z' });
});
afterEach(() => server.close());

const PERIOD = { contraceptiveMethodKey: 'PERIOD_TRACKER' };
const LAST_PERIOD = { ...PERIOD, startDate: '2026-03-01', averageCycle: 30, duration: 5 };
/** What the app sends for questions that were not asked. */
const BLANK = { selectedCalendarPattern: '', isHormonal: true, startDate: '', dailyAt: '' };
const PILL = {
  ...BLANK,
  selectedCalendarPattern: 'DAYS_21',
  startDate: '2026-03-02',
  dailyAt: '2026-03-10T00:00:00.000Z',
};

const post = (key: string, data: object, isChangedMethod = false) =>
  server.request<UserAnswer>('POST', '/user-answers', {
    contraceptiveMethodKey: key,
    isChangedMethod,
    data: { ...data, contraceptiveMethodKey: key },
  });

test.each([
  [
    'adding periods keeps the method',
    () => post('PERIOD_TRACKER', { keepBoth: true, periodTracker: LAST_PERIOD }),
    { contraceptiveMethodKey: 'THE_PILL', hasPeriodTracker: true, startDate: '2026-03-02' },
  ],
  [
    'periods alone replace it',
    () => post('PERIOD_TRACKER', { periodTracker: LAST_PERIOD }),
    { contraceptiveMethodKey: 'PERIOD_TRACKER', hasPeriodTracker: false },
  ],
  [
    'the same method again: blank answers keep the saved ones',
    () => post('THE_PILL', { ...BLANK, selectedCalendarPattern: 'DAYS_28' }),
    { selectedCalendarPattern: 'DAYS_28', startDate: '2026-03-02', hasPeriodTracker: false },
  ],
  [
    'the same method with period answers tracks both',
    () => post('THE_PILL', { ...BLANK, periodTracker: LAST_PERIOD }),
    { hasPeriodTracker: true, periodTracker: LAST_PERIOD },
  ],
  [
    'another method: the old answers are dropped and a posted hasPeriodTracker is ignored',
    () => post('IUD', { ...BLANK, duration: 60, isHormonal: false, hasPeriodTracker: true }, true),
    { contraceptiveMethodKey: 'IUD', isHormonal: false, duration: 60, hasPeriodTracker: false },
  ],
])('after the pill, %s', async (_, change, expected) => {
  await post('THE_PILL', { ...PILL, periodTracker: {} });
  const { data } = await change();
  expect(data.data).toMatchObject(expected);
  if (data.data?.contraceptiveMethodKey !== 'THE_PILL') {
    expect(data.data).not.toHaveProperty('selectedCalendarPattern');
  }
});

test('period answers survive a method change', async () => {
  await post('THE_PILL', { ...PILL, keepBoth: true, periodTracker: LAST_PERIOD });
  const { data } = await post('CONDOMS', { ...BLANK, keepBoth: true, periodTracker: {} }, true);
  expect(data.data).toMatchObject({ hasPeriodTracker: true, periodTracker: LAST_PERIOD });
  expect(Object.keys(data.contraceptiveMethod?.logPeriod ?? {})).toHaveLength(3);
});

test.each([
  ['began with the set-up', '2026-03-10', 'Period in 20 days'],
  ['had begun before', '2026-03-02', 'Period possible'],
])('periods alone again after a pack without a log that %s', async (_, startDate, upperStatus) => {
  await post('PERIOD_TRACKER', { periodTracker: LAST_PERIOD });
  await post('THE_PILL', { ...PILL, startDate, keepBoth: true, periodTracker: {} });
  clock.set('2026-03-11T02:00:00Z');
  await post('PERIOD_TRACKER', { periodTracker: LAST_PERIOD });
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus).toMatchObject({ upperStatus });
});

/** She first said on 10 March that her last period began on 10 February. */
test.each<[string, boolean, string | null, string, string[]]>([
  ['corrected at once', false, '2026-03-01', '2026-03-10', ['2026-03-01']],
  ['corrected days later', false, '2026-01-20', '2026-03-15', ['2026-01-20']],
  ['taken back at once', false, null, '2026-03-10', []],
  ['not known later', false, null, '2026-03-15', ['2026-02-10']],
  ['before a new one', false, '2026-03-12', '2026-03-15', ['2026-02-10', '2026-03-12']],
  ['with bleeding logged', true, '2026-03-01', '2026-03-10', ['2026-02-10', '2026-03-01']],
])('a last period %s', async (_, hasLog, startDate, day, expected) => {
  const give = (date: string | null) =>
    post('PERIOD_TRACKER', { periodTracker: { ...LAST_PERIOD, startDate: date } });
  await give('2026-02-10');
  if (hasLog) {
    const log = { value: 'ACTIVITY_LOG_PERIOD_MEDIUM', activityAt: '2026-02-11T02:00:00Z' };
    await server.request('POST', '/activity-logs', log);
  }
  clock.set(`${day}T02:00:00Z`);
  await give(startDate);
  const path = '/period-trackers/cycle-history?includeCurrentPeriod=true';
  const { data } = await server.request<Cycle[]>('GET', path);
  expect(data.map(({ periodStartAt }) => periodStartAt).reverse()).toEqual(expected);
});

test.each([
  ['THE_PILL', { ...BLANK, selectedCalendarPattern: 'DAYS_21_BREAK_7' }],
  ['THE_PATCH', { ...BLANK, selectedCalendarPattern: 'WEEK_ONCE_BREAK_1' }],
  ['IUD', { ...BLANK, duration: 60 }],
])('%s: a corrected start gives the status that it gives at once', async (key, answers) => {
  const status = async (...starts: string[]) => {
    for (const startDate of starts) await post(key, { ...answers, startDate });
    return (await server.request('GET', '/protection-status')).data;
  };
  const corrected = await status('2026-03-01', '2026-03-10');
  await server.close();
  server = await openServer('new@nolu.test', { now: '2026-03-10T02:00:00Z' });
  expect(corrected).toEqual(await status('2026-03-10'));
});

test.each([
  ['missed pills missed', 'THE_PILL', '2026-01-26', '2026-03-17'],
  ['a patch on', 'THE_PATCH', '2026-01-22', '2026-03-11'],
])('a change of method and back leaves %s', async (_, key, startDate, day) => {
  await post(key, { ...BLANK, startDate }, true);
  clock.set(`${day}T02:00:00Z`);
  const journey = async () => (await server.request('GET', '/journey')).data;
  const before = await journey();
  await post('CONDOMS', BLANK, true);
  await post(key, { ...BLANK, startDate }, true);
  expect(await journey()).toEqual(before);
});

/** In Singapore she has chosen 9 PM. In London, the clocks change on 29 March. */
test('abroad, her usual time is the one that the status names, and sent back it stays that of her home', async () => {
  await server.close();
  server = await openServer('pill@nolu.test', { zone: 'Europe/London' });
  const send = (value?: string) =>
    server.request('PUT', '/user-answers/active', { key: 'dailyAt', value });
  async function times() {
    const { userAnswer } = (await server.request<User>('POST', '/auth', {})).data;
    const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
    return [userAnswer?.data?.dailyAt, data.protectionStatus?.shortMessage];
  }
  const [shown, status] = await times();
  expect([shown, status]).toEqual(['2026-03-20T13:00:00.000Z', 'Take your pill at 1:00 PM']);
  await send(shown);
  clock.set('2026-03-30T10:00:00Z');
  expect((await times())[0]).toBe('2026-03-30T13:00:00.000Z');
  await send('2026-03-30T12:00:00.000Z');
  expect((await times())[0]).toBe('2026-03-30T12:00:00.000Z');
});

test.each([
  ['no such method', 'MAGIC', {}],
  ['a pack that begins tomorrow', 'THE_PILL', { ...PILL, startDate: '2026-03-11' }],
  ['a day that does not exist', 'THE_PILL', { ...PILL, startDate: '2026-02-30' }],
  [
    'a cycle of 900 days',
    'PERIOD_TRACKER',
    { periodTracker: { ...LAST_PERIOD, averageCycle: 900 } },
  ],
])('rejects %s', async (_, key, data) => {
  expect(await post(key, data)).toMatchObject({ status: 422, message: expect.any(String) });
});

test('the employee onboarding ends only when its answers are accepted', async () => {
  await server.close();
  server = await openServer('newhire@nolu.test', { now: '2026-03-10T02:00:00Z' });
  const isDueAfter = async (contraceptiveMethodKey: string) => {
    await server.request('POST', '/user-onboardings', { contraceptiveMethodKey, data: {} });
    return (await server.request<User>('POST', '/auth', {})).data.showOnboarding;
  };
  expect(await isDueAfter('MAGIC')).toBe(true);
  expect(await isDueAfter('NONE')).toBe(false);
});

test('how long her IUD lasts is that of the one that she logged last', async () => {
  await post('IUD', { startDate: '2020-03-02', duration: 120, isHormonal: false });
  clock.set('2026-03-11T02:00:00Z');
  await server.request('POST', '/activity-logs', {
    value: 'ACTIVITY_LOG_IUD_INSERTED',
    duration: 144,
  });
  const { data } = await server.request<User>('POST', '/auth', {});
  expect(data.userAnswer?.data?.duration).toBe(144);
  // The app sends it back.
  expect((await post('IUD', { duration: 144, isHormonal: false })).status).toBe(200);
});

test('another choice of trackers leaves an IUD that has run out as it was', async () => {
  const iud = { startDate: '2020-03-02', duration: 60, isHormonal: true };
  await post('IUD', { ...iud, duration: 96 });
  // She corrects it at once.
  await post('IUD', { ...iud, periodTracker: LAST_PERIOD });
  clock.set('2026-03-11T02:00:00Z');
  const newOne = { value: 'ACTIVITY_LOG_IUD_INSERTED', duration: 96 };
  await server.request('POST', '/activity-logs', newOne);
  await post('IUD', { ...iud, duration: 96 });
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus?.shortMessage).toBe('Condoms until Wed 18 Mar');

  // A start of its own comes with its own duration.
  const other = await post('IUD', { ...iud, startDate: '2022-03-02', duration: 36 });
  expect(other.data.data?.duration).toBe(36);
});

import type { Journey } from '#/records/journeys';
import type { ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { tookEveryPill } from '../checkIn/testCheckIn';
import { openServer, type TestServer } from '../testServer';
import { clock } from '../time/clock';

let server: TestServer;
/** She sets up the pill at 10 AM on 10 March. Her pack began on 2 March, and she takes each pill at 8 AM. */
beforeEach(async () => {
  server = await openServer('new@nolu.test', { now: '2026-03-10T02:00:00Z' });
  await change('THE_PILL', '2026-03-02');
});
afterEach(() => server.close());

async function change(contraceptiveMethodKey: string, startDate?: string) {
  await server.request('POST', '/user-answers', {
    isChangedMethod: true,
    data: { contraceptiveMethodKey, startDate, dailyAt: '2026-03-10T00:00:00Z' },
  });
  await tookEveryPill(server, contraceptiveMethodKey);
}
const takePill = (activityAt: string) =>
  server.request('POST', '/activity-logs', { value: 'ACTIVITY_LOG_PILL_TAKEN', activityAt });
async function status() {
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  return [data.protectionStatus?.status?.value, data.protectionStatus?.upperStatus];
}
async function labels(...days: string[]) {
  const { data } = await server.request<Journey>('GET', '/journey?month=3&year=2026');
  const { dates = {}, journeyCalendarLabels: legend = {} } = data.calendar ?? {};
  return days.map((day) => legend[dates[day]?.journeyCalendarLabel?.value ?? '']?.label);
}

test('a change that she reports late: the days since then are those of the new method', async () => {
  clock.set('2026-03-12T02:00:00Z');
  for (const day of [10, 11]) await takePill(`2026-03-${day}T00:00:00Z`);
  clock.set('2026-03-16T02:00:00Z');
  expect(await labels('2026-03-13')).toEqual(['Pill missed']);
  await change('THE_PATCH', '2026-03-12');
  expect(await labels('2026-03-11', '2026-03-12', '2026-03-13', '2026-03-15')).toEqual([
    'Pill taken',
    'New pack',
    'Patch on',
    'Patch on',
  ]);
});

test.each([
  ['for an hour', '2026-03-10T04:00:00Z', "Taken today's pill?"],
  ['for four days', '2026-03-14T04:00:00Z', 'Take your pill now'],
])('condoms %s, and back to the same pack: it goes on', async (_, back, headline) => {
  clock.set('2026-03-10T03:00:00Z');
  await change('CONDOMS');
  clock.set(back);
  await change('THE_PILL', '2026-03-02');
  expect(await status()).toEqual(['PROTECTED', headline]);
});

test('once she says that it is a mini-pill, the pills that she has logged are judged as such', async () => {
  clock.set('2026-03-13T06:00:00Z');
  await takePill('2026-03-10T00:00:00Z');
  await takePill('2026-03-11T00:00:00Z');
  await takePill('2026-03-12T00:00:00Z');
  await takePill('2026-03-13T05:00:00Z');
  expect(await status()).toEqual(['PROTECTED', 'Pill taken']);
  await change('MINI_PILL', '2026-03-02');
  expect(await status()).toEqual(['NOT_PROTECTED', 'Use condoms']);
});

test('a pill that she missed before she says that it is a mini-pill stays missed', async () => {
  clock.set('2026-03-16T02:00:00Z');
  for (const day of [11, 12, 14, 15, 16]) await takePill(`2026-03-${day}T00:00:00Z`);
  await change('MINI_PILL', '2026-03-02');
  expect(await labels('2026-03-12', '2026-03-13')).toEqual(['Pill taken', 'Pill missed']);
});

test('a mini-pill taken in the morning is not the first of a new pack that she begins that evening', async () => {
  await change('MINI_PILL', '2026-03-02');
  await takePill('2026-03-10T00:00:00Z');
  clock.set('2026-03-10T03:00:00Z');
  const data = { startDate: '2026-03-10', dailyAt: '2026-03-10T13:00:00Z' };
  const kind = { contraceptiveMethodKey: 'THE_PILL', isChangedMethod: true };
  await server.request('POST', '/user-answers', { ...kind, data });
  clock.set('2026-03-10T13:10:00Z');
  expect(await status()).toEqual([expect.anything(), 'Take your pill now']);
});

test('an injection of 2 February has run out on 20 March, also after a change by mistake', async () => {
  await change('INJECTION', '2026-02-02');
  clock.set('2026-03-12T02:00:00Z');
  await change('THE_PATCH', '2026-03-12');
  await change('INJECTION', '2026-02-02');
  clock.set('2026-03-20T02:00:00Z');
  expect(await status()).toEqual(['NOT_PROTECTED', 'Book your injection']);
});

test('an IUD taken out, and another method on the same day: she is still asked about sex before', async () => {
  await change('IUD', '2025-03-01');
  const removal = { value: 'ACTIVITY_LOG_IUD_REMOVED', activityAt: '2026-03-10T01:00:00Z' };
  await server.request('POST', '/activity-logs', removal);
  await change('THE_PILL', '2026-03-10');
  const { data } = await server.request<ProtectionStatusAnswer>('GET', '/protection-status');
  expect(data.protectionStatus?.message?.message).toMatch(
    /^Had sex .* about emergency contraception/,
  );
});

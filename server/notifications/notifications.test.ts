import type { AppNotificationHistory } from '#/records/appNotifications';
import type { NotificationReminder } from '#/records/notificationReminders';
import { log } from '../dev/log';
import { API_BASES } from '../http/api';
import { openServer, type TestServer } from '../testServer';
import { MORNING } from '../time/testTime';

let server: TestServer;
afterEach(() => server.close());

/** MORNING is day 12 of the seeded packs, whose usual time is 21:00. The next ones start on 6 April. */
const open = async (name: string, now = MORNING) => {
  server = await openServer(`${name}@nolu.test`, { now });
};
const moveClock = (time: string) => server.desk('clock', { now: `2026-${time}:00+08:00` });
const history = async () =>
  (await server.request<AppNotificationHistory[]>('GET', '/user/notifications')).data;
const sentTitles = async () =>
  (await history()).filter(({ sentAt }) => sentAt > MORNING).map(({ title }) => title);

async function logOn(day: string, value: string) {
  await moveClock(`${day}T20:55`);
  const activityAt = `2026-${day}T20:50:00+08:00`;
  const { status } = await server.request('POST', '/activity-logs', { value, activityAt });
  expect(status).toBe(200);
}

const PILL = 'It’s time to take your pill';
const PATCH = 'It’s time to change your patch';
const RING = 'It’s time to change your ring';
const PACK = 'Is your next pack ready?';

test.each([
  ['before her usual time', 'pill', ['03-20T20:59'], []],
  ['at her usual time, once', 'pill', ['03-20T21:00', '03-20T22:00'], [PILL]],
  ['on each day', 'pill', ['03-20T21:00', '03-21T21:00'], [PILL, PILL]],
  ['not for skipped days', 'pill', ['03-23T21:30'], [PILL]],
  ['after she has stopped logging', 'pill', ['03-29T21:30'], [PACK, PILL]],
  ['a patch that is still good', 'patch', ['03-20T21:30'], []],
  ['a patch on its change day', 'patch', ['03-23T21:00'], [PATCH]],
  ['without a method', 'period', ['03-20T21:30'], []],
])('daily reminder: %s', async (_, name, times, titles) => {
  await open(name);
  if (name === 'patch') {
    const onTime = { contraceptiveMethodKey: 'THE_PATCH', selectedOptions: [4] };
    await server.request('POST', '/user-questionnaires/answer', onTime);
  }
  for (const time of times) await moveClock(time);
  expect(await sentTitles()).toEqual(titles);
});

/** The patch of 16 March is not logged yet, and the next one is due on the 23rd. */
test.each([
  ['a forgotten patch: until it is too late, then weekly', true, [23, 24, 25, 30]],
  ['a patch put on late: on its change day, and once it is spent', false, [23, 27, 28, 30]],
])('%s', async (_, isOnTime, days) => {
  await open('patch');
  const onTime = { contraceptiveMethodKey: 'THE_PATCH', selectedOptions: [4] };
  if (isOnTime) await server.request('POST', '/user-questionnaires/answer', onTime);
  else await logOn('03-20', 'ACTIVITY_LOG_PATCH_APPLIED');
  for (let day = 20; day <= 30; day++) await moveClock(`03-${day}T21:30`);
  const sent = (await history()).filter(({ sentAt }) => sentAt > MORNING).reverse();
  expect(sent.map(({ sentAt }) => new Date(sentAt).getUTCDate())).toEqual(days);
});

test.each([
  ['later, after today’s reminder', { '21:30': '22:30' }, '22:30'],
  ['later twice', { '21:30': '22:00', '22:30': '23:00' }, '23:00'],
  ['later, and then back', { '21:30': '22:30', '22:00': '21:00' }, '21:00'],
  ['later, before today’s reminder', { '20:30': '22:00' }, '22:00'],
  ['to a time that has passed', { '21:30': '20:00' }, '21:00'],
])('her last reminder of a day on which she moves her usual time %s', async (_, moves, last) => {
  await open('pill');
  const at = (time: string) => `2026-03-20T${time}:00+08:00`;
  for (const time of ['20:30', '21:00', '21:30', '22:00', '22:30', '23:00', '23:30']) {
    await moveClock(`03-20T${time}`);
    const dailyAt = Object.entries(moves).find(([movedAt]) => movedAt === time)?.[1];
    if (!dailyAt) continue;
    const body = { key: 'dailyAt', value: at(dailyAt) };
    expect((await server.request('PUT', '/user-answers/active', body)).status).toBe(200);
  }
  const [entry] = await history();
  expect(entry).toMatchObject({ title: PILL, readAt: null });
  const toMinute = (instant = '') => new Date(instant).toISOString().slice(0, 16);
  expect(toMinute(entry?.sentAt)).toBe(toMinute(at(last)));
});

test('after a flight west, a date that comes again has a reminder of its own', async () => {
  await open('pill');
  const dailyAt = '2026-03-20T14:00:00+08:00';
  await server.request('POST', '/user-answers', {
    contraceptiveMethodKey: 'THE_PILL',
    data: { dailyAt },
  });
  await moveClock('03-20T14:00');
  await server.request('POST', '/activity-logs', { value: 'ACTIVITY_LOG_PILL_TAKEN' });

  // The next pill is due there at 8 PM on 20 March. Her laptop stays at home.
  for (const [deviceToken, zone] of [
    ['laptop', 'Asia/Singapore'],
    ['phone', 'Pacific/Honolulu'],
  ]) {
    await server.inject({
      method: 'PUT',
      url: `${API_BASES.main}/user/device-tokens`,
      headers: { authorization: `Bearer ${server.token}`, 'timezone-id': zone },
      payload: { deviceToken, deviceType: 2 },
    });
  }
  for (const time of ['03-21T13:59', '03-21T14:00', '03-21T15:00']) await moveClock(time);
  expect((await history())[0]).toMatchObject({
    body: expect.stringContaining('Due Fri 20 Mar'),
    sentAt: expect.stringContaining('2026-03-21T06:00'),
  });
});

test('a reminder is read while its pill is logged, and once the next one has come', async () => {
  await open('pill');
  const unreadDays = async () =>
    (await history())
      .filter(({ readAt, title }) => !readAt && title === PILL)
      .map(({ sentAt }) => new Date(sentAt).getUTCDate());
  const isAware = async () => (await server.request('POST', '/auth')).data.didAwareNotification;
  for (const time of ['03-20T21:00', '03-21T21:00', '03-22T09:00']) await moveClock(time);
  expect([await unreadDays(), await isAware()]).toEqual([[21], false]);

  const activityAt = '2026-03-21T21:30:00+08:00';
  const pill = { value: 'ACTIVITY_LOG_PILL_TAKEN', activityAt };
  const { data } = await server.request<{ id: number }>('POST', '/activity-logs', pill);
  const again = await server.request<{ id: number }>('POST', '/activity-logs', pill);
  expect([await unreadDays(), await isAware()]).toEqual([[], true]);
  for (const { id } of [data, again.data]) await server.request('DELETE', `/activity-logs/${id}`);
  expect([await unreadDays(), await isAware()]).toEqual([[21], false]);
});

test('on the first day of the break she is asked to take her patch off, until she logs it', async () => {
  await open('patch');
  const data = { selectedCalendarPattern: 'WEEK_ONCE_BREAK_1', startDate: '2026-03-09' };
  await server.request('POST', '/user-answers', { contraceptiveMethodKey: 'THE_PATCH', data });
  await logOn('03-23', 'ACTIVITY_LOG_PATCH_APPLIED');
  await moveClock('03-30T21:30');
  const [reminder] = await history();
  expect(reminder?.title).toBe('It’s time to take off your patch');
  expect(reminder?.readAt).toBeFalsy();
  await logOn('03-30', 'ACTIVITY_LOG_PATCH_OFF');
  expect((await history())[0]?.readAt).toBeTruthy();
});

test('a logged pill and the break get no reminder, and the next pack gets one', async () => {
  await open('pill');
  for (let day = 20; day <= 29; day++) await logOn(`03-${day}`, 'ACTIVITY_LOG_PILL_TAKEN');
  for (const time of ['03-29T21:30', '04-02T21:30']) await moveClock(time);
  expect(await sentTitles()).toEqual([]);

  for (const time of ['04-03T12:00', '04-04T12:00']) await moveClock(time);
  expect(await sentTitles()).toEqual([PACK]);
  const [entry] = await history();
  const path = `/user/notification-reminders/${entry?.id}`;
  const { data } = await server.request<NotificationReminder>('GET', path);
  expect(data.question?.[0]?.questions.default).toMatch(/Mei.* in 2 days/);
});

test('who is told to skip the break is reminded of the next pack, and of its pills', async () => {
  await open('pill');
  for (let day = 20; day <= 24; day++) await logOn(`03-${day}`, 'ACTIVITY_LOG_PILL_TAKEN');
  const titles = async (day: string) => {
    const sent = (await history()).filter(({ sentAt }) => sentAt.startsWith(`2026-${day}`));
    return sent.map(({ title }) => title);
  };
  for (let day = 25; day <= 31; day++) await moveClock(`03-${day}T21:30`);
  // Day 21 of the pack is 29 March.
  expect(await titles('03-27')).toEqual([PACK, PILL]);
  for (const day of ['03-30', '03-31']) expect(await titles(day)).toEqual([PILL]);
  for (const day of ['04-03', '04-04']) {
    await moveClock(`${day}T12:00`);
    expect(await titles(day)).toEqual([]);
  }
});

test('the reminder of a new pack is read once that pack has begun', async () => {
  await open('pill');
  for (let day = 20; day <= 29; day++) await logOn(`03-${day}`, 'ACTIVITY_LOG_PILL_TAKEN');
  const isRead = async () => (await history()).find(({ title }) => title === PACK)?.readAt !== null;
  for (const time of ['04-03T12:00', '04-06T12:00']) await moveClock(time);
  expect(await isRead()).toBe(false);
  await logOn('04-06', 'ACTIVITY_LOG_PILL_TAKEN');
  expect(await isRead()).toBe(true);
});

test('a ring gets a reminder when the next one is due', async () => {
  await open('period');
  await server.request('POST', '/user-answers', {
    contraceptiveMethodKey: 'THE_RING',
    isChangedMethod: true,
    data: { startDate: '2026-03-20', dailyAt: '2026-03-20T21:00:00+08:00' },
  });
  await logOn('03-20', 'ACTIVITY_LOG_RING_INSERTED');
  await moveClock('03-27T21:30');
  await logOn('04-10', 'ACTIVITY_LOG_RING_REMOVED');
  for (const time of ['04-14T21:30', '04-17T20:59']) await moveClock(time);
  expect(await sentTitles()).toEqual([]);

  await moveClock('04-17T21:00');
  expect(await sentTitles()).toEqual([RING]);
});

test('what is due at a reset counts as sent', async () => {
  await open('pill', '2026-03-20T21:30:00+08:00');
  await moveClock('03-20T21:31');
  expect(await sentTitles()).toEqual([PILL]);
  expect(log.calls.filter(({ service }) => service === 'push')).toEqual([]);
});

test('a reminder shows the unread dot and counts as unread until it is read', async () => {
  await open('period');
  const pill = await server.signIn('pill@nolu.test');
  const { data: before } = await pill.request<{ unread: number }>('POST', '/user/aware-notifs');
  await moveClock('03-20T21:00');
  expect((await pill.request('POST', '/auth')).data).toMatchObject({
    didAwareNotification: false,
    notifications: { unread: before.unread + 1 },
  });
  const { data } = await pill.request<AppNotificationHistory[]>('GET', '/user/notifications');
  const read = await pill.request('POST', `/user/notifications/${data[0]?.id}/read`);
  expect(read.data).toEqual(before);
});

test('answers are stored under their reminder, which no other user can reach', async () => {
  await open('patch');
  const [entry] = await history();
  const path = `/user/notification-reminders/${entry?.id}`;
  const answers = (selectedOption: number) => ({
    LANDING: { index: 'SCREEN_1', data: { selectedOption } },
  });
  expect((await server.request('POST', path, { data: answers(9) })).status).toBe(422);
  await server.request('POST', path, { data: answers(1) });

  const other = await server.signIn('pill@nolu.test');
  const attempts = [
    await other.request('GET', path),
    await other.request('POST', path, { data: answers(4) }),
    await other.request('POST', `/user/notifications/${entry?.id}/read`),
  ];
  expect(attempts.map(({ status }) => status)).toEqual([404, 404, 404]);
  expect((await server.request('GET', path)).data.collectData).toEqual(answers(1));
});

test.each([
  ['pill', ['Time to take or change', 'New pack', 'Chat replies']],
  ['period', ['Chat replies']],
] as const)('%s@ can switch what she gets', async (name, titles) => {
  await open(name);
  const { data } = await server.request<{ title: string }[]>(
    'GET',
    '/user/notification-settings/types/1',
  );
  expect(data.map(({ title }) => title)).toEqual(titles);
});

test('a reply to an employee adds a chat entry, which is read with the message', async () => {
  await open('employee');
  const chat = server.on('doctorChat');
  const { conversationId } = (
    await chat<{ conversationId: number }>('POST', '/chats/messages', { message: { text: 'Hi' } })
  ).data;
  const readEntries = async () =>
    (await history())
      .filter(({ category, target }) => category === 4 && target === conversationId)
      .map(({ readAt }) => readAt !== null);

  await server.desk('replies', { conversationId, text: 'Hello' });
  expect(await readEntries()).toEqual([false]);
  const path = `/chats/conversations/${conversationId}/messages`;
  const [latest] = (await chat<{ id: number }[]>('GET', path)).data;
  await chat('POST', `/chats/messages/${latest?.id}/read`);
  expect(await readEntries()).toEqual([true]);

  await server.request('PUT', '/user/notification-settings/3', { isActivated: false });
  await server.desk('replies', { conversationId, text: 'Hello again' });
  expect(await readEntries()).toHaveLength(1);
});

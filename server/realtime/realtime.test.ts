import { on, once } from 'node:events';
import WebSocket from 'ws';
import { CHANNEL_LOCAL_PUSH, CHANNEL_USER } from '#/constants/realtime';
import { openServer, type TestServer } from '../testServer';
import { publish } from './hub';

const EVENT = 'credit-message-updated';

let server: TestServer;
let address: string;
let userId: number;

beforeEach(async () => {
  server = await openServer('pill@nolu.test');
  address = await server.listen();
  userId = (await server.request<{ id: number }>('POST', '/auth')).data.id;
});
afterEach(() => server.close());

const authorise = (socketId: string, channel: string, token = server.token) =>
  server.inject({
    method: 'POST',
    url: '/realtime/auth',
    headers: {
      authorization: `Bearer ${token}`,
      'content-type': 'application/x-www-form-urlencoded',
    },
    payload: `socket_id=${socketId}&channel_name=${channel}`,
  });

async function connect() {
  const socket = new WebSocket(`${address.replace('http', 'ws')}/realtime/app/local`);
  const messages = on(socket, 'message');
  async function next() {
    const { event, data } = JSON.parse((await messages.next()).value[0]);
    return { event, data: JSON.parse(data) };
  }
  function send(event: string, data = {}) {
    socket.send(JSON.stringify({ event, data }));
    return next();
  }
  const id: string = (await next()).data.socket_id;
  const subscribe = async (channel: string, token?: string) =>
    send('pusher:subscribe', { channel, ...(await authorise(id, channel, token)).json() });
  /** A ping's answer comes first only if nothing else was sent before it. */
  const hasNothingWaiting = async () => (await send('pusher:ping')).event === 'pusher:pong';
  return { socket, id, next, send, subscribe, hasNothingWaiting };
}

const publishToUser = () =>
  server.store.write((context) => publish(context, CHANNEL_USER + userId, EVENT, {}));

test('a subscriber gets committed events until her sign-in ends', async () => {
  const client = await connect();
  await client.subscribe(CHANNEL_USER + userId);
  await publishToUser();
  expect((await client.next()).event).toBe(EVENT);

  const rolledBack = server.store.write((context) => {
    publish(context, CHANNEL_USER + userId, EVENT, {});
    throw new Error('Failed');
  });
  await expect(rolledBack).rejects.toThrow();
  const { auth } = (await authorise(client.id, CHANNEL_USER + userId)).json();
  await server.request('POST', '/auth/logout');
  await publishToUser();
  expect(await client.hasNothingWaiting()).toBe(true);

  // Neither an earlier authorisation nor another user's sign-in brings the channel back.
  const subscription = { channel: CHANNEL_USER + userId, auth };
  expect((await client.send('pusher:subscribe', subscription)).event).toBe('pusher:error');
  const other = await server.signIn('both@nolu.test');
  const { id } = (await other.request<{ id: number }>('POST', '/auth')).data;
  await client.subscribe(CHANNEL_USER + id, other.token);
  await publishToUser();
  expect(await client.hasNothingWaiting()).toBe(true);
});

test("another user's channels and unknown channels are refused", async () => {
  const { token } = await server.signIn('both@nolu.test');
  for (const channel of [
    `private-user.${userId}`,
    `private-user-credit-message-updated.${userId}`,
    `private-local-push.${userId}`,
    'private-unknown.1',
    'constructor',
  ]) {
    expect([channel, (await authorise('1.1', channel, token)).statusCode]).toEqual([channel, 404]);
  }
  expect((await authorise('1.1', CHANNEL_USER + userId, 'dead')).statusCode).toBe(401);
});

test('an authorisation serves only the socket and the channel that it was made for', async () => {
  const [owner, thief] = [await connect(), await connect()];
  const channel = CHANNEL_USER + userId;
  const other = await server.signIn('both@nolu.test');
  const { id } = (await other.request<{ id: number }>('POST', '/auth')).data;
  for (const response of [
    await authorise(owner.id, channel),
    await authorise(thief.id, CHANNEL_USER + id, other.token),
  ]) {
    const { auth } = response.json();
    expect((await thief.send('pusher:subscribe', { channel, auth })).event).toBe('pusher:error');
  }
  await publishToUser();
  expect(await thief.hasNothingWaiting()).toBe(true);
});

test('the server survives malformed and oversized frames', async () => {
  const client = await connect();
  for (const frame of ['{', 'null', '{"event":"pusher:subscribe","data":null}', Buffer.of(255)]) {
    client.socket.send(frame);
    expect((await client.next()).event).toBe('pusher:error');
  }
  client.socket.send('x'.repeat(100_000));
  await once(client.socket, 'close');
  expect(await (await connect()).hasNothingWaiting()).toBe(true);
});

test.each([
  ['the latest reminder', false, ['It’s time to take your pill', 'Reply 2', 'Reply 1']],
  ['no reminder of a logged pill', true, ['Reply 2', 'Reply 1']],
])('after days away the newest push comes first, with %s', async (_, isLogged, titles) => {
  await server.request('PUT', '/user/device-tokens', { deviceToken: 'phone', deviceType: 2 });
  await server.desk('clock', { now: '2026-03-20T21:00:00+08:00' });
  for (const title of ['Reply 1', 'Reply 2']) {
    await server.desk('push', { email: 'pill@nolu.test', title });
  }
  await server.desk('clock', { now: '2026-03-21T21:00:00+08:00' });
  if (isLogged) {
    await server.request('POST', '/activity-logs', { value: 'ACTIVITY_LOG_PILL_TAKEN' });
    await server.request('POST', '/activity-logs', { value: 'ACTIVITY_LOG_PILL_TAKEN' });
  }
  const client = await connect();
  await client.subscribe(CHANNEL_LOCAL_PUSH + userId);
  for (const title of titles) expect((await client.next()).data.title).toBe(title);
  expect(await client.hasNothingWaiting()).toBe(true);
});

test('a push waits for the next connection if the phone has been silent', async () => {
  const title = 'Take your pill';
  const push = () => server.desk('push', { email: 'pill@nolu.test', title });
  await (await connect()).subscribe(CHANNEL_LOCAL_PUSH + userId);
  await push();
  const later = Date.now() + 3 * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  await push();
  clock.mockRestore();
  const client = await connect();
  await client.subscribe(CHANNEL_LOCAL_PUSH + userId);
  expect((await client.next()).data.title).toBe(title);
  expect(await client.hasNothingWaiting()).toBe(true);
});

test.each(['deleted her account', 'been blocked'])(
  'a push that waits no longer names a member who has %s',
  async (what) => {
    const text = { title: 'A question of mine', description: 'What do you think?' };
    const community = server.on('community');
    const { data: topic } = await community('POST', '/groups/1/topics', text);
    const other = await server.signIn('ph@nolu.test');
    await other.on('community')('POST', `/topics/${topic.id}/likes`);
    const { data: member } = await other.request('POST', '/auth');
    if (what === 'been blocked') {
      await community('POST', '/users/feedbacks', { type: 3, userId: member.id });
    } else {
      await other.request('DELETE', `/user/me?id=${member.id}`);
    }
    const client = await connect();
    await client.subscribe(CHANNEL_LOCAL_PUSH + userId);
    expect(await client.hasNothingWaiting()).toBe(true);
  },
);

test('a push waits for the app of a signed-in user, and is delivered once', async () => {
  const email = 'pill@nolu.test';
  const signedOut = { email: 'both@nolu.test', title: 'Lost' };
  expect((await server.desk('push', signedOut)).message).toMatch(/^Not delivered/);
  await server.desk('push', { email, title: 'Kept', data: '{"deeplink":"noluapp://today"}' });

  const first = await connect();
  await first.subscribe(CHANNEL_LOCAL_PUSH + userId);
  expect((await first.next()).data).toEqual({
    title: 'Kept',
    body: '',
    data: { deeplink: 'noluapp://today' },
  });
  const second = await connect();
  await second.subscribe(CHANNEL_LOCAL_PUSH + userId);
  expect(await second.hasNothingWaiting()).toBe(true);
});

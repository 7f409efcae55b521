import { eq } from 'drizzle-orm';
import { log } from '../dev/log';
import { API_BASES } from '../http/api';
import { openServer, type TestServer } from '../testServer';
import { clock } from '../time/clock';
import { findSeedPassword, SEED_PASSWORD } from './seeds';
import { accounts, mailLinks, sessions } from './tables';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test', { now: '2026-03-10T02:00:00Z' });
});
afterEach(() => server.close());

const PASSWORD = { password: 'Better1!', confirmPassword: 'Better1!' };

const sendForm = (url: string, form: Record<string, string>) =>
  server.inject({
    method: 'POST',
    url,
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    payload: new URLSearchParams(form).toString(),
  });

async function requestResetLink() {
  await server.request('POST', '/auth/forgot-password', { email: 'Pill@nolu.test ' });
  return log.mails.at(-1)?.link ?? '';
}

test.each([
  [
    'a sign-up with a registered address',
    '/auth/register',
    { email: 'pill@nolu.test', ...PASSWORD },
  ],
  [
    'a password that is too simple',
    '/auth/register',
    { email: 'a@nolu.test', password: 'abcdef', confirmPassword: 'abcdef' },
  ],
  [
    'an empty password confirmation',
    '/auth/register',
    { email: 'a@nolu.test', ...PASSWORD, confirmPassword: '' },
  ],
  [
    'a password reset for an unknown address',
    '/auth/forgot-password',
    { email: 'nobody@nolu.test' },
  ],
  ['a wrong password', '/auth/login', { username: 'pill@nolu.test', password: 'Nolu124!' }],
  [
    'an address that is not confirmed',
    '/auth/login',
    { username: 'unverified@nolu.test', password: SEED_PASSWORD },
  ],
  ['an unknown refresh token', '/auth/token', { refreshToken: 'stolen' }],
])('%s is rejected', async (_, path, body) => {
  expect((await server.request('POST', path, body)).status).toBe(422);
  expect(log.mails).toEqual([]);
});

test('sign-up works without a password confirmation', async () => {
  const form = { email: 'a@nolu.test', password: PASSWORD.password };
  expect((await server.request('POST', '/auth/register', form)).status).toBe(200);
  expect(log.mails).toMatchObject([{ to: 'a@nolu.test' }]);
});

test('a password reset link works once and ends all sessions', async () => {
  const link = await requestResetLink();
  expect((await sendForm(link, { ...PASSWORD, confirmPassword: 'other' })).statusCode).toBe(422);
  expect((await sendForm(link, PASSWORD)).statusCode).toBe(200);
  expect((await server.request('POST', '/auth', {})).status).toBe(401);
  const credentials = { username: 'pill@nolu.test', password: PASSWORD.password };
  expect((await server.request('POST', '/auth/login', credentials)).status).toBe(200);
  expect((await sendForm(link, PASSWORD)).statusCode).toBe(404);
});

test('only the latest link works, and it expires', async () => {
  const first = await requestResetLink();
  const second = await requestResetLink();
  expect((await server.inject(first)).statusCode).toBe(404);
  expect((await server.inject(second)).statusCode).toBe(200);
  clock.set('2026-03-13T02:00:00Z');
  expect((await server.inject(second)).statusCode).toBe(404);
});

test('only a temporary password can be replaced without the old one, and only once', async () => {
  expect((await server.request('POST', '/user/password', PASSWORD)).status).toBe(422);

  const otherDevice = await server.signIn('temp@nolu.test');
  const temp = await server.signIn('temp@nolu.test');
  expect((await temp.request('POST', '/user/password', PASSWORD)).status).toBe(200);
  expect((await temp.request('POST', '/user/password', PASSWORD)).status).toBe(422);
  expect((await otherDevice.request('POST', '/auth')).status).toBe(401);
  await server.signIn('temp@nolu.test', PASSWORD.password);
});

test('after a lost response a temporary password can be replaced by another one', async () => {
  const temp = await server.signIn('temp@nolu.test');
  await temp.request('POST', '/user/password', PASSWORD, 'key');
  const other = { password: 'Another123!', confirmPassword: 'Another123!' };
  expect((await temp.request('POST', '/user/password', other, 'key')).status).toBe(200);
  await server.signIn('temp@nolu.test', other.password);
});

test('after a lost response a sign-up can be corrected, until its address is confirmed', async () => {
  const signUp = (email: string) =>
    server.request('POST', '/auth/register', { email, ...PASSWORD }, 'key');
  await signUp('ann@nolu.test');
  expect((await signUp('anna@nolu.test')).status).toBe(200);
  const earlier = await server.request('POST', '/auth/check', { email: 'ann@nolu.test' });
  expect(earlier.data).toEqual({});
  await server.inject(log.mails.at(-1)?.link ?? '');
  expect((await signUp('annie@nolu.test')).status).toBe(200);
  await server.signIn('anna@nolu.test', PASSWORD.password);
});

test.each(['first', 'refreshed'])(
  'logout with the %s token ends all that the device has had, and no other device’s',
  async (held) => {
    const otherDevice = await server.signIn('pill@nolu.test');
    const send = (path: string, token: unknown, payload: object = {}) => {
      const headers = { authorization: `Bearer ${token}` };
      return server.inject({ method: 'POST', url: API_BASES.main + path, headers, payload });
    };
    const { refreshToken } = (await server.request('POST', '/auth')).data;
    const refreshed = (await server.request('POST', '/auth/token', { refreshToken })).data.token;
    const again = { username: 'pill@nolu.test', password: SEED_PASSWORD };
    const signedInAgain = (await send('/auth/login', refreshed, again)).json().data.token;

    const tokens = [server.token, refreshed, signedInAgain, otherDevice.token];
    const statuses = async () =>
      Promise.all(tokens.map(async (token) => (await send('/auth', token)).statusCode));
    expect(await statuses()).toEqual([200, 200, 200, 200]);
    await send('/auth/logout', held === 'first' ? server.token : refreshed);
    expect(await statuses()).toEqual([401, 401, 401, 200]);
  },
);

test('a refresh token works only for its own account', async () => {
  const { refreshToken } = (await server.request('POST', '/auth')).data;
  const other = await server.signIn('ph@nolu.test');
  expect((await other.request('POST', '/auth/token', { refreshToken })).status).toBe(422);
  expect((await server.request('POST', '/auth/token', { refreshToken })).status).toBe(200);
});

test('a session expires after 90 days, and its logout ends no renewed one', async () => {
  const { refreshToken } = (await server.request('POST', '/auth')).data;
  clock.set('2026-06-01T02:00:00Z');
  const { token } = (await server.request('POST', '/auth/token', { refreshToken })).data;
  clock.set('2026-06-09T02:00:00Z');
  expect((await server.request('POST', '/auth')).status).toBe(401);
  await server.request('POST', '/auth/logout');
  const headers = { authorization: `Bearer ${token}` };
  const url = `${API_BASES.main}/auth`;
  expect((await server.inject({ method: 'POST', url, headers })).statusCode).toBe(200);
});

test('tokens and link keys are not stored in the clear', async () => {
  const linkKey = (await requestResetLink()).split('/').at(-1);
  const { refreshToken } = (await server.request('POST', '/auth')).data;
  const { db } = server.store.read();
  const stored = JSON.stringify([
    await db.select().from(sessions),
    await db.select().from(mailLinks),
  ]);
  for (const secret of [server.token, server.wpToken, refreshToken, linkKey]) {
    expect(stored).not.toContain(secret);
  }
});

test('another device can try 20 passwords or mails in a quarter of an hour', async () => {
  const from = (remoteAddress: string) => async (path: string, payload: object) => {
    const url = `${API_BASES.main}/auth/${path}`;
    return (await server.inject({ method: 'POST', url, payload, remoteAddress })).statusCode;
  };
  const wrong = { username: 'pill@nolu.test', password: 'Wrong1!' };
  const send = from('192.168.1.20');
  const statuses = await Promise.all(Array.from({ length: 25 }, () => send('login', wrong)));
  expect(statuses.filter((status) => status === 429)).toHaveLength(5);
  expect(await send('forgot-password', { email: 'pill@nolu.test' })).toBe(429);
  for (const address of ['127.0.0.1', '192.168.1.21']) {
    expect(await from(address)('login', wrong)).toBe(422);
  }
});

test('the password of the accounts is found after one of them has changed hers', async () => {
  const { db } = server.store.read();
  await db.update(accounts).set({ passwordHash: 'a:b' }).where(eq(accounts.email, 'new@nolu.test'));
  expect(await findSeedPassword(db)).toBe(SEED_PASSWORD);
});

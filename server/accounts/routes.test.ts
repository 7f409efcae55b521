import { log } from '../dev/log';
import { openServer, type TestServer } from '../testServer';
import { clock } from '../time/clock';
import { SEED_PASSWORD } from './seeds';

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

async function askForLink() {
  await server.request('POST', '/auth/forgot-password', { email: 'Pill@nolu.test ' });
  return log.mails.at(-1)?.link ?? '';
}

test.each([
  [
    'joining with an address that has an account',
    '/auth/register',
    { email: 'pill@nolu.test', ...PASSWORD },
  ],
  [
    'a password that is too simple',
    '/auth/register',
    { email: 'a@nolu.test', password: 'abcdef', confirmPassword: 'abcdef' },
  ],
  [
    'a confirmation that she erased',
    '/auth/register',
    { email: 'a@nolu.test', ...PASSWORD, confirmPassword: '' },
  ],
  ['a reset link for nobody', '/auth/forgot-password', { email: 'nobody@nolu.test' }],
  ['a wrong password', '/auth/login', { username: 'pill@nolu.test', password: 'Nolu124!' }],
  [
    'an address that is not confirmed',
    '/auth/login',
    { username: 'unverified@nolu.test', password: SEED_PASSWORD },
  ],
  ['a refresh token that is not hers', '/auth/token', { refreshToken: 'stolen' }],
])('%s is refused', async (_, path, body) => {
  expect((await server.request('POST', path, body)).status).toBe(422);
  expect(log.mails).toEqual([]);
});

test('who types her password only once can join', async () => {
  const form = { email: 'a@nolu.test', password: PASSWORD.password };
  expect((await server.request('POST', '/auth/register', form)).status).toBe(200);
  expect(log.mails).toMatchObject([{ to: 'a@nolu.test' }]);
});

test('a link to a new password works once, and ends the sign-ins with the old one', async () => {
  const link = await askForLink();
  expect((await sendForm(link, { ...PASSWORD, confirmPassword: 'other' })).statusCode).toBe(422);
  expect((await sendForm(link, PASSWORD)).statusCode).toBe(200);
  expect((await server.request('POST', '/auth', {})).status).toBe(401);
  const credentials = { username: 'pill@nolu.test', password: PASSWORD.password };
  expect((await server.request('POST', '/auth/login', credentials)).status).toBe(200);
  expect((await sendForm(link, PASSWORD)).statusCode).toBe(404);
});

test('only the latest link works, and not for long', async () => {
  const first = await askForLink();
  const second = await askForLink();
  expect((await server.inject(first)).statusCode).toBe(404);
  expect((await server.inject(second)).statusCode).toBe(200);
  clock.set('2026-03-13T02:00:00Z');
  expect((await server.inject(second)).statusCode).toBe(404);
});

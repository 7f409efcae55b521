import { openServer, type TestServer } from '../testServer';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test');
});
afterEach(() => server.close());

async function issueToken(provider: string): Promise<string> {
  const url = '/account/social-token';
  return (await server.inject({ method: 'POST', url, payload: { provider } })).json().token;
}

const login = (provider: string, token: string) =>
  server.request('POST', '/auth/social/login', { provider, token });

test('a token signs in once, and only with its own provider', async () => {
  const token = await issueToken('APPLE');
  expect((await login('GOOGLE', token)).status).toBe(422);
  expect((await login('APPLE', token)).data.user).toEqual({
    email: 'apple@nolu.test',
    needUpdateProfile: true,
  });
  expect((await login('APPLE', token)).status).toBe(422);
});

test('an invented or expired token creates no account', async () => {
  const token = await issueToken('GOOGLE');
  await server.desk('clock', { now: '2026-03-20T03:00:00Z' });
  for (const bad of [token, 'invented', '']) expect((await login('GOOGLE', bad)).status).toBe(422);
  const check = await server.request('POST', '/auth/check', { email: 'google@nolu.test' });
  expect(check.data).toEqual({});
});

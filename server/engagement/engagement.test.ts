import type { UserReferral } from '#/records/referrals';
import { log } from '../dev/log';
import { openServer, type TestServer } from '../testServer';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test');
});
afterEach(() => server.close());

const referral = async () => (await server.request<UserReferral>('GET', '/users/referral')).data;
const friends = async () => (await referral()).milestonesProgress?.[0]?.totalRefer;
const submit = (url: string, payload: object) => server.inject({ method: 'POST', url, payload });

test('a friend counts once she has confirmed her new account; an existing user never does', async () => {
  const { pathname } = new URL((await referral()).linkRefer ?? '');
  const email = 'friend@example.com';
  for (const invited of [email, email, 'new@nolu.test']) {
    expect((await submit(pathname, { email: invited })).headers.location).toBe(
      `/signup?${new URLSearchParams({ email: invited })}`,
    );
  }
  await server.request('POST', '/auth/register', { email, password: 'Friend123!' });
  expect(await friends()).toBe(7);

  await server.inject(log.mails.at(-1)?.link ?? '');
  expect(await friends()).toBe(8);
  expect((await submit('/site/invite/unknown', { email })).statusCode).toBe(404);
});

test('campaign logs are kept for their user only', async () => {
  const entry = { batchName: 'spring', actionType: 'opened' };
  const path = '/student-ads-campaign-logs';
  await server.request('POST', path, entry);
  expect((await server.request('GET', path)).data).toMatchObject([entry]);
  const other = await server.signIn('both@nolu.test');
  expect((await other.request('GET', path)).data).toEqual([]);
});

import { SEED_PASSWORD } from '../accounts/seeds';
import { log } from '../dev/log';
import { openServer, type TestServer } from '../testServer';
import { testUpload } from '../uploads/testUpload';

const EMAIL = 'pill@nolu.test';
const NEW_PASSWORD = 'Changed123!';

let server: TestServer;
beforeEach(async () => {
  server = await openServer(EMAIL);
});
afterEach(() => server.close());

const fetchUser = async () => (await server.request('POST', '/auth', {})).data;

test('health and ID fields are stored, and null removes one', async () => {
  const { data: photo } = await testUpload(server, { module: 'PHOTO_ID' });
  const fields = { height: 165, weight: 60.5, bloodType: 'AB-', photoIDImage: photo.name };
  await server.request('PUT', '/user/me', { ...fields, drugAllergies: 'Penicillin' });
  await server.request('PUT', '/user/me', { drugAllergies: null, height: null });
  expect(await fetchUser()).toMatchObject({
    ...fields,
    height: null,
    drugAllergies: '',
    photoIDUrl: photo.url,
  });
});

test.each([
  ['/user/me', { weight: 605 }],
  ['/user/me', { bloodType: 'C+' }],
  ['/user/countries', { country: 'Singapore' }],
])('PUT %s rejects %j and changes nothing', async (path, body) => {
  const before = await fetchUser();
  expect((await server.request('PUT', path, body)).status).toBe(422);
  expect(await fetchUser()).toEqual(before);
});

test("another user's photo and account are not found", async () => {
  const { data: photo } = await testUpload(server, { module: 'PHOTO_ID' });
  const { id } = await fetchUser();
  const other = await server.signIn('both@nolu.test');
  const responses = [
    await other.request('PUT', '/user/me', { photoIDImage: photo.name }),
    await other.request('POST', '/user/feedback', { content: 'Hi', type: 1, images: [photo.url] }),
    await other.request('DELETE', `/user/me?id=${id}`),
  ];
  expect(responses.map(({ status }) => status)).toEqual([404, 404, 404]);
});

test('a password change needs the current one, and ends other sign-ins and reset links', async () => {
  const otherDevice = await server.signIn(EMAIL);
  await server.request('POST', '/auth/forgot-password', { email: EMAIL });
  const resetLink = log.mails.at(-1)?.link ?? '';
  const change = (currentPassword: string) =>
    server.request('PUT', '/user/change-password', {
      currentPassword,
      newPassword: NEW_PASSWORD,
      confirmPassword: NEW_PASSWORD,
    });

  expect((await change('Wrong123!')).status).toBe(422);
  expect((await otherDevice.request('POST', '/auth', {})).status).toBe(200);
  expect((await server.inject(resetLink)).statusCode).toBe(200);

  expect((await change(SEED_PASSWORD)).status).toBe(200);
  expect((await otherDevice.request('POST', '/auth', {})).status).toBe(401);
  expect((await server.inject(resetLink)).statusCode).toBe(404);
  await expect(server.signIn(EMAIL)).rejects.toThrow('not right');
  await server.signIn(EMAIL, NEW_PASSWORD);
});

import { readdir } from 'node:fs/promises';
import { openServer, type TestServer } from '../testServer';
import { PHOTO, testUpload } from './testUpload';

let server: TestServer;
beforeAll(async () => {
  server = await openServer('pill@nolu.test');
});
afterAll(() => server.close());

test('an uploaded photo can be fetched at its URL, and is not cached', async () => {
  const { data } = await testUpload(server, { module: 'PHOTO_ID' });
  expect(data.name).toMatch(/^[\w-]{43}\.png$/);
  const response = await server.inject(new URL(data.url).pathname);
  expect(response.headers).toMatchObject({
    'content-type': 'image/png',
    'cache-control': 'no-store',
  });
  expect(response.rawPayload).toEqual(PHOTO);
});

test.each([
  ['an SVG', 422, 'FEEDBACK', { content: Buffer.from('<svg onload="alert(1)"/>') }],
  ['over 10 MB', 413, 'FEEDBACK', { content: Buffer.concat([PHOTO, Buffer.alloc(10 << 20)]) }],
  ['an unknown module', 422, 'AVATAR', {}],
  ['no sign-in', 401, 'FEEDBACK', { token: '' }],
])('%s gets %i and stores nothing', async (_, status, module, options) => {
  const { filesFolder } = server.store.read();
  const before = await readdir(filesFolder);
  expect((await testUpload(server, { module }, options)).status).toBe(status);
  expect(await readdir(filesFolder)).toEqual(before);
});

test('a request that is not multipart gets 422', async () => {
  expect((await server.request('POST', '/s3/upload', { module: 'FEEDBACK' })).status).toBe(422);
});

test('no path leads out of the upload folder', async () => {
  expect((await server.inject('/uploads/..%2Fserver.db')).statusCode).toBe(404);
});

import { openServer, type TestServer } from '../testServer';
import { NAMED_PICTURES } from './namedPictures';
import { picturePath, portraitPath } from './picturePath';

let server: TestServer;
beforeAll(async () => {
  server = await openServer('pill@nolu.test');
});
afterAll(() => server.close());

test.each([
  picturePath('wide', ['ph:baby', 'warm', ['ph:heart', 'blister']]),
  picturePath('square', ['healthicons:medicine-bottle', 'sand', 'star']),
  portraitPath('Dr Mei Tan'),
  '/media/mobile/telehealth/variant-green.png',
  ...Object.keys(NAMED_PICTURES).map((path) => `/media/${path}`),
])('%s is a PNG', async (path) => {
  const response = await server.inject(path);
  expect(response.statusCode).toBe(200);
  expect(response.rawPayload.toString('latin1', 1, 4)).toBe('PNG');
});

test.each([
  picturePath('wide', ['ph:no-such-drawing', 'warm']),
  '/media/drawn/constructor/blister,warm.png',
  '/media/constructor',
])('%s is not found', async (path) => expect((await server.inject(path)).statusCode).toBe(404));

import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import fastify, { type FastifyInstance } from 'fastify';
import { serveWebApp } from './webApp';

let folder: string;
let server: FastifyInstance;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'nolu-pages-'));
  await mkdir(join(folder, 'assets'));
  for (const file of ['assets/font.1234.woff2', 'favicon.svg']) {
    await writeFile(join(folder, file), '');
  }
  await writeFile(join(folder, 'index.html'), '<script>alert(1)</script>');
  server = fastify();
  serveWebApp(server, folder);
});
afterAll(async () => {
  await server.close();
  await rm(folder, { recursive: true });
});

const headersOf = async (url: string) => (await server.inject({ url })).headers;

test('browsers keep the files that have a content hash in their name, and no others', async () => {
  const { 'cache-control': cached } = await headersOf('/assets/font.1234.woff2');
  expect(cached).toMatch(/max-age=31536000, immutable/);
  expect((await headersOf('/favicon.svg'))['cache-control']).toBe('no-cache');
});

test('the page may run its own inline scripts, and no others', async () => {
  expect((await headersOf('/'))['content-security-policy']).toContain(
    "; script-src 'self' 'sha256-bhHHL3z2vDgxUt0W3dWQOrprscmda2Y5pLsLg4GF+pI='; ",
  );
});

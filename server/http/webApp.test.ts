import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import fastify from 'fastify';
import { serveWebApp } from './webApp';

test('browsers keep the files that have a content hash in their name, and no others', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'nolu-pages-'));
  await mkdir(join(folder, 'assets'));
  for (const file of ['assets/font.1234.woff2', 'favicon.svg']) {
    await writeFile(join(folder, file), '');
  }
  const server = fastify();
  serveWebApp(server, folder);
  const cacheControl = async (url: string) =>
    (await server.inject({ url })).headers['cache-control'];
  expect(await cacheControl('/assets/font.1234.woff2')).toMatch(/max-age=31536000, immutable/);
  expect(await cacheControl('/favicon.svg')).toBe('no-cache');
  await server.close();
  await rm(folder, { recursive: true });
});

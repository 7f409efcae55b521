import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { openData } from './data';

let folder: string;
beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'nolu-'));
});
afterEach(() => rm(folder, { recursive: true }));

test('what was changed outlives a restart, in a file that an older version wrote too', async () => {
  const file = join(folder, 'new/server.json');
  const store = await openData(file);
  store.data.minVersion.ios = '2.0.0';
  store.changed();
  await store.close();

  const { orders, ...older } = JSON.parse(await readFile(file, 'utf8'));
  await writeFile(file, JSON.stringify(older));
  const { data } = await openData(file);
  expect(data.minVersion.ios).toBe('2.0.0');
  expect(data.orders).toHaveLength(orders.length);

  expect((await openData(file, true)).data.minVersion.ios).toBe('1.0.0');
});

test('a file that is damaged is not overwritten', async () => {
  const file = join(folder, 'server.json');
  await writeFile(file, '{"accounts": [');
  await expect(openData(file)).rejects.toThrow('Start anew with: npm start -- --fresh');
  expect(await readFile(file, 'utf8')).toBe('{"accounts": [');
});

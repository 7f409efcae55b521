import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer } from '../app';

let folder: string;
beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'nolu-'));
});
afterEach(() => rm(folder, { recursive: true }));

test('a file that is not this database is left untouched, even by a fresh start', async () => {
  const dataFile = join(folder, 'server.json');
  await writeFile(dataFile, '{"accounts": [');
  await expect(createServer({ dataFile, fresh: true })).rejects.toThrow('is not a Nolu database');
  expect(await readFile(dataFile, 'utf8')).toBe('{"accounts": [');
});

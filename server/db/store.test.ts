import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { copyFile, mkdtemp, open, readdir, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { createClient } from '@libsql/client/sqlite3';
import { sql } from 'drizzle-orm';
import { createServer } from '../app';
import { openServer, type TestServer } from '../testServer';
import { activityLogs } from '../tracking/tables';

const NOTE = { value: 'ACTIVITY_LOG_ADD_NOTE', note: 'Keep me' };

const countNotes = async ({ request }: TestServer) =>
  (await request('GET', '/activity-logs?q=Keep+me')).paginator?.totalItems;

describe('the database file', () => {
  let dataFile: string;
  beforeEach(async () => {
    dataFile = join(await mkdtemp(join(tmpdir(), 'nolu-')), 'server.db');
  });
  afterEach(() => rm(join(dataFile, '..'), { recursive: true }));

  async function countNotesAfterStart(options: { dataFile: string; fresh?: boolean }) {
    const server = await openServer('pill@nolu.test', options);
    return countNotes(server).finally(server.close);
  }

  test('keeps an acknowledged write after kill -9, until a fresh start', async () => {
    const script = `
      require('./server/testServer')
        .openServer('pill@nolu.test', { dataFile: process.env.DATA_FILE })
        .then(({ request }) => request('POST', '/activity-logs', ${JSON.stringify(NOTE)}))
        .then(() => process.kill(process.pid, 'SIGKILL'));`;
    const child = spawn(process.execPath, ['--import', 'tsx', '--eval', script], {
      cwd: join(__dirname, '../..'),
      env: { ...process.env, DATA_FILE: dataFile },
      stdio: 'inherit',
    });
    await once(child, 'exit');

    const copy = `${dataFile}.copy`;
    for (const suffix of ['', '-wal']) await copyFile(dataFile + suffix, copy + suffix);
    expect(await countNotesAfterStart({ dataFile })).toBe(1);
    expect(await countNotesAfterStart({ dataFile: copy, fresh: true })).toBe(0);
  }, 60_000);

  test('is not replaced while a server uses it, and is complete after a clean stop', async () => {
    const server = await openServer('pill@nolu.test', { dataFile });
    await server.request('POST', '/activity-logs', NOTE);
    await expect(createServer({ dataFile, fresh: true })).rejects.toThrow('in use');
    expect(await countNotes(server)).toBe(1);
    await server.close();

    const copy = `${dataFile}.copy`;
    await copyFile(dataFile, copy);
    expect(await countNotesAfterStart({ dataFile: copy })).toBe(1);
  });

  test('can be locked by another program for a while', async () => {
    const server = await openServer('pill@nolu.test', { dataFile });
    const other = await createClient({ url: pathToFileURL(dataFile).href }).transaction('write');
    const post = server.request('POST', '/activity-logs', NOTE);
    await wait(200);
    await other.commit();

    expect((await post).status).toBe(200);
    expect((await server.request('POST', '/activity-logs', NOTE)).status).toBe(200);
    await server.close();
  });

  test('is only to be replaced when it is damaged', async () => {
    await (await openServer('pill@nolu.test', { dataFile })).close();
    await expect(createServer({ dataFile: join(dataFile, 'a.db') })).rejects.toThrow(
      'cannot be written',
    );
    const file = await open(dataFile, 'r+');
    await file.write(Buffer.alloc(20_000, 'x'), 0, 20_000, 8_192);
    await file.close();
    await expect(createServer({ dataFile })).rejects.toThrow(/damaged.*--fresh/);
  });

  test('is left untouched when it is not this database, even by a fresh start', async () => {
    await writeFile(dataFile, '{"accounts": [');
    await expect(createServer({ dataFile, fresh: true })).rejects.toThrow('is not a Nolu database');
    expect(await readFile(dataFile, 'utf8')).toBe('{"accounts": [');
  });
});

describe('writes', () => {
  let server: TestServer;
  beforeEach(async () => {
    server = await openServer('pill@nolu.test');
  });
  afterEach(() => server.close());

  test('all succeed when they overlap', async () => {
    const slow = server.store.write(() => wait(50));
    const posts = Array.from({ length: 20 }, () => server.request('POST', '/activity-logs', NOTE));
    await Promise.all([slow, ...posts]);
    expect(await countNotes(server)).toBe(20);
  });

  test('that throw are rolled back and have no effects', async () => {
    await server.request('POST', '/activity-logs', NOTE);
    const effect = jest.fn();
    const failing = server.store.write(async ({ db, afterCommit, later }) => {
      await db.delete(activityLogs);
      afterCommit(effect);
      later(0, effect);
      throw new Error('Failed');
    });
    await expect(failing).rejects.toThrow('Failed');
    await new Promise((resolve) => server.store.later(5, resolve));
    expect(effect).not.toHaveBeenCalled();
    expect(await countNotes(server)).toBe(1);
  });

  test('a reset restores the seeds, deletes uploads and cancels delayed writes', async () => {
    const { filesFolder } = server.store.read();
    await server.request('POST', '/activity-logs', NOTE);
    await writeFile(join(filesFolder, 'photo.jpg'), '');
    const delayed = jest.fn();
    server.store.later(0, delayed);
    await server.store.reset();

    await new Promise((resolve) => server.store.later(5, resolve));
    expect(delayed).not.toHaveBeenCalled();
    expect(await readdir(filesFolder)).toEqual([]);
    expect(await countNotes({ ...server, ...(await server.signIn('pill@nolu.test')) })).toBe(0);
  });

  test('every seeded account can be deleted, and its rows go with it', async () => {
    await server.store.write(({ db }) => db.run(sql`DELETE FROM accounts`));
    expect(await server.store.read().db.$count(activityLogs)).toBe(0);
  });
});

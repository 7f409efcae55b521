import { chmod, mkdir, open, rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { pathToFileURL } from 'node:url';
import { type Client, createClient } from '@libsql/client/sqlite3';
import { migrate } from 'drizzle-orm/libsql/migrator';
import { drizzle } from 'drizzle-orm/libsql/sqlite3';

/** Stored in the SQLite header, to tell our database from any other file. */
const APPLICATION_ID = Buffer.from('Nolu');
const APPLICATION_ID_OFFSET = 68;

/** How long a write waits for another program, such as a backup, to release the file. */
const LOCK_TIMEOUT_MS = 5_000;
const LOCK_RETRY_MS = 50;

/** The file can't be used; the message says what to do. */
export class DataFileError extends Error {}

const REPLACE = 'To replace it with the sample data: npm start -- --fresh';
const IN_USE = 'is in use by another program. Close that one first.';
const NO_ACCESS = 'cannot be written. Allow it, or set DATA_FILE to another path.';
const FULL = 'cannot be written, because the disk is full.';
const DAMAGED = `is damaged. ${REPLACE}`;

const PROBLEMS: Record<string, string> = {
  SQLITE_BUSY: IN_USE,
  SQLITE_LOCKED: IN_USE,
  SQLITE_FULL: FULL,
  ENOSPC: FULL,
  SQLITE_READONLY: NO_ACCESS,
  SQLITE_CANTOPEN: NO_ACCESS,
  EACCES: NO_ACCESS,
  EPERM: NO_ACCESS,
  EROFS: NO_ACCESS,
  EEXIST: NO_ACCESS,
  EISDIR: NO_ACCESS,
  ENOTDIR: NO_ACCESS,
  SQLITE_CORRUPT: DAMAGED,
  SQLITE_NOTADB: DAMAGED,
};

/** The code of an error or of what caused it. */
function codeOf(error: unknown): string {
  if (typeof error !== 'object' || error === null) return '';
  if ('code' in error) return String(error.code);
  return 'cause' in error ? codeOf(error.cause) : '';
}

/** Explains an error while opening the file, if the file is to blame. */
export function toDataFileError(file: string, error: unknown) {
  const problem = PROBLEMS[codeOf(error)];
  return problem ? new DataFileError(`${file} ${problem}`, { cause: error }) : error;
}

/** Repeats a transaction that could not begin because another program had locked the file. */
export async function retryWhileLocked<Result>(client: Client, run: () => Promise<Result>) {
  const deadline = Date.now() + LOCK_TIMEOUT_MS;
  while (true) {
    try {
      return await run();
    } catch (error) {
      if (codeOf(error) !== 'SQLITE_BUSY') throw error;
      // The connection keeps the failed statement open, and could commit nothing until it is collected.
      client.reconnect();
      if (Date.now() > deadline) throw error;
      await wait(LOCK_RETRY_MS);
    }
  }
}

/** Lets only the owner read it. Some file systems, such as a memory stick's, know no owners. */
const makePrivate = (path: string, mode: number) => chmod(path, mode).catch(() => undefined);

/** Creates the folder for uploads, which can be photos of identity cards. */
export async function createFilesFolder(path: string) {
  await mkdir(path, { recursive: true });
  await makePrivate(path, 0o700);
}

async function isForeign(file: string) {
  const handle = await open(file, 'a+', 0o600);
  try {
    const { buffer, bytesRead } = await handle.read(Buffer.alloc(100), 0, 100, 0);
    return bytesRead > 0 && buffer.indexOf(APPLICATION_ID) !== APPLICATION_ID_OFFSET;
  } finally {
    await handle.close();
  }
}

/** Fails if another program has the file open: leaving WAL mode needs it alone. */
async function requireUnused(file: string) {
  const client = createClient({ url: pathToFileURL(file).href });
  try {
    await client.execute('PRAGMA journal_mode = DELETE');
  } catch (error) {
    if (codeOf(error) === 'SQLITE_BUSY') throw error;
    // Anything else is a reason to replace it.
  } finally {
    client.close();
  }
}

/** Opens or creates the database file and migrates it. */
export async function openDatabase(file: string, fresh: boolean) {
  await mkdir(dirname(file), { recursive: true, mode: 0o700 });
  if (await isForeign(file)) {
    throw new DataFileError(
      `${file} is not a Nolu database and was left untouched. Move it, or set DATA_FILE to another path.`,
    );
  }
  if (fresh) {
    await requireUnused(file);
    for (const suffix of ['-wal', '-shm', '']) await rm(file + suffix, { force: true });
  }

  const client = createClient({ url: pathToFileURL(file).href });
  const db = drizzle(client, { casing: 'snake_case' });
  try {
    await retryWhileLocked(client, async () => {
      const { rows } = await client.execute('PRAGMA quick_check(1)');
      if (rows[0]?.quick_check !== 'ok') throw new DataFileError(`${file} ${DAMAGED}`);
      // Before WAL mode, so that the id reaches the main file at once.
      await client.execute(`PRAGMA application_id = ${APPLICATION_ID.readInt32BE()}`);
      await client.execute('PRAGMA journal_mode = WAL');
      await migrate(db, { migrationsFolder: join(__dirname, 'migrations') });
    });
    for (const suffix of ['', '-wal', '-shm']) await makePrivate(file + suffix, 0o600);
    return db;
  } catch (error) {
    client.close();
    throw codeOf(error) === 'SQLITE_ERROR'
      ? new DataFileError(`${file} is from another version of Nolu. ${REPLACE}`, { cause: error })
      : error;
  }
}

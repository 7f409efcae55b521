import { mkdir, open, rm } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { createClient } from '@libsql/client/sqlite3';
import { migrate } from 'drizzle-orm/libsql/migrator';
import { drizzle } from 'drizzle-orm/libsql/sqlite3';

/** Stored in the SQLite header, to tell our database from any other file. */
const APPLICATION_ID = Buffer.from('Nolu');
const APPLICATION_ID_OFFSET = 68;

/** The file can't be used; the message says what to do. */
export class DataFileError extends Error {}

async function isForeign(file: string) {
  const handle = await open(file, 'a+');
  try {
    const { buffer, bytesRead } = await handle.read(Buffer.alloc(100), 0, 100, 0);
    return bytesRead > 0 && buffer.indexOf(APPLICATION_ID) !== APPLICATION_ID_OFFSET;
  } finally {
    await handle.close();
  }
}

/** Opens or creates the database file and migrates it. */
export async function openDatabase(file: string, fresh: boolean) {
  await mkdir(dirname(file), { recursive: true });
  if (await isForeign(file)) {
    throw new DataFileError(
      `${file} is not a Nolu database and was left untouched. Move it, or set DATA_FILE to another path.`,
    );
  }
  if (fresh) {
    for (const suffix of ['-wal', '-shm', '']) await rm(file + suffix, { force: true });
  }

  const client = createClient({ url: pathToFileURL(file).href });
  const db = drizzle(client, { casing: 'snake_case' });
  try {
    // Before WAL mode, so that the id reaches the main file at once.
    await client.execute(`PRAGMA application_id = ${APPLICATION_ID.readInt32BE()}`);
    await client.execute('PRAGMA journal_mode = WAL');
    await migrate(db, { migrationsFolder: join(__dirname, 'migrations') });
  } catch (cause) {
    client.close();
    throw new DataFileError(
      `${file} is damaged, in use or from another version. To replace it: npm start -- --fresh`,
      { cause },
    );
  }
  return db;
}

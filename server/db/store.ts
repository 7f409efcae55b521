import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { ResultSet } from '@libsql/client';
import { sql } from 'drizzle-orm';
import type { BaseSQLiteDatabase } from 'drizzle-orm/sqlite-core';
import { clock } from '../time/clock';
import { createFilesFolder, openDatabase, retryWhileLocked, toDataFileError } from './file';

export type Db = BaseSQLiteDatabase<'async', ResultSet>;

export type Context = {
  db: Db;
  now: Date;
  /** The folder for uploads, beside the database. A reset empties it. */
  filesFolder: string;
};

/** Inside a write, `db` is the transaction. Throwing rolls it back. */
export type WriteContext = Context & {
  /** For effects that must not happen after a rollback: pushes, realtime events, deleting files. */
  afterCommit: (effect: () => unknown) => void;
  /** Runs another write after a delay, once this one has committed. A reset or shutdown cancels it. */
  later: (delayMs: number, write: Write<unknown>) => void;
  /** Rewrites the file, in which deleted rows otherwise stay readable. Only for `afterCommit`. */
  compact: () => Promise<void>;
};

type Write<Result> = (context: WriteContext) => Result | Promise<Result>;

type Options = {
  /** Without one, a temporary database is used and deleted on close. */
  file?: string;
  /** Discards what the file holds. */
  fresh?: boolean;
  seed: Write<unknown>;
};

async function deleteAllRows(db: Db) {
  const tables = await db.values<[string]>(
    sql`SELECT name FROM sqlite_schema WHERE type = 'table' AND name != '__drizzle_migrations'`,
  );
  await db.run(sql`PRAGMA defer_foreign_keys = ON`);
  for (const row of tables) await db.run(sql`DELETE FROM ${sql.identifier(row[0])}`);
}

export async function openStore({ file, fresh = false, seed }: Options) {
  const path = file ? resolve(file) : join(await mkdtemp(join(tmpdir(), 'nolu-')), 'server.db');
  try {
    return await createStore(path, { fresh, seed, isTemporary: !file });
  } catch (error) {
    throw toDataFileError(path, error);
  }
}

async function createStore(
  path: string,
  { fresh, seed, isTemporary }: { fresh: boolean; seed: Write<unknown>; isTemporary: boolean },
) {
  const db = await openDatabase(path, fresh);
  const filesFolder = `${path}.files`;
  let queue: Promise<unknown> = Promise.resolve();
  const timers = new Set<NodeJS.Timeout>();

  /** SQLite allows one writer, so transactions run one after another. Never await one inside another. */
  async function write<Result>(change: Write<Result>): Promise<Result> {
    const effects: (() => unknown)[] = [];
    const delayed: Parameters<typeof later>[] = [];
    const transact = () =>
      db.transaction(async (transaction) =>
        change({
          db: transaction,
          now: clock.now(),
          filesFolder,
          afterCommit: (effect) => effects.push(effect),
          later: (...args) => delayed.push(args),
          compact,
        }),
      );
    const committed = queue.then(async () => {
      const result = await retryWhileLocked(db.$client, transact);
      for (const args of delayed) later(...args);
      return result;
    });
    // The caller gets the error; the queue goes on.
    queue = committed.catch(() => undefined);
    const result = await committed;
    for (const effect of effects) {
      try {
        await effect();
      } catch (error) {
        console.error('An effect failed after its commit:', error);
      }
    }
    return result;
  }

  /** Moves what was written from the `-wal` file into the main one. */
  const checkpoint = () => db.run(sql`PRAGMA wal_checkpoint(TRUNCATE)`);

  function compact() {
    const compacted = queue.then(async () => {
      await db.run(sql`VACUUM`);
      await checkpoint();
    });
    queue = compacted.catch(() => undefined);
    return compacted;
  }

  function later(delayMs: number, change: Write<unknown>) {
    const timer = setTimeout(() => {
      // A reset may have run while this write waited in the queue.
      write((context) => timers.delete(timer) && change(context)).catch((error) =>
        console.error('A delayed write failed:', error),
      );
    }, delayMs);
    timers.add(timer);
  }

  function cancelTimers() {
    for (const timer of timers) clearTimeout(timer);
    timers.clear();
  }

  const reset = () =>
    write(async (context) => {
      cancelTimers();
      await deleteAllRows(context.db);
      await rm(filesFolder, { recursive: true, force: true });
      await createFilesFolder(filesFolder);
      await seed(context);
      // Marks the database as seeded, in the same transaction as the seeds.
      await context.db.run(sql`PRAGMA user_version = 1`);
    });

  async function close() {
    cancelTimers();
    await queue;
    cancelTimers();
    // So that the main file alone can be copied.
    await checkpoint();
    db.$client.close();
    if (isTemporary) await rm(join(path, '..'), { recursive: true, force: true });
  }

  const version = await db.get<{ user_version: number }>(sql`PRAGMA user_version`);
  if (version.user_version === 0) await reset();
  await createFilesFolder(filesFolder);

  const read = (): Context => ({ db, now: clock.now(), filesFolder });
  return { read, write, later, reset, close };
}

type Store = Awaited<ReturnType<typeof openStore>>;

declare module 'fastify' {
  interface FastifyInstance {
    store: Store;
  }
}

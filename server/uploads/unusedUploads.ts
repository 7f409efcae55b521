import { readdir, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { and, eq, inArray, lt } from 'drizzle-orm';
import type { FastifyInstance } from 'fastify';
import type { WithHooks } from '../accounts/hooks';
import type { WriteContext } from '../db/store';
import { addDays } from '../time/days';
import { uploads } from './tables';
import { deleteUploads } from './uploads';

const SWEEP_INTERVAL_MS = 60 * 60_000;

/** Deletes those of an account's uploads that no feature refers to. */
export async function deleteIfUnused(
  context: WriteContext & WithHooks,
  accountId: number,
  names: string[],
) {
  const used: string[] = [];
  for (const hooks of context.accountHooks) {
    used.push(...((await hooks.uploadsInUse?.(context, accountId)) ?? []));
  }
  const unused = names.filter((name) => !used.includes(name));
  await deleteUploads(context, inArray(uploads.name, unused));
}

/** Deletes files without a row, which a crash or a full disk leaves behind. */
async function deleteStrayFiles({ db, filesFolder, afterCommit }: WriteContext) {
  const known = new Set((await db.select().from(uploads)).map(({ name }) => name));
  for (const name of await readdir(filesFolder)) {
    if (!known.has(name)) afterCommit(() => rm(join(filesFolder, name), { force: true }));
  }
}

/** Deletes photos whose form was never sent. A form has one day to be sent. */
export async function sweepUploads(context: WriteContext & WithHooks) {
  const { db, now } = context;
  await deleteStrayFiles(context);
  const isOld = lt(uploads.createdAt, addDays(now, -1).toISOString());
  const owners = await db.selectDistinct({ id: uploads.accountId }).from(uploads).where(isOld);
  for (const { id } of owners) {
    const old = await db
      .select()
      .from(uploads)
      .where(and(isOld, eq(uploads.accountId, id)));
    await deleteIfUnused(
      context,
      id,
      old.map(({ name }) => name),
    );
  }
}

/** Sweeps at start-up and then every hour. */
export async function scheduleSweep(server: FastifyInstance) {
  const { store, accountHooks } = server;
  const sweep = () =>
    store
      .write((context) => sweepUploads({ ...context, accountHooks }))
      .catch((error) => console.error('Deleting unused uploads failed:', error));
  const interval = setInterval(sweep, SWEEP_INTERVAL_MS).unref();
  server.addHook('onClose', async () => clearInterval(interval));
  await sweep();
}

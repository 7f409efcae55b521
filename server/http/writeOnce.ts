import { createHmac } from 'node:crypto';
import { and, eq, gte, lt, or, sql } from 'drizzle-orm';
import type { FastifyRequest } from 'fastify';
import { decrypt, encrypt } from '../accounts/secrets';
import { findSession } from '../accounts/sessions';
import { isOwnRow, type OwnedTable } from '../db/queries';
import type { Context, Db, WriteContext } from '../db/store';
import { addHours } from '../time/days';
import { keptResponses } from './tables';

const KEPT_HOURS = 1;

type Sent = { request: FastifyRequest; token: string };

const derive = (secret: string | Buffer, purpose: string) =>
  createHmac('sha256', secret).update(purpose).digest();

/**
 * The client's key for a write. It only counts for the same address and user, and the database
 * holds neither the key nor anything that decrypts the response.
 */
function readKey({ token, request: { method, url, body, headers } }: Sent) {
  const key = headers['idempotency-key'];
  if (!key) return undefined;
  const [path, query] = url.split('?');
  const secret = derive(String(key), JSON.stringify([token, method, path]));
  return {
    hash: derive(secret, 'hash').toString('base64url'),
    cipher: derive(secret, 'cipher'),
    body: derive(secret, JSON.stringify([query, body])).toString('base64url'),
  };
}

type Key = NonNullable<ReturnType<typeof readKey>>;
type Row = { id?: number };
type Kept = { accountId?: number; body: string; response: { data?: Row | Row[] } };

async function findKept({ db, now }: Context, key: Key): Promise<Kept | undefined> {
  const kept = await db
    .select()
    .from(keptResponses)
    .where(
      and(eq(keptResponses.keyHash, key.hash), gte(keptResponses.expiresAt, now.toISOString())),
    )
    .get();
  return kept && JSON.parse(decrypt(kept.content, key.cipher));
}

async function keepResponse(
  { db, now }: Context,
  { key, token, response }: { key: Key; token: string; response: object },
) {
  const signedIn = await findSession(db, token, now);
  const isReplaced = eq(keptResponses.keyHash, key.hash);
  const isExpired = lt(keptResponses.expiresAt, now.toISOString());
  await db.delete(keptResponses).where(or(isReplaced, isExpired));
  const kept: Kept = { accountId: signedIn?.account.id, body: key.body, response };
  await db.insert(keptResponses).values({
    keyHash: key.hash,
    sessionId: signedIn?.session.id,
    content: encrypt(JSON.stringify(kept), key.cipher),
    expiresAt: addHours(now, KEPT_HOURS).toISOString(),
  });
}

const countChanges = async (db: Db) =>
  (await db.get<{ total: number }>(sql`SELECT total_changes() AS total`)).total;

/**
 * Set if the same draft has already been accepted, with another text: `correctedId` is the row that
 * it has added, if any.
 */
export type Correction = { isCorrection?: boolean; correctedId?: number };

export type DraftTables = {
  /** The table of the rows that the write adds and returns. A corrected draft then replaces them. */
  creates?: OwnedTable;
  /** The same for a row that others may have answered: the write updates it, by its `correctedId`. */
  corrects?: OwnedTable;
};

type Steps<Prepared> = DraftTables & {
  prepare: () => Promise<Prepared>;
  write: (context: WriteContext & Correction, prepared: Prepared) => Promise<object>;
};

/**
 * Runs a write and returns its response. Sent again under its key, it only gets that response; sent
 * with a corrected body, it replaces or corrects the rows that it had added.
 */
export async function writeOnce<Prepared>(
  sent: Sent,
  { prepare, write, creates, corrects }: Steps<Prepared>,
) {
  const { store } = sent.request.server;
  const key = readKey(sent);

  async function findEarlier(context: Context) {
    const kept = key && (await findKept(context, key));
    if (!kept) return undefined;
    const { accountId = 0, body, response } = kept;
    const ids = [response.data ?? []].flat().map(({ id = 0 }) => id);
    const table = creates ?? corrects;
    const rows = table && isOwnRow(table, accountId, ...ids);
    // After she has deleted them, the same write is a new one.
    if (rows && !(await context.db.$count(table, rows))) return undefined;
    return { ids, rows, response: body === key.body ? response : undefined };
  }

  // First of all, because the write may have changed what `prepare` checks, such as the password.
  const kept = (await findEarlier(store.read()))?.response;
  if (kept) return kept;

  const prepared = await prepare();
  return store.write(async (context) => {
    if (!key) return write(context, prepared);
    // The same write may have been running until now.
    const earlier = await findEarlier(context);
    if (earlier?.response) return earlier.response;
    if (creates && earlier) await context.db.delete(creates).where(earlier.rows);
    const changesBefore = await countChanges(context.db);
    const correction = { isCorrection: earlier !== undefined, correctedId: earlier?.ids[0] };
    const response = await write({ ...context, ...correction }, prepared);
    if ((await countChanges(context.db)) > changesBefore) {
      await keepResponse(context, { key, token: sent.token, response });
    }
    return response;
  });
}

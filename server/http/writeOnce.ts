import { createHmac } from 'node:crypto';
import { and, eq, gte, lt, sql } from 'drizzle-orm';
import type { FastifyRequest } from 'fastify';
import { decrypt, encrypt } from '../accounts/secrets';
import { findSession } from '../accounts/sessions';
import type { Context, Db, WriteContext } from '../db/store';
import { addHours } from '../time/days';
import { keptResponses } from './tables';

const KEPT_HOURS = 1;

type Sent = { request: FastifyRequest; token: string };

const derive = (secret: string | Buffer, purpose: string) =>
  createHmac('sha256', secret).update(purpose).digest();

/**
 * The client's key for a write. It only counts for the same request by the same user, and the
 * database holds neither the key nor anything that decrypts the response.
 */
function readKey({ token, request: { method, url, body, headers } }: Sent) {
  const key = headers['idempotency-key'];
  if (!key) return undefined;
  const secret = derive(String(key), JSON.stringify([token, method, url, body ?? null]));
  return { hash: derive(secret, 'hash').toString('base64url'), cipher: derive(secret, 'cipher') };
}

type Key = NonNullable<ReturnType<typeof readKey>>;

async function findResponse({ db, now }: Context, key: Key): Promise<object | undefined> {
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
  const session = (await findSession(db, token, now))?.session;
  await db.delete(keptResponses).where(lt(keptResponses.expiresAt, now.toISOString()));
  await db.insert(keptResponses).values({
    keyHash: key.hash,
    sessionId: session?.id,
    content: encrypt(JSON.stringify(response), key.cipher),
    expiresAt: addHours(now, KEPT_HOURS).toISOString(),
  });
}

const countChanges = async (db: Db) =>
  (await db.get<{ total: number }>(sql`SELECT total_changes() AS total`)).total;

type Steps<Prepared> = {
  prepare: () => Promise<Prepared>;
  write: (context: WriteContext, prepared: Prepared) => Promise<object>;
};

/** Runs a write and returns its response. Sent again under its key, it only gets that response. */
export async function writeOnce<Prepared>(sent: Sent, { prepare, write }: Steps<Prepared>) {
  const { store } = sent.request.server;
  const key = readKey(sent);
  // First of all, because the write may have changed what `prepare` checks, such as the password.
  const kept = key && (await findResponse(store.read(), key));
  if (kept) return kept;

  const prepared = await prepare();
  return store.write(async (context) => {
    if (!key) return write(context, prepared);
    // The same write may have been running until now.
    const earlier = await findResponse(context, key);
    if (earlier) return earlier;
    const changesBefore = await countChanges(context.db);
    const response = await write(context, prepared);
    if ((await countChanges(context.db)) > changesBefore) {
      await keepResponse(context, { key, token: sent.token, response });
    }
    return response;
  });
}

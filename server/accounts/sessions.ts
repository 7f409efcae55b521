import { createHmac } from 'node:crypto';
import { and, eq, gte, lt, ne, or, type SQL } from 'drizzle-orm';
import type { Context, Db } from '../db/store';
import { addDays } from '../time/days';
import { hashToken, randomToken } from './secrets';
import { accounts, type Session, sessions } from './tables';

const SESSION_DAYS = 90;

/** Derived from the token, because the user record must carry it and only its hash is stored. */
export const refreshTokenOf = (token: string) =>
  createHmac('sha256', token).update('refresh').digest('base64url');

const firstIdOf = ({ id, firstId }: Session) => firstId ?? id;

/** `held` is the token that the device has had so far, if any: the new session continues that sign-in. */
export async function startSession(
  { db, now, token: held }: Context & { token: string },
  accountId: number,
) {
  const earlier = await findSession(db, held, now);
  const token = randomToken();
  const wpToken = randomToken();
  await db.delete(sessions).where(lt(sessions.expiresAt, now.toISOString()));
  await db.insert(sessions).values({
    accountId,
    firstId: earlier?.account.id === accountId ? firstIdOf(earlier.session) : null,
    tokenHash: hashToken(token),
    refreshTokenHash: hashToken(refreshTokenOf(token)),
    webTokenHash: hashToken(wpToken),
    expiresAt: addDays(now, SESSION_DAYS).toISOString(),
  });
  return { token, wpToken };
}

const findLive = (db: Db, condition: SQL, now: Date) =>
  db
    .select({ account: accounts, session: sessions })
    .from(sessions)
    .innerJoin(accounts, eq(accounts.id, sessions.accountId))
    .where(and(condition, gte(sessions.expiresAt, now.toISOString())))
    .get();

export const findSession = (db: Db, token: string, now: Date) =>
  findLive(db, eq(sessions.tokenHash, hashToken(token)), now);

/** For web pages, which the app opens with its `wpToken`. */
export const findSessionByWebToken = (db: Db, wpToken: string, now: Date) =>
  findLive(db, eq(sessions.webTokenHash, hashToken(wpToken)), now);

export const findSessionByRefreshToken = (db: Db, refreshToken: string, now: Date) =>
  findLive(db, eq(sessions.refreshTokenHash, hashToken(refreshToken)), now);

/**
 * Ends the device's sign-in: also the sessions that this one continues, or that continue it. One that has expired ends
 * nothing, as another tab may have renewed it.
 */
export async function endSignIn(db: Db, token: string, now: Date) {
  const found = await findSession(db, token, now);
  if (!found) return;
  const firstId = firstIdOf(found.session);
  await db.delete(sessions).where(or(eq(sessions.id, firstId), eq(sessions.firstId, firstId)));
}

export const endOtherSessions = (db: Db, { id, accountId }: Session) =>
  db.delete(sessions).where(and(eq(sessions.accountId, accountId), ne(sessions.id, id)));

export const endAllSessions = (db: Db, accountId: number) =>
  db.delete(sessions).where(eq(sessions.accountId, accountId));

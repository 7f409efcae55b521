import { and, eq, gte } from 'drizzle-orm';
import type { Context, Db, WriteContext } from '../db/store';
import { log } from '../dev/log';
import { addDays } from '../time/days';
import { hashToken, randomToken } from './secrets';
import { type Account, accounts, mailLinks } from './tables';

type Purpose = typeof mailLinks.$inferSelect.purpose;

const LINK_DAYS = 2;

const SUBJECTS: Record<Purpose, string> = {
  confirm: 'Confirm your email address for Nolu',
  'new-password': 'Choose a new password for Nolu',
};

/** Mails a new link, which replaces an older one with the same purpose. */
export async function mailLink(context: WriteContext, { id, email }: Account, purpose: Purpose) {
  const { db, now, afterCommit } = context;
  const key = randomToken();
  const link = { keyHash: hashToken(key), expiresAt: addDays(now, LINK_DAYS).toISOString() };
  await db
    .insert(mailLinks)
    .values({ accountId: id, purpose, ...link })
    .onConflictDoUpdate({ target: [mailLinks.accountId, mailLinks.purpose], set: link });
  afterCommit(() =>
    log.addMail({ to: email, subject: SUBJECTS[purpose], link: `/account/${purpose}/${key}` }),
  );
}

export async function findAccountByLink({ db, now }: Context, key: string, purpose: Purpose) {
  const found = await db
    .select({ account: accounts })
    .from(mailLinks)
    .innerJoin(accounts, eq(accounts.id, mailLinks.accountId))
    .where(
      and(
        eq(mailLinks.keyHash, hashToken(key)),
        eq(mailLinks.purpose, purpose),
        gte(mailLinks.expiresAt, now.toISOString()),
      ),
    )
    .get();
  return found?.account;
}

export const deleteLink = (db: Db, key: string) =>
  db.delete(mailLinks).where(eq(mailLinks.keyHash, hashToken(key)));

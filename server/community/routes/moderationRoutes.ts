import { and, desc, eq } from 'drizzle-orm';
import { z } from 'zod';
import { type BlockedUserRecord, UserFeedbackType } from '#/records/community';
import { findAccount } from '../../accounts/accounts';
import { accounts } from '../../accounts/tables';
import type { Api, Call } from '../../http/api';
import { invalid, notFound } from '../../http/errors';
import { selectPage } from '../../http/paging';
import { id, idParams, optional, pageQuery, text } from '../../http/schemas';
import { requireComment, requireTopic } from '../content';
import { ANONYMOUS, storedName } from '../members';
import { withdrawPushesOf } from '../notifications';
import { blocks, hiddenTopics, reports } from '../tables';

const reportBody = z.object({
  key: z.int().min(1).max(6),
  content: optional(text()),
  reason: optional(text()),
});

const feedbackBody = z.discriminatedUnion('type', [
  z.object({ type: z.literal(UserFeedbackType.Topic), topicId: id }),
  z.object({ type: z.literal(UserFeedbackType.Block), userId: id }),
]);

const unblockBody = z.object({ type: z.literal(UserFeedbackType.Block), id, userId: id });

async function requireOtherUser({ db, account }: Call, userId: number) {
  if (userId === account.id) throw invalid('You cannot do this to your own account');
  if (!(await findAccount(db, userId))) throw notFound('The user');
}

const SUBJECTS = [
  { subject: 'topic', path: '/topics', check: requireTopic },
  { subject: 'comment', path: '/comments', check: requireComment },
  { subject: 'user', path: '/users', check: requireOtherUser },
] as const;

export function moderationRoutes(api: Api) {
  for (const { subject, path, check } of SUBJECTS) {
    api.post(`${path}/:id/reports`, { params: idParams, body: reportBody }, async (call) => {
      const { db, account, params, body, now } = call;
      await check(call, params.id);
      await db.insert(reports).values({
        accountId: account.id,
        subject,
        subjectId: params.id,
        reasonKey: body.key,
        details: body.content ?? body.reason,
        createdAt: now.toISOString(),
      });
    });
  }

  api.post('/users/feedbacks', { body: feedbackBody }, async (call) => {
    const { db, body } = call;
    const accountId = call.account.id;
    if (body.type === UserFeedbackType.Topic) {
      const { id: topicId } = await requireTopic(call, body.topicId);
      await db.insert(hiddenTopics).values({ accountId, topicId }).onConflictDoNothing();
    } else {
      await requireOtherUser(call, body.userId);
      await db.insert(blocks).values({ accountId, blockedId: body.userId }).onConflictDoNothing();
      await withdrawPushesOf(call, body.userId, call.account);
    }
  });

  api.get('/users/feedbacks/block-users', { query: pageQuery }, async ({ db, account, query }) => {
    const rows = db
      .select({ id: blocks.id, userId: blocks.blockedId, name: storedName.as('name') })
      .from(blocks)
      .innerJoin(accounts, eq(accounts.id, blocks.blockedId))
      .where(eq(blocks.accountId, account.id))
      .orderBy(desc(blocks.id))
      .$dynamic();
    return (await selectPage(db, rows, query)).map(
      (row): BlockedUserRecord => ({
        id: row.id,
        blockUser: { id: row.userId, communityUserName: row.name || ANONYMOUS },
      }),
    );
  });

  api.post('/users/feedbacks/undo', { body: unblockBody }, async ({ db, account, body }) => {
    const isOwnBlock = and(eq(blocks.accountId, account.id), eq(blocks.blockedId, body.userId));
    const removed = await db
      .delete(blocks)
      .where(and(eq(blocks.id, body.id), isOwnBlock))
      .returning();
    if (removed.length === 0) throw notFound('The block');
  });
}

import { and, asc, desc, eq, inArray, or } from 'drizzle-orm';
import { z } from 'zod';
import { parseValue, TRIGGER_MENTION_DOCTOR, TRIGGER_MENTION_USER } from '#/utils/mentions';
import { accounts } from '../../accounts/tables';
import type { Db } from '../../db/store';
import type { Api, Call, WriteCall } from '../../http/api';
import { selectPage } from '../../http/paging';
import { idParams, text } from '../../http/schemas';
import {
  commentLikeCount,
  loadComments,
  requireComment,
  requireTopic,
  requireVersion,
  updateEngagement,
} from '../content';
import { changeImages, deleteImageFiles, imageChanges } from '../images';
import { doctorIds, findUsers, isNotBlocked } from '../members';
import { KINDS, notifyMember } from '../notifications';
import { commentLikes, comments } from '../tables';
import { editedVersion, sortedQuery } from './topicRoutes';

const commentBody = z.object({
  content: text().min(1, 'Please write your comment'),
  ...imageChanges,
  ...editedVersion,
});

const LATEST = [desc(comments.createdAt), desc(comments.id)];

const ordersOf = (db: Db) => ({
  latest: LATEST,
  oldest: [asc(comments.createdAt), asc(comments.id)],
  top: [desc(commentLikeCount(db)), ...LATEST],
});

const hasCommented = (db: Db, topicId: number) =>
  inArray(
    accounts.id,
    db.select({ id: comments.accountId }).from(comments).where(eq(comments.topicId, topicId)),
  );

/** Notifies the commenters and doctors that a comment mentions, and returns their ids. */
async function notifyMentioned(call: WriteCall, comment: typeof comments.$inferSelect) {
  const { db } = call;
  const { id: commentId, topicId, content } = comment;
  const { parts } = parseValue(content, [TRIGGER_MENTION_USER, TRIGGER_MENTION_DOCTOR]);
  const mentioned = new Set(parts.map(({ data }) => data?.id));
  // A mention can be typed by hand, and must not notify arbitrary accounts.
  const reachable = await db
    .select({ id: accounts.id })
    .from(accounts)
    .where(or(hasCommented(db, topicId), inArray(accounts.id, doctorIds(db))));

  const notified: number[] = [];
  for (const { id } of reachable.filter((user) => mentioned.has(String(user.id)))) {
    if (await notifyMember(call, id, { kind: KINDS.mention, topicId, commentId }))
      notified.push(id);
  }
  return notified;
}

const loadComment = async (call: Call, id: number) => (await loadComments(call, [id]))[0];

const addition = { params: idParams, body: commentBody, corrects: comments };

export function commentRoutes(api: Api) {
  api.get('/topics/:id/comments', { params: idParams, query: sortedQuery }, async (call) => {
    const { db, query } = call;
    const topic = await requireTopic(call, call.params.id);
    const ids = db
      .select({ id: comments.id })
      .from(comments)
      .where(and(eq(comments.topicId, topic.id), isNotBlocked(call, comments.accountId)))
      .orderBy(...ordersOf(db)[query.orderBy])
      .$dynamic();
    const page = await selectPage(db, ids, query);
    return page.withItems(await loadComments(call, page.map(({ id }) => id).items));
  });

  api.get('/topics/:id/user-commented', { params: idParams }, async (call) => {
    const topic = await requireTopic(call, call.params.id);
    return findUsers(call, hasCommented(call.db, topic.id), isNotBlocked(call, accounts.id));
  });

  api.post('/topics/:id/comments', addition, async (call) => {
    const { db, account, body, now, correctedId } = call;
    const topic = await requireTopic(call, call.params.id);
    const content = { content: body.content, images: await changeImages(call, [], body) };
    const comment = await db
      .insert(comments)
      .values({
        ...content,
        id: correctedId,
        topicId: topic.id,
        accountId: account.id,
        createdAt: now.toISOString(),
      })
      .onConflictDoUpdate({ target: comments.id, set: content })
      .returning()
      .get();
    await updateEngagement(db, topic.id);
    const notified = await notifyMentioned(call, comment);
    if (!notified.includes(topic.accountId)) {
      const event = { kind: KINDS.comment, topicId: topic.id, commentId: comment.id };
      await notifyMember(call, topic.accountId, event);
    }
    return loadComment(call, comment.id);
  });

  api.put('/comments/:id', { params: idParams, body: commentBody }, async (call) => {
    const { db, body, now } = call;
    const comment = await requireComment(call, call.params.id, { isOwn: true });
    requireVersion(comment, call);
    const changes = {
      content: body.content,
      images: await changeImages(call, comment.images, body),
      editedAt: now.toISOString(),
    };
    await db.update(comments).set(changes).where(eq(comments.id, comment.id));
    await notifyMentioned(call, { ...comment, ...changes });
    return loadComment(call, comment.id);
  });

  api.delete('/comments/:id', { params: idParams }, async (call) => {
    const comment = await requireComment(call, call.params.id, { isOwn: true });
    await call.db.delete(comments).where(eq(comments.id, comment.id));
    await deleteImageFiles(call, comment.images);
    await updateEngagement(call.db, comment.topicId);
  });

  api.post('/comments/:id/likes', { params: idParams }, async (call) => {
    const { id: commentId, topicId, accountId } = await requireComment(call, call.params.id);
    await call.db
      .insert(commentLikes)
      .values({ commentId, accountId: call.account.id })
      .onConflictDoNothing();
    await notifyMember(call, accountId, { kind: KINDS.commentLike, topicId, commentId });
  });

  api.delete('/comments/:id/likes', { params: idParams }, async (call) => {
    const { id } = await requireComment(call, call.params.id);
    await call.db
      .delete(commentLikes)
      .where(and(eq(commentLikes.commentId, id), eq(commentLikes.accountId, call.account.id)));
  });
}

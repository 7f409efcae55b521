import { and, eq, inArray, like, or } from 'drizzle-orm';
import {
  getMentionValue,
  replaceMentionValues,
  TRIGGER_MENTION_TOPIC,
  TRIGGER_MENTION_USER,
} from '#/utils/mentions';
import type { Account } from '../accounts/tables';
import type { Db, WriteContext } from '../db/store';
import { updateEngagement } from './content';
import { deleteImageFiles } from './images';
import { ANONYMOUS } from './members';
import { withdrawPushesOf } from './notifications';
import { comments, reports, topicLikes, topics } from './tables';

const DELETED_TOPIC = 'Deleted topic';

/** Mentions in other members' texts hold her name and the titles of her topics. */
async function removeMentions(db: Db, accountId: number, topicIds: number[]) {
  const clean = (text: string) =>
    replaceMentionValues(text, ({ trigger, id, original }) => {
      if (trigger === TRIGGER_MENTION_USER && Number(id) === accountId) {
        return getMentionValue(trigger, { id, name: ANONYMOUS });
      }
      const isHerTopic = trigger === TRIGGER_MENTION_TOPIC && topicIds.includes(Number(id));
      return isHerTopic ? DELETED_TOPIC : original;
    });
  const WITH_MENTION = '%](%';

  for (const row of await db.select().from(comments).where(like(comments.content, WITH_MENTION))) {
    const content = clean(row.content);
    if (content !== row.content)
      await db.update(comments).set({ content }).where(eq(comments.id, row.id));
  }
  for (const row of await db.select().from(topics).where(like(topics.description, WITH_MENTION))) {
    const description = clean(row.description);
    if (description !== row.description)
      await db.update(topics).set({ description }).where(eq(topics.id, row.id));
  }
}

/** Removes what other members' rows hold of a member whose account is being deleted. */
export async function forgetMember(context: WriteContext, { id }: Account) {
  const { db } = context;
  const ownTopics = await db.select({ id: topics.id }).from(topics).where(eq(topics.accountId, id));
  const topicIds = ownTopics.map((topic) => topic.id);
  await removeMentions(db, id, topicIds);
  await withdrawPushesOf(context, id);
  await db.delete(reports).where(and(eq(reports.subject, 'user'), eq(reports.subjectId, id)));

  // Ahead of the cascade, which would leave the replies' pictures and the old counts.
  const removed = await db
    .delete(comments)
    .where(or(eq(comments.accountId, id), inArray(comments.topicId, topicIds)))
    .returning();
  await deleteImageFiles(
    context,
    removed.flatMap(({ images }) => images),
  );
  await db.delete(topicLikes).where(eq(topicLikes.accountId, id));
  await updateEngagement(db);
}

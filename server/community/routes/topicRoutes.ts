import { and, asc, desc, eq, gt, inArray, notInArray, or, type SQL, sql } from 'drizzle-orm';
import { z } from 'zod';
import { COMMUNITY_TITLE_MAX_CHARS, TOPIC_SORTS } from '#/constants/community';
import { flattenMentions } from '#/utils/mentions';
import { contains, everyWord, searchable } from '../../db/queries';
import type { Api, Call } from '../../http/api';
import { invalid } from '../../http/errors';
import { type PageQuery, selectPage } from '../../http/paging';
import { idParams, pageQuery, queryFlag, text } from '../../http/schemas';
import {
  doctorCommentCount,
  loadTopics,
  requireTopic,
  requireVersion,
  updateEngagement,
} from '../content';
import { changeImages, imageChanges } from '../images';
import { detectLanguage, findFeedLanguages, keywordsOf, UNDETERMINED } from '../languages';
import { isNotBlocked } from '../members';
import { KINDS, notifyMember } from '../notifications';
import { hiddenTopics, memberships, topicLikes, topics } from '../tables';
import { requireGroup } from './groupRoutes';

const MAX_SUGGESTIONS = 10;

const ORDERS = {
  latest: [desc(topics.createdAt), desc(topics.id)],
  oldest: [asc(topics.createdAt), asc(topics.id)],
  top: [desc(topics.engagement), desc(topics.createdAt), desc(topics.id)],
};

export const sortedQuery = pageQuery.extend({
  orderBy: z.enum(TOPIC_SORTS).default('latest'),
});
const feedQuery = sortedQuery.extend({ q: text(1_000).default(''), commentedByDoctor: queryFlag });
const suggestionQuery = pageQuery.extend({ q: text(200).default('') });

export const editedVersion = { editedAt: z.string().nullable().optional() };

const topicBody = z.object({
  title: text(COMMUNITY_TITLE_MAX_CHARS).min(1, 'Please give your topic a title'),
  // Longer than the app's field, because a mention is stored with its id.
  description: text().min(1, 'Please write your post'),
  ...imageChanges,
  ...editedVersion,
});

const toColumns = ({ title, description }: z.output<typeof topicBody>) => ({
  title,
  description,
  language: detectLanguage(`${title} ${flattenMentions(description)}`),
});

/** A page of the matching topics, without those that she has hidden or whose author she has blocked. */
async function listTopics(call: Call, where: SQL | undefined, order: SQL[], query: PageQuery) {
  const { db, account } = call;
  const hidden = db
    .select({ id: hiddenTopics.topicId })
    .from(hiddenTopics)
    .where(eq(hiddenTopics.accountId, account.id));
  const ids = db
    .select({ id: topics.id })
    .from(topics)
    .where(and(where, isNotBlocked(call, topics.accountId), notInArray(topics.id, hidden)))
    .orderBy(...order)
    .$dynamic();
  const page = await selectPage(db, ids, query);
  return page.withItems(await loadTopics(call, page.map(({ id }) => id).items));
}

async function listFeed(call: Call & { query: z.output<typeof feedQuery> }, scope?: SQL) {
  const { q, orderBy, commentedByDoctor } = call.query;
  const codes = (await findFeedLanguages(call)).map(({ code }) => code);
  const where = and(
    scope,
    codes.length > 0 ? inArray(topics.language, [...codes, UNDETERMINED]) : undefined,
    everyWord(q, (word) => or(contains(topics.title, word), contains(topics.description, word))),
    commentedByDoctor ? gt(doctorCommentCount(call.db), 0) : undefined,
  );
  return listTopics(call, where, [desc(topics.isPinned), ...ORDERS[orderBy]], call.query);
}

const loadTopic = async (call: Call, id: number) => (await loadTopics(call, [id]))[0];

const addition = { params: idParams, body: topicBody, corrects: topics };

export function topicRoutes(api: Api) {
  api.get('/topics/home', { query: feedQuery }, (call) => {
    const joined = call.db
      .select({ id: memberships.groupId })
      .from(memberships)
      .where(eq(memberships.accountId, call.account.id));
    // The "+" keeps SQLite on the index of the sort order, where a page ends after 30 rows.
    const isInJoined = inArray(sql`+${topics.groupId}`, joined);
    // A newcomer, who has joined no group yet, finds the welcome topic. A search looks into all groups.
    return listFeed(call, call.query.q ? undefined : or(isInJoined, topics.isPinned));
  });

  api.get('/topics/explore', { query: feedQuery }, (call) => listFeed(call));

  api.get('/groups/:id/topics', { params: idParams, query: feedQuery }, async (call) => {
    const group = await requireGroup(call, call.params.id);
    return listFeed(call, eq(topics.groupId, group.id));
  });

  api.get('/topics/suggestions', { query: suggestionQuery }, (call) => {
    const { q, page } = call.query;
    const isEqual = sql`${searchable(topics.title)} = ${searchable(q)}`;
    const matches = [isEqual, ...keywordsOf(q).map((word) => contains(topics.title, word))];
    const score = sql.join(
      matches.map((match) => sql`(${match})`),
      sql` + `,
    );
    const order = [desc(score), ...ORDERS.latest];
    return listTopics(call, or(...matches), order, { page, limit: MAX_SUGGESTIONS });
  });

  api.get('/topics/:id', { params: idParams }, async (call) => {
    const topic = await requireTopic(call, call.params.id);
    return loadTopic(call, topic.id);
  });

  api.post('/groups/:id/topics', addition, async (call) => {
    const { db, account, body, now, correctedId } = call;
    const group = await requireGroup(call, call.params.id);
    if (!group.isJoined) throw invalid('Join this group to post a topic');
    const content = { ...toColumns(body), images: await changeImages(call, [], body) };
    const topic = await db
      .insert(topics)
      .values({
        ...content,
        id: correctedId,
        accountId: account.id,
        groupId: group.id,
        createdAt: now.toISOString(),
      })
      .onConflictDoUpdate({ target: topics.id, set: content })
      .returning()
      .get();
    return loadTopic(call, topic.id);
  });

  api.put('/topics/:id', { params: idParams, body: topicBody }, async (call) => {
    const { db, body, now } = call;
    const topic = await requireTopic(call, call.params.id, { isOwn: true });
    requireVersion(topic, call);
    const images = await changeImages(call, topic.images, body);
    await db
      .update(topics)
      .set({ ...toColumns(body), images, editedAt: now.toISOString() })
      .where(eq(topics.id, topic.id));
    return loadTopic(call, topic.id);
  });

  api.post('/topics/:id/likes', { params: idParams }, async (call) => {
    const { db, account } = call;
    const { id: topicId, accountId: authorId } = await requireTopic(call, call.params.id);
    await db.insert(topicLikes).values({ topicId, accountId: account.id }).onConflictDoNothing();
    await updateEngagement(db, topicId);
    await notifyMember(call, authorId, { kind: KINDS.topicLike, topicId });
  });

  api.delete('/topics/:id/likes', { params: idParams }, async (call) => {
    const { db, account } = call;
    const { id: topicId } = await requireTopic(call, call.params.id);
    await db
      .delete(topicLikes)
      .where(and(eq(topicLikes.topicId, topicId), eq(topicLikes.accountId, account.id)));
    await updateEngagement(db, topicId);
  });
}

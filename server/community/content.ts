import { and, eq, inArray, sql } from 'drizzle-orm';
import { EDITED_ELSEWHERE } from '#/constants/community';
import type { Authored, CommunityPost, EditedVersion, Topic } from '#/records/community';
import {
  findMentions,
  getMentionValue,
  replaceMentionValues,
  TRIGGER_MENTION_USER,
} from '#/utils/mentions';
import { accounts } from '../accounts/tables';
import type { Db } from '../db/store';
import type { Call } from '../http/api';
import { invalid, notFound } from '../http/errors';
import type { Correction } from '../http/writeOnce';
import { toImages } from './images';
import { ANONYMOUS, doctorIds, findUsers, isNotBlocked } from './members';
import { commentLikes, comments, groups, topicLikes, topics } from './tables';

type AuthoredRow = Pick<
  typeof topics.$inferSelect,
  'id' | 'accountId' | 'images' | 'createdAt' | 'editedAt'
>;

/** Adds the fields that topics and comments share, and puts the rows in the order of `ids`. */
async function withAuthors<Item extends { row: AuthoredRow; ownLikes: number }>(
  call: Call,
  ids: number[],
  items: Item[],
) {
  const authorIds = items.map(({ row }) => row.accountId);
  const users = await findUsers(call, inArray(accounts.id, authorIds));
  return ids.flatMap((id) => {
    const item = items.find(({ row }) => row.id === id);
    const user = users.find((candidate) => candidate.id === item?.row.accountId);
    if (!item || !user) return [];
    const isOwn = user.id === call.account.id;
    const authored: Authored = {
      id,
      userId: user.id,
      user,
      images: toImages(call.origin, item.row.images),
      createdAt: item.row.createdAt,
      editedAt: item.row.editedAt,
      isLiked: item.ownLikes > 0,
      canReport: !isOwn,
    };
    return { ...item, authored, isOwn };
  });
}

const onTopic = eq(comments.topicId, topics.id);
const likesTopic = eq(topicLikes.topicId, topics.id);
const likesComment = eq(commentLikes.commentId, comments.id);

export const doctorCommentCount = (db: Db) =>
  db.$count(comments, and(onTopic, inArray(comments.accountId, doctorIds(db))));

export const commentLikeCount = (db: Db) => db.$count(commentLikes, likesComment);

/** The topics with these ids, as the signed-in user sees them. */
export async function loadTopics(call: Call, ids: number[]): Promise<Topic[]> {
  const { db, account, origin } = call;
  const items = await db
    .select({
      row: topics,
      group: groups,
      likeCount: db.$count(topicLikes, likesTopic),
      ownLikes: db.$count(topicLikes, and(likesTopic, eq(topicLikes.accountId, account.id))),
      commentCount: db.$count(comments, and(onTopic, isNotBlocked(call, comments.accountId))),
      commentsByDoctor: doctorCommentCount(db),
    })
    .from(topics)
    .innerJoin(groups, eq(groups.id, topics.groupId))
    .where(inArray(topics.id, ids));

  return (await withAuthors(call, ids, items)).map(
    ({ row, group, authored, isOwn, ...counts }) => ({
      ...authored,
      title: row.title,
      description: row.description,
      groupId: group.id,
      group: { name: group.name, icon: origin + group.iconPath },
      isPinned: row.isPinned,
      commentedByDoctor: counts.commentsByDoctor > 0,
      commentsByDoctor: counts.commentsByDoctor,
      statistic: { likeCount: counts.likeCount, commentCount: counts.commentCount },
      canEdit: isOwn,
      canReport: !isOwn && !row.isPinned,
      shareURL: `${origin}/topicDetail/${row.id}`,
      languageDetection: row.language,
    }),
  );
}

/**
 * Returns a function that gives mentioned members their current display names.
 * The stored name may be a real one, which she has since replaced or deleted with her account.
 */
async function createMentionRenamer(call: Call, texts: string[]) {
  const mentions = texts.flatMap((text) => findMentions(text, TRIGGER_MENTION_USER));
  const ids = new Set(mentions.map(({ id }) => Number(id)).filter(Number.isSafeInteger));
  const users = await findUsers(call, inArray(accounts.id, [...ids]));
  return (text: string) =>
    replaceMentionValues(text, ({ trigger, id, original }) => {
      if (trigger !== TRIGGER_MENTION_USER) return original;
      const name = users.find((user) => user.id === Number(id))?.communityUserName ?? ANONYMOUS;
      return getMentionValue(trigger, { id, name });
    });
}

export async function loadComments(call: Call, ids: number[]): Promise<CommunityPost[]> {
  const { db, account } = call;
  const items = await db
    .select({
      row: comments,
      likeCount: commentLikeCount(db),
      ownLikes: db.$count(commentLikes, and(likesComment, eq(commentLikes.accountId, account.id))),
    })
    .from(comments)
    .where(inArray(comments.id, ids));
  const texts = items.map(({ row }) => row.content);
  const withCurrentNames = await createMentionRenamer(call, texts);

  return (await withAuthors(call, ids, items)).map(({ row, authored, isOwn, likeCount }) => ({
    ...authored,
    topicId: row.topicId,
    content: withCurrentNames(row.content),
    canDelete: isOwn,
    statistic: { likeCount },
  }));
}

type Access = { isOwn?: boolean };

const isAccessible = (
  call: Call,
  table: typeof topics | typeof comments,
  id: number,
  isOwn = false,
) =>
  and(
    eq(table.id, id),
    isOwn ? eq(table.accountId, call.account.id) : isNotBlocked(call, table.accountId),
  );

/** Gives 404 for the topic of a blocked author and, with `isOwn`, for any other member's. */
export async function requireTopic(call: Call, id: number, { isOwn }: Access = {}) {
  const topic = await call.db
    .select()
    .from(topics)
    .where(isAccessible(call, topics, id, isOwn))
    .get();
  if (!topic) throw notFound('The topic');
  return topic;
}

export async function requireComment(call: Call, id: number, { isOwn }: Access = {}) {
  const where = isAccessible(call, comments, id, isOwn);
  const comment = await call.db.select().from(comments).where(where).get();
  if (!comment) throw notFound('The comment');
  return comment;
}

/** Refuses an edit that starts from an older version than the stored one, unless that is its own. */
export function requireVersion(
  stored: { editedAt: string | null },
  { body: { editedAt }, isCorrection }: Correction & { body: EditedVersion },
) {
  if (isCorrection || editedAt === undefined || editedAt === stored.editedAt) return;
  throw invalid(
    'You have changed this on another device since. Save again to replace that text, or cancel to keep it',
    EDITED_ELSEWHERE,
  );
}

/** Recounts one topic's engagement, or that of all. */
export const updateEngagement = (db: Db, topicId?: number) =>
  db
    .update(topics)
    .set({
      engagement: sql`${db.$count(topicLikes, likesTopic)} + ${db.$count(comments, onTopic)}`,
    })
    .where(topicId === undefined ? undefined : eq(topics.id, topicId));

import { sql } from 'drizzle-orm';
import { index, integer, primaryKey, sqliteTable, text, unique } from 'drizzle-orm/sqlite-core';
import type { RoleName } from '#/records/community';
import { accountRef } from '../accounts/tables';
import { flag, json, primaryId } from '../db/columns';

const CASCADE = { onDelete: 'cascade' } as const;

/** An account without a row is an ordinary member with the default settings. */
export const members = sqliteTable('community_members', {
  accountId: accountRef().primaryKey(),
  role: text().$type<RoleName>().notNull().default('User'),
  /** Set by the app at her first sign-in. They apply until she chooses `languageCodes`. */
  languagesFilterDefault: json<string[]>(),
  languageCodes: json<string[]>(),
  /** The ids of the kinds of notification that she has switched off. */
  mutedKinds: json<number[]>(),
});

export const groups = sqliteTable('community_groups', {
  id: primaryId(),
  name: text().notNull(),
  iconPath: text().notNull(),
});

const groupRef = () =>
  integer()
    .notNull()
    .references(() => groups.id, CASCADE);

export const memberships = sqliteTable(
  'community_memberships',
  { accountId: accountRef(), groupId: groupRef() },
  (table) => [primaryKey({ columns: [table.accountId, table.groupId] })],
);

export type StoredImage = { id: number; path: string };

const authoredColumns = () => ({
  id: primaryId(),
  accountId: accountRef(),
  images: json<StoredImage[]>().notNull(),
  createdAt: text().notNull(),
  editedAt: text(),
});

export const topics = sqliteTable(
  'community_topics',
  {
    ...authoredColumns(),
    groupId: groupRef(),
    title: text().notNull(),
    description: text().notNull(),
    language: text().notNull(),
    isPinned: flag(),
    /** Likes plus comments, stored so that the "top" order can use an index. */
    engagement: integer().notNull().default(0),
  },
  (table) => [
    index('community_topics_by_time').on(table.isPinned, table.createdAt),
    index('community_topics_by_age').on(sql`${table.isPinned} desc`, table.createdAt),
    index('community_topics_by_engagement').on(table.isPinned, table.engagement, table.createdAt),
    // Counts a feed without reading the topics' texts.
    index('community_topics_by_audience').on(
      table.groupId,
      table.language,
      table.accountId,
      table.isPinned,
    ),
  ],
);

const topicRef = () => integer().references(() => topics.id, CASCADE);

export const comments = sqliteTable(
  'community_comments',
  { ...authoredColumns(), topicId: topicRef().notNull(), content: text().notNull() },
  (table) => [index('community_comments_by_topic').on(table.topicId, table.accountId)],
);

const commentRef = () => integer().references(() => comments.id, CASCADE);

export const topicLikes = sqliteTable(
  'community_topic_likes',
  { topicId: topicRef().notNull(), accountId: accountRef() },
  (table) => [primaryKey({ columns: [table.topicId, table.accountId] })],
);

export const commentLikes = sqliteTable(
  'community_comment_likes',
  { commentId: commentRef().notNull(), accountId: accountRef() },
  (table) => [primaryKey({ columns: [table.commentId, table.accountId] })],
);

export const hiddenTopics = sqliteTable(
  'community_hidden_topics',
  { accountId: accountRef(), topicId: topicRef().notNull() },
  (table) => [primaryKey({ columns: [table.accountId, table.topicId] })],
);

export const blocks = sqliteTable(
  'community_blocks',
  { id: primaryId(), accountId: accountRef(), blockedId: accountRef() },
  (table) => [unique().on(table.accountId, table.blockedId)],
);

/** A report outlives the topic or comment that it is about. */
export const reports = sqliteTable('community_reports', {
  id: primaryId(),
  accountId: accountRef(),
  subject: text({ enum: ['topic', 'comment', 'user'] }).notNull(),
  subjectId: integer().notNull(),
  reasonKey: integer().notNull(),
  details: text(),
  createdAt: text().notNull(),
});

/** Who wants to hear when a product comes to her region. */
export const productRequests = sqliteTable(
  'community_product_requests',
  {
    accountId: accountRef(),
    productKey: text().notNull(),
    country: text().notNull(),
    email: text().notNull(),
  },
  (table) => [primaryKey({ columns: [table.accountId, table.productKey] })],
);

export const notifications = sqliteTable(
  'community_notifications',
  {
    id: primaryId(),
    accountId: accountRef(),
    actorId: accountRef(),
    kind: integer().notNull(),
    topicId: topicRef().notNull(),
    commentId: commentRef(),
    sentAt: text().notNull(),
    readAt: text(),
    /** The row stays, so that liking again does not notify again. */
    isDeleted: flag(),
  },
  (table) => [index('community_notifications_by_account').on(table.accountId, table.sentAt)],
);

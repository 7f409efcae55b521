import { integer, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import type { FeedbackType } from '#/constants/feedback';
import { accountRef } from '../accounts/tables';
import { json, primaryId } from '../db/columns';

export const feedbacks = sqliteTable('feedbacks', {
  id: primaryId(),
  accountId: accountRef(),
  type: integer().$type<FeedbackType>().notNull(),
  content: text().notNull(),
  /** Names of uploads. */
  images: json<string[]>().notNull(),
  createdAt: text().notNull(),
});

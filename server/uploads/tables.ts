import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { primaryId } from '../db/columns';

export const uploads = sqliteTable('uploads', {
  id: primaryId(),
  accountId: accountRef(),
  /** The file's random name. Whoever knows it can fetch the file, as images carry no token. */
  name: text().notNull().unique(),
  /** What the app said the file is for: "PHOTO_ID", "FEEDBACK", "community_topic", ... */
  purpose: text().notNull(),
  createdAt: text().notNull(),
});

export type Upload = typeof uploads.$inferSelect;

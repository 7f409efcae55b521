import { integer, primaryKey, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { flag, primaryId } from '../db/columns';
import { conversations } from '../doctorChat/tables';

export const careAppointments = sqliteTable('care_appointments', {
  id: primaryId(),
  accountId: accountRef(),
  /** A service of `careTree.ts`. */
  serviceId: integer().notNull(),
  startTime: text().notNull(),
  isCancelled: flag(),
  conversationId: integer().references(() => conversations.id, { onDelete: 'set null' }),
});

export type AppointmentRow = typeof careAppointments.$inferSelect;

/** An employee's likes and saves. */
export const articleMarks = sqliteTable(
  'article_marks',
  {
    accountId: accountRef(),
    articleId: integer().notNull(),
    isLiked: flag(),
    isSaved: flag(),
  },
  (table) => [primaryKey({ columns: [table.accountId, table.articleId] })],
);

import { integer, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { sessions } from '../accounts/tables';

/** Responses to recent writes, for clients that send a write again because they got no response. */
export const keptResponses = sqliteTable('kept_responses', {
  keyHash: text().primaryKey(),
  /** Null for a write that was sent signed out, or that ended its own session. */
  sessionId: integer().references(() => sessions.id, { onDelete: 'cascade' }),
  /** Encrypted, because it can hold tokens and texts that are deleted later. */
  content: text().notNull(),
  expiresAt: text().notNull(),
});

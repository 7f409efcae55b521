import { sqliteTable, text } from 'drizzle-orm/sqlite-core';

/** Tokens that the stand-in provider has issued and that are not used yet. */
export const socialTokens = sqliteTable('social_tokens', {
  tokenHash: text().primaryKey(),
  provider: text().notNull(),
  expiresAt: text().notNull(),
});

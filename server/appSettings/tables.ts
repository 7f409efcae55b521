import { sqliteTable, text } from 'drizzle-orm/sqlite-core';

/** The lowest app version that may still be used. */
export const minVersions = sqliteTable('min_versions', {
  platform: text({ enum: ['ios', 'android'] }).primaryKey(),
  minVersion: text().notNull(),
});

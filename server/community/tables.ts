import { sqliteTable } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { json } from '../db/columns';

export const communitySettings = sqliteTable('community_settings', {
  accountId: accountRef().primaryKey(),
  /** The languages whose topics the member sees. */
  languagesFilterDefault: json<string[]>().notNull(),
});

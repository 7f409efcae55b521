import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';

/** The day of each user's last check-in; she is not asked about earlier days again. */
export const checkIns = sqliteTable('check_ins', {
  accountId: accountRef().primaryKey(),
  day: text().notNull(),
});

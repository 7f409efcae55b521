import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { json, primaryId } from '../db/columns';

/** Orders placed in the web shop. */
export const orders = sqliteTable('orders', {
  id: primaryId(),
  accountId: accountRef(),
  status: text().notNull(),
  dateModified: text().notNull(),
  metaData: json<{ key: string; value: string }[]>().notNull(),
});

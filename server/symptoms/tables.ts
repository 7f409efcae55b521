import { integer, primaryKey, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { primaryId } from '../db/columns';

const logColumns = () => ({
  id: primaryId(),
  accountId: accountRef(),
  activityAt: text().notNull(),
  /** The time zone in which that time was given. */
  zone: text(),
});

export const symptomLogs = sqliteTable('symptom_logs', {
  ...logColumns(),
  symptomId: integer().notNull(),
});

export const benefitLogs = sqliteTable('benefit_logs', {
  ...logColumns(),
  benefitId: integer().notNull(),
});

/** The icons that a user has removed from her log sheet, for every method. */
export const hiddenItems = sqliteTable(
  'hidden_items',
  {
    accountId: accountRef(),
    kind: text().$type<'symptom' | 'benefit'>().notNull(),
    itemId: integer().notNull(),
  },
  (table) => [primaryKey({ columns: [table.accountId, table.kind, table.itemId] })],
);

import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import type { IconName } from '#/constants/IconName';
import { accountRef } from '../accounts/tables';
import { primaryId } from '../db/columns';

/** The action plans that a user followed to their end. Journey lists them on their day. */
export const finishedPlans = sqliteTable('finished_plans', {
  id: primaryId(),
  accountId: accountRef(),
  activityAt: text().notNull(),
  /** The time zone in which she finished it. */
  zone: text(),
  type: text().notNull(),
  label: text().notNull(),
  icon: text().$type<IconName>().notNull(),
});

import { integer, primaryKey, sqliteTable, text, unique } from 'drizzle-orm/sqlite-core';
import type { ReminderAnswers } from '#/records/notificationReminders';
import { accountRef } from '../accounts/tables';
import { flag, json, primaryId } from '../db/columns';

export const notifications = sqliteTable(
  'notifications',
  {
    id: primaryId(),
    accountId: accountRef(),
    title: text().notNull(),
    body: text().notNull(),
    category: integer().notNull(),
    target: integer().notNull(),
    sentAt: text().notNull(),
    readAt: text(),
    /** Marked as read because it was no longer needed. */
    isSettled: flag(),
    /** It came after she last opened the history. */
    isNew: flag(),
    /** For a reminder, the day on which the pill, the change or the new pack is due. */
    dueOn: text(),
    answers: json<ReminderAnswers>(),
  },
  // Each reminder is sent once.
  (table) => [unique().on(table.accountId, table.target, table.dueOn)],
);

export type NotificationRow = typeof notifications.$inferSelect;

/** The settings that a user has changed. */
export const notificationChoices = sqliteTable(
  'notification_choices',
  { accountId: accountRef(), settingId: integer().notNull(), isActivated: flag() },
  (table) => [primaryKey({ columns: [table.accountId, table.settingId] })],
);

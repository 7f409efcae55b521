import { integer, sqliteTable, text, unique } from 'drizzle-orm/sqlite-core';
import type { MethodKey } from '#/constants/medicalServices';
import type { AnswerMap } from '#/records/medical';
import { accountRef } from '../accounts/tables';
import { flag, json, primaryId } from '../db/columns';
import { checkouts } from '../shop/tables';
import type { Outcome } from './services/MedicalService';

export const submissions = sqliteTable('medical_submissions', {
  id: primaryId(),
  accountId: accountRef(),
  methodKey: text().$type<MethodKey>().notNull(),
  answers: json<AnswerMap>().notNull(),
  outcome: json<Outcome>().notNull(),
  isSentDontSeeSlot: flag(),
  createdAt: text().notNull(),
});

export type Submission = typeof submissions.$inferSelect;

/** One per submission. An order that needs no appointment has no `startTime`. */
export const bookings = sqliteTable(
  'medical_bookings',
  {
    submissionId: integer()
      .primaryKey()
      .references(() => submissions.id, { onDelete: 'cascade' }),
    checkoutId: integer()
      .notNull()
      .references(() => checkouts.id, { onDelete: 'cascade' }),
    calendar: text().notNull(),
    startTime: text(),
    /** From then on another user may take the slot, unless it has been checked out. */
    heldUntil: text(),
  },
  (table) => [unique().on(table.calendar, table.startTime)],
);

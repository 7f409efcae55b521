import { integer, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { json, primaryId } from '../db/columns';

const logColumns = () => ({
  id: primaryId(),
  accountId: accountRef(),
  activityAt: text().notNull(),
});

export const symptomLogs = sqliteTable('symptom_logs', {
  ...logColumns(),
  symptomId: integer().notNull(),
});

export const benefitLogs = sqliteTable('benefit_logs', {
  ...logColumns(),
  benefitId: integer().notNull(),
});

export const medicationLogs = sqliteTable('medication_logs', {
  ...logColumns(),
  medicationIds: json<number[]>().notNull(),
  customMedications: json<string[]>().notNull(),
});

export type MedicationLog = typeof medicationLogs.$inferSelect;

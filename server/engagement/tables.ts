import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import type { CampaignAction } from '#/constants/feedback';
import { accountRef } from '../accounts/tables';
import { primaryId } from '../db/columns';

export const referralCodes = sqliteTable('referral_codes', {
  accountId: accountRef().primaryKey(),
  code: text().notNull().unique(),
});

/** A friend who has accepted a user's invitation. She counts once she has confirmed her account. */
export const invitations = sqliteTable('invitations', {
  email: text().primaryKey(),
  accountId: accountRef(),
});

export const campaignLogs = sqliteTable('campaign_logs', {
  id: primaryId(),
  accountId: accountRef(),
  batchName: text().notNull(),
  actionType: text().$type<CampaignAction>().notNull(),
  createdAt: text().notNull(),
});

export const studentRegistrations = sqliteTable('student_registrations', {
  schoolEmail: text().primaryKey(),
  createdAt: text().notNull(),
});

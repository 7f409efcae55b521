import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { flag, primaryId } from '../db/columns';

/** What a user answered when she joined telehealth, or asked to be told when she can. */
export const telehealthMembers = sqliteTable('telehealth_members', {
  id: primaryId(),
  accountId: accountRef().unique(),
  isChecked: flag(),
  countryCode: text(),
  provinceCode: text(),
  fullName: text(),
  dayOfBirth: text(),
  email: text(),
});

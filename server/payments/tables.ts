import { integer, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { json, primaryId } from '../db/columns';

/** `lastTry` is the hash of the code that was entered last. */
type OneTimeCode = { hash: string; expiresAt: string; lastTry?: string };

/** Orders of doctor messages, each with its transaction at the stand-in payment provider. */
export const messageOrders = sqliteTable('message_orders', {
  id: primaryId(),
  accountId: accountRef(),
  messageCount: integer().notNull(),
  /** With its currency symbol. */
  total: text().notNull(),
  /** Only the provider sets "paid". "credited" means that she has got her messages. */
  status: text({ enum: ['pending', 'failed', 'paid', 'credited'] })
    .notNull()
    .default('pending'),
  channel: text({ enum: ['card', 'web'] }).notNull(),
  /** The hash of the card's client secret, or of the key in the web checkout's address. */
  secretHash: text().notNull().unique(),
  transactionId: text().notNull(),
  /** Set once she has chosen to pay with a code. */
  wallet: text({ enum: ['funded', 'empty'] }),
  code: json<OneTimeCode>(),
  codesSent: integer().notNull().default(0),
  codeTries: integer().notNull().default(0),
});

export type MessageOrder = typeof messageOrders.$inferSelect;

import { integer, primaryKey, real, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import { accountRef } from '../accounts/tables';
import { flag, json, primaryId } from '../db/columns';
import { type OrderItem, orders } from '../orders/tables';

export const cartItems = sqliteTable(
  'cart_items',
  { accountId: accountRef(), code: text().notNull(), quantity: integer().notNull() },
  (table) => [primaryKey({ columns: [table.accountId, table.code] })],
);

/** What she is about to order: what a booking needs, or else her cart. Each becomes one order. */
export const checkouts = sqliteTable('checkouts', {
  id: primaryId(),
  accountId: accountRef(),
  /** Its items are those in her cart, until she has ordered them. */
  isCart: flag(),
  items: json<OrderItem[]>().notNull(),
  shippingFee: real().notNull().default(0),
  /** A line under the items, such as the time of the appointment. */
  note: text(),
  /** Set once she has checked out. */
  orderId: integer().references(() => orders.id, { onDelete: 'cascade' }),
});

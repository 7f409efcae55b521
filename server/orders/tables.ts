import { sqliteTable, text } from 'drizzle-orm/sqlite-core';
import type { ShippingAddress } from '#/records/orders';
import { accountRef } from '../accounts/tables';
import { json, primaryId } from '../db/columns';

/** In the order in which an order goes through them. */
export const ORDER_STATUSES = ['processing', 'shipped', 'completed'] as const;

export type OrderItem = {
  name: string;
  /** Of one unit. */
  price: number;
  quantity: number;
  productCode?: string;
  /** A refill can follow it. */
  isBirthControl?: boolean;
  /** Goods, which come in a parcel, have none. */
  kind?: 'call' | 'test';
  /** Goods that a doctor calls her about before they are sent. */
  needsCall?: boolean;
};

/** Orders placed in the web shop. */
export const orders = sqliteTable('orders', {
  id: primaryId(),
  accountId: accountRef(),
  status: text({ enum: ORDER_STATUSES }).notNull(),
  dateCreated: text().notNull(),
  dateModified: text().notNull(),
  items: json<OrderItem[]>().notNull(),
  shipping: json<ShippingAddress>().notNull(),
  metaData: json<{ key: string; value: string }[]>().notNull(),
});

export type Order = typeof orders.$inferSelect;

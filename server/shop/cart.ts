import { and, eq } from 'drizzle-orm';
import type { Db } from '../db/store';
import type { OrderItem } from '../orders/tables';
import type { Offer } from './offers';
import { cartItems } from './tables';

export const MAX_QUANTITY = 12;

/** Leaves out what is no longer on offer, as after a change of country. */
export async function readCart(db: Db, accountId: number, offers: Offer[]): Promise<OrderItem[]> {
  const rows = await db.select().from(cartItems).where(eq(cartItems.accountId, accountId));
  return rows.flatMap(({ code, quantity }) => {
    const offer = offers.find(({ productCode }) => productCode === code);
    return offer ? { ...offer, quantity } : [];
  });
}

/** A link does this, and a link may load twice: what is in the cart already keeps its quantity. */
export const addToCart = (db: Db, accountId: number, code: string) =>
  db.insert(cartItems).values({ accountId, code, quantity: 1 }).onConflictDoNothing();

export function setQuantity(db: Db, accountId: number, code: string, quantity: number) {
  const row = and(eq(cartItems.accountId, accountId), eq(cartItems.code, code));
  return quantity === 0
    ? db.delete(cartItems).where(row)
    : db.update(cartItems).set({ quantity }).where(row);
}

export const emptyCart = (db: Db, accountId: number) =>
  db.delete(cartItems).where(eq(cartItems.accountId, accountId));

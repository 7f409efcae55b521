import { and, eq } from 'drizzle-orm';
import type { Db } from '../db/store';
import type { OrderItem } from '../orders/tables';
import type { Offer } from './offers';
import { cartItems } from './tables';

export const MAX_QUANTITY = 12;

/**
 * In the catalogue's order, and without what is no longer on offer, as after a change of country.
 * What the page has `shown` before keeps its place, also when it is removed, so that nothing moves under her finger.
 */
export async function readCart(
  db: Db,
  accountId: number,
  offers: Offer[],
  shown: string[] = [],
): Promise<OrderItem[]> {
  const rows = await db.select().from(cartItems).where(eq(cartItems.accountId, accountId));
  const quantities = new Map(rows.map(({ code, quantity }) => [code, quantity]));
  const inPlace = shown.flatMap((code) => offers.filter(({ productCode }) => productCode === code));
  return [...new Set([...inPlace, ...offers])]
    .map((offer) => ({ ...offer, quantity: quantities.get(offer.productCode) ?? 0 }))
    .filter(({ productCode, quantity }) => quantity > 0 || shown.includes(productCode));
}

/** A link does this, and a link may load twice: what is in the cart already keeps its quantity. */
export const addToCart = (db: Db, accountId: number, code: string) =>
  db.insert(cartItems).values({ accountId, code, quantity: 1 }).onConflictDoNothing();

export const setQuantity = (db: Db, accountId: number, code: string, quantity: number) =>
  quantity === 0
    ? db.delete(cartItems).where(and(eq(cartItems.accountId, accountId), eq(cartItems.code, code)))
    : db
        .insert(cartItems)
        .values({ accountId, code, quantity })
        .onConflictDoUpdate({ target: [cartItems.accountId, cartItems.code], set: { quantity } });

export const emptyCart = (db: Db, accountId: number) =>
  db.delete(cartItems).where(eq(cartItems.accountId, accountId));

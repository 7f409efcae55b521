import { and, desc, eq } from 'drizzle-orm';
import type { ShippingAddress } from '#/records/orders';
import { isOwnRow } from '../db/queries';
import type { Db, WriteContext } from '../db/store';
import { type OrderItem, orders } from './tables';

type NewOrder = { accountId: number; items: OrderItem[]; shipping: ShippingAddress };

/** The app's own numbers continue above those of the seeded orders. */
const FIRST_APP_NUMBER = 2_100;

export async function placeOrder({ db, now }: WriteContext, order: NewOrder) {
  const dates = { dateCreated: now.toISOString(), dateModified: now.toISOString() };
  const { id } = await db
    .insert(orders)
    .values({ ...order, ...dates, status: 'processing', metaData: [] })
    .returning()
    .get();
  const metaData = [{ key: 'app-order-id', value: `NL-${FIRST_APP_NUMBER + id}` }];
  return db.update(orders).set({ metaData }).where(eq(orders.id, id)).returning().get();
}

/** Changes where an order goes, until it is on its way. */
export const correctShipping = (db: Db, orderId: number, shipping: ShippingAddress) =>
  db
    .update(orders)
    .set({ shipping })
    .where(and(eq(orders.id, orderId), eq(orders.status, 'processing')));

export const findOrder = (db: Db, accountId: number, orderId: number) =>
  db
    .select()
    .from(orders)
    .where(isOwnRow(orders, accountId, orderId))
    .get();

/** Newest first. */
export const ordersOf = (db: Db, accountId: number) =>
  db
    .select()
    .from(orders)
    .where(eq(orders.accountId, accountId))
    .orderBy(desc(orders.dateCreated), desc(orders.id));

/** The birth control that the user has ordered, newest first, with the order and its time. */
export async function birthControlOrderedBy(db: Db, accountId: number) {
  const all = await ordersOf(db, accountId);
  return all
    .flatMap(({ id: orderId, items, dateCreated }) =>
      items.map((item) => ({ ...item, orderId, dateCreated })),
    )
    .filter(({ isBirthControl }) => isBirthControl);
}

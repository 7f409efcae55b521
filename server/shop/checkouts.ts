import { and, eq, isNull } from 'drizzle-orm';
import type { ShippingAddress } from '#/records/orders';
import { isOwnRow } from '../db/queries';
import type { Context, Db, WriteContext } from '../db/store';
import { HttpError } from '../http/errors';
import { bookings } from '../medical/tables';
import { correctShipping, ordersOf, placeOrder } from '../orders/orders';
import type { Order, OrderItem } from '../orders/tables';
import { addHours } from '../time/days';
import { emptyCart, readCart } from './cart';
import type { Offer } from './offers';
import { checkouts } from './tables';

export type Bill = {
  items: OrderItem[];
  shippingFee?: number;
  note: string | null;
  isCart: boolean;
  /** The order that has already come of it. */
  orderId: number | null;
};

type Purchase = { accountId: number; offers: Offer[]; checkoutId: number };

type NewCheckout = Omit<typeof checkouts.$inferInsert, 'id' | 'orderId' | 'isCart'>;

const BOOKING_GONE =
  'This booking was not found. Its time slot may have been released. Unless you have ordered it in another tab, please book again in the app';

export const checkoutUrlOf = (origin: string, checkoutId: number) =>
  `${origin}/shop/checkout/?checkout=${checkoutId}`;

/** Stores a checkout for a booking. Its page places one order, however often it is sent. */
export async function createCheckout(db: Db, origin: string, checkout: NewCheckout) {
  const { id } = await db.insert(checkouts).values(checkout).returning().get();
  return { id, checkoutURL: checkoutUrlOf(origin, id) };
}

/** Returns the cart's checkout, which stays the same until it has become an order. */
export async function openCartCheckout(db: Db, accountId: number) {
  const open = await db
    .select({ id: checkouts.id })
    .from(checkouts)
    .where(
      and(
        eq(checkouts.accountId, accountId),
        eq(checkouts.isCart, true),
        isNull(checkouts.orderId),
      ),
    )
    .get();
  if (open) return open.id;
  const cart = { accountId, isCart: true, items: [] };
  return (await db.insert(checkouts).values(cart).returning().get()).id;
}

export async function readBill(
  { db, now }: Pick<Context, 'db' | 'now'>,
  { accountId, offers, checkoutId }: Purchase,
): Promise<Bill> {
  const found = await db
    .select({ bill: checkouts, startTime: bookings.startTime })
    .from(checkouts)
    .leftJoin(bookings, eq(bookings.checkoutId, checkouts.id))
    .where(isOwnRow(checkouts, accountId, checkoutId))
    .get();
  const isOver = found?.startTime && found.startTime <= now.toISOString();
  if (!found || (isOver && !found.bill.orderId)) throw new HttpError(404, BOOKING_GONE);
  const { bill } = found;
  const isOpenCart = bill.isCart && !bill.orderId;
  return isOpenCart ? { ...bill, items: await readCart(db, accountId, offers) } : bill;
}

const namesOf = (items: OrderItem[]) => JSON.stringify(items.map(({ name }) => name).sort());

/** The first of these orders that holds the same items. */
export const findSameOrder = (orders: Order[], items: OrderItem[]) =>
  orders.find((order) => namesOf(order.items) === namesOf(items));

/** The confirmation of so recent an order may not have reached her. */
export const isRecent = ({ dateCreated }: Order, now: Date) =>
  dateCreated > addHours(now, -1).toISOString();

/** The checkout that an order came from. */
export const checkoutOf = (db: Db, orderId: number) =>
  db.select().from(checkouts).where(eq(checkouts.orderId, orderId)).get();

/** Tells whether a page still shows what is in the cart, which another tab may have changed. */
export const contentsOf = ({ items }: Bill) =>
  items.map(({ productCode, quantity, price }) => [productCode, quantity, price].join(':')).join();

/** What the page showed: the cart's contents, and the last order that there was. */
type Shown = { contents?: string; lastOrder?: string };

/**
 * Returns the order's id, or nothing when the cart is no longer what the page showed; or else the order
 * of the same that she has placed in another tab since. Whoever sends the page again, because the
 * response was lost, may have corrected her address meanwhile.
 */
export async function checkOut(
  context: WriteContext,
  purchase: Purchase,
  shipping: ShippingAddress,
  shown: Shown,
): Promise<{ orderId?: number; other?: Order }> {
  const { db } = context;
  const { accountId, checkoutId } = purchase;
  const bill = await readBill(context, purchase);
  const { items, orderId, isCart } = bill;
  const isSame = !isCart || shown.contents === contentsOf(bill);
  if (items.length === 0 || !isSame) return {};
  if (orderId) {
    await correctShipping(db, orderId, shipping);
    return { orderId };
  }
  const last = findSameOrder(await ordersOf(db, accountId), items);
  if (last && last.id > Number(shown.lastOrder)) return { other: last };

  const { id } = await placeOrder(context, { accountId, items, shipping });
  await db.update(checkouts).set({ orderId: id, items }).where(eq(checkouts.id, checkoutId));
  if (isCart) await emptyCart(db, accountId);
  return { orderId: id };
}

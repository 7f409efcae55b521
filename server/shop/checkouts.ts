import { eq } from 'drizzle-orm';
import type { ShippingAddress } from '#/store/entities/orders/types';
import { isOwnRow } from '../db/queries';
import type { Context, Db, WriteContext } from '../db/store';
import { HttpError } from '../http/errors';
import { bookings } from '../medical/tables';
import { placeOrder } from '../orders/orders';
import type { OrderItem } from '../orders/tables';
import { emptyCart, readCart } from './cart';
import type { Offer } from './offers';
import { checkouts } from './tables';

export type Bill = {
  items: OrderItem[];
  shippingFee?: number;
  note?: string | null;
  /** The order that has already come of it. */
  orderId?: number | null;
};

/** Whose checkout it is, and of what: the booking if there is one, else her cart. */
type Purchase = { accountId: number; offers: Offer[]; bookingId?: number };

type NewCheckout = Omit<typeof checkouts.$inferInsert, 'id' | 'orderId'>;

const BOOKING_GONE =
  'This booking was not found. Its time slot may have been released, so please book again in the app';

export const checkoutUrlOf = (origin: string, checkoutId: number) =>
  `${origin}/shop/checkout/?booking=${checkoutId}`;

/** Stores a checkout for a booking. Its page places one order, however often it is sent. */
export async function createCheckout(db: Db, origin: string, checkout: NewCheckout) {
  const { id } = await db.insert(checkouts).values(checkout).returning().get();
  return { id, checkoutURL: checkoutUrlOf(origin, id) };
}

export async function readBill(
  { db, now }: Pick<Context, 'db' | 'now'>,
  { accountId, offers, bookingId }: Purchase,
): Promise<Bill> {
  if (!bookingId) return { items: await readCart(db, accountId, offers) };
  const found = await db
    .select({ bill: checkouts, startTime: bookings.startTime })
    .from(checkouts)
    .leftJoin(bookings, eq(bookings.checkoutId, checkouts.id))
    .where(isOwnRow(checkouts, accountId, bookingId))
    .get();
  const isOver = found?.startTime && found.startTime <= now.toISOString();
  if (!found || (isOver && !found.bill.orderId)) throw new HttpError(404, BOOKING_GONE);
  return found.bill;
}

/** The line about the appointment that came with an order. */
export async function noteOf(db: Db, orderId: number) {
  const checkout = await db.select().from(checkouts).where(eq(checkouts.orderId, orderId)).get();
  return checkout?.note;
}

/** Returns the order's id, or nothing when the cart is empty, as it is the second time. */
export async function checkOut(
  context: WriteContext,
  purchase: Purchase,
  shipping: ShippingAddress,
) {
  const { db } = context;
  const { accountId, bookingId } = purchase;
  const { items, orderId } = await readBill(context, purchase);
  if (orderId || items.length === 0) return orderId;

  const { id } = await placeOrder(context, { accountId, items, shipping });
  if (bookingId) await db.update(checkouts).set({ orderId: id }).where(eq(checkouts.id, bookingId));
  else await emptyCart(db, accountId);
  return id;
}

import { randomInt } from 'node:crypto';
import { and, eq } from 'drizzle-orm';
import type { Account } from '../accounts/tables';
import { isOwnRow } from '../db/queries';
import type { Db, WriteContext } from '../db/store';
import { addCredits } from '../doctorChat/credits';
import { notFound } from '../http/errors';
import { type MessageOrder, messageOrders } from './tables';

export const AUTOMATIC_CREDIT_DELAY_MS = 15_000;

export const newTransactionId = () => String(randomInt(1e11, 1e12));

export const isPaid = ({ status }: MessageOrder) => status === 'paid' || status === 'credited';

export async function requireOwnOrder({ db, account }: { db: Db; account: Account }, id: number) {
  const order = await db
    .select()
    .from(messageOrders)
    .where(isOwnRow(messageOrders, account.id, id))
    .get();
  if (!order) throw notFound('Order');
  return order;
}

export async function updateOrder(db: Db, order: MessageOrder, changes: Partial<MessageOrder>) {
  await db.update(messageOrders).set(changes).where(eq(messageOrders.id, order.id));
  return { ...order, ...changes };
}

/** Gives the messages of every paid order, or of one. An order is credited only once. */
export async function creditPaidOrders(context: WriteContext, id?: number) {
  const credited = await context.db
    .update(messageOrders)
    .set({ status: 'credited' })
    .where(and(eq(messageOrders.status, 'paid'), id ? eq(messageOrders.id, id) : undefined))
    .returning();
  for (const order of credited) await addCredits(context, order.accountId, order.messageCount);
}

/** The app may be closed before it asks for her messages, so they follow by themselves. */
export async function markPaid({ db, later }: WriteContext, order: MessageOrder) {
  await updateOrder(db, order, { status: 'paid', code: null });
  later(AUTOMATIC_CREDIT_DELAY_MS, (context) => creditPaidOrders(context, order.id));
}

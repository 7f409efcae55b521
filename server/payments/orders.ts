import { randomInt } from 'node:crypto';
import { and, eq } from 'drizzle-orm';
import type { Account } from '../accounts/tables';
import type { Db } from '../db/store';
import { notFound } from '../http/errors';
import { type MessageOrder, messageOrders } from './tables';

export const newTransactionId = () => String(randomInt(1e11, 1e12));

export const isPaid = ({ status }: MessageOrder) => status === 'paid' || status === 'credited';

export const isOwnOrder = (account: Account, id: number) =>
  and(eq(messageOrders.id, id), eq(messageOrders.accountId, account.id));

export async function requireOwnOrder({ db, account }: { db: Db; account: Account }, id: number) {
  const order = await db.select().from(messageOrders).where(isOwnOrder(account, id)).get();
  if (!order) throw notFound('Order');
  return order;
}

export async function updateOrder(db: Db, order: MessageOrder, changes: Partial<MessageOrder>) {
  await db.update(messageOrders).set(changes).where(eq(messageOrders.id, order.id));
  return { ...order, ...changes };
}

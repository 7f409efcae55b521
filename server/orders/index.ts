import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { CHANNEL_USER, EVENT_ORDER_UPDATED } from '#/constants/realtime';
import { deskControl } from '../dev/controls';
import { notFound } from '../http/errors';
import type { Feature } from '../http/feature';
import { id } from '../http/schemas';
import { publish } from '../realtime/hub';
import { orderRoutes } from './routes';
import { seedOrders } from './seeds';
import { ORDER_STATUSES, orders } from './tables';

const setOrderStatus = deskControl({
  path: 'order-status',
  title: 'Deliver an order',
  button: 'Set the status',
  fields: [
    { name: 'orderId', label: 'Order number', type: 'number' },
    { name: 'status', label: 'Status', options: ORDER_STATUSES },
  ],
  body: z.object({ orderId: id, status: z.enum(ORDER_STATUSES) }),
  async run(call) {
    const { db, now, body } = call;
    const { orderId, status } = body;
    const [changed] = await db
      .update(orders)
      .set({ status, dateModified: now.toISOString() })
      .where(eq(orders.id, orderId))
      .returning();
    if (!changed) throw notFound('This order');
    publish(call, CHANNEL_USER + changed.accountId, EVENT_ORDER_UPDATED, {});
    return `Order #${orderId} is ${status}.`;
  },
});

export const ordersFeature: Feature = {
  routes: { main: orderRoutes },
  seed: seedOrders,
  deskControls: [setOrderStatus],
};

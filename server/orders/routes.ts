import { and, desc, eq, gte, lt, sql } from 'drizzle-orm';
import type { WcOrderDetail } from '#/store/entities/orders/types';
import { contains } from '../db/queries';
import type { Api } from '../http/api';
import { notFound } from '../http/errors';
import { selectPage } from '../http/paging';
import { idParams, instant, optional, pageQuery, text } from '../http/schemas';
import { findOrder } from './orders';
import { ORDER_STATUSES, orders } from './tables';

const STEPS = {
  processing: { label: 'Order received', description: 'We are getting your order ready.' },
  shipped: { label: 'On its way', description: 'We send it in plain packaging.' },
  completed: { label: 'Delivered', description: 'We bring it to your address.' },
};

const searchQuery = pageQuery.extend({
  q: optional(text(200)),
  startDateTime: optional(instant()),
  endDateTime: optional(instant()),
});

export function orderRoutes(api: Api) {
  api.get('/wp-json/wc/orders', { query: searchQuery }, async ({ db, account, query }) => {
    const { q, startDateTime, endDateTime } = query;
    const matches = db
      .select()
      .from(orders)
      .where(
        and(
          eq(orders.accountId, account.id),
          q ? contains(sql`${orders.id} || ' ' || ${orders.status}`, q) : undefined,
          startDateTime ? gte(orders.dateModified, startDateTime) : undefined,
          endDateTime ? lt(orders.dateModified, endDateTime) : undefined,
        ),
      )
      .orderBy(desc(orders.dateModified), desc(orders.id));
    const page = await selectPage(db, matches.$dynamic(), query);
    return page.map(({ accountId, items, shipping, ...order }) => order);
  });

  api.get(
    '/wp-json/wc/orders/:id',
    { params: idParams },
    async ({ db, account, params }): Promise<WcOrderDetail> => {
      const order = await findOrder(db, account.id, params.id);
      if (!order) throw notFound('This order');
      const reached = ORDER_STATUSES.indexOf(order.status);
      return {
        id: order.id,
        date_created: order.dateCreated,
        shipping: order.shipping,
        statusTracking: ORDER_STATUSES.map((status, index) => ({
          ...STEPS[status],
          isActive: index <= reached,
        })),
      };
    },
  );
}

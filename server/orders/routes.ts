import { and, desc, eq, gte, lt, sql } from 'drizzle-orm';
import { contains } from '../db/queries';
import type { Api } from '../http/api';
import { selectPage } from '../http/paging';
import { instant, optional, pageQuery, text } from '../http/schemas';
import { orders } from './tables';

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
    return page.map(({ accountId, ...order }) => order);
  });
}

import type { WcOrder, WcOrderDetail } from '#/records/orders';
import { matches } from '#/utils/text';
import type { Api, Call } from '../http/api';
import { notFound } from '../http/errors';
import { pageOf } from '../http/paging';
import { idParams, instant, optional, pageQuery, text } from '../http/schemas';
import { appointmentsOf } from '../medical/appointments';
import { ordersOf } from './orders';
import { compareOrders, hasGoods, type Progress, progressOf, stepsOf } from './progress';

const searchQuery = pageQuery.extend({
  q: optional(text(200)),
  startDateTime: optional(instant()),
  endDateTime: optional(instant()),
});

/** What the app shows of an order, and what is in it. */
const textsOf = ({ id, metaData, status, appointment, items }: Progress) => [
  `Order #${id}`,
  ...metaData.map(({ value }) => `(#${value})`),
  status,
  appointment?.title,
  ...items.map(({ name }) => name),
];

async function readOrders({ db, account, now }: Call) {
  const appointments = await appointmentsOf(db, account.id);
  const orders = await ordersOf(db, account.id);
  return orders.map((order) => progressOf(order, appointments.get(order.id), now));
}

export function orderRoutes(api: Api) {
  api.get('/wp-json/wc/orders', { query: searchQuery }, async (call) => {
    const { q, startDateTime = '', endDateTime = '9999' } = call.query;
    const found = (await readOrders(call))
      .filter(({ dateModified }) => dateModified >= startDateTime && dateModified < endDateTime)
      .filter((order) => matches(q, textsOf(order)));
    // The sort is stable, and the newest order comes first already.
    found.sort(compareOrders);
    return pageOf(found, call.query).map(
      ({ id, status, dateCreated, dateModified, metaData, appointment }): WcOrder => ({
        id,
        status,
        dateCreated,
        dateModified,
        metaData,
        appointment,
      }),
    );
  });

  api.get('/wp-json/wc/orders/:id', { params: idParams }, async (call): Promise<WcOrderDetail> => {
    const order = (await readOrders(call)).find(({ id }) => id === call.params.id);
    if (!order) throw notFound('This order');
    return {
      id: order.id,
      date_created: order.dateCreated,
      shipping: hasGoods(order) ? order.shipping : undefined,
      appointment: order.appointment,
      statusTracking: stepsOf(order),
    };
  });
}

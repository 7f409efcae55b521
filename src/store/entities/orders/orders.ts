import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema, type RecordId } from '#/store/schema';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';
import type { WcOrder, WcOrderDetail } from './types';

/** The shop's records hold addresses and payments too: those are not stored. */
const schema = createSchema<WcOrder>('wcOrders', {
  whiteListFields: [
    'id',
    'parentId',
    'status',
    'currency',
    'version',
    'pricesIncludeTax',
    'dateCreated',
    'dateModified',
    'discountTotal',
    'discountTax',
    'shippingTotal',
    'shippingTax',
    'cartTax',
    'total',
    'totalTax',
    'customerId',
    'orderKey',
    'metaData',
  ],
});

type Search = PageArgs & {
  source: 'HISTORY_PAGE';
  q?: string;
  startDateTime?: string;
  endDateTime?: string;
};

const api = new ThunkApi('wcOrder', schema);

export const fetchWcOrders = api.fetch<Search>(ENDPOINTS.WC_ORDERS);

/** Places an order without the shop's pages. @public */
export const addWcOrder = api.post<{ data: Partial<WcOrder> }>(ENDPOINTS.WC_ORDERS);
/** Changes an order. @public */
export const updateWcOrder = api.put<{ id: RecordId; data: Partial<WcOrder> }>(
  `${ENDPOINTS.WC_ORDERS}/:id`,
);
/** Deletes an order. @public */
export const deleteWcOrder = api.delete<{ id: RecordId }>(`${ENDPOINTS.WC_ORDERS}/:id`);

/** The result holds her address, so the caller keeps it and the store doesn't. */
export const fetchWcOrder = new ThunkApi('wcOrderShow').fetch<{ orderId: number }, WcOrderDetail>(
  ENDPOINTS.WC_ORDER,
  'byOrderId',
  { withoutNormalize: true },
);

const orders = createFamily({
  key: 'wcOrders',
  schema,
  sources: ['HISTORY_PAGE'],
  storedFrom: [fetchWcOrders],
});

export const { HISTORY_PAGE: getWcOrdersHistory } = orders.lists;

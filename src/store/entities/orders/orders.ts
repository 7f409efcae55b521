import type { WcOrder, WcOrderDetail } from '#/records/orders';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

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
    'appointment',
  ],
});

type Search = PageArgs & {
  source: 'HISTORY_PAGE';
  q?: string;
  startDateTime?: string;
  endDateTime?: string;
};

export const orderApi = new ThunkApi('wcOrder', schema);

export const fetchWcOrders = orderApi.fetch<Search>(ENDPOINTS.WC_ORDERS);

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

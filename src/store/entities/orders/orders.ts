import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';
import type { WcOrder, WcOrderDetail } from './types';

/** The shop's records hold addresses and payments too: only what the app shows is kept. */
const schema = createSchema<WcOrder>('wcOrders', {
  whiteListFields: ['id', 'status', 'dateModified', 'metaData'],
});

type Search = {
  source: 'HISTORY_PAGE';
  page: number;
  isLoadMore: boolean;
  q?: string;
  startDateTime?: string;
  endDateTime?: string;
};

export const fetchWcOrders = new ThunkApi('wcOrder', schema).fetch<Search>(ENDPOINTS.WC_ORDERS);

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

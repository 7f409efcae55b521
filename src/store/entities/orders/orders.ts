import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';
import type { WcOrder } from './types';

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

const orders = createFamily({
  key: 'wcOrders',
  schema,
  sources: ['HISTORY_PAGE'],
  storedFrom: [fetchWcOrders],
});

export const { HISTORY_PAGE: getWcOrdersHistory } = orders.lists;

/*
 * Lists the account's own orders, searched by id and status and dated by their last change, and
 * takes the account id out of each before it is sent.
 */
import { pageOf } from '../answers';
import type { Api } from '../api';
import { searchHistory } from '../history';

export function orders(api: Api) {
  api.get('/wp-json/wc/orders', ({ data, account, query }) => {
    const own = data.orders.filter(({ accountId }) => accountId === account.id);
    const asked = { q: query.q, from: query.startDateTime, to: query.endDateTime };
    const found = searchHistory(own, asked, ({ id, status, dateModified }) => ({
      at: dateModified,
      words: [id, status],
    }));
    return pageOf(
      found.map(({ accountId, ...order }) => order),
      query,
    );
  });
}

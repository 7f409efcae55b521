import { type SeedContext, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { PILL_USERS } from '../tracking/seeds';
import { orders } from './tables';

const ORDERS = [
  { daysAgo: 6, status: 'processing', number: 'NL-2041' },
  { daysAgo: 38, status: 'completed', number: 'NL-1876' },
  { daysAgo: 90, status: 'completed', number: 'NL-1542' },
];

export function seedOrders({ db, accounts, now }: SeedContext) {
  const rows = [...PILL_USERS, 'both' as const].flatMap((name) =>
    ORDERS.map(({ daysAgo, status, number }) => ({
      accountId: accounts[name].id,
      status,
      dateModified: seedDates(accounts[name], now).instant(daysAgo, 15),
      metaData: [{ key: 'app-order-id', value: number }],
    })),
  );
  return insertAll(db, orders, rows);
}

import { type SeedContext, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { PILL_USERS } from '../tracking/seeds';
import { type OrderItem, orders } from './tables';

const PILLS: OrderItem = {
  name: 'Levonorgestrel pill, 3 packs',
  productCode: 'levonorgestrel-3',
  price: 69,
  quantity: 1,
  isBirthControl: true,
};
const PROBIOTIC: OrderItem = { name: 'Daily Probiotic', price: 30, quantity: 1 };

const ORDERS = [
  { daysAgo: 6, status: 'processing', number: 'NL-2041', item: PROBIOTIC },
  { daysAgo: 38, status: 'completed', number: 'NL-1876', item: PILLS },
  { daysAgo: 90, status: 'completed', number: 'NL-1542', item: PILLS },
] as const;

const SINGAPORE = {
  address1: '12 Orchid Walk',
  city: 'Singapore',
  postcode: '018956',
  country: 'SG',
};
const ADDRESSES: Partial<Record<string, typeof SINGAPORE>> = {
  PH: { address1: '8 Sampaguita Lane', city: 'Makati', postcode: '1200', country: 'PH' },
  US: { address1: '40 Maple Court', city: 'Albany', postcode: '12203', country: 'US' },
};

export function seedOrders({ db, accounts, now }: SeedContext) {
  const rows = [...PILL_USERS, 'both' as const].flatMap((name) =>
    ORDERS.map(({ daysAgo, status, number, item }) => {
      const account = accounts[name];
      const { instant } = seedDates(account, now);
      return {
        accountId: account.id,
        status,
        dateCreated: instant(daysAgo + 1, 10),
        dateModified: instant(daysAgo, 15),
        items: [item],
        shipping: ADDRESSES[account.profile.country ?? ''] ?? SINGAPORE,
        metaData: [{ key: 'app-order-id', value: number }],
      };
    }),
  );
  return insertAll(db, orders, rows);
}

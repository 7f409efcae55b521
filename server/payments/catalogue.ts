import type { CreditCheckout } from '#/records/doctorChats';
import { invalid } from '../http/errors';
import { picturePath } from '../media/picturePath';
import { currencySymbolOf } from '../telehealth/catalogue';

type Shop = {
  currencySymbol: string;
  tax: { label: string; percent: number };
  channel: 'card' | 'web';
  /** Cheapest first. Prices include the tax. */
  packages: { id: number; name: string; messageCount: number; price: number }[];
  methods: { id: number; key: string; name: string; icon: string }[];
};

const icon = (drawing: `ph:${string}`) => picturePath('cutout', [drawing, 'jade']);

/** What each country sells. Packages, methods and carts are numbered apart, so their ids overlap. */
const SHOPS: Record<string, Shop> = {
  SG: {
    currencySymbol: currencySymbolOf('SG'),
    tax: { label: 'Includes 9% GST', percent: 9 },
    channel: 'card',
    packages: [
      { id: 1, name: '1 message', messageCount: 1, price: 8 },
      { id: 2, name: '3 messages', messageCount: 3, price: 21 },
      { id: 3, name: '5 messages', messageCount: 5, price: 30 },
    ],
    methods: [{ id: 2, key: 'card', name: 'Credit or debit card', icon: icon('ph:credit-card') }],
  },
  PH: {
    currencySymbol: currencySymbolOf('PH'),
    tax: { label: 'Includes 12% VAT', percent: 12 },
    channel: 'web',
    packages: [{ id: 4, name: '3 messages', messageCount: 3, price: 450 }],
    methods: [
      { id: 4, key: 'wallet', name: 'E-wallet', icon: icon('ph:wallet') },
      { id: 5, key: 'bank', name: 'Online banking', icon: icon('ph:bank') },
    ],
  },
};

export const findShop = (country = '') =>
  Object.hasOwn(SHOPS, country) ? SHOPS[country] : undefined;

const toAmount = (cents: number) => (cents / 100).toFixed(2);

/** Prices a package of her own country. */
export function priceOrder(country: string | undefined, packageId: number) {
  const shop = findShop(country);
  const item = shop?.packages.find(({ id }) => id === packageId);
  if (!shop || !item) throw invalid('This package is not available in your region');
  const priceCents = item.price * 100;
  const taxCents = Math.round(priceCents * (shop.tax.percent / (100 + shop.tax.percent)));
  const cart = {
    id: item.id,
    products: [{ id: item.id, messageCount: item.messageCount, price: toAmount(priceCents) }],
    currencySymbol: shop.currencySymbol,
    taxLabel: shop.tax.label,
    tax: toAmount(taxCents),
    total: toAmount(priceCents),
  } satisfies CreditCheckout;
  return { shop, cart, messageCount: item.messageCount };
}

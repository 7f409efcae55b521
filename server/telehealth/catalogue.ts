import type { IconName } from '#/constants/IconName';
import type { TelehealthCategory } from '#/records/telehealth';
import { seedEmail } from '../accounts/seeds';
import type { Account } from '../accounts/tables';
import { KEYWORDS } from './keywords';
import { PH_PRODUCTS } from './philippines';
import { DEMO_SERVICES, SG_SERVICES } from './singapore';
import { supplementsOf } from './supplements';
import type { CatalogueProduct } from './types';

const CATEGORIES = new Map<string, Record<string, IconName>>([
  [
    'SG',
    {
      Contraception: 'birth-control',
      Consultation: 'clock-calendar',
      Tests: 'home-test',
      Medication: 'pill-bottle',
      Supplements: 'sg-shop-product-3',
    },
  ],
  [
    'PH',
    {
      'Birth Control': 'birth-control',
      Consultations: 'clock-calendar',
      Supplements: 'sg-shop-product-3',
    },
  ],
]);

export function categoriesOf(country: string): TelehealthCategory[] {
  const icons = CATEGORIES.get(country);
  if (!icons) return [];
  return [
    { key: 0, label: 'All', value: '', icon: 'category' },
    ...Object.entries(icons).map(([name, icon], index) => ({
      key: index + 1,
      label: name,
      value: name,
      icon,
    })),
  ];
}

/** A product's key joins its country and its navigation name: "sg-birth-control-pills". */
export const productKeyOf = (country: string, navigationName: string) =>
  `${country}-${navigationName}`.toLowerCase().replaceAll('_', '-');

function listOf(country: string, { email }: Account, origin: string): CatalogueProduct[] {
  if (country === 'PH') return PH_PRODUCTS;
  if (country !== 'SG') return [];
  const demo = email === seedEmail('demo') ? DEMO_SERVICES : [];
  return [...demo, ...SG_SERVICES, ...supplementsOf(origin)];
}

export const productsOf = (country: string, account: Account, origin: string) =>
  listOf(country, account, origin).map((product) => ({
    ...product,
    keywords: KEYWORDS[product.navigationName],
    productKey: productKeyOf(country, product.navigationName),
    currencySymbol: currencySymbolOf(country),
  }));

export const currencySymbolOf = (country: string | undefined) => (country === 'PH' ? '₱' : '$');

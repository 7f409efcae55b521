import {
  CATEGORY_BIRTH_CONTROL_VALUE,
  OUT_OF_STOCK,
  PH_CONSULTATION_CATEGORY,
  SG_CONSULTATION_CATEGORY,
} from '#/constants/telehealth';
import type { OrderItem } from '../orders/tables';
import type { CatalogueOption, CatalogueProduct } from '../telehealth/types';

/** Something that can go into the cart: a product, or one option of it. */
export type Offer = Omit<OrderItem, 'quantity'> & { productCode: string };

const KINDS = new Map<string, OrderItem['kind']>([
  [SG_CONSULTATION_CATEGORY, 'call'],
  [PH_CONSULTATION_CATEGORY, 'call'],
  ['Tests', 'test'],
]);

export const isSoldOut = ({ stockStatus }: CatalogueProduct) => stockStatus?.value === OUT_OF_STOCK;

export function offersOf(product: CatalogueProduct): Offer[] {
  if (isSoldOut(product)) return [];
  const { categories = [] } = product;
  const isBirthControl = categories.includes(CATEGORY_BIRTH_CONTROL_VALUE);
  const kind = categories.map((category) => KINDS.get(category)).find(Boolean);

  function collect(option: CatalogueOption, outerNames: string[]): Offer[] {
    const { code, salePrice, regularPrice = 0, items = [], mistFragrance = [] } = option;
    const names = [...outerNames, option.name];
    if (!code) return [...items, ...mistFragrance].flatMap((inner) => collect(inner, names));
    const price = salePrice ?? regularPrice;
    const name = names.join(', ');
    // Unlike a medical service, the shop has asked nothing about her health.
    const needsCall = isBirthControl;
    return [{ productCode: code, name, price, isBirthControl, needsCall, kind }];
  }
  const { code, label, price, includesProductItems } = product;
  return collect({ code, name: label, regularPrice: price, items: includesProductItems }, []);
}

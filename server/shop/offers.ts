import { CATEGORY_BIRTH_CONTROL_VALUE, OUT_OF_STOCK } from '#/constants/telehealth';
import type { CatalogueOption, CatalogueProduct } from '../telehealth/types';

/** Something that can go into the cart: a product, or one option of it. */
export type Offer = { productCode: string; name: string; price: number; isBirthControl: boolean };

export const isSoldOut = ({ stockStatus }: CatalogueProduct) => stockStatus?.value === OUT_OF_STOCK;

export function offersOf(product: CatalogueProduct): Offer[] {
  if (isSoldOut(product)) return [];
  const isBirthControl = product.categories?.includes(CATEGORY_BIRTH_CONTROL_VALUE) ?? false;

  function collect(option: CatalogueOption, outerNames: string[]): Offer[] {
    const { code, salePrice, regularPrice = 0, items = [], mistFragrance = [] } = option;
    const names = [...outerNames, option.name];
    if (!code) return [...items, ...mistFragrance].flatMap((inner) => collect(inner, names));
    const price = salePrice ?? regularPrice;
    return [{ productCode: code, name: names.join(', '), price, isBirthControl }];
  }
  const { code, label, price, includesProductItems } = product;
  return collect({ code, name: label, regularPrice: price, items: includesProductItems }, []);
}

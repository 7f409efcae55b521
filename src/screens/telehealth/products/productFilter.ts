import type { TelehealthProduct } from '#/store/entities/telehealth/types';
import { isInString } from '#/utils/text';
import { isInCategory } from './productKinds';

/** A search or a category, never both; with neither, all products are shown. */
export type ProductFilter = { search?: string; category?: string; categoryLabel?: string };

export function getTitle({ search, category, categoryLabel = category }: ProductFilter) {
  if (search) return `Search Results: "${search}"`;
  return category ? `Category: ${categoryLabel}` : 'Browse all products & services';
}

export function filterProducts(products: TelehealthProduct[], { search, category }: ProductFilter) {
  if (search) {
    // A keyboard's suggestion ends in a blank.
    const term = search.trim();
    return products.filter(({ label, description }) =>
      [label, description].some((text) => isInString(text ?? '', term)),
    );
  }
  return category ? products.filter((product) => isInCategory(product, category)) : products;
}

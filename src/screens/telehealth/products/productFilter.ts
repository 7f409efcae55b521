import type { TelehealthProduct } from '#/records/telehealth';
import { matches } from '#/utils/text';
import { isInCategory } from './productKinds';

/** A search or a category, never both; with neither, all products are shown. */
export type ProductFilter = { search?: string; category?: string; categoryLabel?: string };

export function getTitle({ search, category, categoryLabel = category }: ProductFilter) {
  if (search) return `Search Results: "${search}"`;
  return category ? `Category: ${categoryLabel}` : 'Browse all products & services';
}

export function filterProducts(products: TelehealthProduct[], { search, category }: ProductFilter) {
  if (search) {
    return products.filter(({ label, description, keywords, categories = [] }) =>
      matches(search, [label, description, keywords, ...categories]),
    );
  }
  return category ? products.filter((product) => isInCategory(product, category)) : products;
}

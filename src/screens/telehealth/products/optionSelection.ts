import { PRODUCT_FRAGRANCE } from '#/constants/telehealth';
import type { ProductOption, TelehealthProduct } from '#/records/telehealth';

/** What the user has picked; each level that she has not picked falls to its first option. */
export type Picks = { fragrance?: ProductOption; mist?: ProductOption; quantity?: ProductOption };

/** Finds by name, so that a pick outlives a refetch of the product. */
const pickedOrFirst = (options: ProductOption[], picked: ProductOption | undefined) =>
  options.find(({ name }) => name === picked?.name) ?? options[0];

/** The options of a supplement at each level, the selected ones, and the price that results. */
export function getSelection(product: TelehealthProduct, picks: Picks) {
  const options = product.includesProductItems ?? [];
  const fragrances = options.filter(({ type }) => type === PRODUCT_FRAGRANCE);
  const fragrance = pickedOrFirst(fragrances, picks.fragrance);
  const mists = fragrance?.mistFragrance ?? [];
  const mist = pickedOrFirst(mists, picks.mist);
  const quantities = fragrance ? ((mist ?? fragrance).items ?? []) : options;
  const quantity = pickedOrFirst(quantities, picks.quantity);

  const { salePrice, regularPrice, redirectTo } = quantity ?? fragrance ?? {};
  const usualPrice = regularPrice || product.price;
  return {
    fragrances,
    fragrance,
    mists,
    mist,
    quantities,
    quantity,
    redirectTo,
    price: salePrice || usualPrice,
    /** Only during a sale. */
    priceBefore: salePrice ? usualPrice : undefined,
  };
}

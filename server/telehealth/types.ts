import type { ProductOption, TelehealthProduct } from '#/records/telehealth';

/** `code` is what the local shop sells it under. */
export type CatalogueOption = Omit<ProductOption, 'items' | 'mistFragrance'> & {
  code?: string;
  items?: CatalogueOption[];
  mistFragrance?: CatalogueOption[];
};

/** A service without a `code` is sold only through its questionnaire. */
export type CatalogueProduct = Omit<TelehealthProduct, 'includesProductItems'> & {
  navigationName: string;
  code?: string;
  includesProductItems?: CatalogueOption[];
};

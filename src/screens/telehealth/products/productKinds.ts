import { OUT_OF_STOCK, SG_SUPPLEMENT_CATEGORY } from '#/constants/telehealth';
import type { TelehealthProduct } from '#/records/telehealth';

export const isInCategory = ({ categories = [] }: TelehealthProduct, category: string) =>
  categories.includes(category);

export const isOutOfStock = ({ stockStatus }: TelehealthProduct) =>
  stockStatus?.value === OUT_OF_STOCK;

/** The employer's plan pays for it. */
export const isCovered = (product: TelehealthProduct) =>
  Boolean(product.isDemoProduct && product.isCovered);

/** It opens the shop without a product page. */
export const isDemoShopProduct = (product: TelehealthProduct) =>
  Boolean(product.isDemoProduct && product.wooProductCode);

export const productScreenOf = (product: TelehealthProduct) =>
  isInCategory(product, SG_SUPPLEMENT_CATEGORY)
    ? 'SCREEN_STI_INTIMATE_CARE_PRODUCT'
    : 'SCREEN_TELEHEALTH_PRODUCT';

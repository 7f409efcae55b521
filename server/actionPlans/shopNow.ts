import type { ShopNowItem } from '#/store/entities/actionPlans/types';

const PRODUCTS = [
  ['sn-shop-product-1', 'Cranberry Drink Mix', '30 sugar-free sachets', '#F1E8E4'],
  ['sn-shop-product-2', 'Daily Probiotic', '60 vegan capsules', '#EEF5F4'],
  ['sn-shop-product-3', 'Gentle Wash', 'Free of fragrance', '#F1EEE4'],
  ['sn-shop-product-4', 'Cycle Vitamins', 'With B6 and vitamin D', '#D6E2E7'],
] as const;

/** The products of the marketplace shop in the United States. */
export const SHOP_NOW_ITEMS = PRODUCTS.map(
  ([icon, name, description, backgroundColor]): ShopNowItem => ({
    icon,
    name,
    description,
    backgroundColor,
    link: `https://nolu.example.com/marketplace/${name.toLowerCase().replaceAll(' ', '-')}`,
  }),
);

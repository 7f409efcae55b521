import type { ShopNowItem } from '#/store/entities/actionPlans/types';

const PRODUCTS = [
  ['Cranberry Drink Mix', '30 sugar-free sachets', '#F1E8E4'],
  ['Daily Probiotic', '60 vegan capsules', '#EEF5F4'],
  ['Gentle Wash', 'Free of fragrance', '#F1EEE4'],
  ['Cycle Vitamins', 'With B6 and vitamin D', '#D6E2E7'],
] as const;

/** The products of the marketplace shop in the United States. */
export const SHOP_NOW_ITEMS = PRODUCTS.map(
  ([name, description, backgroundColor], index): ShopNowItem => ({
    name,
    description,
    backgroundColor,
    icon: `sn-shop-product-${index + 1}`,
    link: `https://nolu.example.com/marketplace/${name.toLowerCase().replaceAll(' ', '-')}`,
  }),
);

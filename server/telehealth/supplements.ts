import type { IconName } from '#/constants/IconName';
import { OUT_OF_STOCK, PRODUCT_FRAGRANCE, SG_SUPPLEMENT_CATEGORY } from '#/constants/telehealth';
import { type PictureRow, picturePath, portraitPath } from '../media/picturePath';
import type { CatalogueOption, CatalogueProduct } from './types';

type Supplement = CatalogueProduct & { picture: PictureRow; detailPicture: PictureRow };

const size = (code: number, name: string, regularPrice: number, salePrice?: number) => ({
  code: String(code),
  name,
  regularPrice,
  salePrice,
});
const bottles = (code: number) => [
  size(code, '1 bottle', 22, 18),
  size(code + 1, '3 bottles', 66, 48),
];
const sets = (code: number) => [size(code, '1 set', 45, 39), size(code + 1, '2 sets', 90, 72)];

const washRange = (active: string) =>
  [
    { name: 'Wash', navigationName: 'INTIMATE_WASH' },
    { name: 'Wash & Mist', navigationName: 'INTIMATE_CARE_SET', save: '13%' },
  ].map((chip) => ({ ...chip, isActive: chip.navigationName === active }));

const WASH_FEATURES: { icon: IconName; name: string }[] = [
  { icon: 'ph_balanced', name: 'pH balanced' },
  { icon: 'gentle_formula', name: 'Soap free' },
  { icon: 'paraben_free', name: 'Paraben free' },
  { icon: 'vegan_friendly', name: 'Vegan' },
];

const SUPPLEMENTS: Supplement[] = [
  {
    key: 21,
    label: 'Gentle Intimate Wash',
    navigationName: 'INTIMATE_WASH',
    slug: 'intimate-wash',
    price: 18,
    icon: 'sg-shop-product-1',
    tags: ['On sale'],
    picture: ['ph:hand-soap', 'warm'],
    detailPicture: ['ph:hand-soap', 'jade', ['ph:drop', 'ph:leaf']],
    description: 'A mild, soap-free wash for the skin of the vulva.',
    sameCategory: washRange('INTIMATE_WASH'),
    includesProductItems: [
      { type: PRODUCT_FRAGRANCE, name: 'Unscented', items: bottles(31001) },
      { type: PRODUCT_FRAGRANCE, name: 'Chamomile', items: bottles(31003) },
    ],
    options: {
      title: 'Mild enough for every day',
      description:
        'For outside use only, once a day at most. Stop using it if your skin stings or itches.',
      items: WASH_FEATURES,
    },
    doctorReviewed: [
      {
        name: 'Dr Lena Koh',
        description: 'An invented doctor of this local shop',
        content:
          'Water is enough for most people. If you like a wash, choose a mild one and use it on the outside only.',
      },
    ],
  },
  {
    key: 22,
    label: 'Wash & Mist Set',
    navigationName: 'INTIMATE_CARE_SET',
    slug: 'intimate-care-set',
    price: 39,
    icon: 'sg-shop-product-5',
    tags: ['On sale'],
    picture: ['wash-and-mist', 'rose', ['ph:flower', 'ph:sparkle']],
    detailPicture: ['wash-and-mist', 'jade', ['ph:drop', 'ph:leaf']],
    description: 'Our gentle wash, with a light body mist for after sport.',
    sameCategory: washRange('INTIMATE_CARE_SET'),
    includesProductItems: [
      {
        type: PRODUCT_FRAGRANCE,
        name: 'Chamomile',
        mistFragrance: [
          { name: 'Rose', items: sets(31011) },
          { name: 'Green tea', items: sets(31013) },
        ],
      },
      { type: PRODUCT_FRAGRANCE, name: 'Unscented', items: sets(31015) },
    ],
    options: {
      title: 'A wash and a mist',
      description:
        'Both are for outside use only. The unscented set is the better choice for sensitive skin.',
      items: WASH_FEATURES,
    },
  },
  {
    key: 23,
    label: 'Daily Probiotic',
    navigationName: 'DAILY_PROBIOTIC',
    slug: 'daily-probiotic',
    price: 30,
    icon: 'sg-shop-product-3',
    picture: ['ph:jar-label', 'jade'],
    detailPicture: ['ph:jar-label', 'sand', ['healthicons:bacteria', 'ph:leaf']],
    description: 'Lactobacillus cultures in one capsule a day.',
    includesProductItems: [size(31021, '30 capsules', 30), size(31022, '90 capsules', 90, 79)],
    options: {
      title: 'One capsule a day',
      description:
        'A food supplement. It does not treat an infection: see a doctor if you have symptoms.',
      items: [
        { icon: 'pre_probiotics', name: 'Live cultures' },
        { icon: 'gluten_free', name: 'Gluten free' },
      ],
    },
  },
  {
    key: 24,
    label: 'Cranberry Sachets',
    navigationName: 'CRANBERRY_SACHETS',
    slug: 'cranberry-sachets',
    price: 25,
    icon: 'sg-shop-product-4',
    picture: ['sachet', 'rose'],
    detailPicture: ['sachet', 'sand', ['ph:pint-glass', 'ph:drop']],
    description: 'Cranberry powder to stir into water.',
    includesProductItems: [size(31031, '14 sachets', 25)],
    stockStatus: { value: OUT_OF_STOCK },
  },
];

const DELIVERY = {
  name: 'Delivery & Returns',
  items: [
    { key: 'delivery', label: 'Delivery', value: 'Free', explain: 'in 1 to 3 working days' },
    { key: 'packaging', label: 'Packaging', explain: 'a plain box without our name' },
    { key: 'returns', label: 'Returns', value: '14 days', explain: 'for unopened items' },
  ],
};

/** Singapore's supplements. Their pictures and shop addresses are absolute, so they need the origin. */
export function supplementsOf(origin: string): CatalogueProduct[] {
  const withAddress = (option: CatalogueOption): CatalogueOption => ({
    ...option,
    redirectTo: option.code && `${origin}/shop/my-cart?add-to-cart=${option.code}`,
    items: option.items?.map(withAddress),
    mistFragrance: option.mistFragrance?.map(withAddress),
  });
  const imageOf = (row: PictureRow) => origin + picturePath('square', row);

  return SUPPLEMENTS.map(({ picture, detailPicture, ...product }) => ({
    ...product,
    categories: [SG_SUPPLEMENT_CATEGORY],
    url: `${origin}/shop/${product.slug}`,
    images: [picture, detailPicture].map(imageOf),
    includesProductItems: product.includesProductItems?.map(withAddress),
    doctorReviewed: product.doctorReviewed?.map((review) => ({
      ...review,
      thumb: origin + portraitPath(review.name),
    })),
    relatedProducts: SUPPLEMENTS.filter(
      ({ key, stockStatus }) => key !== product.key && !stockStatus,
    ).map((other) => ({
      navigationName: other.navigationName,
      image: origin + picturePath('wide', other.picture),
      title: other.label,
      description: other.description ?? '',
    })),
    deliveryAndReturn: DELIVERY,
  }));
}

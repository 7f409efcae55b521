import type {
  MedicalQuestionnaireOption,
  MedicationPack,
  MedicationProduct,
} from '#/records/medical';

export const STANDARD_DELIVERY_FEE = 5;

/** Longer supplies cost less per pack. Three packs or more are delivered free. */
const SUPPLIES = [
  { packs: 1, discount: 0 },
  { packs: 3, discount: 1 },
  { packs: 6, discount: 2 },
  { packs: 12, discount: 4 },
] as const;

type Medication = Omit<MedicationProduct, 'price' | 'packSize'> & { price: number };

function product(kind: 'pill' | 'patch', { price, ...medication }: Medication): MedicationProduct {
  const packSize = SUPPLIES.map(
    ({ packs, discount }): MedicationPack => ({
      productId: `${medication.value}-${packs}`,
      title: packs === 1 ? '1 pack' : `${packs} packs`,
      icon: `${kind}-${packs}-pack`,
      pricePerPack: price - discount,
      totalPrice: (price - discount) * packs,
      description: discount ? `You save $${discount * packs}` : '',
      isDefault: packs === 3,
      deliveryInfoKey: packs === 1 ? 'standard' : 'free',
      deliveryDescription: `Enough for ${packs * 4} weeks, in plain packaging.`,
    }),
  );
  const lowestPrice = Math.min(...packSize.map(({ pricePerPack }) => Number(pricePerPack)));
  return { ...medication, unit: '$', price: lowestPrice, packSize };
}

const COMBINED_PILLS = [
  product('pill', {
    value: 'levonorgestrel',
    name: 'Levonorgestrel pill',
    subName: 'with ethinylestradiol 30 mcg',
    icon: 'bc-leading-pill',
    price: 24,
    description: ['Often the first choice', '21 pills, then a 7-day break'],
  }),
  product('pill', {
    value: 'drospirenone',
    name: 'Drospirenone pill',
    subName: 'with ethinylestradiol 20 mcg',
    icon: 'bc-low-pill',
    price: 32,
    description: ['Less oestrogen', '24 active and 4 inactive pills'],
  }),
  product('pill', {
    value: 'gestodene',
    name: 'Gestodene pill',
    subName: 'with ethinylestradiol 30 mcg',
    icon: 'bc-3rd-pill',
    price: 25,
    description: ['An option after side effects', '21 pills, then a 7-day break'],
  }),
  product('pill', {
    value: 'norgestimate',
    name: 'Norgestimate pill',
    subName: 'with ethinylestradiol 35 mcg',
    icon: 'bc-3rd-pill',
    price: 28,
    description: ['May also help with acne', '21 pills, then a 7-day break'],
  }),
];

const MINI_PILLS = [
  product('pill', {
    value: 'desogestrel',
    name: 'Desogestrel mini pill',
    subName: '75 mcg',
    icon: 'mini-pill',
    price: 27,
    description: ['If oestrogen is not for you', '28 pills, with no break'],
  }),
  product('pill', {
    value: 'norethisterone',
    name: 'Norethisterone mini pill',
    subName: '350 mcg',
    icon: 'mini-pill',
    price: 26,
    description: ['Needs the same time each day, within 3 hours', '28 pills, with no break'],
  }),
];

const PATCH = product('patch', {
  value: 'patch',
  name: 'Weekly patch',
  subName: 'norelgestromin and ethinylestradiol',
  icon: 'bc-patch',
  price: 60,
  description: ['One patch a week', '3 weeks, then a 7-day break'],
});

export const MEDICATION_OPTIONS: MedicalQuestionnaireOption[] = [
  {
    label: 'Pill',
    value: 'PILL',
    data: [
      { title: 'Combined pills', products: COMBINED_PILLS },
      { title: 'Without oestrogen', products: MINI_PILLS },
    ],
  },
  { label: 'Patch', value: 'PATCH', data: [{ products: [PATCH] }] },
];

export const MEDICATIONS = [...COMBINED_PILLS, ...MINI_PILLS, PATCH];

const PACKS = MEDICATIONS.flatMap(({ name, packSize = [] }) =>
  packSize.map((pack) => ({ ...pack, name })),
);

export const findPack = (id: unknown) => PACKS.find(({ productId }) => productId === id);

import type { ProductPicture } from '#/constants/telehealth';
import { PRODUCTS } from '#/constants/telehealthCatalogue';
import type { CatalogueProduct } from './types';

const CONSULT = {
  price: 20,
  categories: ['Consultation'],
  howWorks: 'supreme',
  included: [
    'Video call with a licensed medical doctor',
    'A treatment plan in writing',
    'Discreet delivery of anything prescribed',
  ],
};

const MORE_SERVICES: CatalogueProduct[] = [
  {
    key: 12,
    label: 'Birth Control Refill',
    price: 20,
    icon: 'mobile-tick',
    categories: ['Contraception', 'Medication'],
    description:
      'Running low? Answer a few questions about your health since your last order, and we send your next packs.',
    shortDescription: 'Order your next packs in a few minutes',
    included: ['A doctor checks your answers', 'Packs of 1 to 12 months', 'Discreet delivery'],
    howWorks: 'supreme',
    relatedProducts: ['Birth Control Pills', 'Birth Control Consult'],
    slug: 'birth-control-renewal',
    imgRelatedProduct: 'related-product-bc-pills',
    navigationName: 'BIRTH_CONTROL_REFILL',
    methodKey: 'BIRTH_CONTROL_REFILL',
  },
  {
    ...CONSULT,
    key: 13,
    label: 'STI Consult',
    icon: 'std-teleconsultation-request',
    description:
      'Talk to a doctor in private about symptoms, a possible exposure or a test result, and about what to do next.',
    shortDescription: 'Ask a doctor about symptoms or a test result',
    relatedProducts: ['At-home STI Test', 'Sexual Health Consult'],
    slug: 'std-teleconsultation-request',
    imgRelatedProduct: 'std-teleconsultation-request',
    navigationName: 'STI_TELECONSULTATION',
    methodKey: 'STI_TELECONSULTATION',
  },
  {
    ...CONSULT,
    key: 14,
    label: 'Acne Consult',
    icon: 'acne-consult',
    description:
      'Show a doctor your skin from home, and get a routine and, if it would help, a prescription that suit it.',
    shortDescription: 'A treatment plan for your skin',
    relatedProducts: ['Hair Loss Consult', 'Birth Control Consult'],
    slug: 'acne-teleconsultation',
    imgRelatedProduct: 'acne-consult',
    navigationName: 'ACNE_TELECONSULTATION',
    methodKey: 'ACNE_TELECONSULTATION',
  },
  {
    ...CONSULT,
    key: 15,
    label: 'Hair Loss Consult',
    icon: 'hair-loss-consult',
    description:
      'Hair loss has many causes, and several can be treated. A doctor helps you find yours and explains your options.',
    shortDescription: 'Find the cause of thinning hair',
    relatedProducts: ['Acne Consult', 'Menstrual Health Consult'],
    slug: 'hair-loss-teleconsultation',
    imgRelatedProduct: 'hair-loss-consult',
    navigationName: 'HAIR_LOSS_TELECONSULTATION',
    methodKey: 'HAIR_LOSS_TELECONSULTATION',
  },
];

/** For the built-in products without a picture, which would otherwise all show pills. */
const PICTURES: Partial<Record<string, ProductPicture>> = {
  SEXUAL_HEALTH: 'sexual-health-teleconsultation',
  MENSTRUAL_HEALTH: 'menstrual-health-consult',
  STI_TESTING: 'sti-test',
};

export const SG_SERVICES = [...PRODUCTS, ...MORE_SERVICES].map(
  (service): CatalogueProduct => ({
    imgRelatedProduct: PICTURES[service.methodKey ?? ''],
    pricePrefixLabel: 'from',
    ...service,
  }),
);

export const DEMO_SERVICES: CatalogueProduct[] = [
  {
    key: 1000,
    label: 'Fertility Consult',
    price: 0,
    icon: 'fertility-consult',
    categories: ['Consultation'],
    description: 'Plan ahead with a doctor, whether you want children soon, later or are not sure.',
    navigationName: 'FERTILITY_CONSULTATION',
    code: '41000',
    wooProductCode: '41000',
    isDemoProduct: true,
    isCovered: true,
  },
  {
    key: 1001,
    label: 'Thyroid Function Test',
    price: 65,
    icon: 'thyroid-function-test',
    categories: ['Tests'],
    description: 'A blood test at home that shows how well your thyroid works.',
    navigationName: 'THYROID_FUNCTION_TEST',
    code: '41001',
    wooProductCode: '41001',
    isDemoProduct: true,
  },
];

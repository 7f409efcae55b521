import type { IconName } from './IconName';
import type { MethodKey } from './medicalServices';
import { BIRTH_CONTROL_PATCHES, BIRTH_CONTROL_PILLS, type ProductPicture } from './telehealth';

/** A service that the app can show without a request. The server's products have the same shape. */
type StaticProduct = {
  key: number;
  label: string;
  price: number;
  priceStarted?: number;
  icon: IconName;
  categories: string[];
  description: string;
  shortDescription: string;
  included: string[];
  howWorks: 'standard' | 'test';
  /** The labels of other products. */
  relatedProducts: string[];
  slug: string;
  imgRelatedProduct?: ProductPicture;
  navigationName: string;
  methodKey: MethodKey;
  isShowBtnGetRefill?: boolean;
};

const DOCTOR = 'Appointment with a licensed medical doctor';
const BRANDS = 'Choice of 6 available brands';
const BIRTH_CONTROL_INCLUDED = [
  'Free 4hr shipping option',
  DOCTOR,
  BRANDS,
  'Easy refills & ongoing customer care support',
];

const BIRTH_CONTROL = {
  categories: ['Contraception', 'Medication'],
  description:
    'Get your birth control online with Nolu. A licensed doctor checks what suits you, and it comes to your door in discreet packaging.',
  howWorks: 'standard',
  slug: 'birth-control-request',
  methodKey: 'BIRTH_CONTROL_REQUEST',
  isShowBtnGetRefill: true,
} satisfies Partial<StaticProduct>;

const SEE_A_DOCTOR =
  'See a doctor online from home with Nolu. If you need treatment, we deliver it to your door.';
const TREATMENT = {
  price: 20,
  categories: ['Consultation', 'Medication'],
  description: SEE_A_DOCTOR,
  shortDescription: SEE_A_DOCTOR,
  included: [
    "Speak with a licensed doctor experienced in women's health",
    'Get treatments delivered within 4 hours',
    'Affordable prices & wide variety of treatment options',
  ],
  howWorks: 'standard',
  relatedProducts: ['At-home STI Test', 'Birth Control Pills'],
  slug: 'sexual-health-teleconsultation-request',
  methodKey: 'SEXUAL_HEALTH',
} satisfies Partial<StaticProduct>;

const TEST_AT_HOME =
  'With Nolu you can test for sexually transmitted infections discreetly, without leaving home.';
const TEST = {
  price: 49,
  categories: ['Tests'],
  description: TEST_AT_HOME,
  shortDescription: TEST_AT_HOME,
  included: [
    'Sample collection by health professional',
    'Lab-certified results',
    'Results in less than 7 days',
    'Free post-test consultation on request',
  ],
  howWorks: 'test',
  relatedProducts: ['Plan B', 'Sexual Health Consult'],
  slug: 'std-test-request',
  methodKey: 'STI_TESTING',
} satisfies Partial<StaticProduct>;

export const PRODUCTS: readonly StaticProduct[] = [
  {
    ...BIRTH_CONTROL,
    key: 1,
    label: 'Birth Control Pills',
    price: 20,
    priceStarted: 20,
    icon: 'contraceptive-white',
    shortDescription: 'Get your birth control pills online, discreet & hassle-free',
    included: BIRTH_CONTROL_INCLUDED,
    relatedProducts: ['Birth Control Consult', 'Plan B'],
    imgRelatedProduct: 'related-product-bc-pills',
    navigationName: BIRTH_CONTROL_PILLS,
  },
  {
    key: 2,
    label: 'Plan B',
    price: 45,
    priceStarted: 45,
    icon: 'plan-b',
    categories: ['Contraception', 'Medication'],
    description:
      'The morning-after pill can prevent a pregnancy after unprotected sex, and works best the sooner you take it. With Nolu you see a doctor online and have it delivered the same day.',
    shortDescription: 'Get Plan B / the morning-after pill online, discreet and hassle free',
    included: [
      'Free 4hr discreet shipping',
      DOCTOR,
      'Choice of 2 available brands',
      'Ongoing customer care support',
    ],
    howWorks: 'standard',
    relatedProducts: ['Birth Control Pills', 'At-home STI Test'],
    slug: 'emergency-contraception-request',
    imgRelatedProduct: 'emergency-contraception',
    navigationName: 'EMERGENCY_CONTRACEPTION',
    methodKey: 'EMERGENCY_CONTRACEPTION',
  },
  { ...TREATMENT, key: 3, label: 'UTI Treatment', icon: 'uti', navigationName: 'UTI_TREATMENT' },
  {
    ...TREATMENT,
    key: 4,
    label: 'Yeast Infection Treatment',
    icon: 'yeast-infection',
    navigationName: 'YEAST_INFECTION_TREATMENT',
  },
  {
    ...TREATMENT,
    key: 5,
    label: 'Bacterial Vaginosis Treatment',
    icon: 'bacterial-vaginosis',
    navigationName: 'BACTERIAL_VAGINOSIS_TREATMENT',
  },
  {
    ...TREATMENT,
    key: 6,
    label: 'Menstrual Health Consult',
    icon: 'menstrual-health',
    slug: 'menstrual-health-teleconsultation',
    navigationName: 'MENSTRUAL_HEALTH',
    methodKey: 'MENSTRUAL_HEALTH',
  },
  {
    ...TREATMENT,
    key: 7,
    label: 'Sexual Health Consult',
    icon: 'menstrual-health',
    categories: ['Consultation'],
    shortDescription: 'See a doctor to get advice on your situation & discuss treatment options',
    imgRelatedProduct: 'sexual-health-teleconsultation',
    navigationName: 'SEXUAL_HEALTH_TELECONSULTATION',
  },
  { ...TEST, key: 8, label: 'HIV Test', icon: 'hiv-test', navigationName: 'HIV_TEST' },
  {
    ...TEST,
    key: 9,
    label: 'At-home STI Test',
    icon: 'std-teleconsultation',
    shortDescription: 'Test for a range of common STIs from the comfort of your home',
    imgRelatedProduct: 'sti-test',
    navigationName: 'AT_HOME_STI_TEST',
  },
  {
    key: 10,
    label: 'Birth Control Consult',
    price: 20,
    icon: 'contraceptive-white',
    categories: ['Consultation'],
    description:
      'Not sure which birth control is right for you? With Nolu you can ask a doctor online about your options, side effects or changing your method.',
    shortDescription: 'Discuss birth control options with a doctor & find what works best for you',
    included: BIRTH_CONTROL_INCLUDED,
    howWorks: 'standard',
    relatedProducts: ['Plan B', 'At-home STI Test'],
    slug: 'birth-control-teleconsultation',
    imgRelatedProduct: 'bc-consult',
    navigationName: 'BIRTH_CONTROL_CONSULTATION',
    methodKey: 'BIRTH_CONTROL_TELECONSULTATION',
  },
  {
    ...BIRTH_CONTROL,
    key: 11,
    label: 'Birth Control Patches',
    price: 56,
    icon: 'birth-control-patch',
    shortDescription: 'Get your birth control patches online, discreet & hassle-free',
    included: BIRTH_CONTROL_INCLUDED.filter((line) => line !== BRANDS),
    relatedProducts: ['Birth Control Pills', 'At-home STI Test'],
    imgRelatedProduct: 'related-product-bc-patch',
    navigationName: BIRTH_CONTROL_PATCHES,
  },
];

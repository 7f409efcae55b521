import type { StiTestPackage } from '#/records/medical';
import { invalid } from '../../http/errors';
import {
  choice,
  HIV_EXPOSURE,
  options,
  PROFILE,
  question,
  SUBMIT,
  sorry,
  start,
  withAdvice,
} from './entries';
import { item, type MedicalService } from './MedicalService';

const TESTS = {
  hiv: 'HIV',
  syphilis: 'Syphilis',
  chlamydia: 'Chlamydia',
  gonorrhoea: 'Gonorrhoea',
  hepatitisB: 'Hepatitis B',
  hepatitisC: 'Hepatitis C',
  trichomoniasis: 'Trichomoniasis',
  mycoplasma: 'Mycoplasma genitalium',
};

/** Each package adds two tests to the one before it. */
const PACKAGES = [
  { label: 'Basic', price: 49, description: 'A blood sample' },
  { label: 'Standard', price: 149, description: 'The usual check-up, with a urine sample too' },
  { label: 'Extended', price: 209, description: 'Adds hepatitis to the usual check-up' },
  { label: 'Complete', price: 279, description: 'For symptoms that other tests left unexplained' },
].map(
  (offer, index): StiTestPackage => ({
    ...offer,
    productId: `sti-test-${offer.label.toLowerCase()}`,
    includes: Object.keys(TESTS).slice(0, 2 * (index + 1)),
    extended: [
      { key: 'results', label: 'Results in 3 to 5 days' },
      { key: 'review', label: "Doctor's review" },
    ],
  }),
);

const CLINICS = [
  { value: 'SUNBIRD', name: 'Sunbird Clinic', lat: 1.3048, lng: 103.8318 },
  { value: 'SEA_ALMOND', name: 'Sea Almond Clinic', lat: 1.3236, lng: 103.9 },
  { value: 'RAIN_TREE', name: 'Rain Tree Clinic', lat: 1.3691, lng: 103.8485 },
  { value: 'KINGFISHER', name: 'Kingfisher Clinic', lat: 1.3329, lng: 103.77 },
].map((clinic) => ({ ...clinic, label: clinic.name }));

export const stiTesting: MedicalService = {
  entries: () => [
    start({
      name: 'STI testing',
      title: 'Get tested at home or nearby',
      duration: 'Takes about 3 minutes',
      stages: [
        ['we-collect', 'We take your sample', 'A nurse comes to you, or you visit a clinic.'],
        [
          'you-receive-telehealth',
          'You get your results',
          'Some infections take weeks to show, so the doctor may suggest a second test.',
        ],
      ],
      reviews: [
        'The nurse was discreet, and done in ten minutes.',
        'It was easy to see what each package tests for.',
      ],
    }),
    PROFILE,
    sorry(),
    question('WHY_THINKING_STI_TEST', 'Why are you thinking of an STI test?', {
      options: withAdvice(
        options({
          ROUTINE: "It's a routine check",
          NEW_PARTNER: 'I have a new partner',
          UNPROTECTED_SEX: 'I had sex without a condom',
          PARTNER_POSITIVE: 'A partner tested positive',
          SYMPTOMS: 'I have symptoms',
          NONE_OF_THE_ABOVE: 'None of the above',
        }),
        { UNPROTECTED_SEX: [HIV_EXPOSURE], PARTNER_POSITIVE: [HIV_EXPOSURE] },
      ),
    }),
    question('MORE_INFORMATION', 'Please tell us more', {
      elementType: { name: 'inputArea', placeholder: 'Why you would like a test' },
    }),
    question('SAMPLE_COLLECTION_LOCATION', 'Where should we take your sample?', {
      checkoutStep: 2,
      options: [
        {
          label: 'A place of my choice',
          value: 'A_PLACE_OF_MY_CHOICE',
          relations: [
            {
              elementType: { type: 'FORM_INPUT' },
              questions: { default: 'Where should the nurse come?' },
            },
          ],
        },
        {
          label: 'At a partner clinic',
          value: 'AT_A_PARTNER_CLINIC',
          relations: [choice({ type: 'OPTION' }, 'clinic', 'Choose a clinic', CLINICS)],
        },
      ],
    }),
    question('CHOOSE_MEDICATION', 'Choose your test package', {
      checkoutStep: 2,
      data: PACKAGES,
      defineInclude: Object.entries(TESTS).map(([key, label]) => ({ key, label })),
      actions: SUBMIT,
    }),
  ],

  outcome(answers) {
    const chosenId = answers.CHOOSE_MEDICATION?.data.productId;
    const chosen = PACKAGES.find(({ productId }) => productId === chosenId);
    if (!chosen) throw invalid('Please choose a test package');
    const test = item(`${chosen.label} STI test`, Number(chosen.price), chosen.productId);
    return { booking: true, slotTime: null, items: [{ ...test, kind: 'test' }] };
  },
};

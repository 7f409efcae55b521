import { TEST_AFTER_SEX } from '#/constants/pregnancyTest';
import type { EmergencyBrand } from '#/records/medical';
import { invalid } from '../../http/errors';
import { EMERGENCY_DAYS, LEVONORGESTREL_HOURS } from '../../tracking/rules/emergency';
import {
  BLOOD_PRESSURE_KEY,
  BLOOD_PRESSURE_QUESTION,
  BLOOD_PRESSURE_READINGS,
  INTERACTING_MEDICINES,
  OTHER_HISTORY,
} from './birthControlEntries';
import {
  notes,
  options,
  PROFILE,
  question,
  SUBMIT,
  sorry,
  start,
  withAdvice,
  yesNo,
} from './entries';
import { consultation, item, type MedicalService, type Outcome } from './MedicalService';

const icon = 'emergency-contraception';
const PREGNANCY_TEST_PRICE = 8;
const PRICE_NOTE = '*Plus the consultation. The doctor confirms which pill is right for you.';

const ULIPRISTAL = 'emergency-ulipristal';

/** The app knows the pill that works for longest by the value "Ella". */
const BRANDS: { label: string; value: string; data: EmergencyBrand }[] = [
  {
    label: 'Ulipristal',
    value: 'Ella',
    data: {
      productId: ULIPRISTAL,
      name: 'Five-day pill',
      unit: '$',
      price: 40,
      ingredient: 'Ulipristal acetate 30 mg',
      content: [
        'One tablet, within 5 days of sex',
        'May work less well if you used hormonal birth control in the last week',
      ],
      description: PRICE_NOTE,
    },
  },
  {
    label: 'Levonorgestrel',
    value: 'Levonorgestrel',
    data: {
      productId: 'emergency-levonorgestrel',
      name: 'Three-day pill',
      unit: '$',
      price: 25,
      ingredient: 'Levonorgestrel 1.5 mg',
      content: ['One tablet, within 3 days of sex', 'May work less well if you weigh over 70 kg'],
      description: PRICE_NOTE,
    },
  },
];

/** Whether an ordered product is an emergency pill with ulipristal; undefined if it is none at all. */
export const isUlipristal = (productCode?: string) =>
  BRANDS.some(({ data }) => data.productId === productCode)
    ? productCode === ULIPRISTAL
    : undefined;

/** How long ago she had sex: at most, and at least. */
const HOURS_SINCE_SEX = new Map<unknown, [most: number, least: number]>([
  ['PAST_12_HOURS', [12, 0]],
  ['BT_12_48_HOURS', [48, 12]],
  ['BT_2_4_DAYS', [96, 48]],
]);
/** From the call until she has the pill. */
const DELIVERY_HOURS = 4;

/** For how long from now a call about this pill helps; undefined if she hasn't had sex without protection. */
function hoursLeft(productId: EmergencyBrand['productId'], sex: unknown): Outcome['helpsForHours'] {
  const [most, least] = HOURS_SINCE_SEX.get(sex) ?? [];
  if (most === undefined || least === undefined) return undefined;
  const worksFor = productId === ULIPRISTAL ? EMERGENCY_DAYS * 24 : LEVONORGESTREL_HOURS;
  return [worksFor - DELIVERY_HOURS - most, worksFor - DELIVERY_HOURS - least];
}

export const emergencyContraception: MedicalService = {
  entries: () => [
    start({
      name: 'Emergency contraception',
      title: 'The sooner, the better it works',
      duration: 'Takes about 5 minutes',
      stages: [
        ['we-call', 'Talk to a doctor', 'Time matters, so book the earliest video call you can.'],
        [
          'health-shield',
          'If you cannot get a call today',
          'See a doctor or pharmacist today. A copper IUD, fitted within 5 days, is the most effective option.',
        ],
      ],
      reviews: [
        'I was anxious, and the doctor was calm and quick.',
        'I knew exactly what to do next, and when to take a test.',
      ],
    }),
    PROFILE,
    sorry(
      'Time matters with emergency contraception. Please see a doctor or pharmacist today: they can help.',
    ),
    question(
      'EMERGENCY_CONTRACEPTION_USED',
      'Have you used emergency contraception in the last 30 days?',
      { icon, options: yesNo() },
    ),
    question('LAST_UNPROTECTED_INTERCOURSE', 'When did you last have unprotected sex?', {
      icon,
      options: withAdvice(
        options({
          PAST_12_HOURS: 'In the past 12 hours',
          BT_12_48_HOURS: 'Between 12 and 48 hours ago',
          BT_2_4_DAYS: 'Between 2 and 4 days ago',
          M_4_DAYS: 'More than 4 days ago',
          DID_NOT: 'I didn’t. I just want to be prepared.',
        }),
        {
          M_4_DAYS: [
            'See a doctor today. Until 5 days after sex, a copper IUD or a pill with ulipristal can still prevent a pregnancy.',
          ],
        },
      ),
    }),
    question('LAST_PERIOD_AT', 'About when did your last period start?', { icon: 'calendar' }),
    question(BLOOD_PRESSURE_KEY, BLOOD_PRESSURE_QUESTION, {
      questions: { sub: 'What was the reading?' },
      options: yesNo(),
      bloodOptions: BLOOD_PRESSURE_READINGS,
    }),
    question('MEDICAL_HISTORY', 'Do any of these apply to you?', {
      options: options({
        PREGNANCY: 'My period is late, or I may already be pregnant',
        BREASTFEEDING: "I'm breastfeeding",
        HORMONES: 'I used hormonal birth control in the last 7 days',
        WEIGHT: 'I weigh over 70 kg, or my BMI is over 26',
        ASTHMA: 'Severe asthma, treated with steroid tablets',
        LIVER_OR_BOWEL: "Severe liver disease, or Crohn's disease",
        ECTOPIC: 'An ectopic pregnancy in the past',
      }),
    }),
    INTERACTING_MEDICINES,
    question('NEGATIVE_BIRTH_CONTROL', 'Have you ever reacted badly to birth control?', {
      icon: 'contraceptive',
      options: yesNo(),
      ...notes('This includes allergies and strong side effects, also from an emergency pill.'),
    }),
    OTHER_HISTORY,
    question('PREFERRED_BRAND', 'Which pill would you prefer?', {
      checkoutStep: 2,
      options: BRANDS,
      ...notes(
        'Your last unprotected sex: {whenDid}',
        'Take the pill as soon as you can after sex.',
      ),
    }),
    question('PURCHASE_PREGNANCY_TEST', 'Would you like a pregnancy test too?', {
      icon: 'pregnancy-test',
      checkoutStep: 2,
      options: yesNo(),
      ...notes(
        `No emergency pill works every time. ${TEST_AFTER_SEX}`,
        `A test costs $${PREGNANCY_TEST_PRICE}.`,
      ),
      actions: SUBMIT,
    }),
  ],

  outcome(answers) {
    const chosenId = answers.PREFERRED_BRAND?.data.productId;
    const pill = BRANDS.find(({ data }) => data.productId === chosenId)?.data;
    if (!pill) throw invalid('Please choose a pill');
    const wantsTest = answers.PURCHASE_PREGNANCY_TEST?.data.selectedOption === 'YES';
    return {
      ...consultation(
        'Emergency contraception teleconsultation',
        item(pill.ingredient, Number(pill.price), pill.productId),
        ...(wantsTest ? [item('Pregnancy test', PREGNANCY_TEST_PRICE)] : []),
      ),
      helpsForHours: hoursLeft(pill.productId, answers.LAST_UNPROTECTED_INTERCOURSE?.data.selected),
    };
  },
};

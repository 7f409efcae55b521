import type { AnswerMap, LastPurchase, MedicalQuestionnaireRelation } from '#/records/medical';
import { invalid } from '../../http/errors';
import { findPack, MEDICATION_OPTIONS, MEDICATIONS, STANDARD_DELIVERY_FEE } from '../medications';
import {
  ANYTHING_ELSE,
  ANYTHING_ELSE_NOTES,
  choice,
  notes,
  options,
  question,
  SUBMIT,
  textArea,
  withAdvice,
  yesNo,
} from './entries';
import { item } from './MedicalService';

const HAPPY_OPTIONS = yesNo(undefined, [
  textArea('What did not suit you?', 'For example spotting, headaches or mood changes'),
]);

export const lastPurchaseEntry = (product: LastPurchase | undefined) =>
  question('LAST_BC_PURCHASE', 'The birth control you last bought from us', {
    questions: { sub: 'Were you happy with it?', product },
    happyOptions: HAPPY_OPTIONS,
  });

export const BRAND_USED = question('BRAND_USED', 'Have you used hormonal birth control before?', {
  icon: 'contraceptive',
  options: yesNo([
    choice({ type: 'OPTION' }, 'brandUsed', 'Which one did you use most recently?', [
      ...MEDICATIONS.map(({ name, value }) => ({ label: name, value })),
      ...options({
        RING: 'Vaginal ring',
        INJECTION: 'Injection',
        IMPLANT: 'Implant',
        HORMONAL_IUD: 'Hormonal IUD',
        OTHER: 'Other',
      }),
    ]),
    choice({ type: 'OPTION' }, 'selectedHappyOption', 'Were you happy with it?', HAPPY_OPTIONS),
  ]),
});

/**
 * What rules out oestrogen, by the answer that may mean it: category 4 of the UK and US Medical Eligibility Criteria
 * (UKMEC 2016, US MEC 2024). Ordinary headaches and a relative's blood clot don't.
 */
const RULES_OUT_OESTROGEN = {
  MIGRAINE_WITH_AURA:
    'migraines with flashing lights, zigzag lines or numbness (see a doctor today if they are new)',
  BLOOD_CLOT: 'a blood clot',
  HEART_OR_STROKE: 'heart disease or a stroke',
  LIVER_OR_GALLBLADDER: 'severe liver disease',
  DIABETES_OR_LUPUS: 'lupus',
  PREGNANCY: 'a baby in the last 3 weeks (6 if you breastfeed)',
  SURGERY: 'major surgery that keeps you in bed',
};

const WITHOUT_OESTROGEN =
  "Does this apply to you? Then don't use the patch, the ring or any pill but the mini pill until a doctor has spoken to you. Use condoms.";

/** The same criteria: category 4 for all hormones with breast cancer, and 3 after it. */
const WITHOUT_HORMONES =
  "If you have or had breast cancer, don't use any hormones until a doctor has spoken to you, not even a mini pill. Use condoms.";

export const EMERGENCY_SIGNS =
  'Get emergency care now if you have chest pain, sudden breathlessness, a painful, swollen leg, sudden weakness or trouble speaking.';

const isUnsafeWith = (...conditions: string[]) =>
  `Oestrogen is not safe if you have or had ${conditions.join('; ')}.`;

const avoidOestrogen = (condition: string) => [
  isUnsafeWith(condition),
  WITHOUT_OESTROGEN,
  EMERGENCY_SIGNS,
];

/** For a side effect that she has not described yet. */
export const AFTER_SIDE_EFFECT = avoidOestrogen(RULES_OUT_OESTROGEN.MIGRAINE_WITH_AURA);

/** For a change in her health that she describes in her own words. */
export const AFTER_CHANGE = [
  isUnsafeWith(...Object.values(RULES_OUT_OESTROGEN)),
  WITHOUT_OESTROGEN,
  WITHOUT_HORMONES,
  EMERGENCY_SIGNS,
];

export const MEDICAL_HISTORY = question('MEDICAL_HISTORY', 'Do any of these apply to you?', {
  options: withAdvice(
    options({
      MIGRAINE_WITH_AURA: 'Migraine with aura (flashing lights, blind spots or numbness)',
      BLOOD_CLOT: 'A blood clot in a leg or lung, in you or a close relative',
      HEART_OR_STROKE: 'High blood pressure, heart disease or a stroke',
      BREAST_CANCER: 'Breast cancer, now or in the past',
      LIVER_OR_GALLBLADDER: 'Liver, kidney or gallbladder disease',
      DIABETES_OR_LUPUS: 'Diabetes or lupus',
      HIGH_BMI: 'A body mass index (BMI) of 35 or more',
      PREGNANCY: 'Possibly pregnant, breastfeeding, or gave birth in the last 6 weeks',
      SURGERY: 'Recent or planned major surgery, or limited mobility',
      UNEXPLAINED_BLEEDING: 'Unexplained vaginal bleeding',
      NONE: 'None of the above',
    }),
    {
      ...Object.fromEntries(
        Object.entries(RULES_OUT_OESTROGEN).map(([value, condition]) => [
          value,
          avoidOestrogen(condition),
        ]),
      ),
      BREAST_CANCER: [WITHOUT_HORMONES],
    },
  ),
});

export const BLOOD_PRESSURE_KEY = 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH';
export const BLOOD_PRESSURE_QUESTION =
  'Have you had your blood pressure measured in the last six months?';

export const BLOOD_PRESSURE_READINGS = options({
  LOW: 'Low (under 90/60)',
  NORMAL: 'Between 90/60 and 139/89',
  HIGH: 'High (140/90 or over)',
  UNKNOWN: "I don't remember",
});

export const BLOOD_PRESSURE = question(BLOOD_PRESSURE_KEY, BLOOD_PRESSURE_QUESTION, {
  options: yesNo(
    [
      choice(
        { type: 'QUESTION' },
        'selectedBlood',
        'What was the reading?',
        withAdvice(BLOOD_PRESSURE_READINGS, {
          HIGH: [
            'Oestrogen is not safe at 160/100 or over.',
            WITHOUT_OESTROGEN,
            'Was it lower? Have it measured again this week.',
          ],
        }),
      ),
    ],
    [
      {
        elementType: { type: 'DESCRIPTION' },
        questions: { default: 'Please have it checked' },
        ...notes(
          'Birth control with oestrogen is not safe if your blood pressure is high, and you may not feel that it is.',
          'A pharmacy or clinic can measure it in a few minutes.',
        ),
      },
    ],
  ),
});

const CIGARETTES = withAdvice(
  options({
    OCCASIONALLY: 'Not every day',
    UNDER_15: 'Fewer than 15 cigarettes a day',
    FROM_15: '15 or more cigarettes a day',
  }),
  { FROM_15: ['With that many, oestrogen is not safe from the age of 35.', WITHOUT_OESTROGEN] },
);

export const smokingEntries = (elementType: MedicalQuestionnaireRelation['elementType']) => [
  question('DO_SMOKE', 'Do you smoke?', {
    options: yesNo([choice(elementType, 'selectedSmoke', 'How much do you smoke?', CIGARETTES)]),
    ...notes('Please answer yes if you stopped less than a year ago.'),
  }),
  question(
    'HAS_SMOKED',
    'Smoking and birth control',
    notes(
      'Smoking raises the risk of blood clots, heart attack and stroke. Birth control with oestrogen adds to that risk.',
      'If you smoke and are 35 or over, the doctor will suggest a method without oestrogen, such as the mini pill.',
    ),
  ),
];

export const INTERACTING_MEDICINES = question(
  'MEDICATION_BEING_TREATED',
  'Do you take any of these, or have you in the last 4 weeks?',
  {
    icon: 'pill-bottle',
    questions: { sub1: 'Which medicines or supplements do you take?' },
    medicationOptions: options({
      EPILEPSY: 'Epilepsy medicine',
      RIFAMPICIN: 'Rifampicin or rifabutin',
      HIV_OR_HEPATITIS: 'HIV or hepatitis C medicine',
      ST_JOHNS_WORT: "St John's wort",
      GRISEOFULVIN: 'Griseofulvin',
      WEIGHT_LOSS: 'Weight-loss medicine',
      NONE: 'None of the above',
    }),
    options: yesNo(),
  },
);

export const OTHER_HISTORY = question('OTHER_MEDICAL_HISTORY', ANYTHING_ELSE, {
  options: yesNo(),
  ...ANYTHING_ELSE_NOTES,
});

export const PRODUCT_ENTRIES = [
  question('CHOOSE_MEDICATION', 'Choose your birth control', {
    icon: 'contraceptive',
    checkoutStep: 2,
    options: MEDICATION_OPTIONS,
    ...notes('*With a supply of 12 packs. A doctor checks that your choice is safe for you.'),
  }),
  question('CHOOSE_PRODUCT_PACKAGE', 'How many packs would you like?', {
    icon: 'contraceptive',
    checkoutStep: 2,
    deliveryInfo: [
      { key: 'free', value: 'Free delivery' },
      { key: 'standard', value: `Delivery costs $${STANDARD_DELIVERY_FEE}` },
    ],
    actions: SUBMIT,
  }),
];

export const statementOf = (answers: AnswerMap) =>
  answers.STATEMENT_BEST_APPLIES?.data.selectedOption;

/** The order for the pack that the answers name, at the catalogue's price. */
export function packOrder(answers: AnswerMap) {
  const pack = findPack(answers.CHOOSE_PRODUCT_PACKAGE?.data.productId);
  if (!pack) throw invalid('Please choose a pack');
  const packs = item(`${pack.name}, ${pack.title}`, Number(pack.totalPrice), pack.productId);
  return {
    items: [{ ...packs, isBirthControl: true }],
    shippingFee: pack.deliveryInfoKey === 'free' ? 0 : STANDARD_DELIVERY_FEE,
  };
}

import type { Page } from '@playwright/test';
import type { MethodKey } from '#/constants/medicalServices';
import { press } from '../steps';
import { expect, test } from '../test';
import {
  type Answer,
  answer,
  lastSubmission,
  openQuestions,
  pick,
  slots,
  tap,
  type,
  under,
} from './steps';

const PAGED = { page: 1, limit: 100 };
const NONE = 'None of the above';

const startedOn9March = (page: Page) => page.getByRole('button', { name: /\b9 March/ }).click();

type Case = {
  methodKey: MethodKey;
  user?: string;
  product: string;
  answers: Answer[];
  /** The `data` of every answer but the profile. */
  sent: Record<string, object>;
  /** A text of the booking screen; without one the checkout follows at once. */
  booking?: string;
  total: string;
};

const CASES: Case[] = [
  {
    methodKey: 'BIRTH_CONTROL_REFILL',
    product: 'birth-control-refill',
    answers: [
      ['last bought', 'Yes'],
      ['Which statement', "I'd like the same birth control again"],
      ['Has your health changed', 'Yes', type('What has changed?', ' Mild  asthma '), 'No'],
      ['blood pressure', 'Yes', 'Between 90/60 and 139/89'],
      ['Do you smoke?', 'Yes', 'Not every day'],
      ['Smoking and birth control'],
      ['anything else', 'No'],
      ['How many packs'],
    ],
    sent: {
      LAST_BC_PURCHASE: {
        selectedOption: 'levonorgestrel-3',
        selectedHappy: 'YES',
        selectedNoHappy: '',
      },
      STATEMENT_BEST_APPLIES: { selectedOption: 1, ...PAGED },
      MEDICAL_HISTORY: { selectedOption: 'NO', selectedYesOption: '' },
      HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: {
        selectedOption: 'YES',
        selectedBlood: 'NORMAL',
        ...PAGED,
      },
      DO_SMOKE: { selectedOption: 'YES', selectedSmoke: 'OCCASIONALLY', ...PAGED },
      OTHER_MEDICAL_HISTORY: { selectedOption: 'NO', selectedYesOption: '' },
      CHOOSE_PRODUCT_PACKAGE: { productId: 'levonorgestrel-3' },
    },
    total: '$69.00',
  },
  {
    methodKey: 'BIRTH_CONTROL_REQUEST',
    user: 'patch',
    product: 'birth-control-pills',
    answers: [
      [
        'used hormonal birth control',
        'Yes',
        pick('Birth control brand', 'Other'),
        type('brand/method', 'A pill from abroad'),
        under('Were you happy', 'No'),
        type('What did not suit you?', 'Headaches'),
      ],
      ['Which statement', 'I know which birth control I want'],
      ['Do any of these apply', 'Diabetes or lupus', NONE],
      ['blood pressure', 'No'],
      ['Do you smoke?', 'No'],
      ['Do you take any of these', "St John's wort", 'Epilepsy medicine', 'No'],
      ['anything else', 'No'],
      ['Choose your birth control', 'Pill', tap('radio', 'Desogestrel')],
      ['How many packs', tap('radio', '12 packs')],
    ],
    sent: {
      BRAND_USED: {
        selectedOption: 'YES',
        brandUsed: 'OTHER',
        brandLabel: 'Other',
        otherBrandUsed: 'A pill from abroad',
        selectedHappyOption: 'NO',
        medicationsTaking: 'Headaches',
        ...PAGED,
      },
      STATEMENT_BEST_APPLIES: { selectedOption: 1, ...PAGED },
      MEDICAL_HISTORY: { selectedOption: ['NONE'] },
      HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: {
        selectedOption: 'NO',
        selectedBlood: '',
        ...PAGED,
      },
      DO_SMOKE: { selectedOption: 'NO', selectedSmoke: '', ...PAGED },
      MEDICATION_BEING_TREATED: {
        selectedMedication: ['EPILEPSY', 'ST_JOHNS_WORT'],
        selectedOtherMedication: 'NO',
        medicationsTaking: '',
      },
      OTHER_MEDICAL_HISTORY: { selectedOption: 'NO', medicationsTaking: '', ...PAGED },
      CHOOSE_MEDICATION: { selectedOption: 'PILL', selectedMedication: 'desogestrel', ...PAGED },
      CHOOSE_PRODUCT_PACKAGE: { productId: 'desogestrel-12', ...PAGED },
    },
    booking: 'our pharmacist',
    total: '$276.00',
  },
  {
    methodKey: 'BIRTH_CONTROL_TELECONSULTATION',
    product: 'birth-control-consultation',
    answers: [
      ['last bought', 'No', type('What did not suit you?', 'Spotting')],
      ['Do any of these apply', NONE, 'Diabetes or lupus'],
      ['blood pressure', 'Yes', "I don't remember", 'No'],
      ['Do you smoke?', 'No'],
      ['Do you take any of these', NONE, 'Yes', type('Which medicines', 'Vitamin D')],
      // Pressing the selected answer again keeps the text.
      ['anything else', 'Yes', type('Tell us more', ' Had my  appendix out '), 'Yes'],
    ],
    sent: {
      LAST_BC_PURCHASE: {
        selectedOption: 'levonorgestrel-3',
        selectedHappy: 'NO',
        selectedNoHappy: 'Spotting',
      },
      MEDICAL_HISTORY: { selectedOption: ['DIABETES_OR_LUPUS'] },
      HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: {
        selectedOption: 'NO',
        selectedBlood: '',
        ...PAGED,
      },
      DO_SMOKE: { selectedOption: 'NO', selectedSmoke: '' },
      MEDICATION_BEING_TREATED: {
        selectedMedication: ['NONE'],
        selectedOtherMedication: 'YES',
        medicationsTaking: 'Vitamin D',
      },
      OTHER_MEDICAL_HISTORY: { selectedOption: 'YES', medicationsTaking: 'Had my  appendix out' },
    },
    booking: 'costs $20',
    total: '$20.00',
  },
  {
    methodKey: 'ACNE_TELECONSULTATION',
    product: 'acne-teleconsultation',
    answers: [
      ['skincare goals', 'Calm redness', 'Fewer breakouts'],
      ['skin type', 'Oily'],
      ['describes your acne', 'Mostly blackheads and whiteheads'],
      [
        'Are you pregnant',
        (page) => page.getByRole('button', { name: 'No' }).first().click(),
        under('retinoid', 'Yes'),
        type('Which one?', 'Adapalene'),
      ],
      ['reacted badly', 'Retinoids', NONE, NONE],
      [
        'skin treatment now',
        'Yes',
        type('Which treatment?', 'A face wash'),
        under('Is it helping?', 'No'),
        under('side effects', 'Yes'),
      ],
      ['other medicines', 'No'],
      ['anything else', 'No'],
    ],
    sent: {
      SKINCARE_GOALS: { selectedOptions: ['REDNESS', 'BREAKOUTS'], ...PAGED },
      SKIN_TYPE: { selectedOption: 'OILY', ...PAGED },
      DESCRIBE_SKIN_CONDITION: { selectedOption: 'MILD', ...PAGED },
      PREGNANT_OR_BREASTFEEDING: {
        selectedOption: 'NO',
        retinoidMedicationUsed: 'YES',
        medicationsTaking: 'Adapalene',
        ...PAGED,
      },
      HAVE_SIDE_EFFECTS_OR_ALLERGIC: { selectedOptions: ['NONE_OF_THE_ABOVE'], ...PAGED },
      ON_ACNE_OR_SKIN_TREATMENT: {
        selectedOption: 'YES',
        medicationsTaking: 'A face wash',
        medicationWork: 'NO',
        sideEffects: 'YES',
        ...PAGED,
      },
      OTHER_MEDICATIONS_OR_SUPPLEMENTS: { selectedOption: 'NO', medicationsTaking: '', ...PAGED },
      OTHER_CONDITION_OR_MEDICAL_HISTORY: { selectedOption: 'NO', medicationsTaking: '' },
    },
    booking: 'costs $20',
    total: '$20.00',
  },
  {
    methodKey: 'MENSTRUAL_HEALTH',
    product: 'menstrual-health',
    answers: [
      ['last period', startedOn9March],
      ['usually last', '3 to 7 days'],
      ['How often', 'Every 21 to 35 days'],
      ['diagnosed', NONE],
      [
        'Which symptoms',
        tap('checkbox', 'Nausea'),
        tap('checkbox', 'Severe cramps'),
        'Describe my own',
        type('Describe what', ' Bloating '),
      ],
      ['tried so far', 'Heat, rest or exercise', 'Paracetamol'],
    ],
    sent: {
      LAST_PERIOD_AT: { lastStartDatePeriod: '2026-03-09', ...PAGED },
      PERIODS_USUAL_LAST_FOR: { selectedOption: 'FROM_3_TO_7_DAYS', ...PAGED },
      MENSTRUAL_CYCLE: { selectedOption: 'FROM_21_TO_35_DAYS', ...PAGED },
      CHOOSE_ILLNESS: { selectedOption: ['NONE'] },
      SELECT_SYMPTOMS: {
        selectedOptions: ['severe-cramps-in-lower-abdomen', 'nausea-or-vomiting'],
        symptomOther: 'Bloating',
        selectedSymptomOther: 'ENTER_MY_OWN_DESCRIPTION',
      },
      HOW_TO_DEAL: { selectedOption: ['PARACETAMOL', 'SELF_CARE'] },
    },
    booking: 'costs $20',
    total: '$20.00',
  },
  {
    methodKey: 'STI_TELECONSULTATION',
    product: 'sti-teleconsultation',
    answers: [
      ['Which statements', 'I had sex without a condom', NONE],
      ['talk about', type('Your questions', ' The HPV   vaccine ')],
    ],
    sent: {
      STATEMENT_BEST_APPLIES: { selectedOption: [5] },
      MORE_INFORMATION: { medicationsTaking: 'The HPV vaccine' },
    },
    booking: 'costs $20',
    total: '$20.00',
  },
  {
    methodKey: 'STI_TESTING',
    product: 'at-home-sti-test',
    answers: [
      ['Why are you thinking', NONE],
      ['tell us more', type('Why you would like', 'For a visa ')],
      [
        'take your sample',
        'A place of my choice',
        type('Address', '1 Fern Road'),
        'At a partner clinic',
        'Rain Tree Clinic',
      ],
      ['test package', (page) => page.getByRole('slider').press('End')],
    ],
    sent: {
      WHY_THINKING_STI_TEST: { selectedOption: 'NONE_OF_THE_ABOVE' },
      MORE_INFORMATION: { medicationsTaking: 'For a visa ', ...PAGED },
      SAMPLE_COLLECTION_LOCATION: {
        selectedOption: expect.objectContaining({ value: 'AT_A_PARTNER_CLINIC' }),
        address: '',
        unitNumber: '',
        postalCode: '',
        specialInstructions: '',
        clinic: expect.objectContaining({ name: 'Rain Tree Clinic' }),
        clinicId: 'RAIN_TREE',
      },
      CHOOSE_MEDICATION: { productIndex: 3, productId: 'sti-test-complete', ...PAGED },
    },
    booking: 'you will receive a text message',
    total: '$279.00',
  },
  {
    methodKey: 'SEXUAL_HEALTH',
    product: 'uti-treatment',
    answers: [
      ['Which statement', "I've had this before, and it's happening again", 'Yeast infection'],
      ['Which symptoms', 'No symptoms', tap('checkbox', 'Itching')],
      ['How long', '3 to 7 days'],
      [
        'taken medicine',
        'Yes',
        under('Did it help?', 'Yes'),
        type('Which medicine', ' A  cream '),
        under('side effects', 'No'),
      ],
      ['anything else', 'Yes', type('Tell us more', 'Diabetes ')],
    ],
    sent: {
      STATEMENT_BEST_APPLIES: {
        selectedOption: 2,
        relations: [expect.anything()],
        previousSymptoms: ['YEAST'],
        ...PAGED,
      },
      SELECT_SYMPTOMS: {
        selectedOptions: ['vaginal-itching'],
        symptomOther: '',
        selectedSymptomOther: '',
      },
      HOW_LONG_HAD_SYMPTOMS: { selectedOption: 'UP_TO_A_WEEK', ...PAGED },
      TAKEN_MEDICATION_OR_SIMILAR_CONDITION_BEFORE: {
        selectedOption: 'YES',
        relations: expect.any(Array),
        selectedYesOptions: [
          { key: 'medicationWork', value: 'YES' },
          { key: 'medicationName', value: 'A cream' },
          { key: 'sideEffects', value: 'NO' },
        ],
        ...PAGED,
      },
      OTHER_CONDITION_OR_MEDICAL_HISTORY: { selectedOptions: 'YES', medicationsTaking: 'Diabetes' },
    },
    booking: 'costs $20',
    total: '$20.00',
  },
  {
    methodKey: 'EMERGENCY_CONTRACEPTION',
    product: 'emergency-contraception',
    answers: [
      ['last 30 days', 'Yes', pick('When did you last', '12'), type('Which brand', ' Not  sure ')],
      ['unprotected sex', 'In the past 12 hours'],
      ['last period', startedOn9March],
      ['blood pressure', 'Yes', 'Low (under 90/60)', 'No'],
      ['Do any of these apply', NONE],
      ['Do you take any of these', NONE, 'No'],
      ['reacted badly', 'Yes', type('Which medication', 'Nausea')],
      ['anything else', 'No'],
      ['Which pill', 'Levonorgestrel'],
      ['pregnancy test', 'Yes'],
    ],
    sent: {
      EMERGENCY_CONTRACEPTION_USED: {
        selectedOption: 'YES',
        daysUsed: '12',
        brandUsed: 'Not sure',
        ...PAGED,
      },
      LAST_UNPROTECTED_INTERCOURSE: { selected: 'PAST_12_HOURS', ...PAGED },
      LAST_PERIOD_AT: { selectedOption: '2026-03-09', ...PAGED },
      HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH: {
        selectedOption: 'NO',
        selectedBlood: '',
        ...PAGED,
      },
      MEDICAL_HISTORY: { selectedOption: ['NONE'] },
      MEDICATION_BEING_TREATED: {
        selectedMedication: ['NONE'],
        selectedOption: 'NO',
        medicationsTaking: '',
      },
      NEGATIVE_BIRTH_CONTROL: { selectedOption: 'YES', medicationsTaking: 'Nausea', ...PAGED },
      OTHER_MEDICAL_HISTORY: { selectedOption: 'NO', medicationsTaking: '', ...PAGED },
      PREFERRED_BRAND: { productId: 'emergency-levonorgestrel', productIndex: 1, ...PAGED },
      PURCHASE_PREGNANCY_TEST: { selectedOption: 'YES', ...PAGED },
    },
    booking: 'costs $20',
    total: '$53.00',
  },
  {
    methodKey: 'HAIR_LOSS_TELECONSULTATION',
    product: 'hair-loss-teleconsultation',
    answers: [
      ['help with', 'Regrowing hair', 'Finding the cause'],
      ['Which symptoms', tap('checkbox', 'Bald spots'), 'No symptoms'],
      ['How important', "I'm only exploring my options"],
      [
        'tried a treatment',
        'Yes',
        type('Which treatment?', 'Minoxidil'),
        under('Did it help?', 'No'),
      ],
      ['anything else', 'No'],
    ],
    sent: {
      LOOKING_FOR_HELP: { selectedOptions: ['CAUSE', 'REGROWTH'] },
      SELECT_SYMPTOMS: {
        selectedOptions: [],
        symptomOther: 'I have no symtoms',
        selectedSymptomOther: 'NO_SYMPTOMS',
      },
      IMPORTANT_TREATING_HAIR_LOSS: { selectedOption: 'CURIOUS' },
      HAIR_LOSS_MEDICATION_OR_TREATMENT: {
        selectedOption: 'YES',
        relations: expect.any(Array),
        selectedYesOptions: { medicationsTaking: 'Minoxidil', medicationWork: 'NO' },
        medicationsTaking: 'Minoxidil',
        medicationWork: 'NO',
        ...PAGED,
      },
      OTHER_CONDITION_OR_MEDICAL_HISTORY: { selectedOptions: 'NO', medicationsTaking: '' },
    },
    booking: 'costs $20',
    total: '$20.00',
  },
];

async function bookFirstSlot(page: Page) {
  await press(page, 'Select Time');
  await slots(page).first().click();
  await press(page, 'Confirm', 'Continue');
}

for (const { methodKey, user = 'pill', product, answers, sent, booking, total } of CASES) {
  test(`${methodKey} leads from its product page to an order`, async ({ page, desk }) => {
    // Up to fifteen screens, which can take over a minute on a busy machine.
    test.slow();
    await openQuestions(page, user, product);
    await answer(page, ...answers);
    if (booking) {
      await expect(page.getByText(booking).last()).toBeVisible();
      await bookFirstSlot(page);
    }

    const shop = page.frameLocator('iframe');
    await expect(shop.getByText(total).last()).toBeVisible();
    await shop.getByRole('textbox', { name: 'Street address' }).fill('1 Fern Road');
    await shop.getByRole('textbox', { name: 'City' }).fill('Singapore');
    await shop.getByRole('textbox', { name: 'Postal code' }).fill('123456');
    if (booking) await shop.getByRole('textbox', { name: 'Phone number' }).fill('6123 4567');
    await shop.getByRole('button', { name: 'Place order' }).click();
    await shop.getByRole('link', { name: 'Track your order' }).click();
    // An order of a call alone has no delivery address.
    await expect(page.getByText(booking ? /^Order #/ : '1 Fern Road').last()).toBeVisible();

    const body = await lastSubmission(desk);
    const { PROFILE, ...others } = body.data;
    const entries = Object.entries(others);
    expect(body).toMatchObject({ methodKey, wpUserId: expect.any(Number) });
    expect(PROFILE?.data.user).toMatchObject({ dateOfBirth: '1994-05-17', photoIDType: 'NRIC' });
    expect(Object.fromEntries(entries.map(([key, entry]) => [key, entry?.data]))).toEqual(sent);
    // Only the submitting screen's answer repeats its key.
    expect(entries.flatMap(([, entry]) => entry?.key ?? [])).toEqual(Object.keys(sent).slice(-1));
  });
}

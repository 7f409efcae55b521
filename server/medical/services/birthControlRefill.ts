import type { AnswerMap } from '#/records/medical';
import { invalid } from '../../http/errors';
import { findPack } from '../medications';
import {
  AFTER_CHANGE,
  AFTER_SIDE_EFFECT,
  BLOOD_PRESSURE,
  BLOOD_PRESSURE_KEY,
  EMERGENCY_SIGNS,
  lastPurchaseEntry,
  OTHER_HISTORY,
  PRODUCT_ENTRIES,
  packOrder,
  smokingEntries,
  statementOf,
} from './birthControlEntries';
import {
  notes,
  PROFILE,
  question,
  sorry,
  start,
  statements,
  textArea,
  withAdvice,
  yesNo,
} from './entries';
import { call, type MedicalService } from './MedicalService';

const ASKS_FOR_A_DOCTOR: unknown[] = [3, 4];

/** From this age smokers should not take oestrogen. */
const SMOKING_RISK_AGE = 35;

/** Whether her answers may rule out the medicine that she was prescribed. */
const reportsRisk = (answers: AnswerMap, age: number) =>
  answers.MEDICAL_HISTORY?.data.selectedOption === 'YES' ||
  answers.OTHER_MEDICAL_HISTORY?.data.selectedOption === 'YES' ||
  answers[BLOOD_PRESSURE_KEY]?.data.selectedBlood === 'HIGH' ||
  (answers.DO_SMOKE?.data.selectedOption === 'YES' && age >= SMOKING_RISK_AGE);

export const birthControlRefill: MedicalService = {
  entries: ({ lastPurchase }) => [
    start({
      name: 'Birth control refill',
      title: 'Order your next packs',
      duration: 'Takes about 3 minutes',
      stages: [
        ['we-review', 'A doctor reviews it', 'Once a year you also have a short video check-in.'],
        ['we-deliver', 'We deliver', 'Your refill comes in plain packaging.'],
      ],
      reviews: [
        'I reordered on the bus, and it arrived before my last pack ran out.',
        'It remembered my pill, so I only had to say what had changed.',
      ],
    }),
    PROFILE,
    sorry(),
    {
      key: 'PURCHASE_NOT_FOUND',
      questions: { default: "We couldn't find an earlier order" },
      ...notes(
        'Refills are for birth control that you have bought from us before.',
        'You can make a new request instead, or ask our care team.',
      ),
      actions: [
        { label: 'Make a new request', value: 'PROCEED' },
        { label: 'Speak with our care team', value: 'SPEAK_WITH_CARE_TEAM' },
      ],
    },
    lastPurchaseEntry(lastPurchase),
    question('STATEMENT_BEST_APPLIES', 'Which statement best applies to you?', {
      options: withAdvice(
        statements(
          "I'd like the same birth control again",
          "I'd like to switch, and know what I want",
          "I'd like to switch, and need a doctor's advice",
          'I have side effects that I want to discuss with a doctor',
        ),
        { 4: AFTER_SIDE_EFFECT },
      ),
    }),
    question('MEDICAL_HISTORY', 'Has your health changed since your last order?', {
      options: withAdvice(
        yesNo([textArea('What has changed?', 'New conditions, symptoms or medicines')]),
        { YES: AFTER_CHANGE },
      ),
      ...notes(
        EMERGENCY_SIGNS,
        'Tell us about migraines with aura, a blood clot, high blood pressure, breast or liver problems, surgery, a possible pregnancy, a birth, breastfeeding, or any new medicine.',
      ),
    }),
    BLOOD_PRESSURE,
    ...smokingEntries({ name: 'selectedOption' }),
    {
      ...OTHER_HISTORY,
      options: withAdvice(yesNo([textArea('Tell us more', 'Provide as much detail as possible')]), {
        YES: AFTER_CHANGE,
      }),
    },
    ...PRODUCT_ENTRIES,
  ],

  outcome(answers, { lastPurchase, hasOldPrescription, isUnreviewed }, age) {
    if (!lastPurchase) throw invalid('There is no earlier order to refill');
    if (ASKS_FOR_A_DOCTOR.includes(statementOf(answers))) {
      return { booking: true, slotTime: 5, items: [call('Birth control check-in')] };
    }
    const order = packOrder(answers);
    const medicine = findPack(answers.CHOOSE_PRODUCT_PACKAGE?.data.productId)?.name;
    const isNewMedicine = medicine !== lastPurchase.name;
    // The pharmacist calls: after a pack, the app presents a doctor's check-in as the yearly one.
    const needsCall = isUnreviewed || isNewMedicine || reportsRisk(answers, age);
    if (!hasOldPrescription && needsCall) {
      return { booking: true, slotTime: 30, ...order };
    }
    return { booking: hasOldPrescription, slotTime: 5, ...order };
  },
};

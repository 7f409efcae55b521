import {
  BLOOD_PRESSURE,
  BRAND_USED,
  INTERACTING_MEDICINES,
  lastPurchaseEntry,
  MEDICAL_HISTORY,
  OTHER_HISTORY,
  PRODUCT_ENTRIES,
  packOrder,
  smokingEntries,
  statementOf,
} from './birthControlEntries';
import { PROFILE, question, sorry, start, statements } from './entries';
import { call, type MedicalService } from './MedicalService';

const KNOWS_WHAT_SHE_WANTS = 1;

export const birthControlRequest: MedicalService = {
  entries: ({ lastPurchase }) => [
    start({
      name: 'Birth control request',
      title: 'Get the pill or the patch',
      duration: 'Takes about 5 minutes',
      stages: [
        ['we-review', 'We check it', 'A doctor reviews your answers, and a pharmacist calls you.'],
        ['we-deliver', 'We deliver', 'Your birth control comes in plain packaging.'],
      ],
      reviews: [
        'The questions were clear, and the call took two minutes.',
        'I could compare the pills and their prices in my own time.',
      ],
    }),
    PROFILE,
    sorry(),
    BRAND_USED,
    lastPurchaseEntry(lastPurchase),
    question('STATEMENT_BEST_APPLIES', 'Which statement best applies to you?', {
      icon: 'contraceptive',
      options: statements(
        'I know which birth control I want',
        "I'd like a recommendation",
        "I'd like to switch because of side effects",
      ),
      optionsNo: statements('I know which birth control I want', "I'd like a recommendation"),
    }),
    MEDICAL_HISTORY,
    BLOOD_PRESSURE,
    ...smokingEntries({ type: 'OPTION' }),
    INTERACTING_MEDICINES,
    OTHER_HISTORY,
    ...PRODUCT_ENTRIES,
  ],

  outcome: (answers) => ({
    booking: true,
    slotTime: 30,
    // The answers may still hold a pack from a branch that she has left.
    ...(statementOf(answers) === KNOWS_WHAT_SHE_WANTS
      ? packOrder(answers)
      : { items: [call('Birth control recommendation')] }),
  }),
};

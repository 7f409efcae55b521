import type { MedicalQuestionnaire } from '#/store/entities/medical/types';
import { trimSpaces } from '#/utils/text';
import { answerOf, lastPurchaseOf, NO, NONE_VALUE, YES } from '../answers';
import { brandUsed } from '../questions/brandUsed';
import { chosenOffer, repeatedOffer } from '../questions/catalogue';
import { chooseMedication } from '../questions/chooseMedication';
import { choosePackage } from '../questions/choosePackage';
import { bloodPressure, smoking } from '../questions/followUpChoice';
import { information } from '../questions/information';
import { lastPurchase } from '../questions/lastPurchase';
import { medications } from '../questions/medications';
import { multipleChoice } from '../questions/multipleChoice';
import { asText, inOptionOrder, withNoneOfTheAbove } from '../questions/selection';
import { singleChoice } from '../questions/singleChoice';
import { trimEnds, yesNoDetails } from '../questions/yesNoDetails';
import type { Service } from './Service';

const BEST_STATEMENT_I_KNOW_WHAT_I_WANT_VALUE = 1;
/** With these refill statements she asks for a doctor instead of a product. */
const TALK_TO_DOCTOR_STATEMENTS: unknown[] = [3, 4];
const MAX_LISTED_MEDICATIONS = 6;

const TELL_US_MORE = { heading: 'Tell us more', placeholder: 'Provide as much detail as possible' };

const statementOf = (record: MedicalQuestionnaire) =>
  answerOf(record, 'STATEMENT_BEST_APPLIES').selectedOption;
const knowsWhatSheWants = (record: MedicalQuestionnaire) =>
  statementOf(record) === BEST_STATEMENT_I_KNOW_WHAT_I_WANT_VALUE;
const smokes = (record: MedicalQuestionnaire) =>
  answerOf(record, 'DO_SMOKE').selectedOption === YES;
const hasPurchase = (record: MedicalQuestionnaire) => Boolean(lastPurchaseOf(record));
const hasNoPurchase = (record: MedicalQuestionnaire) => !hasPurchase(record);

const refillHistory = (trim: (text: string) => string) =>
  yesNoDetails({
    details: 'inputArea',
    textField: 'selectedYesOption',
    trim,
    needsText: 'valid',
    descriptions: 'unlessYes',
  });

const REFILL = 'SCREEN_TELEHEALTH_BIRTH_CONTROL_REFILL';

export const birthControlRefill: Service<'BIRTH_CONTROL_REFILL'> = {
  methodKey: 'BIRTH_CONTROL_REFILL',
  booksDirectly: true,
  start: REFILL,
  profile: { route: `${REFILL}_QUESTION_TWO`, stops: 'afterStoring', needsLastPurchase: true },
  steps: [
    { key: 'LAST_BC_PURCHASE', route: `${REFILL}_QUESTION_THREE`, question: lastPurchase },
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${REFILL}_QUESTION_FOUR`,
      icon: 'contraceptive',
      question: singleChoice(),
      submitsWhen: (record) => TALK_TO_DOCTOR_STATEMENTS.includes(statementOf(record)),
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${REFILL}_QUESTION_FIVE`,
      icon: 'contraceptive',
      question: refillHistory(trimEnds),
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${REFILL}_QUESTION_SIX`,
      icon: 'note-tick',
      title: 'Have you had your blood pressure measured in the last six months?',
      question: bloodPressure(),
    },
    {
      key: 'DO_SMOKE',
      route: `${REFILL}_QUESTION_SEVEN`,
      icon: 'note-tick',
      question: smoking({ kind: 'selectedOption' }),
    },
    {
      key: 'HAS_SMOKED',
      route: `${REFILL}_QUESTION_EIGHT`,
      icon: 'note-tick',
      question: information,
      when: smokes,
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${REFILL}_QUESTION_NINE`,
      icon: 'contraceptive',
      title: 'Is there anything else we should know about your medical history?',
      question: refillHistory(trimSpaces),
    },
    {
      key: 'CHOOSE_MEDICATION',
      route: `${REFILL}_QUESTION_TEN`,
      question: chooseMedication('PILL'),
      when: (record) => !repeatedOffer(record),
    },
    {
      key: 'CHOOSE_PRODUCT_PACKAGE',
      route: `${REFILL}_QUESTION_ELEVEN`,
      question: choosePackage((record) => repeatedOffer(record) ?? chosenOffer(record)),
      isRenewal: true,
    },
  ],
};

const REQUEST = 'SCREEN_MDQ_BIRTH_CONTROL_REQUEST';

export const birthControlRequest: Service<'BIRTH_CONTROL_REQUEST'> = {
  methodKey: 'BIRTH_CONTROL_REQUEST',
  start: `${REQUEST}_1`,
  profile: { route: `${REQUEST}_2`, stops: 'afterStoring' },
  steps: [
    { key: 'BRAND_USED', route: `${REQUEST}_4`, question: brandUsed, when: hasNoPurchase },
    { key: 'LAST_BC_PURCHASE', route: `${REQUEST}_4B`, question: lastPurchase, when: hasPurchase },
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${REQUEST}_5`,
      question: singleChoice({
        options: ({ entry, record }) =>
          answerOf(record, 'BRAND_USED').selectedOption === NO ? entry.optionsNo : entry.options,
      }),
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${REQUEST}_6`,
      question: multipleChoice({ format: inOptionOrder }),
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${REQUEST}_7`,
      question: bloodPressure({ keepsFollowUp: true }),
    },
    { key: 'DO_SMOKE', route: `${REQUEST}_8`, question: smoking({ kind: 'OPTION' }) },
    { key: 'HAS_SMOKED', route: `${REQUEST}_9`, question: information, when: smokes },
    {
      key: 'MEDICATION_BEING_TREATED',
      route: `${REQUEST}_10`,
      question: medications({
        othersField: 'selectedOtherMedication',
        format: inOptionOrder,
        needsText: false,
      }),
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${REQUEST}_11`,
      question: yesNoDetails({
        details: TELL_US_MORE,
        hasPaging: true,
        needsText: 'any',
        scrolls: true,
        descriptions: 'unlessYes',
      }),
    },
    {
      key: 'CHOOSE_MEDICATION',
      route: `${REQUEST}_12`,
      question: chooseMedication(),
      when: knowsWhatSheWants,
    },
    {
      key: 'CHOOSE_PRODUCT_PACKAGE',
      route: `${REQUEST}_13`,
      question: { ...choosePackage(chosenOffer), isClearedOnBack: true },
      when: knowsWhatSheWants,
    },
  ],
};

const CONSULTATION = 'SCREEN_TELEHEALTH_BIRTH_CONTROL_TELECONSULTATION';

export const birthControlTeleconsultation: Service<'BIRTH_CONTROL_TELECONSULTATION'> = {
  methodKey: 'BIRTH_CONTROL_TELECONSULTATION',
  start: CONSULTATION,
  profile: {
    route: `${CONSULTATION}_QUESTION_TWO`,
    stops: 'beforeStoring',
    hasPhotoIDNumber: true,
  },
  steps: [
    {
      key: 'BRAND_USED',
      route: `${CONSULTATION}_QUESTION_FOUR_B`,
      question: brandUsed,
      when: hasNoPurchase,
    },
    {
      key: 'LAST_BC_PURCHASE',
      route: `${CONSULTATION}_QUESTION_FOUR`,
      question: lastPurchase,
      when: hasPurchase,
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${CONSULTATION}_QUESTION_FIVE`,
      question: multipleChoice({ format: asText, hasOwnNone: true }),
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${CONSULTATION}_QUESTION_SIX`,
      question: bloodPressure(),
    },
    {
      key: 'DO_SMOKE',
      route: `${CONSULTATION}_QUESTION_SEVEN`,
      question: smoking({ kind: 'selectedOption', hasPaging: false }),
    },
    {
      key: 'HAS_SMOKED',
      route: `${CONSULTATION}_QUESTION_EIGHT`,
      question: information,
      when: smokes,
    },
    {
      key: 'MEDICATION_BEING_TREATED',
      route: `${CONSULTATION}_QUESTION_NINE`,
      question: medications({
        othersField: 'selectedOtherMedication',
        format: asText,
        isByColumn: true,
        options({ medicationOptions = [] }) {
          const listed = medicationOptions.filter(({ value }) => value !== NONE_VALUE);
          return withNoneOfTheAbove(listed.slice(0, MAX_LISTED_MEDICATIONS), NONE_VALUE);
        },
      }),
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${CONSULTATION}_QUESTION_TEN`,
      question: yesNoDetails({
        details: TELL_US_MORE,
        trim: trimEnds,
        clearsText: true,
        descriptions: 'unlessYes',
      }),
    },
  ],
};

import type { MedicalQuestionnaire } from '#/records/medical';
import { trimSpaces } from '#/utils/text';
import { answerOf, lastPurchaseOf, MIN_TEXT_LENGTH, NO, YES } from '../answers';
import { brandUsed } from '../questions/brandUsed';
import { chosenOffer, repeatedOffer } from '../questions/catalogue';
import { choice } from '../questions/choice';
import { choices, withNoneOfTheAbove } from '../questions/choices';
import { chooseMedication } from '../questions/chooseMedication';
import { choosePackage } from '../questions/choosePackage';
import { checkedOnNext, combine, ifYes, unlessYes } from '../questions/combine';
import { followUp } from '../questions/followUps';
import {
  type AnswerFormat,
  asText,
  inOptionOrder,
  paged,
  trimmed,
  withSingleSpaces,
} from '../questions/formats';
import { lastPurchase } from '../questions/lastPurchase';
import { medications, medicationsByColumn, otherMedications } from '../questions/medications';
import { hint, notes } from '../questions/notes';
import { ownWords } from '../questions/ownWords';
import type { Question } from '../questions/Question';
import type { Service } from './Service';

const BEST_STATEMENT_I_KNOW_WHAT_I_WANT_VALUE = 1;
/** With these refill statements she asks for a doctor instead of a product. */
const TALK_TO_DOCTOR_STATEMENTS: unknown[] = [3, 4];

const statementOf = (record: MedicalQuestionnaire) =>
  answerOf(record, 'STATEMENT_BEST_APPLIES').selectedOption;
const knowsWhatSheWants = (record: MedicalQuestionnaire) =>
  statementOf(record) === BEST_STATEMENT_I_KNOW_WHAT_I_WANT_VALUE;
const smokes = (record: MedicalQuestionnaire) =>
  answerOf(record, 'DO_SMOKE').selectedOption === YES;
const hasPurchase = (record: MedicalQuestionnaire) => Boolean(lastPurchaseOf(record));
const hasNoPurchase = (record: MedicalQuestionnaire) => !hasPurchase(record);

const bloodPressure = combine(choice(), followUp('selectedBlood'));
const smoking = combine(choice(), notes, ifYes(followUp('selectedSmoke')));

const change: Question<Record<string, string>> = {
  ...ownWords('selectedYesOption'),
  isComplete: ({ selectedYesOption }) => trimSpaces(selectedYesOption).length >= MIN_TEXT_LENGTH,
};
const refillHistory = combine(
  choice(),
  ifYes(combine(change, hint(`Please write at least ${MIN_TEXT_LENGTH} characters.`))),
  unlessYes(notes),
);

const tellUsMore = ownWords('medicationsTaking', {
  prompts: () => [{ heading: 'Tell us more', placeholder: 'Provide as much detail as possible' }],
});

/** Fields that the answer had before and that the form lacks are sent again. */
const overStored: AnswerFormat = (answer, { stored }) => ({ ...stored, ...answer });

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
      question: choice(),
      format: paged,
      submitsWhen: (record) => TALK_TO_DOCTOR_STATEMENTS.includes(statementOf(record)),
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${REFILL}_QUESTION_FIVE`,
      icon: 'contraceptive',
      question: refillHistory,
      format: trimmed('selectedYesOption'),
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${REFILL}_QUESTION_SIX`,
      icon: 'note-tick',
      title: 'Have you had your blood pressure measured in the last six months?',
      question: bloodPressure,
      format: paged,
    },
    {
      key: 'DO_SMOKE',
      route: `${REFILL}_QUESTION_SEVEN`,
      icon: 'note-tick',
      question: smoking,
      format: paged,
    },
    {
      key: 'HAS_SMOKED',
      route: `${REFILL}_QUESTION_EIGHT`,
      icon: 'note-tick',
      question: notes,
      when: smokes,
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${REFILL}_QUESTION_NINE`,
      icon: 'contraceptive',
      title: 'Is there anything else we should know about your medical history?',
      question: refillHistory,
      format: withSingleSpaces('selectedYesOption'),
    },
    {
      key: 'CHOOSE_MEDICATION',
      route: `${REFILL}_QUESTION_TEN`,
      question: chooseMedication('PILL'),
      format: paged,
      when: (record) => !repeatedOffer(record),
    },
    {
      key: 'CHOOSE_PRODUCT_PACKAGE',
      route: `${REFILL}_QUESTION_ELEVEN`,
      question: choosePackage((record) => repeatedOffer(record) ?? chosenOffer(record)),
      format: paged,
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
    {
      key: 'BRAND_USED',
      route: `${REQUEST}_4`,
      question: brandUsed,
      format: [paged, overStored],
      when: hasNoPurchase,
    },
    { key: 'LAST_BC_PURCHASE', route: `${REQUEST}_4B`, question: lastPurchase, when: hasPurchase },
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${REQUEST}_5`,
      question: choice('selectedOption', {
        options: ({ entry, record }) =>
          answerOf(record, 'BRAND_USED').selectedOption === NO ? entry.optionsNo : entry.options,
      }),
      format: paged,
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${REQUEST}_6`,
      question: choices(),
      format: inOptionOrder(),
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${REQUEST}_7`,
      question: bloodPressure,
      format: paged,
    },
    {
      key: 'DO_SMOKE',
      route: `${REQUEST}_8`,
      question: smoking,
      format: paged,
    },
    { key: 'HAS_SMOKED', route: `${REQUEST}_9`, question: notes, when: smokes },
    {
      key: 'MEDICATION_BEING_TREATED',
      route: `${REQUEST}_10`,
      question: medications('selectedOtherMedication', {
        others: checkedOnNext(otherMedications),
      }),
      format: inOptionOrder('selectedMedication'),
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${REQUEST}_11`,
      question: combine(
        choice('selectedOption', { scrolls: true }),
        ifYes(checkedOnNext(tellUsMore)),
        unlessYes(notes),
      ),
      format: paged,
    },
    {
      key: 'CHOOSE_MEDICATION',
      route: `${REQUEST}_12`,
      question: chooseMedication(),
      format: paged,
      when: knowsWhatSheWants,
    },
    {
      key: 'CHOOSE_PRODUCT_PACKAGE',
      route: `${REQUEST}_13`,
      question: { ...choosePackage(chosenOffer), isClearedOnBack: true },
      format: paged,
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
      format: [paged, overStored],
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
      question: choices('selectedOption', {
        options: ({ entry }) => withNoneOfTheAbove(entry.options),
      }),
      format: asText(),
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${CONSULTATION}_QUESTION_SIX`,
      question: bloodPressure,
      format: paged,
    },
    {
      key: 'DO_SMOKE',
      route: `${CONSULTATION}_QUESTION_SEVEN`,
      question: smoking,
    },
    {
      key: 'HAS_SMOKED',
      route: `${CONSULTATION}_QUESTION_EIGHT`,
      question: notes,
      when: smokes,
    },
    {
      key: 'MEDICATION_BEING_TREATED',
      route: `${CONSULTATION}_QUESTION_NINE`,
      question: medications('selectedOtherMedication', { options: medicationsByColumn }),
      format: asText('selectedMedication'),
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${CONSULTATION}_QUESTION_TEN`,
      question: combine(choice(), ifYes(tellUsMore), unlessYes(notes)),
      format: trimmed(),
    },
  ],
};

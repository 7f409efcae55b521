import type {
  MedicalQuestionnaireItem,
  MedicalQuestionnaireRelation,
  OptionValue,
} from '#/store/entities/medical/types';
import { NO, YES } from '../answers';
import { RESPONSE_PLACEHOLDER } from '../controls/TextAnswer';
import { emergencyBrand } from '../questions/emergencyBrand';
import { emergencyUsed } from '../questions/emergencyUsed';
import { bloodPressure } from '../questions/followUpChoice';
import { medications } from '../questions/medications';
import { multipleChoice } from '../questions/multipleChoice';
import { pastDay } from '../questions/pastDay';
import type { Question, Refusal } from '../questions/Question';
import { asFlags } from '../questions/selection';
import { singleChoice } from '../questions/singleChoice';
import { yesNoDetails } from '../questions/yesNoDetails';
import type { Service } from './Service';

const TOO_LATE: Refusal = {
  title: "We're sorry",
  paragraphs: [
    ' We cannot prescribe you emergency contraception because the pills we prescribe are only effective up to 5 days after unprotected sex and may not reach you in time.',
    'We recommend that you see your regular health provider to discuss your situation.',
  ],
  button: 'Return to menu',
};

const lastIntercourse: Question<{ value: OptionValue }> = {
  ...singleChoice({ field: 'selected' }),
  refusal: ({ value }) => (value === 'M_4_DAYS' ? TOO_LATE : undefined),
};

const NO_READING_NOTICE: MedicalQuestionnaireRelation = {
  elementType: { type: 'DESCRIPTION' },
  questions: { default: 'Notice regarding blood pressure' },
  descriptions: {
    default: [
      'Emergency contraception may affect blood pressure. Please note that without a blood pressure reading, it may be more difficult for us to advise you about your risk levels with respect to emergency contraception.',
      'You can have your blood pressure checked for free at most local pharmacies.',
      'If you choose to proceed, you agree that we shall not be responsible for any issues associated with blood pressure due to the lack of a blood pressure reading.',
    ],
  },
};

/** This service sends the readings on the entry itself, not as a relation of "Yes". */
function bloodPressureRelations(
  { questions, bloodOptions }: MedicalQuestionnaireItem,
  choice: OptionValue,
): MedicalQuestionnaireRelation[] {
  if (choice !== YES) return choice === NO ? [NO_READING_NOTICE] : [];
  const elementType = { type: 'QUESTION' } as const;
  return [{ elementType, questions: { default: questions?.sub }, options: bloodOptions }];
}

const details = (heading: string, descriptions: 'above' | 'unlessYes') =>
  yesNoDetails({
    details: { heading, placeholder: RESPONSE_PLACEHOLDER },
    hasPaging: true,
    scrolls: true,
    descriptions,
  });

const EMERGENCY = 'SCREEN_EMERGENCY_CONTRACEPTION';

export const emergencyContraception: Service<'EMERGENCY_CONTRACEPTION'> = {
  methodKey: 'EMERGENCY_CONTRACEPTION',
  start: EMERGENCY,
  profile: { route: `${EMERGENCY}_2`, stops: 'afterStoring' },
  steps: [
    { key: 'EMERGENCY_CONTRACEPTION_USED', route: `${EMERGENCY}_4`, question: emergencyUsed },
    { key: 'LAST_UNPROTECTED_INTERCOURSE', route: `${EMERGENCY}_3`, question: lastIntercourse },
    { key: 'LAST_PERIOD_AT', route: `${EMERGENCY}_7`, question: pastDay('selectedOption') },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${EMERGENCY}_8`,
      question: bloodPressure({ keepsFollowUp: true, relations: bloodPressureRelations }),
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${EMERGENCY}_9`,
      question: multipleChoice({ format: asFlags, hasOwnNone: true }),
    },
    {
      key: 'MEDICATION_BEING_TREATED',
      route: `${EMERGENCY}_10`,
      question: medications({ othersField: 'selectedOption', format: asFlags }),
    },
    {
      key: 'NEGATIVE_BIRTH_CONTROL',
      route: `${EMERGENCY}_12`,
      question: details('Which medication did you take, and what happened?', 'unlessYes'),
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${EMERGENCY}_11`,
      question: details('Please provide us with more details', 'above'),
    },
    { key: 'PREFERRED_BRAND', route: `${EMERGENCY}_5`, question: emergencyBrand },
    {
      key: 'PURCHASE_PREGNANCY_TEST',
      route: `${EMERGENCY}_6`,
      question: singleChoice({ columns: 2, showsDescriptions: true }),
    },
  ],
};

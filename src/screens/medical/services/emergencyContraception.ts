import { RESPONSE_PLACEHOLDER } from '../controls/TextAnswer';
import { choice } from '../questions/choice';
import { choices, withNoneOfTheAbove } from '../questions/choices';
import { combine, ifNo, ifYes, unlessYes } from '../questions/combine';
import { emergencyBrand } from '../questions/emergencyBrand';
import { emergencyUsed } from '../questions/emergencyUsed';
import { asFlags, paged, withSingleSpaces } from '../questions/formats';
import { medications } from '../questions/medications';
import { noReadingNotice } from '../questions/noReadingNotice';
import { notes } from '../questions/notes';
import { ownWords } from '../questions/ownWords';
import { pastDay } from '../questions/pastDay';
import type { Question, Refusal } from '../questions/Question';
import type { Service } from './Service';

const TOO_LATE: Refusal = {
  title: "We're sorry",
  paragraphs: [
    ' We cannot prescribe you emergency contraception because the pills we prescribe are only effective up to 5 days after unprotected sex and may not reach you in time.',
    'We recommend that you see your regular health provider to discuss your situation.',
  ],
  button: 'Return to menu',
};

const lastIntercourse: Question<Record<string, unknown>> = {
  ...choice('selected'),
  refusal: ({ selected }) => (selected === 'M_4_DAYS' ? TOO_LATE : undefined),
};

/** This service sends the readings on the entry itself, not as a follow-up of "Yes". */
const bloodPressure = combine(
  choice(),
  ifYes(
    choice('selectedBlood', {
      heading: ({ entry }) => entry.questions?.sub,
      options: ({ entry }) => entry.bloodOptions,
    }),
  ),
  ifNo(noReadingNotice),
);

const yesOrNo = choice('selectedOption', { scrolls: true });
const details = (heading: string) =>
  ifYes(
    ownWords('medicationsTaking', {
      prompts: () => [{ heading, placeholder: RESPONSE_PLACEHOLDER }],
    }),
  );

const EMERGENCY = 'SCREEN_EMERGENCY_CONTRACEPTION';

export const emergencyContraception: Service<'EMERGENCY_CONTRACEPTION'> = {
  methodKey: 'EMERGENCY_CONTRACEPTION',
  start: EMERGENCY,
  profile: { route: `${EMERGENCY}_2`, stops: 'afterStoring' },
  steps: [
    {
      key: 'EMERGENCY_CONTRACEPTION_USED',
      route: `${EMERGENCY}_4`,
      question: emergencyUsed,
      format: [paged, withSingleSpaces('brandUsed')],
    },
    {
      key: 'LAST_UNPROTECTED_INTERCOURSE',
      route: `${EMERGENCY}_3`,
      question: lastIntercourse,
      format: paged,
    },
    {
      key: 'LAST_PERIOD_AT',
      route: `${EMERGENCY}_7`,
      question: pastDay('selectedOption'),
      format: paged,
    },
    {
      key: 'HAD_BLOOD_PRESSURE_MEASURED_LAST_6_MONTH',
      route: `${EMERGENCY}_8`,
      question: bloodPressure,
      format: paged,
    },
    {
      key: 'MEDICAL_HISTORY',
      route: `${EMERGENCY}_9`,
      question: choices('selectedOption', {
        options: ({ entry }) => withNoneOfTheAbove(entry.options),
      }),
      format: asFlags(),
    },
    {
      key: 'MEDICATION_BEING_TREATED',
      route: `${EMERGENCY}_10`,
      question: medications('selectedOption'),
      format: asFlags('selectedMedication'),
    },
    {
      key: 'NEGATIVE_BIRTH_CONTROL',
      route: `${EMERGENCY}_12`,
      question: combine(
        yesOrNo,
        details('Which medication did you take, and what happened?'),
        unlessYes(notes),
      ),
      format: paged,
    },
    {
      key: 'OTHER_MEDICAL_HISTORY',
      route: `${EMERGENCY}_11`,
      question: combine(notes, yesOrNo, details('Please provide us with more details')),
      format: paged,
    },
    { key: 'PREFERRED_BRAND', route: `${EMERGENCY}_5`, question: emergencyBrand, format: paged },
    {
      key: 'PURCHASE_PREGNANCY_TEST',
      route: `${EMERGENCY}_6`,
      question: combine(notes, choice()),
      format: paged,
    },
  ],
};

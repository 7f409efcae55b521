import { NONE_OF_THE_ABOVE_VALUE } from '../answers';
import { keyedFollowUps } from '../questions/keyedFollowUps';
import { multipleChoice, SELECT_ALL_HINT } from '../questions/multipleChoice';
import { retinoids } from '../questions/retinoids';
import { asPressed } from '../questions/selection';
import { singleChoice } from '../questions/singleChoice';
import { trimEnds, yesNoDetails } from '../questions/yesNoDetails';
import type { Service } from './Service';

const ACNE = 'SCREEN_ACNE_TELECONSULTATION';

const GRID = { field: 'selectedOptions', format: asPressed, hasPaging: true, columns: 2 } as const;

export const acneTeleconsultation: Service<'ACNE_TELECONSULTATION'> = {
  methodKey: 'ACNE_TELECONSULTATION',
  start: ACNE,
  profile: { route: `${ACNE}_QUESTION_TWO`, hasPhotoIDNumber: true },
  steps: [
    {
      key: 'SKINCARE_GOALS',
      route: `${ACNE}_QUESTION_THREE`,
      hasLargeTitle: true,
      question: multipleChoice({ ...GRID, hint: SELECT_ALL_HINT }),
    },
    { key: 'SKIN_TYPE', route: `${ACNE}_QUESTION_FOUR`, question: singleChoice() },
    { key: 'DESCRIBE_SKIN_CONDITION', route: `${ACNE}_QUESTION_FIVE`, question: singleChoice() },
    { key: 'PREGNANT_OR_BREASTFEEDING', route: `${ACNE}_QUESTION_SIX`, question: retinoids },
    {
      key: 'HAVE_SIDE_EFFECTS_OR_ALLERGIC',
      route: `${ACNE}_QUESTION_SEVEN`,
      question: multipleChoice({ ...GRID, exclusive: NONE_OF_THE_ABOVE_VALUE, keepsNone: true }),
    },
    {
      key: 'ON_ACNE_OR_SKIN_TREATMENT',
      route: `${ACNE}_QUESTION_EIGHT`,
      question: keyedFollowUps({
        choiceKind: 'OPTION',
        minimum: 3,
        textKey: 'medicationsTaking',
        maximum: 300,
        limitsTyping: true,
        clearsOnNo: true,
        restore: ({ medicationsTaking, medicationWork, sideEffects }) => ({
          medicationsTaking,
          medicationWork,
          sideEffects,
        }),
        write: (followUps) => followUps,
      }),
    },
    {
      key: 'OTHER_MEDICATIONS_OR_SUPPLEMENTS',
      route: `${ACNE}_QUESTION_NINE`,
      question: yesNoDetails({
        details: 'inputText',
        hasPaging: true,
        clearsText: true,
        maximum: 300,
        limitsTyping: true,
      }),
    },
    {
      key: 'OTHER_CONDITION_OR_MEDICAL_HISTORY',
      route: `${ACNE}_QUESTION_TEN`,
      question: yesNoDetails({
        details: 'inputArea',
        trim: trimEnds,
        clearsText: true,
        maximum: 1000,
        descriptions: 'underNo',
      }),
    },
  ],
};

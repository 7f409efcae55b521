import { trimSpaces } from '#/utils/text';
import { answerOf, freeTextRules, NONE_OF_THE_ABOVE_VALUE, readList } from '../answers';
import { freeText } from '../questions/freeText';
import { multipleChoice } from '../questions/multipleChoice';
import { sampleLocation } from '../questions/sampleLocation';
import { asFlags } from '../questions/selection';
import { singleChoice } from '../questions/singleChoice';
import { testPackage } from '../questions/testPackage';
import type { Service } from './Service';

const CONSULTATION = 'SCREEN_TELEHEALTH_STI_TELECONSULTATION';
const NO_STATEMENT_APPLIES = 5;

export const stiTeleconsultation: Service<'STI_TELECONSULTATION'> = {
  methodKey: 'STI_TELECONSULTATION',
  start: CONSULTATION,
  profile: { route: `${CONSULTATION}_QUESTION_TWO` },
  steps: [
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${CONSULTATION}_QUESTION_THREE`,
      question: multipleChoice({
        format: asFlags,
        exclusive: NO_STATEMENT_APPLIES,
        hasOwnNone: true,
      }),
    },
    {
      key: 'MORE_INFORMATION',
      route: `${CONSULTATION}_QUESTION_FOUR`,
      question: freeText({ trim: trimSpaces }),
      when: (record) =>
        readList(answerOf(record, 'STATEMENT_BEST_APPLIES').selectedOption).includes(
          NO_STATEMENT_APPLIES,
        ),
    },
  ],
};

const TESTING = 'SCREEN_TELEHEALTH_STI_TESTING';

export const stiTesting: Service<'STI_TESTING'> = {
  methodKey: 'STI_TESTING',
  start: TESTING,
  profile: { route: `${TESTING}_QUESTION_TWO` },
  steps: [
    {
      key: 'WHY_THINKING_STI_TEST',
      route: `${TESTING}_QUESTION_THREE`,
      icon: 'mobile-tick',
      question: singleChoice({
        hasPaging: false,
        startsEmpty: true,
        hint: 'Select the option that best applies to you',
      }),
    },
    {
      key: 'MORE_INFORMATION',
      route: `${TESTING}_QUESTION_FOUR`,
      icon: 'mobile-tick',
      question: freeText({
        hasPaging: true,
        needsInputArea: true,
        rules: { ...freeTextRules(), presence: true },
      }),
      when: (record) =>
        answerOf(record, 'WHY_THINKING_STI_TEST').selectedOption === NONE_OF_THE_ABOVE_VALUE,
    },
    {
      key: 'SAMPLE_COLLECTION_LOCATION',
      route: `${TESTING}_QUESTION_FIVE`,
      icon: 'mobile-tick',
      question: sampleLocation,
    },
    {
      key: 'CHOOSE_MEDICATION',
      route: `${TESTING}_QUESTION_SIX`,
      icon: 'mobile-tick',
      question: testPackage,
    },
  ],
};

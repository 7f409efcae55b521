import type { AnswerData } from '#/records/medical';
import { answerOf, NONE_OF_THE_ABOVE_VALUE, readList } from '../answers';
import { choice } from '../questions/choice';
import { choices, toggle, withNoneOfTheAbove } from '../questions/choices';
import { combine } from '../questions/combine';
import { type AnswerFormat, asFlags, paged, withSingleSpaces } from '../questions/formats';
import { hint } from '../questions/notes';
import { ownWords } from '../questions/ownWords';
import type { Question } from '../questions/Question';
import { sampleLocation } from '../questions/sampleLocation';
import { testPackage } from '../questions/testPackage';
import type { Service } from './Service';

const CONSULTATION = 'SCREEN_TELEHEALTH_STI_TELECONSULTATION';
const NO_STATEMENT_APPLIES = 5;

const statements = choices('selectedOption', {
  options: ({ entry }) => withNoneOfTheAbove(entry.options, NO_STATEMENT_APPLIES),
  press: (selected, value) => toggle(selected, value, NO_STATEMENT_APPLIES),
});

const noneApplies = ({ selectedOption }: AnswerData) =>
  readList(selectedOption).includes(NO_STATEMENT_APPLIES);

/** The statements are sent as text, but "none of the above" as a number. */
const asStatements: AnswerFormat = (answer, context) =>
  noneApplies(answer) ? answer : asFlags()(answer, context);

const moreInformation = ownWords('medicationsTaking', {
  prompts: ({ elementType }) => [{ placeholder: elementType?.placeholder }],
  height: 200,
});

export const stiTeleconsultation: Service<'STI_TELECONSULTATION'> = {
  methodKey: 'STI_TELECONSULTATION',
  start: CONSULTATION,
  profile: { route: `${CONSULTATION}_QUESTION_TWO` },
  steps: [
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${CONSULTATION}_QUESTION_THREE`,
      question: statements,
      format: asStatements,
    },
    {
      key: 'MORE_INFORMATION',
      route: `${CONSULTATION}_QUESTION_FOUR`,
      question: moreInformation,
      format: withSingleSpaces(),
      when: (record) => noneApplies(answerOf(record, 'STATEMENT_BEST_APPLIES')),
    },
  ],
};

const TESTING = 'SCREEN_TELEHEALTH_STI_TESTING';

/** Asked anew each time, also on the way back. */
const reason: Question = { ...choice(), initial: () => ({ selectedOption: '' }) };

export const stiTesting: Service<'STI_TESTING'> = {
  methodKey: 'STI_TESTING',
  start: TESTING,
  profile: { route: `${TESTING}_QUESTION_TWO` },
  steps: [
    {
      key: 'WHY_THINKING_STI_TEST',
      route: `${TESTING}_QUESTION_THREE`,
      icon: 'mobile-tick',
      question: combine(reason, hint('Select the option that best applies to you')),
    },
    {
      key: 'MORE_INFORMATION',
      route: `${TESTING}_QUESTION_FOUR`,
      icon: 'mobile-tick',
      question: moreInformation,
      format: paged,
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
      format: paged,
    },
  ],
};

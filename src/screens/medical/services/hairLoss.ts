import { freeTextRules, readValues } from '../answers';
import { choice } from '../questions/choice';
import { choices } from '../questions/choices';
import { combine, ifYes } from '../questions/combine';
import { followUps } from '../questions/followUps';
import {
  type AnswerFormat,
  asFlags,
  asText,
  paged,
  trimmed,
  withRelations,
} from '../questions/formats';
import { SELECT_ALL } from '../questions/notes';
import { otherConditions } from '../questions/otherConditions';
import type { Question } from '../questions/Question';
import { symptoms } from '../questions/symptoms';
import type { Service } from './Service';

const HAIR = 'SCREEN_HAIR_LOSS_TELECONSULTATION';
const maximum = 300;

/** The server receives this text with its misspelling. */
const withNoSymptoms: AnswerFormat = (answer) =>
  answer.selectedSymptomOther === 'NO_SYMPTOMS'
    ? { ...answer, symptomOther: 'I have no symtoms' }
    : answer;

const treatment: Question = {
  ...followUps(),
  initial: ({ stored }) => readValues(stored.selectedYesOptions),
  rules: () => ({ medicationsTaking: freeTextRules(maximum) }),
};

/** The follow-ups are sent twice. */
const withSelectedYesOptions: AnswerFormat = ({ selectedOption, ...answers }) => ({
  ...answers,
  selectedOption,
  selectedYesOptions: answers,
});

export const hairLossTeleconsultation: Service<'HAIR_LOSS_TELECONSULTATION'> = {
  methodKey: 'HAIR_LOSS_TELECONSULTATION',
  start: HAIR,
  profile: { route: `${HAIR}_QUESTION_TWO` },
  steps: [
    {
      key: 'LOOKING_FOR_HELP',
      route: `${HAIR}_QUESTION_THREE`,
      question: combine(SELECT_ALL, choices('selectedOptions')),
      format: asFlags('selectedOptions'),
    },
    {
      key: 'SELECT_SYMPTOMS',
      route: `${HAIR}_QUESTION_FOUR`,
      question: symptoms({ maximum }),
      format: [asText('selectedOptions'), trimmed('symptomOther'), withNoSymptoms],
    },
    {
      key: 'IMPORTANT_TREATING_HAIR_LOSS',
      route: `${HAIR}_QUESTION_FIVE`,
      question: choice(),
    },
    {
      key: 'HAIR_LOSS_MEDICATION_OR_TREATMENT',
      route: `${HAIR}_QUESTION_SIX`,
      question: combine(choice(), ifYes(treatment)),
      format: [withSelectedYesOptions, withRelations(), paged],
    },
    {
      key: 'OTHER_CONDITION_OR_MEDICAL_HISTORY',
      route: `${HAIR}_QUESTION_SEVEN`,
      question: otherConditions(maximum),
      format: [trimmed(), withRelations('selectedOptions')],
    },
  ],
};

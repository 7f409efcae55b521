import { trimSpaces } from '#/utils/text';
import { readList, readRecord, readText, readValue, readValues } from '../answers';
import { RESPONSE_PLACEHOLDER } from '../controls/TextAnswer';
import { choice } from '../questions/choice';
import { combine, ifYes } from '../questions/combine';
import { followUp, followUps } from '../questions/followUps';
import { type AnswerFormat, asText, paged, trimmed, withRelations } from '../questions/formats';
import { otherConditions } from '../questions/otherConditions';
import type { Question } from '../questions/Question';
import { symptoms } from '../questions/symptoms';
import type { Service } from './Service';

const SEXUAL = 'SCREEN_TELEHEALTH_SEXUAL_HEALTH';

/** What she had before, if it has come back: one answer, sent as a list. */
const previousSymptoms: Question = {
  ...followUp('previousSymptoms', { columns: 2 }),
  initial: ({ stored }) => ({
    previousSymptoms: readValue(readList(stored.previousSymptoms)[0]),
  }),
};
const withPreviousSymptoms: AnswerFormat = ({ previousSymptoms, ...answer }) => ({
  ...answer,
  previousSymptoms: previousSymptoms ? [previousSymptoms] : [],
});

/** This service stores the follow-ups as a list of pairs. */
const earlierTreatment: Question = {
  ...followUps(),
  initial: ({ stored }) =>
    readValues(
      Object.fromEntries(
        readList(stored.selectedYesOptions)
          .map(readRecord)
          .map(({ key, value }) => [readText(key), value]),
      ),
    ),
};
const withPairs: AnswerFormat = ({ selectedOption, ...answers }) => ({
  selectedOption,
  selectedYesOptions: Object.entries(answers).map(([key, value]) => ({
    key,
    value: typeof value === 'string' ? trimSpaces(value) : value,
  })),
});

export const sexualHealth: Service<'SEXUAL_HEALTH'> = {
  methodKey: 'SEXUAL_HEALTH',
  start: SEXUAL,
  profile: { route: `${SEXUAL}_QUESTION_TWO`, stops: 'afterStoring' },
  steps: [
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${SEXUAL}_QUESTION_THREE`,
      icon: 'contraceptive',
      question: combine(choice(), previousSymptoms),
      format: [withPreviousSymptoms, withRelations(), paged],
    },
    {
      key: 'SELECT_SYMPTOMS',
      route: `${SEXUAL}_QUESTION_FOUR`,
      icon: 'contraceptive',
      question: symptoms({ ownValue: 'ENTER_MY_OWN', placeholder: RESPONSE_PLACEHOLDER }),
      format: [asText('selectedOptions'), trimmed('symptomOther')],
    },
    {
      key: 'HOW_LONG_HAD_SYMPTOMS',
      route: `${SEXUAL}_QUESTION_FIVE`,
      icon: 'contraceptive',
      question: choice(),
      format: paged,
    },
    {
      key: 'TAKEN_MEDICATION_OR_SIMILAR_CONDITION_BEFORE',
      route: `${SEXUAL}_QUESTION_SIX`,
      icon: 'note-tick',
      question: combine(choice(), ifYes(earlierTreatment)),
      format: [withPairs, withRelations(), paged],
    },
    {
      key: 'OTHER_CONDITION_OR_MEDICAL_HISTORY',
      route: `${SEXUAL}_QUESTION_SEVEN`,
      icon: 'note-tick',
      question: otherConditions(),
      format: trimmed(),
    },
  ],
};

import { trimSpaces } from '#/utils/text';
import { readList, readRecord, readText } from '../answers';
import { RESPONSE_PLACEHOLDER, TALL_TEXT_HEIGHT } from '../controls/TextAnswer';
import { keyedFollowUps } from '../questions/keyedFollowUps';
import { sexualStatement } from '../questions/sexualStatement';
import { singleChoice } from '../questions/singleChoice';
import { symptoms } from '../questions/symptoms';
import { trimEnds, yesNoDetails } from '../questions/yesNoDetails';
import type { Service } from './Service';

const SEXUAL = 'SCREEN_TELEHEALTH_SEXUAL_HEALTH';

export const sexualHealth: Service<'SEXUAL_HEALTH'> = {
  methodKey: 'SEXUAL_HEALTH',
  start: SEXUAL,
  profile: { route: `${SEXUAL}_QUESTION_TWO`, stops: 'afterStoring' },
  steps: [
    {
      key: 'STATEMENT_BEST_APPLIES',
      route: `${SEXUAL}_QUESTION_THREE`,
      icon: 'contraceptive',
      question: sexualStatement,
    },
    {
      key: 'SELECT_SYMPTOMS',
      route: `${SEXUAL}_QUESTION_FOUR`,
      icon: 'contraceptive',
      question: symptoms({ ownValue: 'ENTER_MY_OWN', placeholder: RESPONSE_PLACEHOLDER }),
    },
    {
      key: 'HOW_LONG_HAD_SYMPTOMS',
      route: `${SEXUAL}_QUESTION_FIVE`,
      icon: 'contraceptive',
      question: singleChoice(),
    },
    {
      key: 'TAKEN_MEDICATION_OR_SIMILAR_CONDITION_BEFORE',
      route: `${SEXUAL}_QUESTION_SIX`,
      icon: 'note-tick',
      question: keyedFollowUps({
        choiceKind: 'QUESTION',
        minimum: 3,
        restore: ({ selectedYesOptions }) =>
          Object.fromEntries(
            readList(selectedYesOptions)
              .map(readRecord)
              .map(({ key, value }) => [readText(key), value]),
          ),
        write: (followUps, relations) => ({
          relations,
          selectedYesOptions: Object.entries(followUps).map(([key, value]) => ({
            key,
            value: typeof value === 'string' ? trimSpaces(value) : value,
          })),
        }),
      }),
    },
    {
      key: 'OTHER_CONDITION_OR_MEDICAL_HISTORY',
      route: `${SEXUAL}_QUESTION_SEVEN`,
      icon: 'note-tick',
      question: yesNoDetails({
        details: 'inputArea',
        choiceField: 'selectedOptions',
        trim: trimEnds,
        needsText: 'any',
        clearsText: true,
        textHeight: TALL_TEXT_HEIGHT,
        descriptions: 'underNo',
      }),
    },
  ],
};

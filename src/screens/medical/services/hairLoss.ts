import { readRecord } from '../answers';
import { TALL_TEXT_HEIGHT } from '../controls/TextAnswer';
import { keyedFollowUps } from '../questions/keyedFollowUps';
import { multipleChoice, SELECT_ALL_HINT } from '../questions/multipleChoice';
import { asFlags } from '../questions/selection';
import { singleChoice } from '../questions/singleChoice';
import { symptoms } from '../questions/symptoms';
import { trimEnds, yesNoDetails } from '../questions/yesNoDetails';
import type { Service } from './Service';

const HAIR = 'SCREEN_HAIR_LOSS_TELECONSULTATION';
const maximum = 300;

export const hairLossTeleconsultation: Service<'HAIR_LOSS_TELECONSULTATION'> = {
  methodKey: 'HAIR_LOSS_TELECONSULTATION',
  start: HAIR,
  profile: { route: `${HAIR}_QUESTION_TWO` },
  steps: [
    {
      key: 'LOOKING_FOR_HELP',
      route: `${HAIR}_QUESTION_THREE`,
      question: multipleChoice({
        field: 'selectedOptions',
        format: asFlags,
        hint: SELECT_ALL_HINT,
      }),
    },
    {
      key: 'SELECT_SYMPTOMS',
      route: `${HAIR}_QUESTION_FOUR`,
      // The server receives this text with its misspelling.
      question: symptoms({ maximum, noSymptomsText: 'I have no symtoms' }),
    },
    {
      key: 'IMPORTANT_TREATING_HAIR_LOSS',
      route: `${HAIR}_QUESTION_FIVE`,
      question: singleChoice({ hasPaging: false }),
    },
    {
      key: 'HAIR_LOSS_MEDICATION_OR_TREATMENT',
      route: `${HAIR}_QUESTION_SIX`,
      question: keyedFollowUps({
        choiceKind: 'selectedOption',
        minimum: 2,
        maximum,
        restore: ({ selectedYesOptions }) => readRecord(selectedYesOptions),
        write: (followUps, relations) => ({
          relations,
          selectedYesOptions: followUps,
          ...followUps,
        }),
      }),
    },
    {
      key: 'OTHER_CONDITION_OR_MEDICAL_HISTORY',
      route: `${HAIR}_QUESTION_SEVEN`,
      question: yesNoDetails({
        details: 'inputArea',
        choiceField: 'selectedOptions',
        trim: trimEnds,
        storesRelations: true,
        needsText: 'any',
        clearsText: true,
        maximum,
        textHeight: TALL_TEXT_HEIGHT,
        descriptions: 'underNo',
      }),
    },
  ],
};

import type { OptionValue } from '#/records/medical';
import { freeTextRules, isText, NONE_OF_THE_ABOVE_VALUE, YES } from '../answers';
import { choice } from '../questions/choice';
import { choices, toggle } from '../questions/choices';
import { combine, ifNo, ifYes, when } from '../questions/combine';
import { followUps } from '../questions/followUps';
import { paged, trimmed } from '../questions/formats';
import { notes, SELECT_ALL } from '../questions/notes';
import { ownWords, textsOf } from '../questions/ownWords';
import type { Question } from '../questions/Question';
import type { Service } from './Service';

const ACNE = 'SCREEN_ACNE_TELECONSULTATION';

/** Unlike elsewhere, pressing "none" again keeps it selected. */
const toggleOrNone = (selected: OptionValue[], value: OptionValue) =>
  value === NONE_OF_THE_ABOVE_VALUE ? [value] : toggle(selected, value, NONE_OF_THE_ABOVE_VALUE);

const retinoids = combine(
  choice('retinoidMedicationUsed', {
    heading: ({ entry }) => entry.questions?.sub,
    options: ({ entry }) => entry.retinoidMedicationOptions,
  }),
  when(
    'retinoidMedicationUsed',
    YES,
    ownWords('medicationsTaking', {
      prompts: ({ retinoidMedicationOptions }) => textsOf(retinoidMedicationOptions),
      maximum: 300,
    }),
  ),
);

const treatment: Question = {
  ...followUps({
    fieldOf: (relation) => (isText(relation) ? 'medicationsTaking' : relation.key),
    maxLength: 300,
  }),
  rules: () => ({ medicationsTaking: freeTextRules(300) }),
};

export const acneTeleconsultation: Service<'ACNE_TELECONSULTATION'> = {
  methodKey: 'ACNE_TELECONSULTATION',
  start: ACNE,
  profile: { route: `${ACNE}_QUESTION_TWO`, hasPhotoIDNumber: true },
  steps: [
    {
      key: 'SKINCARE_GOALS',
      route: `${ACNE}_QUESTION_THREE`,
      hasLargeTitle: true,
      question: combine(SELECT_ALL, choices('selectedOptions', { columns: 2 })),
      format: paged,
    },
    { key: 'SKIN_TYPE', route: `${ACNE}_QUESTION_FOUR`, question: choice(), format: paged },
    {
      key: 'DESCRIBE_SKIN_CONDITION',
      route: `${ACNE}_QUESTION_FIVE`,
      question: choice(),
      format: paged,
    },
    {
      key: 'PREGNANT_OR_BREASTFEEDING',
      route: `${ACNE}_QUESTION_SIX`,
      question: combine(choice(), retinoids),
      format: paged,
    },
    {
      key: 'HAVE_SIDE_EFFECTS_OR_ALLERGIC',
      route: `${ACNE}_QUESTION_SEVEN`,
      question: choices('selectedOptions', { columns: 2, press: toggleOrNone }),
      format: paged,
    },
    {
      key: 'ON_ACNE_OR_SKIN_TREATMENT',
      route: `${ACNE}_QUESTION_EIGHT`,
      question: combine(choice(), ifYes(treatment)),
      format: paged,
    },
    {
      key: 'OTHER_MEDICATIONS_OR_SUPPLEMENTS',
      route: `${ACNE}_QUESTION_NINE`,
      question: combine(
        choice(),
        ifYes(ownWords('medicationsTaking', { maximum: 300, maxLength: 300 })),
      ),
      format: paged,
    },
    {
      key: 'OTHER_CONDITION_OR_MEDICAL_HISTORY',
      route: `${ACNE}_QUESTION_TEN`,
      question: combine(
        choice(),
        ifYes(ownWords('medicationsTaking', { maximum: 1000 })),
        ifNo(notes),
      ),
      format: trimmed(),
    },
  ],
};

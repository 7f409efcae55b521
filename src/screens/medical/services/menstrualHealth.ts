import { choice } from '../questions/choice';
import { choices } from '../questions/choices';
import { asText, paged, trimmed } from '../questions/formats';
import { pastDay } from '../questions/pastDay';
import { symptoms } from '../questions/symptoms';
import type { Service } from './Service';

const MENSTRUAL = 'SCREEN_TELEHEALTH_MENSTRUAL_HEALTH';

export const menstrualHealth: Service<'MENSTRUAL_HEALTH'> = {
  methodKey: 'MENSTRUAL_HEALTH',
  start: MENSTRUAL,
  profile: { route: `${MENSTRUAL}_QUESTION_TWO`, stops: 'beforeStoring' },
  steps: [
    {
      key: 'LAST_PERIOD_AT',
      route: `${MENSTRUAL}_QUESTION_THREE`,
      icon: 'menstrual-health',
      hasLargeTitle: true,
      question: pastDay('lastStartDatePeriod', { marksToday: true }),
      format: paged,
    },
    {
      key: 'PERIODS_USUAL_LAST_FOR',
      route: `${MENSTRUAL}_QUESTION_FOUR`,
      icon: 'mobile-tick',
      question: choice(),
      format: paged,
    },
    {
      key: 'MENSTRUAL_CYCLE',
      route: `${MENSTRUAL}_QUESTION_FIVE`,
      icon: 'mobile-tick',
      question: choice(),
      format: paged,
    },
    {
      key: 'CHOOSE_ILLNESS',
      route: `${MENSTRUAL}_QUESTION_SIX`,
      icon: 'mobile-tick',
      question: choices(),
      format: asText(),
    },
    {
      key: 'SELECT_SYMPTOMS',
      route: `${MENSTRUAL}_QUESTION_SEVEN`,
      icon: 'contraceptive',
      question: symptoms(),
      format: [asText('selectedOptions'), trimmed('symptomOther')],
    },
    {
      key: 'HOW_TO_DEAL',
      route: `${MENSTRUAL}_QUESTION_EIGHT`,
      icon: 'mobile-tick',
      question: choices(),
      format: asText(),
    },
  ],
};

import type { OfferedMethodKey } from '#/constants/methods';
import type { NAVIGATORS } from '#/navigation/routes';
import type {
  QuestionnairesState,
  SetupAnswers,
  SetupFlags,
} from '#/store/entities/questionnaires/types';
import { METHOD_STEPS, type MethodStep } from './methodSteps';

export type QuestionRoute = (typeof NAVIGATORS.STACK_QUESTIONNAIRE)[number];
/** The routes whose question depends on the method. */
export type MethodRoute =
  'SCREEN_QUESTIONNAIRE_4' | 'SCREEN_QUESTIONNAIRE_5' | 'SCREEN_QUESTIONNAIRE_5_A';

/** Where a question about the method stands, unless it is the first one: that always stands at the fourth route. */
const ROUTES: Record<MethodStep['asks'], MethodRoute> = {
  pattern: 'SCREEN_QUESTIONNAIRE_4',
  lifespan: 'SCREEN_QUESTIONNAIRE_4',
  packStart: 'SCREEN_QUESTIONNAIRE_5',
  insertion: 'SCREEN_QUESTIONNAIRE_5',
  time: 'SCREEN_QUESTIONNAIRE_5_A',
};

/** A way that was opened without a method goes on with the questions of these. */
const FALLBACKS: Record<MethodRoute, OfferedMethodKey> = {
  SCREEN_QUESTIONNAIRE_4: 'INJECTION',
  SCREEN_QUESTIONNAIRE_5: 'THE_PILL',
  SCREEN_QUESTIONNAIRE_5_A: 'THE_PILL',
};

const isOffered = (key: string): key is OfferedMethodKey => key in METHOD_STEPS;

/** What one of these routes asks about a method, and what is asked next; nothing where the method has no question left. */
export function stepAt(route: MethodRoute, methodKey: string) {
  const steps = METHOD_STEPS[isOffered(methodKey) ? methodKey : FALLBACKS[route]];
  const isFirst = route === 'SCREEN_QUESTIONNAIRE_4';
  const place = isFirst ? 0 : steps.findIndex(({ asks }) => ROUTES[asks] === route);
  return { step: steps[place], next: steps[place + 1] };
}

/** What a step back from a question takes out of the record. */
export const CLEARED_ON_BACK: Record<QuestionRoute, (keyof SetupAnswers)[]> = {
  SCREEN_QUESTIONNAIRE_1: ['purpose'],
  SCREEN_QUESTIONNAIRE_TRACKING: [],
  SCREEN_QUESTIONNAIRE_3: ['contraceptiveMethodKey', 'periodTracker', 'keepBoth'],
  SCREEN_QUESTIONNAIRE_4: ['selectedCalendarPattern', 'duration', 'insight'],
  SCREEN_QUESTIONNAIRE_5: ['startDate', 'insight'],
  SCREEN_QUESTIONNAIRE_5_A: ['dailyAt', 'insight'],
  SCREEN_QUESTIONNAIRE_6: ['insight'],
  SCREEN_LAST_PERIOD_QUESTIONNAIRE: [],
  SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE: [],
  SCREEN_DAYS_PERIOD_LAST: [],
  SCREEN_QUESTIONNAIRE_FINISH: [],
};

/** Where "Continue" leads, by the answers and by the way that she is on. */
type Next = (answers: SetupAnswers, way: SetupFlags) => QuestionRoute | undefined;

const afterInsights: Next = (_, { changeMethodStatus, isCombinationTracking }) => {
  if (changeMethodStatus === 'CHANGE_METHOD_START') return undefined;
  return isCombinationTracking ? 'SCREEN_LAST_PERIOD_QUESTIONNAIRE' : 'SCREEN_QUESTIONNAIRE_FINISH';
};

/** A method without a question at this route shows the insights there. */
const afterMethodStep =
  (route: MethodRoute): Next =>
  (answers, way) => {
    const { step, next } = stepAt(route, answers.contraceptiveMethodKey ?? '');
    if (!step) return afterInsights(answers, way);
    return next ? ROUTES[next.asks] : 'SCREEN_QUESTIONNAIRE_6';
  };

const afterPeriods: Next = (
  _,
  { isCombinationTracking, isChangeTracking, isPeriodIntroduction },
) =>
  isCombinationTracking || isChangeTracking || isPeriodIntroduction
    ? 'SCREEN_QUESTIONNAIRE_FINISH'
    : 'SCREEN_QUESTIONNAIRE_6';

const NEXT: Record<QuestionRoute, Next> = {
  SCREEN_QUESTIONNAIRE_1({ purpose, autofill }) {
    if (!purpose?.includes('CONTRACEPTIVE')) return 'SCREEN_QUESTIONNAIRE_3';
    return autofill ? 'SCREEN_QUESTIONNAIRE_FINISH' : 'SCREEN_QUESTIONNAIRE_TRACKING';
  },
  SCREEN_QUESTIONNAIRE_TRACKING: ({ contraceptiveMethodKey }) =>
    contraceptiveMethodKey === 'PERIOD_TRACKER'
      ? 'SCREEN_LAST_PERIOD_QUESTIONNAIRE'
      : 'SCREEN_QUESTIONNAIRE_3',

  SCREEN_QUESTIONNAIRE_3: () => 'SCREEN_QUESTIONNAIRE_4',
  SCREEN_QUESTIONNAIRE_4: afterMethodStep('SCREEN_QUESTIONNAIRE_4'),
  SCREEN_QUESTIONNAIRE_5: afterMethodStep('SCREEN_QUESTIONNAIRE_5'),
  SCREEN_QUESTIONNAIRE_5_A: afterMethodStep('SCREEN_QUESTIONNAIRE_5_A'),
  SCREEN_QUESTIONNAIRE_6: afterInsights,

  SCREEN_LAST_PERIOD_QUESTIONNAIRE: () => 'SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE',
  // Who doesn't know her cycle is not asked how long her period lasts.
  SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE: (answers, way) =>
    answers.periodTracker?.averageCycle === null
      ? afterPeriods(answers, way)
      : 'SCREEN_DAYS_PERIOD_LAST',
  SCREEN_DAYS_PERIOD_LAST: afterPeriods,

  SCREEN_QUESTIONNAIRE_FINISH: () => undefined,
};

/**
 * The question after this one, once its answer is in the record.
 * There is none after the last one of a method change: the answers are saved there.
 */
export const nextRoute = (route: QuestionRoute, { postData, ...way }: QuestionnairesState) =>
  NEXT[route](postData.data, way);

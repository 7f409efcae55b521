import type { OfferedMethodKey } from '#/constants/methods';
import type { SetupAnswers } from '#/records/questionnaires';
import type { NAVIGATORS } from '#/routing/routes';
import type { QuestionnairesState, SetupFlags } from '#/store/state';
import { METHOD_STEPS, type MethodStep } from './methodSteps';

export type QuestionRoute = (typeof NAVIGATORS.STACK_QUESTIONNAIRE)[number];
/** The routes whose question depends on the method. */
export type MethodRoute =
  'SCREEN_QUESTIONNAIRE_4' | 'SCREEN_QUESTIONNAIRE_5' | 'SCREEN_QUESTIONNAIRE_5_A';

/** The route of each method question, except that the first always uses the fourth route. */
const ROUTES: Record<MethodStep['asks'], MethodRoute> = {
  pattern: 'SCREEN_QUESTIONNAIRE_4',
  lifespan: 'SCREEN_QUESTIONNAIRE_4',
  packStart: 'SCREEN_QUESTIONNAIRE_5',
  insertion: 'SCREEN_QUESTIONNAIRE_5',
  time: 'SCREEN_QUESTIONNAIRE_5_A',
};

/** The method assumed when a flow is opened without one. */
const FALLBACKS: Record<MethodRoute, OfferedMethodKey> = {
  SCREEN_QUESTIONNAIRE_4: 'INJECTION',
  SCREEN_QUESTIONNAIRE_5: 'THE_PILL',
  SCREEN_QUESTIONNAIRE_5_A: 'THE_PILL',
};

export const isOffered = (key: string): key is OfferedMethodKey => key in METHOD_STEPS;

/** A method's question at this route and the next one; undefined if there is none. */
export function stepAt(route: MethodRoute, methodKey: string) {
  const steps = METHOD_STEPS[isOffered(methodKey) ? methodKey : FALLBACKS[route]];
  const isFirst = route === 'SCREEN_QUESTIONNAIRE_4';
  const index = isFirst ? 0 : steps.findIndex(({ asks }) => ROUTES[asks] === route);
  return { step: steps[index], next: steps[index + 1] };
}

/** The answers cleared when going back from each question. */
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

/** The next route, given the answers and the flow's flags. */
type Next = (answers: SetupAnswers, flags: SetupFlags) => QuestionRoute | undefined;

const afterInsights: Next = (_, { changeMethodStatus, isCombinationTracking }) => {
  if (changeMethodStatus === 'CHANGE_METHOD_START') return undefined;
  return isCombinationTracking ? 'SCREEN_LAST_PERIOD_QUESTIONNAIRE' : 'SCREEN_QUESTIONNAIRE_FINISH';
};

/** A method without a question at this route shows the insights there. */
const afterMethodStep =
  (route: MethodRoute): Next =>
  (answers, flags) => {
    const { step, next } = stepAt(route, answers.contraceptiveMethodKey ?? '');
    if (!step) return afterInsights(answers, flags);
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
  // Skip the period length if the cycle length is unknown.
  SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE: (answers, flags) =>
    answers.periodTracker?.averageCycle === null
      ? afterPeriods(answers, flags)
      : 'SCREEN_DAYS_PERIOD_LAST',
  SCREEN_DAYS_PERIOD_LAST: afterPeriods,

  SCREEN_QUESTIONNAIRE_FINISH: () => undefined,
};

/**
 * The next question, once the current answer is in the store. Undefined after the last question of
 * a method change, where the answers are saved.
 */
export const nextRoute = (route: QuestionRoute, { postData, ...flags }: QuestionnairesState) =>
  NEXT[route](postData.data, flags);

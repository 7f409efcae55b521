import type { OfferedMethodKey } from '#/constants/methods';
import type { NAVIGATORS } from '#/navigation/routes';
import type {
  QuestionnairesState,
  SetupAnswers,
  SetupFlags,
} from '#/store/entities/questionnaires/types';

export type QuestionRoute = (typeof NAVIGATORS.STACK_QUESTIONNAIRE)[number];
/** The routes whose question depends on the method. */
export type MethodRoute =
  'SCREEN_QUESTIONNAIRE_4' | 'SCREEN_QUESTIONNAIRE_5' | 'SCREEN_QUESTIONNAIRE_5_A';

export type MethodQuestion =
  'pattern' | 'lifespan' | 'packStart' | 'insertion' | 'time' | 'insights';

/** What each method is asked about once it is chosen. */
const METHOD_QUESTIONS: Record<string, MethodQuestion[]> = {
  THE_PILL: ['pattern', 'packStart', 'time', 'insights'],
  THE_PATCH: ['pattern', 'packStart', 'time', 'insights'],
  THE_RING: ['pattern', 'packStart', 'time', 'insights'],
  MINI_PILL: ['packStart', 'time', 'insights'],
  IUD: ['lifespan', 'insertion', 'insights'],
  INJECTION: ['lifespan', 'insertion', 'insights'],
  IMPLANT: ['lifespan', 'insertion', 'insights'],
  CONDOMS: ['insights'],
  DIAPHRAGM: ['insights'],
  WITHDRAWAL: ['insights'],
  RHYTHM_METHOD: ['insights'],
  NONE: ['insights'],
} satisfies Record<OfferedMethodKey, MethodQuestion[]>;

/** Where a question stands unless it is its method's first, which always stands at the fourth route. */
const ROUTES: Partial<Record<MethodQuestion, QuestionRoute>> = {
  packStart: 'SCREEN_QUESTIONNAIRE_5',
  insertion: 'SCREEN_QUESTIONNAIRE_5',
  time: 'SCREEN_QUESTIONNAIRE_5_A',
  insights: 'SCREEN_QUESTIONNAIRE_6',
};

/** A way opened without a method still goes on, with the questions of these. */
const FALLBACKS: Record<MethodRoute, string> = {
  SCREEN_QUESTIONNAIRE_4: 'INJECTION',
  SCREEN_QUESTIONNAIRE_5: 'THE_PILL',
  SCREEN_QUESTIONNAIRE_5_A: 'THE_PILL',
};

/** The question that one of these routes shows for a method, and which one follows it. */
export function questionAt(route: MethodRoute, methodKey: string) {
  const method = methodKey in METHOD_QUESTIONS ? methodKey : FALLBACKS[route];
  const questions = METHOD_QUESTIONS[method] ?? [];
  const isFirst = route === 'SCREEN_QUESTIONNAIRE_4';
  const place = isFirst ? 0 : questions.findIndex((question) => ROUTES[question] === route);
  return { method, question: questions[place] ?? 'insights', next: questions[place + 1] };
}

/** Where "Continue" leads, by the answers and by the way that she is on. */
type Next = (answers: SetupAnswers, way: SetupFlags) => QuestionRoute | undefined;

const afterMethod =
  (route: MethodRoute): Next =>
  (answers, way) => {
    const { next } = questionAt(route, answers.contraceptiveMethodKey ?? '');
    return next ? ROUTES[next] : afterInsights(answers, way);
  };

const afterInsights: Next = (_, { changeMethodStatus, isCombinationTracking }) => {
  if (changeMethodStatus === 'CHANGE_METHOD_START') return undefined;
  return isCombinationTracking ? 'SCREEN_LAST_PERIOD_QUESTIONNAIRE' : 'SCREEN_QUESTIONNAIRE_FINISH';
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
  SCREEN_QUESTIONNAIRE_4: afterMethod('SCREEN_QUESTIONNAIRE_4'),
  SCREEN_QUESTIONNAIRE_5: afterMethod('SCREEN_QUESTIONNAIRE_5'),
  SCREEN_QUESTIONNAIRE_5_A: afterMethod('SCREEN_QUESTIONNAIRE_5_A'),
  SCREEN_QUESTIONNAIRE_6: afterInsights,

  SCREEN_LAST_PERIOD_QUESTIONNAIRE: () => 'SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE',
  // A woman who doesn't know her cycle is not asked how long her period lasts.
  SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE: (answers, way) =>
    answers.periodTracker?.averageCycle === null
      ? afterPeriods(answers, way)
      : 'SCREEN_DAYS_PERIOD_LAST',
  SCREEN_DAYS_PERIOD_LAST: afterPeriods,

  SCREEN_QUESTIONNAIRE_FINISH: () => undefined,
};

/**
 * The question after this one, once its answer is in the record.
 * None after the last one of a method change: there the answers are saved at once.
 */
export const nextRoute = (route: QuestionRoute, { postData, ...way }: QuestionnairesState) =>
  NEXT[route](postData.data, way);

import type { ComponentType } from 'react';
import { PageStack, questionnaireOptions } from '#/components/shared/stack/PageStack';
import { questionLayout } from '#/components/shared/stack/questionLayout';
import { NAVIGATORS } from '#/routing/routes';
import { DaysPeriodLastQuestion } from './DaysPeriodLastQuestion';
import { InsightQuestion } from './InsightQuestion';
import { LastPeriodQuestion } from './LastPeriodQuestion';
import { MethodQuestion } from './MethodQuestion';
import { MethodStepQuestion } from './MethodStepQuestion';
import { PeriodAverageCycleQuestion } from './PeriodAverageCycleQuestion';
import { PeriodIntroductionScreen } from './PeriodIntroductionScreen';
import { PurposeQuestion } from './PurposeQuestion';
import { QuestionnaireFinishScreen } from './QuestionnaireFinishScreen';
import { TrackingQuestion } from './TrackingQuestion';

// It also ends the onboarding of employees.
export { QuestionnaireFinishScreen };

const SCREENS = {
  SCREEN_PERIOD_INTRODUCTION: PeriodIntroductionScreen,
  SCREEN_QUESTIONNAIRE_1: PurposeQuestion,
  SCREEN_QUESTIONNAIRE_TRACKING: TrackingQuestion,
  SCREEN_LAST_PERIOD_QUESTIONNAIRE: LastPeriodQuestion,
  SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE: PeriodAverageCycleQuestion,
  SCREEN_DAYS_PERIOD_LAST: DaysPeriodLastQuestion,
  SCREEN_QUESTIONNAIRE_3: MethodQuestion,
  SCREEN_QUESTIONNAIRE_4: MethodStepQuestion,
  SCREEN_QUESTIONNAIRE_5: MethodStepQuestion,
  SCREEN_QUESTIONNAIRE_5_A: MethodStepQuestion,
  SCREEN_QUESTIONNAIRE_6: InsightQuestion,
  SCREEN_QUESTIONNAIRE_FINISH: QuestionnaireFinishScreen,
} satisfies Record<(typeof NAVIGATORS.STACK_PERIOD_INTRODUCTION)[number], ComponentType>;

/** Creates the stack of one set-up flow; it starts at its first route unless another is given. */
function createQuestionStack(routes: readonly (keyof typeof SCREENS)[]) {
  const pages = Object.fromEntries(
    routes.map((route) => [route, { component: SCREENS[route], layout: questionLayout }]),
  );
  return () => <PageStack pages={pages} screenOptions={questionnaireOptions} />;
}

export const QuestionnaireNavigator = createQuestionStack(NAVIGATORS.STACK_QUESTIONNAIRE);
export const PeriodIntroductionNavigator = createQuestionStack(
  NAVIGATORS.STACK_PERIOD_INTRODUCTION,
);
export const ChangeTrackNavigator = createQuestionStack(NAVIGATORS.STACK_CHANGE_TRACKING);
export const ChangeMethodNavigator = createQuestionStack(
  NAVIGATORS.STACK_CHANGE_METHOD_QUESTIONNAIRE,
);
export const ChangeUsageMethodNavigator = createQuestionStack(
  NAVIGATORS.STACK_CHANGE_USAGE_METHOD_QUESTIONNAIRE,
);

import { PageStack, type StackPages, withoutHeader } from '#/components/shared/stack/PageStack';
import { InsightsScreen } from './daily/InsightsScreen';
import { ExplainerScreen } from './period/ExplainerScreen';
import { EXPLAINERS } from './period/explainers';

export { ActionPlanScreen } from './actionPlan/ActionPlanScreen';

const INSIGHTS_PAGES: StackPages = { SCREEN_INSIGHTS: { component: InsightsScreen } };

const EXPLAINER_PAGES: StackPages = Object.fromEntries(
  Object.keys(EXPLAINERS).map((route) => [route, { component: ExplainerScreen }]),
);

export const InsightsNavigator = () => (
  <PageStack pages={INSIGHTS_PAGES} screenOptions={withoutHeader} />
);

export const PeriodInsightsNavigator = () => (
  <PageStack pages={EXPLAINER_PAGES} screenOptions={withoutHeader} />
);

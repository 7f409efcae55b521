import { ActionPlanCard } from '#/components/elements/cards/ActionPlanCard';
import { toServedIcon } from '#/components/elements/icons/toServedIcon';
import { RetryLoad } from '#/components/shared/RetryLoad';
import { FB_PARAMS_MAX_LENGTH, trackEvent } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import type { ActionPlan } from '#/records/actionPlans';
import { navigate } from '#/routing/navigate';
import type { NAVIGATORS } from '#/routing/routes';
import { useAppSelector } from '#/store';
import { getActionPlans } from '#/store/entities/actionPlans/actionPlans';
import { getShowsPeriods } from '#/store/entities/journeys/journeys';
import { loadActionPlans } from '#/store/tracking/trackerRequests';
import { getBgColorActionPlanCarousel, getBgColorTeleHealth } from '#/utils/colors';
import { truncateString } from '#/utils/text';
import { CardRow } from './CardRow';

type ExplainerRoute = (typeof NAVIGATORS.STACK_PERIOD_INSIGHTS)[number];

/** The plans of type "page" that open a period explainer. */
const ACTION_PLAN_PAGES: Partial<Record<string, ExplainerRoute>> = {
  REGULAR_CYCLES: 'SCREEN_TIPS_REGULAR_CYCLES',
  HEAVY_PERIODS_HEALTH_RISKS: 'SCREEN_HEAVY_PERIOD',
  WHY_PERIOD_COME_LATE: 'SCREEN_WHY_PERIOD_COME_LATE',
  MENSTRUAL_CYCLE_PHASE: 'SCREEN_MENSTRUAL_CYCLE_PHASE',
  BIRTH_CONTROL_AND_PERIOD: 'SCREEN_BIRTH_CONTROL_SKIPPING_PERIOD',
};

/** The user's action plans; in the period view, the period explainers. */
export function ActionPlansCarousel() {
  const plans = useAppSelector(getActionPlans);
  const isPeriodMode = useAppSelector(getShowsPeriods);
  const colorAt = isPeriodMode ? getBgColorActionPlanCarousel : getBgColorTeleHealth;

  function open({ type, value, label }: ActionPlan) {
    trackEvent('action_plans', {
      ap_title: truncateString(label || 'NONE', FB_PARAMS_MAX_LENGTH),
      ap_value: value || 'NONE',
    });
    trackCustomAttributesDateTimeMoE(isPeriodMode ? 'PERIOD_INSIGHTS_CLICKED' : 'ACTION_PLAN_VIEW');
    const page = type === 'page' && ACTION_PLAN_PAGES[value];
    if (page) navigate(page);
    else navigate('SCREEN_ACTION_PLAN', { value });
  }

  if (plans.length === 0) {
    return <RetryLoad load={loadActionPlans} what="your action plans" />;
  }
  return (
    <CardRow title={isPeriodMode ? 'Insights' : 'Action plans'} tourZone="action plans">
      {plans.map((plan, index) => (
        <ActionPlanCard
          key={plan.value}
          title={plan.label}
          iconProps={toServedIcon(plan.icon, plan.iconType)}
          backgroundColor={colorAt(index)}
          onPress={() => open(plan)}
        />
      ))}
    </CardRow>
  );
}

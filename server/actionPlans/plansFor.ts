import { isPill } from '#/constants/methods';
import type { ActionButton, ActionPlan } from '#/records/actionPlans';
import type { Day } from '../time/days';
import { hasActed, protectionInLastDays } from '../tracking/rules/emergency';
import type { MethodKey } from '../tracking/rules/methods';
import { asksToAnswer } from '../tracking/rules/unanswered';
import {
  type Assessment,
  isDose,
  isMissed,
  type MethodDay,
  type Usage,
} from '../tracking/rules/usage';
import { CONCIERGE, MEDICATION_PLAN, PERIOD_PLANS, PLANS, type Plan, type Status } from './plans';

type Situation = Pick<Status, 'hoursSinceSex' | 'isWeakened'> & {
  isPeriodView: boolean;
  method?: MethodKey;
  /** Her method's assessment of this moment. */
  assessment?: Assessment;
  /** Her days up to today, also with earlier methods. */
  days: MethodDay[];
  emergencyPills?: Usage['emergencyPills'];
  today: Day;
  hasInterferingMedicine: boolean;
  /** Whether the app offers this user doctors. */
  hasDoctors: boolean;
  /** Whether she can order the Singapore telehealth products. */
  hasProducts: boolean;
  /** Whether she has the concierge chat and the Get Care directory. */
  isEmployee?: boolean;
};

function isOffered({ value, userAction }: ActionButton, situation: Situation) {
  const { hasDoctors, hasProducts, isEmployee = false } = situation;
  if (value === 'BOOK_CONSULTATION' || value === 'CHAT_WITH_DOCTOR') return hasDoctors;
  const route = userAction?.route;
  if (typeof route === 'string') return isEmployee;
  return route?.productKey ? hasProducts : true;
}

/** Whether her method's assessment names nothing that has just gone wrong, nor a reason to wait or to wear nothing. */
function mayLackLog({ method, assessment, today }: Situation) {
  const { days = [], verdict, wait } = assessment ?? {};
  // Today's pill may not be due yet. In a break or an unanswered day there is none to forget or to delete.
  const mark = days.findLast((day) => day.mark !== 'DUE')?.mark;
  if (!method || !verdict || !isDose(mark) || (wait && today <= wait.until)) return false;
  if (verdict.advice.some(asksToAnswer)) return false;
  return isPill(method)
    ? verdict.icon !== 'pill-warning' && !days.slice(-7).some((day) => isMissed(day.mark))
    : !verdict.isPending;
}

function statusOf(situation: Situation): Status {
  const { assessment, emergencyPills = [], today } = situation;
  const { hoursSinceSex, isWeakened, hasInterferingMedicine } = situation;
  const { verdict } = assessment ?? {};
  return {
    ...protectionInLastDays(situation, today),
    advice: verdict?.advice ?? [],
    hoursSinceSex,
    hasTakenEmergencyPill: hasActed(emergencyPills, today),
    isPending: verdict?.isPending,
    mayLackLog: mayLackLog(situation),
    isWeakened,
    hasInterferingMedicine,
  };
}

function toResponse(plan: Plan, situation: Situation): ActionPlan {
  const { value, label, icon, pages = [], endsAt } = plan;
  const status = statusOf(situation);
  const own = typeof pages === 'function' ? pages(status) : pages;
  const questionnaire = own.map(([question, ...buttons]) => ({
    icon,
    question,
    actions: buttons
      .filter((button) => isOffered(button, situation))
      .map((button) => (situation.isEmployee && button.value === 'SHOW_CHAT' ? CONCIERGE : button))
      .map((button) =>
        button.value === 'FORM_SUBMIT_AND_EXIT' ? { ...button, params: { type: value } } : button,
      ),
  }));
  return {
    value,
    label,
    icon,
    type: plan.pages ? 'questionnaire' : 'page',
    questionnaire,
    endsAt: endsAt?.(status),
  };
}

function methodPlans({ method = 'NONE', assessment, today }: Situation) {
  const { wait } = assessment ?? {};
  const protection = assessment?.verdict.protection;
  const isAtRisk = protection === 'NOT_PROTECTED' || protection === 'PROTECTION_AFFECTED';
  const plans = PLANS.filter(({ methods }) => !methods || methods.includes(method))
    // While her pill waits for an emergency pill, there is none to take again.
    .filter(({ value }) => !wait || today > wait.until || value !== 'SICK_AFTER_PILL');
  if (!isAtRisk) return plans;
  return [
    ...plans.filter(({ isUrgent }) => isUrgent),
    ...plans.filter(({ isUrgent }) => !isUrgent),
  ];
}

const AFTER_SEX = PLANS.filter(({ value }) => value === 'EMERGENCY_CONTRACEPTION');

/** Whoever tracks only her periods has no other view with the plan after sex without protection. */
const periodPlans = ({ method }: Situation) => [
  ...PERIOD_PLANS,
  ...(method === 'PERIOD_TRACKER' ? AFTER_SEX : []),
];

/** The plans for a user, the most urgent first. */
export const plansFor = (situation: Situation) =>
  [
    // The medication notice promises this plan to every user, in both views.
    ...(situation.hasInterferingMedicine ? [MEDICATION_PLAN] : []),
    ...(situation.isPeriodView ? periodPlans(situation) : methodPlans(situation)),
  ].map((plan) => toResponse(plan, situation));

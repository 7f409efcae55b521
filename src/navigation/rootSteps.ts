import { Roles } from '#/constants/accounts';
import type { NAVIGATORS } from '#/routing/routes';
import type { RootState } from '#/store/state';

export type RootStep = (typeof NAVIGATORS.STACK_ROOT)[number];

/** The root steps that are due, in order. The main stack is included only when no other step is. */
export function getRootSteps({ auth, ui, questionnaires }: RootState): RootStep[] {
  const { token, currentUser: user } = auth;
  const isEmployee = user.roles.includes(Roles.EMPLOYEE);
  const isSignedIn = Boolean(token) && !user.needUpdateProfile;
  // A deactivated account only gets the signed-out stack.
  if (!user.isActive) return ['STACK_AUTH'];
  // The only step, so that no link can bypass it.
  if (isSignedIn && user.needChangeNewPassword) return ['SCREEN_SET_NEW_PASSWORD'];

  const steps: RootStep[] = [];
  if (ui.forceShowScreen) steps.push('STACK_STUDENT_ADVERTISING');
  if (!user.isConsentAccepted && !isEmployee) steps.push('SCREEN_CONSENT');
  if (user.showOnboarding) steps.push('STACK_NFW_QUESTIONNAIRE');
  if (!user.userAnswer && !isEmployee) steps.push('STACK_QUESTIONNAIRE');
  if (questionnaires.isNfwIntroduction) steps.push('SCREEN_NFW_CARE_TEAM');
  if (user.showPeriodOnboarding) steps.push('STACK_PERIOD_INTRODUCTION');
  if (steps.length === 0 && isSignedIn) steps.push('STACK_MAIN');

  if (!isSignedIn) steps.unshift('STACK_AUTH');
  return steps;
}

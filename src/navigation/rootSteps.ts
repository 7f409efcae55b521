import { Roles } from '#/constants/accounts';
import type { RootState } from '#/store/state';
import type { NAVIGATORS } from './routes';

export type RootStep = (typeof NAVIGATORS.STACK_ROOT)[number];

/** What is due for this user, first things first; the app itself opens when nothing else holds it back. */
export function getRootSteps({ auth, ui, questionnaires }: RootState): RootStep[] {
  const { token, currentUser: user } = auth;
  const isEmployee = user.roles.includes(Roles.EMPLOYEE);
  const isSignedIn = Boolean(token) && !user.needUpdateProfile;
  // An account that was closed has nowhere to go but out.
  if (!user.isActive) return ['STACK_AUTH'];
  // Alone, so that no link leads around it.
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

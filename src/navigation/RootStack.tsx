import { type ComponentType, useEffect } from 'react';
import { shallowEqual } from 'react-redux';
import { preloadPictures } from '#/components/elements/icons/usePicture';
import { trackUserData } from '#/platform/analytics';
import { useAppSelector } from '#/store';
import { getCurrentUser, NOBODY } from '#/store/entities/users/auth';
import { lookupSavedCredential } from '#/store/entities/users/savedSignIn';
import { AuthNavigator } from './AuthNavigator';
import { createStepNavigator } from './createStepNavigator';
import { lazyScreen } from './lazyScreen';
import { getRootSteps, type RootStep } from './rootSteps';
import {
  ConsentScreen,
  NFWCareTeamScreen,
  NFWQuestionnairesNavigator,
  PeriodIntroductionNavigator,
  QuestionnaireNavigator,
  SetNewPasswordScreen,
  StudentAdvertisingNavigator,
  TodayScreen,
} from './screens';

const Stack = createStepNavigator();

const STEPS: Record<RootStep, ComponentType & { preload?: () => void }> = {
  STACK_AUTH: AuthNavigator,
  SCREEN_SET_NEW_PASSWORD: SetNewPasswordScreen,
  STACK_STUDENT_ADVERTISING: StudentAdvertisingNavigator,
  SCREEN_CONSENT: ConsentScreen,
  STACK_NFW_QUESTIONNAIRE: NFWQuestionnairesNavigator,
  STACK_QUESTIONNAIRE: QuestionnaireNavigator,
  SCREEN_NFW_CARE_TEAM: NFWCareTeamScreen,
  STACK_PERIOD_INTRODUCTION: PeriodIntroductionNavigator,
  STACK_MAIN: lazyScreen(() => import('./MainNavigator'), 'MainNavigator'),
};

/** Preloads the next root steps during sign-in and set-up. */
export function usePreloadedSteps() {
  const steps = useAppSelector(getRootSteps, shallowEqual);
  const isKnown = useAppSelector(({ auth }) => auth.currentUser !== NOBODY);

  useEffect(() => {
    const preload = (ahead: readonly RootStep[]) => {
      for (const step of ahead) STEPS[step].preload?.();
      TodayScreen.preload();
      preloadPictures();
    };
    if (isKnown) preload([...steps, 'STACK_MAIN']);
    else lookupSavedCredential().then(({ token }) => token && preload(['STACK_MAIN']));
  }, [isKnown, steps]);
}

/** The steps from sign-in to the app. Only the steps that are due are registered, and the first is shown. */
export function RootStack() {
  const steps = useAppSelector(getRootSteps, shallowEqual);
  const user = useAppSelector(getCurrentUser);
  const isInApp = steps.includes('STACK_MAIN');

  useEffect(() => {
    if (isInApp)
      trackUserData({ ...user, contraceptive: user.userAnswer?.contraceptiveMethod?.value });
  }, [isInApp, user]);

  return (
    <Stack.Navigator>
      {steps.map((step) => (
        <Stack.Screen key={step} name={step} component={STEPS[step]} />
      ))}
    </Stack.Navigator>
  );
}

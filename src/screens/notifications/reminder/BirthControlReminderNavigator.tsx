import { PageStack, type StackPages, withoutTitle } from '#/components/shared/stack/PageStack';
import { BCReminderThankScreen } from './BCReminderThankScreen';
import {
  BCReminderAskPauseReasonScreen,
  BCReminderAskSwitchPlanScreen,
  BCReminderLandingScreen,
} from './questionScreens';

const PAGES: StackPages = {
  SCREEN_BC_REMINDER_LANDING: { component: BCReminderLandingScreen },
  SCREEN_BC_REMINDER_ASK_PAUSE_REASON: { component: BCReminderAskPauseReasonScreen },
  SCREEN_BC_REMINDER_THANK: { component: BCReminderThankScreen },
  SCREEN_BC_ASK_SWITCH_PLAN: { component: BCReminderAskSwitchPlanScreen },
};

export const BirthControlReminderNavigator = () => (
  <PageStack pages={PAGES} screenOptions={withoutTitle} />
);

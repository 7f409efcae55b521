import { PageStack, type StackPages, withoutHeader } from '#/components/shared/stack/PageStack';
import { useAppSelector } from '#/store';
import { StudentAdsThankYouScreen, StudentAdsWebviewScreen } from './closingScreens';
import {
  StudentAdLandingSecondStep2Screen,
  StudentAdsLandingFirstScreen,
  StudentAdsLandingSecondScreen,
} from './offerScreens';

const FIRST: StackPages = {
  SCREEN_STUDENT_ADVERTISING_LANDING_FIRST: { component: StudentAdsLandingFirstScreen },
};
const SECOND: StackPages = {
  SCREEN_STUDENT_ADVERTISING_LANDING_SECOND: { component: StudentAdsLandingSecondScreen },
};
const LATER: StackPages = {
  SCREEN_STUDENT_ADVERTISING_LANDING_SECOND_STEP_TWO: {
    component: StudentAdLandingSecondStep2Screen,
  },
  SCREEN_STUDENT_ADVERTISING_WEBVIEW: { component: StudentAdsWebviewScreen },
  SCREEN_STUDENT_ADVERTISING_THANK_YOU: { component: StudentAdsThankYouScreen },
};

/** Opened by a link, or at launch on the landing that the user left unanswered. */
export function StudentAdvertisingNavigator() {
  const forced = useAppSelector(({ ui }) => ui.forceShowScreen);
  const landings = forced && forced in SECOND ? { ...SECOND, ...FIRST } : { ...FIRST, ...SECOND };
  return <PageStack pages={{ ...landings, ...LATER }} screenOptions={withoutHeader} />;
}

import {
  type GuestPagesProps,
  PageStack,
  type StackPages,
  withoutHeader,
} from '#/components/shared/stack/PageStack';
import { MyInboxScreen } from './chat/MyInboxScreen';
import { GetCareCategoryDetailScreen, GetCareCategoryScreen } from './getCare/CategoryScreens';
import { GetCareHomeScreen } from './getCare/GetCareHomeScreen';
import { GetCareServiceDetailsScreen } from './getCare/GetCareServiceDetailsScreen';
import { GetCareServicesScreen } from './getCare/GetCareServicesScreen';
import { NfwAppointmentsScreen } from './getCare/NfwAppointmentsScreen';
import { NFWHomeScreen } from './home/NFWHomeScreen';
import { NFWInsightCategoriesScreen } from './insights/NFWInsightCategoriesScreen';
import { NFWInsightHomeScreen } from './insights/NFWInsightHomeScreen';
import { NFWFeatureQuestionScreen } from './onboarding/NFWFeatureQuestionScreen';
import { NFWInfoSubmissionScreen } from './onboarding/NFWInfoSubmissionScreen';
import { NFWInterestQuestionScreen } from './onboarding/NFWInterestQuestionScreen';

export { NFWConversationScreen } from './chat/NFWConversationScreen';
export { MyBenefitScreen } from './home/MyBenefitScreen';
export { NFWCareTeamScreen } from './home/NFWCareTeamScreen';
export { NFWInsightDetailScreen } from './insights/NFWInsightDetailScreen';

const ONBOARDING: StackPages = {
  SCREEN_NFW_INFO_SUBMISSION: { component: NFWInfoSubmissionScreen },
  SCREEN_NFW_FEATURE_QUESTION: { component: NFWFeatureQuestionScreen },
  SCREEN_NFW_INTEREST_QUESTION: { component: NFWInterestQuestionScreen },
};

const HOME: StackPages = {
  SCREEN_NFW_HOME: { component: NFWHomeScreen },
  SCREEN_NFW_MY_INBOX: { component: MyInboxScreen },
};

const titled = { title: 'Get care' };

const GET_CARE: StackPages = {
  SCREEN_NFW_GET_CARE_HOME: { component: GetCareHomeScreen, options: withoutHeader },
  SCREEN_NFW_GET_CARE_CATEGORY: { component: GetCareCategoryScreen, options: titled },
  SCREEN_NFW_GET_CARE_CATEGORY_DETAIL: { component: GetCareCategoryDetailScreen, options: titled },
  SCREEN_NFW_GET_CARE_SERVICE_DETAILS: { component: GetCareServiceDetailsScreen, options: titled },
  SCREEN_NFW_APPOINTMENTS: { component: NfwAppointmentsScreen, options: withoutHeader },
  SCREEN_NFW_GET_CARE_SERVICES: { component: GetCareServicesScreen, options: withoutHeader },
};

const INSIGHTS: StackPages = {
  SCREEN_NFW_INSIGHTS_HOME: { component: NFWInsightHomeScreen },
  SCREEN_NFW_INSIGHT_CATEGORIES: { component: NFWInsightCategoriesScreen },
};

export const NFWQuestionnairesNavigator = ({ guestPages }: GuestPagesProps) => (
  <PageStack pages={{ ...ONBOARDING, ...guestPages }} screenOptions={withoutHeader} />
);
export const NFWHomeNavigator = () => <PageStack pages={HOME} screenOptions={withoutHeader} />;
export const GetCaresNavigator = () => <PageStack pages={GET_CARE} />;
export const NFWInsightNavigator = () => (
  <PageStack pages={INSIGHTS} screenOptions={withoutHeader} />
);

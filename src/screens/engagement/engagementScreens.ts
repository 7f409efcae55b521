export { AchievementsScreen } from './AchievementsScreen';
export { GreetingReviewScreen } from './GreetingReviewScreen';
export { ReferralScreen } from './referral/ReferralScreen';
export { StudentAdvertisingNavigator } from './student/StudentAdvertisingNavigator';

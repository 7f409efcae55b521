import { accountsFeature } from './accounts';
import { actionPlansFeature } from './actionPlans';
import { appSettingsFeature } from './appSettings';
import { checkInFeature } from './checkIn';
import { communityFeature } from './community';
import { doctorChatFeature } from './doctorChat';
import { employerFeature } from './employer';
import { engagementFeature } from './engagement';
import { helpFeature } from './help';
import type { Feature } from './http/feature';
import { insightsFeature } from './insights';
import { liveChatFeature } from './liveChat';
import { mediaFeature } from './media';
import { medicalFeature } from './medical';
import { notificationsFeature } from './notifications';
import { ordersFeature } from './orders';
import { paymentsFeature } from './payments';
import { pushFeature } from './push';
import { realtimeFeature } from './realtime';
import { shopFeature } from './shop';
import { socialSignInFeature } from './socialSignIn';
import { symptomsFeature } from './symptoms';
import { telehealthFeature } from './telehealth';
import { trackingFeature } from './tracking';
import { tutorialsFeature } from './tutorials';
import { uploadsFeature } from './uploads';
import { userFeature } from './user';

/** Seeds and hooks run in this order. */
export const FEATURES: readonly Feature[] = [
  accountsFeature,
  socialSignInFeature,
  realtimeFeature,
  pushFeature,
  appSettingsFeature,
  userFeature,
  uploadsFeature,
  mediaFeature,
  helpFeature,
  tutorialsFeature,
  // Health data
  trackingFeature,
  checkInFeature,
  symptomsFeature,
  insightsFeature,
  actionPlansFeature,
  // Care
  telehealthFeature,
  ordersFeature,
  shopFeature,
  medicalFeature,
  doctorChatFeature,
  liveChatFeature,
  notificationsFeature,
  paymentsFeature,
  employerFeature,
  // Other users
  engagementFeature,
  communityFeature,
];

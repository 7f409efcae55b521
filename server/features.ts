import { accountsFeature } from './accounts';
import { actionPlansFeature } from './actionPlans';
import { appSettingsFeature } from './appSettings';
import { communityFeature } from './community';
import { doctorChatFeature } from './doctorChat';
import type { Feature } from './http/feature';
import { ordersFeature } from './orders';
import { pushFeature } from './push';
import { realtimeFeature } from './realtime';
import { socialSignInFeature } from './socialSignIn';
import { symptomsFeature } from './symptoms';
import { trackingFeature } from './tracking';
import { userFeature } from './user';

/** Seeds and hooks run in this order. */
export const FEATURES: readonly Feature[] = [
  accountsFeature,
  socialSignInFeature,
  realtimeFeature,
  pushFeature,
  appSettingsFeature,
  userFeature,
  // Health data
  trackingFeature,
  symptomsFeature,
  actionPlansFeature,
  // Care
  ordersFeature,
  doctorChatFeature,
  // Other users
  communityFeature,
];

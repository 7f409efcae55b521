import type { Feature } from '../http/feature';
import {
  addReferralCode,
  forgetInvitation,
  invitationPages,
  referralRoutes,
  seedReferrals,
} from './referrals';
import { campaignRoutes, forgetStudent, studentPages } from './students';

export const engagementFeature: Feature = {
  routes: {
    main(api) {
      referralRoutes(api);
      campaignRoutes(api);
    },
  },
  seed: seedReferrals,
  async plugin(server) {
    server.register(invitationPages);
    server.register(studentPages);
  },
  onAccountCreated: addReferralCode,
  async onAccountDeleted(context, account) {
    await forgetInvitation(context, account);
    await forgetStudent(context, account);
  },
};

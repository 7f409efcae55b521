import type { Feature } from '../http/feature';
import { activityLogRoutes } from './routes/activityLogs';
import { cycleRoutes } from './routes/cycles';
import { journeyRoutes } from './routes/journey';
import { protectionStatusRoutes } from './routes/protectionStatus';
import { userAnswerRoutes } from './routes/userAnswers';
import { seedTracking } from './seeds';
import { userAnswerOf } from './userAnswer';

export const trackingFeature: Feature = {
  routes: {
    main(api) {
      userAnswerRoutes(api);
      protectionStatusRoutes(api);
      journeyRoutes(api);
      activityLogRoutes(api);
      cycleRoutes(api);
    },
  },
  seed: seedTracking,
  userFields: async (call, account) => ({ userAnswer: await userAnswerOf({ ...call, account }) }),
};

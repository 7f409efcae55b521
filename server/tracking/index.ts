import { findCheckIn } from '../checkIn/routes';
import type { Feature } from '../http/feature';
import { activityLogRoutes } from './routes/activityLogs';
import { cycleRoutes } from './routes/cycles';
import { journeyRoutes } from './routes/journey';
import { protectionStatusRoutes } from './routes/protectionStatus';
import { userAnswerRoutes } from './routes/userAnswers';
import { seedTracking } from './seeds';
import { loadTracking } from './tracking';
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
  async userFields(call, account) {
    const tracking = await loadTracking({ ...call, account });
    return {
      userAnswer: userAnswerOf(tracking),
      hasBCQuestionnaire: findCheckIn(tracking) !== undefined,
    };
  },
};

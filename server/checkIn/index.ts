import type { Feature } from '../http/feature';
import { checkInRoutes, findCheckIn } from './routes';

export const checkInFeature: Feature = {
  routes: { main: checkInRoutes },
  userFields: async (call, account) => ({
    hasBCQuestionnaire: (await findCheckIn({ ...call, account })) !== undefined,
  }),
};

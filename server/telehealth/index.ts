import type { Feature } from '../http/feature';
import { telehealthRoutes } from './routes';
import { seedTelehealth } from './seeds';

export const telehealthFeature: Feature = {
  routes: { main: telehealthRoutes },
  seed: seedTelehealth,
};

import type { Feature } from '../http/feature';
import { actionPlanRoutes } from './routes';
import { marketplacePage } from './shopNow';

export const actionPlansFeature: Feature = {
  routes: { main: actionPlanRoutes },
  plugin: marketplacePage,
};

import type { Feature } from '../http/feature';
import { actionPlanRoutes } from './routes';

export const actionPlansFeature: Feature = { routes: { main: actionPlanRoutes } };

import type { Feature } from '../http/feature';
import { insightRoutes } from './routes';

export const insightsFeature: Feature = { routes: { main: insightRoutes } };

import type { Feature } from '../http/feature';
import { checkInRoutes } from './routes';

export const checkInFeature: Feature = { routes: { main: checkInRoutes } };

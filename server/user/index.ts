import type { Feature } from '../http/feature';
import { userRoutes } from './routes';

export const userFeature: Feature = { routes: { main: userRoutes } };

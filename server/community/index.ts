import type { Feature } from '../http/feature';
import { communityRoutes } from './routes';

export const communityFeature: Feature = { routes: { community: communityRoutes } };

import type { Feature } from '../http/feature';
import { mediaRoutes } from './routes';

export const mediaFeature: Feature = { plugin: mediaRoutes };

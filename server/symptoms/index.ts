import type { Feature } from '../http/feature';
import { symptomRoutes } from './routes';
import { seedSymptoms } from './seeds';

export const symptomsFeature: Feature = { routes: { main: symptomRoutes }, seed: seedSymptoms };

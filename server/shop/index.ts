import type { Feature } from '../http/feature';
import { shopPages } from './pages';

export const shopFeature: Feature = { plugin: shopPages };

import type { Feature } from '../http/feature';
import { accountPages } from './pages';
import { authRoutes } from './routes';

export const accountsFeature: Feature = { routes: { main: authRoutes }, plugin: accountPages };

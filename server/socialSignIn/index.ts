import type { Feature } from '../http/feature';
import { socialSignInRoutes, standInProvider } from './routes';

export const socialSignInFeature: Feature = {
  routes: { main: socialSignInRoutes },
  plugin: standInProvider,
};

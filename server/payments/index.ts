import type { Feature } from '../http/feature';
import { serveWebCheckout } from './provider';
import { paymentRoutes } from './routes';

/** Buying doctor messages. */
export const paymentsFeature: Feature = {
  routes: { doctorChat: paymentRoutes },
  plugin: serveWebCheckout,
};

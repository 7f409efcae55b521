import type { Feature } from '../http/feature';
import { creditPaidOrders } from './orders';
import { serveWebCheckout } from './provider';
import { paymentRoutes } from './routes';

/** Buying doctor messages. */
export const paymentsFeature: Feature = {
  routes: { doctorChat: paymentRoutes },
  async plugin(server) {
    serveWebCheckout(server);
    // A shutdown cancels the credits that were waiting.
    await server.store.write(creditPaidOrders);
  },
};

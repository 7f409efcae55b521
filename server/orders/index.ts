import type { Feature } from '../http/feature';
import { orderRoutes } from './routes';
import { seedOrders } from './seeds';

export const ordersFeature: Feature = { routes: { main: orderRoutes }, seed: seedOrders };

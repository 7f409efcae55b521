import type { Feature } from '../http/feature';
import { doctorChatRoutes } from './routes';

export const doctorChatFeature: Feature = { routes: { doctorChat: doctorChatRoutes } };

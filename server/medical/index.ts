import type { Feature } from '../http/feature';
import { bookingRoutes } from './bookingRoutes';
import { idPhotosOf, questionnaireRoutes } from './questionnaireRoutes';

export const medicalFeature: Feature = {
  routes: { questionnaire: questionnaireRoutes, appointment: bookingRoutes },
  uploadsInUse: idPhotosOf,
};

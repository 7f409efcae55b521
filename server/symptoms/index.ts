import type { Feature } from '../http/feature';
import { itemRoutes } from './itemRoutes';
import { medicationRoutes } from './medicationRoutes';
import { symptomRoutes } from './routes';
import { seedSymptoms } from './seeds';

export const symptomsFeature: Feature = {
  routes: {
    main(api) {
      itemRoutes(api);
      symptomRoutes(api);
      medicationRoutes(api);
    },
  },
  seed: seedSymptoms,
};

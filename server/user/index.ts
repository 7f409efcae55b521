import type { Feature } from '../http/feature';
import { uploadUrl } from '../uploads/uploads';
import { accountRoutes } from './accountRoutes';
import { countryCheckControl } from './countryCheck';
import { userRoutes } from './routes';

export const userFeature: Feature = {
  routes: {
    main(api) {
      userRoutes(api);
      accountRoutes(api);
    },
  },
  deskControls: [countryCheckControl],
  userFields: ({ origin }, { profile: { photoIDImage } }) => ({
    photoIDUrl: photoIDImage ? uploadUrl(origin, photoIDImage) : null,
  }),
};

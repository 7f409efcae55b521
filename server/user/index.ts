import type { Feature } from '../http/feature';
import { uploadUrl } from '../uploads/uploads';
import { accountRoutes } from './accountRoutes';
import { userRoutes } from './routes';

export const userFeature: Feature = {
  routes: {
    main(api) {
      userRoutes(api);
      accountRoutes(api);
    },
  },
  userFields: ({ origin }, { profile: { photoIDImage } }) => ({
    photoIDUrl: photoIDImage ? uploadUrl(origin, photoIDImage) : null,
  }),
};

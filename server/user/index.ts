import { findAccount } from '../accounts/accounts';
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
  async uploadsInUse({ db }, accountId) {
    const photo = (await findAccount(db, accountId))?.profile.photoIDImage;
    return photo ? [photo] : [];
  },
  deskControls: [countryCheckControl],
  userFields: ({ origin }, { profile: { photoIDImage } }) => ({
    photoIDUrl: photoIDImage ? uploadUrl(origin, photoIDImage) : null,
  }),
};

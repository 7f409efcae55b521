import type { Feature } from '../http/feature';
import { addUploadRoute } from '../uploads/uploads';
import { forgetMember } from './forgetMember';
import { IMAGE_PURPOSES, postedImagesOf } from './images';
import { isAwareOfNews } from './notifications';
import { commentRoutes } from './routes/commentRoutes';
import { groupRoutes } from './routes/groupRoutes';
import { memberRoutes } from './routes/memberRoutes';
import { moderationRoutes } from './routes/moderationRoutes';
import { notificationRoutes } from './routes/notificationRoutes';
import { productRoutes } from './routes/productRoutes';
import { topicRoutes } from './routes/topicRoutes';
import { seedCommunity } from './seeds/seedCommunity';

export const communityFeature: Feature = {
  routes: {
    community(api) {
      memberRoutes(api);
      groupRoutes(api);
      topicRoutes(api);
      commentRoutes(api);
      moderationRoutes(api);
      notificationRoutes(api);
      productRoutes(api);
      addUploadRoute(api, '/uploads/images', 'type', IMAGE_PURPOSES);
    },
  },
  seed: seedCommunity,
  userFields: async ({ db }, account) => ({
    didAwareCommunityNotification: await isAwareOfNews({ db, account }),
  }),
  uploadsInUse: postedImagesOf,
  onAccountDeleted: forgetMember,
};

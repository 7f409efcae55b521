import { COMMUNITY_NOTIFICATIONS_HISTORY, NOTIFICATION_HISTORY } from '#/constants/notifications';
import { DID_AWARE_COMMUNITY_NOTIFICATION, DID_AWARE_NOTIFICATION } from '#/constants/storageKeys';
import {
  setDidAwareCommunityNotification,
  setDidAwareNotification,
} from '#/store/entities/users/auth';
import { getLinkParam } from '#/utils/links';

const FLAGS = [
  { category: NOTIFICATION_HISTORY, key: DID_AWARE_NOTIFICATION, set: setDidAwareNotification },
  {
    category: COMMUNITY_NOTIFICATIONS_HISTORY,
    key: DID_AWARE_COMMUNITY_NOTIFICATION,
    set: setDidAwareCommunityNotification,
  },
] as const;

/** The storage key and action of the notification centre that a push's link announces news in. */
export const findAwareFlag = (link: string) =>
  FLAGS.find(({ category }) => category === getLinkParam(link, 'selectedCategory'));

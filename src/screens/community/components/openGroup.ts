import { trackEvent } from '#/platform/analytics';
import { navigate } from '#/routing/navigate';
import type { CommunityGroup } from '#/store/entities/community/types';

export function openGroup({ id, name }: CommunityGroup) {
  navigate('SCREEN_GROUP_DETAIL', { groupId: id });
  trackEvent('view_group_detail', { groupId: String(id), groupName: name });
}

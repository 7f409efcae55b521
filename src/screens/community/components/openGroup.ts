import { trackEvent } from '#/platform/analytics';
import type { CommunityGroup } from '#/records/community';
import { navigate } from '#/routing/navigate';

export function openGroup({ id, name }: CommunityGroup) {
  navigate('SCREEN_GROUP_DETAIL', { groupId: id });
  trackEvent('view_group_detail', { groupId: String(id), groupName: name });
}

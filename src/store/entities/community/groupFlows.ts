import { trackJoinGroup } from '#/platform/analytics';
import type { CommunityGroup } from '#/records/community';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { requestOK } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';
import { markFeedsStale } from './feeds';
import {
  fetchExploreGroups,
  fetchMyGroups,
  groupApi,
  joinGroup,
  leaveGroup,
  selectCommunityGroups,
  setHeaderSearchBarGroupValue,
} from './groups';

export const joinMultipleGroup = groupApi.post<{ data: { groupIds: number[] } }>(
  `${COMMUNITY_ENDPOINTS.MY_GROUPS}/join`,
  'joinMultipleGroup',
  { requestConfig: { isIdempotent: true } },
);

const joinGroupMisc = groupApi.misc<{ id: number }, void>(
  'joinGroupMisc',
  async ({ args, dispatch, fail }) => {
    const result = await dispatch(joinGroup(args));
    markFeedsStale();
    if (!requestOK(result, joinGroup)) fail();
    trackJoinGroup({ group_id: String(args.id) });
  },
);

const leaveGroupMisc = groupApi.misc<{ id: number }, void>(
  'leaveGroupMisc',
  async ({ args, dispatch, fail }) => {
    const result = await dispatch(leaveGroup(args));
    markFeedsStale();
    if (!requestOK(result, leaveGroup)) fail();
  },
);

export const toggleMembership = ({ id, isJoined }: CommunityGroup) =>
  (isJoined ? leaveGroupMisc : joinGroupMisc)({ id });

/** The feeds' carousels show the same lists, so they are fetched again without the search. */
export const clearGroupSearch = (): AppThunk => (dispatch, getState) => {
  if (!selectCommunityGroups(getState()).search) return;
  dispatch(setHeaderSearchBarGroupValue(''));
  dispatch(fetchMyGroups({ source: 'MY_GROUPS', page: 1 }));
  dispatch(fetchExploreGroups({ source: 'EXPLORE_GROUPS', page: 1 }));
};

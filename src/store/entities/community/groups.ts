import type { PayloadAction } from '@reduxjs/toolkit';
import type { CommunityGroup, GroupSort } from '#/records/community';
import { createFamily, type FamilyState } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources, removeIdsFromSources } from '#/store/sources';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

const { MY_GROUPS } = COMMUNITY_ENDPOINTS;

const SOURCES = ['MY_GROUPS', 'ALL_GROUPS', 'EXPLORE_GROUPS', 'TUTORIAL', 'PICKER'] as const;

export type GroupListArgs = PageArgs & {
  source: (typeof SOURCES)[number];
  limit?: number;
  q?: string;
  orderBy?: GroupSort;
};

const communityGroupSchema = createSchema<CommunityGroup>('communityGroups');
export const groupApi = new ThunkApi('communityGroup', communityGroupSchema);

export const fetchMyGroups = groupApi.fetch<GroupListArgs>(MY_GROUPS, 'myGroups');
export const fetchExploreGroups = groupApi.fetch<GroupListArgs>(
  `${MY_GROUPS}/explore`,
  'exploreGroups',
);
export const fetchAllGroups = groupApi.fetch<GroupListArgs>(`${MY_GROUPS}/all`, 'allGroups');
export const fetchGroup = groupApi.fetchOne<{ id: number }>(`${MY_GROUPS}/:id`, 'fetchGroup');
export const joinGroup = groupApi.put<{ id: number }>(`${MY_GROUPS}/:id`, 'joinGroup');
export const leaveGroup = groupApi.delete<{ id: number }>(`${MY_GROUPS}/:id`, 'leaveGroup');

function setJoined(state: FamilyState<CommunityGroup>, id: number, isJoined: boolean) {
  addIdsToSources(state, id, isJoined ? 'MY_GROUPS' : 'EXPLORE_GROUPS');
  removeIdsFromSources(state, id, isJoined ? 'EXPLORE_GROUPS' : 'MY_GROUPS');
  const group = state.entities[id];
  if (group) group.isJoined = isJoined;
}

const extraState: { search: string; communityGroupsSortBy: GroupSort } = {
  search: '',
  communityGroupsSortBy: 'popular',
};

const groups = createFamily({
  key: 'communityGroups',
  schema: communityGroupSchema,
  sources: SOURCES,
  storedFrom: [fetchMyGroups, fetchExploreGroups, fetchAllGroups, fetchGroup],
  extraState,
  reducers: {
    setHeaderSearchBarGroupValue(state, { payload }: PayloadAction<string>) {
      state.search = payload;
    },
    setCommunityGroupsSortBy(state, { payload }: PayloadAction<GroupSort>) {
      state.communityGroupsSortBy = payload;
    },
  },
  extraReducers(builder) {
    builder
      .addCase(joinGroup.fulfilled, (state, { meta }) => setJoined(state, meta.arg.id, true))
      .addCase(leaveGroup.fulfilled, (state, { meta }) => setJoined(state, meta.arg.id, false));
  },
});

export const { setHeaderSearchBarGroupValue, setCommunityGroupsSortBy } = groups.actions;
export const {
  selectState: selectCommunityGroups,
  selectById: selectCommunityGroupById,
  lists: groupLists,
} = groups;

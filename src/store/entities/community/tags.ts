import type { PayloadAction } from '@reduxjs/toolkit';
import type { CommunityUser } from '#/records/community';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { deleteSuccess } from '#/store/sources';
import { ThunkApi } from '#/store/ThunkApi';

const { COMMUNITY_USERS, COMMUNITY_NOTIFY_ME, TOPICS } = COMMUNITY_ENDPOINTS;

const communityTagSchema = createSchema<CommunityUser>('communityTags');
const tagApi = new ThunkApi('communityTag', communityTagSchema);

export const fetchCommunityDoctorOnTopic = tagApi.fetch(COMMUNITY_USERS, 'communityDoctorTags', {
  fixedParams: { source: 'DOCTORS', roleName: 'Doctor' },
});
export const fetchAllUsers = tagApi.fetch(COMMUNITY_USERS, 'communityAllUserTags', {
  fixedParams: { source: 'ALL_USER' },
});
export const fetchCommunityUserCommentOnTopic = tagApi.fetch<{ id: number }>(
  `${TOPICS}/:id/user-commented`,
  'communityUserCommentOnTopic',
  { fixedParams: { source: 'MENTION' } },
);
export const communityTagNotifyMe = tagApi.post<{
  data: { email: string; country: string; productKey: string };
}>(COMMUNITY_NOTIFY_ME, 'communityTag');

/** The members and doctors that a text can mention. */
const tags = createFamily({
  key: 'communityTags',
  schema: communityTagSchema,
  sources: ['DOCTORS', 'MENTION', 'ALL_USER'],
  storedFrom: [fetchCommunityDoctorOnTopic, fetchAllUsers, fetchCommunityUserCommentOnTopic],
  reducers: {
    unlistUser(state, { payload: id }: PayloadAction<number>) {
      deleteSuccess(state, id);
    },
  },
});

export const { unlistUser } = tags.actions;
export const selectCommunityTagById = tags.selectById;
export const { MENTION: getCommunityUserOnTopic, DOCTORS: getCommunityDoctorOnTopic } = tags.lists;

/** The members that Home has fetched. No screen shows them yet. */
export const getCommunityAllUsers = tags.lists.ALL_USER;

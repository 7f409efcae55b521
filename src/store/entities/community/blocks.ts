import { trackEvent } from '#/platform/analytics';
import {
  type BlockedUserRecord,
  type CommunityPost,
  type Topic,
  type UserFeedbackData,
  UserFeedbackType,
} from '#/records/community';
import { inBackground } from '#/store/background';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { fetchUserCommunityInfo } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import { deleteSuccess, upsertManyMutably } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type AppThunk, ThunkApi } from '#/store/ThunkApi';
import { unlistPostsOf } from './comments';
import { markFeedsStale } from './feeds';
import { unlistUser } from './tags';
import { selectTopics, unlistTopics } from './topics';

const FEEDBACKS = `${COMMUNITY_ENDPOINTS.COMMUNITY_USERS}/feedbacks`;

const schema = createSchema<BlockedUserRecord>('communityBlocks', {
  // Another server may have nothing left of a member who has deleted her account.
  getAccessors: ({ blockUser }) => ({ blockUser: { ...blockUser } }),
});
const api = new ThunkApi('communityBlock', schema);

const userFeedback = api.post<{ data: UserFeedbackData }>(FEEDBACKS, 'userFeedback', {
  requestConfig: { isIdempotent: true },
});
const unblockUser = api.post<{
  data: { userId: number; type: typeof UserFeedbackType.Block; id: number };
}>(`${FEEDBACKS}/undo`, 'unblockUser');
export const fetchBlockUsers = api.fetch(`${FEEDBACKS}/block-users`, 'blockUser', {
  fixedParams: { source: 'BLOCK_USERS', limit: 500 },
});

/** A table of its own: the id of a block can equal the id of a topic. */
const blocks = createFamily({
  key: 'communityBlocks',
  schema,
  sources: ['BLOCK_USERS'],
  storedFrom: [fetchBlockUsers],
  merge: upsertManyMutably,
  extraReducers(builder) {
    builder.addCase(unblockUser.fulfilled, (state, { meta }) => {
      deleteSuccess(state, meta.arg.data.id);
    });
  },
});

export const { BLOCK_USERS: getBlockUsers } = blocks.lists;

/** Resolves with whether the server accepted the change. */
type Change = AppThunk<Promise<boolean>>;

const getTopicIdsOf = (state: RootState, userId: number) =>
  Object.values(selectTopics(state).entities)
    .filter((topic) => topic.userId === userId)
    .map(({ id }) => id);

export const hideTopic =
  ({ id, groupId }: Topic): Change =>
  async (dispatch) => {
    const data = { type: UserFeedbackType.Topic, groupId, topicId: id };
    if (!requestOK(await dispatch(userFeedback({ data })), userFeedback)) return false;
    dispatch(unlistTopics([id]));
    trackEvent('click_community_hideThisTopic');
    return true;
  };

/** Blocks an author, and removes her and all that she wrote from every list. */
export const blockAuthor =
  (item: Topic | CommunityPost): Change =>
  async (dispatch, getState) => {
    const { userId } = item;
    const removeTopicIds = getTopicIdsOf(getState(), userId);
    const origin =
      'topicId' in item
        ? { topicDetailId: item.topicId, commentTopicId: item.id }
        : { removeTopicIds, groupTopicId: item.groupId };
    const data = { userId, type: UserFeedbackType.Block, ...origin };
    if (!requestOK(await dispatch(userFeedback({ data })), userFeedback)) return false;
    dispatch(unlistTopics(removeTopicIds));
    dispatch(unlistPostsOf(userId));
    dispatch(unlistUser(userId));
    // Her notifications may have nothing new left.
    inBackground(() => dispatch(fetchUserCommunityInfo()));
    if ('groupId' in item) trackEvent('click_community_blockThisUser');
    return true;
  };

export const unblock =
  ({ id, blockUser }: BlockedUserRecord): Change =>
  async (dispatch) => {
    const data = { userId: blockUser.id, type: UserFeedbackType.Block, id };
    if (!requestOK(await dispatch(unblockUser({ data })), unblockUser)) return false;
    markFeedsStale();
    trackEvent('click_community_unblock');
    return true;
  };

import { trackEvent } from '#/platform/analytics';
import type { CommunityPost, EditedVersion } from '#/records/community';
import { isLoading } from '#/store/isLoading';
import { requestFailed, requestOK } from '#/store/results';
import { toList } from '#/store/sources';
import type { AppThunk, OfDraft } from '#/store/ThunkApi';
import {
  addPost,
  deletePost,
  editPost,
  likePost,
  postApi,
  selectCommunityPosts,
  unlikePost,
  unlistPost,
} from './comments';
import { getImageChanges, type ImageInput } from './imageChanges';
import { isEditedElsewhere } from './isEditedElsewhere';
import { changeCommentCount } from './topics';

type CommentInput = { data: { content: string } & ImageInput };

export const addPostMics = postApi.misc<{ topicId: number } & OfDraft & CommentInput, void>(
  'addPostMics',
  async (tools) => {
    const { args, dispatch, getState, fail } = tools;
    const { topicId, draftId } = args;
    const images = await getImageChanges('community_comment', tools);
    const data = { content: args.data.content, ...images };
    const { entities: counted } = selectCommunityPosts(getState());
    const result = await dispatch(addPost({ topicId, draftId, data }));
    if (!requestOK(result, addPost)) return fail();
    // It may correct one that had arrived without a response.
    const isNew = toList(result.payload.normalized.result).every((id) => !counted[id]);
    if (isNew) dispatch(changeCommentCount({ topicId, by: 1 }));
    trackEvent('submit_comment');
  },
);

type EditInput = OfDraft & { id: number; data: CommentInput['data'] & EditedVersion };

/** Resolves with false if the comment has been changed since she opened it. */
export const editPostMics = postApi.misc<EditInput, boolean>('editPostMics', async (tools) => {
  const { args, dispatch, fail } = tools;
  const { id, draftId } = args;
  const { content, editedAt } = args.data;
  const data = { content, editedAt, ...(await getImageChanges('community_comment', tools)) };
  const result = await dispatch(editPost({ id, draftId, data }));
  return requestOK(result, editPost) || (isEditedElsewhere(result.payload) ? false : fail());
});

export const deleteComment =
  ({ id, topicId }: CommunityPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await dispatch(deletePost({ id }));
    if (requestOK(result, deletePost)) dispatch(changeCommentCount({ topicId, by: -1 }));
  };

/** Does nothing while another comment's like or unlike is in flight. */
export const togglePostLike =
  ({ id, topicId, isLiked }: CommunityPost): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isLoading(getState(), likePost, unlikePost)) return;
    const result = await dispatch(isLiked ? unlikePost({ id }) : likePost({ id }));
    if (requestOK(result, likePost)) trackEvent('like_comment');
    if (!requestFailed(result, likePost) && !requestFailed(result, unlikePost)) return;
    if (result.payload?.errStatusCode !== 404) return;
    // Its author has deleted it.
    dispatch(unlistPost(id));
    dispatch(changeCommentCount({ topicId, by: -1 }));
  };

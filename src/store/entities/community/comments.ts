import type { PayloadAction } from '@reduxjs/toolkit';
import type { CommunityPost, EditedVersion, ImageChanges, TopicSort } from '#/records/community';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { getCurrentUser } from '#/store/entities/users/auth';
import { createSchema } from '#/store/schema';
import { addIdsToSources, deleteSuccess, mergeAndComplete, toList } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type OfDraft, type PageArgs, ThunkApi } from '#/store/ThunkApi';
import { completeAuthored } from './completeAuthored';
import { setLiked } from './likes';

const { TOPICS, COMMUNITY_POSTS } = COMMUNITY_ENDPOINTS;
const TOPIC_COMMENTS = `${TOPICS}/:topicId/comments`;
const COMMENT = `${COMMUNITY_POSTS}/:id`;

/** Each topic has its own list, so a late response cannot show under another topic. */
export const commentSource = (topicId: number) => `TOPIC_POSTS_${topicId}`;

type ListArgs = PageArgs & { source: string; topicId: number; orderBy: TopicSort };
type CommentBody = { data: { content: string } & ImageChanges & EditedVersion };

const communityPostSchema = createSchema<CommunityPost>('communityPosts');
export const postApi = new ThunkApi('communityPost', communityPostSchema);

export const fetchTopicPosts = postApi.fetch<ListArgs>(TOPIC_COMMENTS, 'fetchTopicPosts');
export const addPost = postApi.post<{ topicId: number } & OfDraft & CommentBody>(
  TOPIC_COMMENTS,
  'addPost',
);
export const editPost = postApi.put<{ id: number } & OfDraft & CommentBody>(COMMENT);
export const deletePost = postApi.delete<{ id: number }>(COMMENT, 'deletePost');
export const likePost = postApi.post<{ id: number }>(`${COMMENT}/likes`, 'likePost');
export const unlikePost = postApi.delete<{ id: number }>(`${COMMENT}/likes`, 'unlikePost');

const extraState: { communityPostsSortBy: TopicSort } = { communityPostsSortBy: 'latest' };

const comments = createFamily({
  key: 'communityPosts',
  schema: communityPostSchema,
  storedFrom: [fetchTopicPosts, addPost, editPost],
  removedBy: [deletePost],
  merge: mergeAndComplete(completeAuthored),
  extraState,
  reducers: {
    setCommunityPostsSortBy(state, { payload }: PayloadAction<TopicSort>) {
      state.communityPostsSortBy = payload;
    },
    unlistPost(state, { payload: id }: PayloadAction<number>) {
      deleteSuccess(state, id);
    },
    unlistPostsOf(state, { payload: userId }: PayloadAction<number>) {
      for (const post of Object.values(state.entities)) {
        if (post.userId === userId) deleteSuccess(state, post.id);
      }
    },
  },
  extraReducers(builder) {
    builder
      .addCase(addPost.fulfilled, (state, { payload, meta }) => {
        addIdsToSources(state, toList(payload.normalized.result), commentSource(meta.arg.topicId));
      })
      .addCase(likePost.fulfilled, (state, { meta }) => {
        setLiked(state.entities[meta.arg.id], true);
      })
      .addCase(unlikePost.fulfilled, (state, { meta }) => {
        setLiked(state.entities[meta.arg.id], false);
      });
  },
});

export const { setCommunityPostsSortBy, unlistPost, unlistPostsOf } = comments.actions;
export const { selectState: selectCommunityPosts, selectById: selectCommunityPostById } = comments;

/** The id of her latest comment with this text on the topic, or 0. */
export const findOwnPost = (state: RootState, topicId: number, content: string) =>
  Object.values(selectCommunityPosts(state).entities)
    .filter(
      (post) =>
        post.topicId === topicId &&
        post.userId === Number(getCurrentUser(state).id) &&
        post.content === content.trim(),
    )
    .reduce((latest, { id }) => Math.max(latest, id), 0);

import type { PayloadAction } from '@reduxjs/toolkit';
import type { EditedVersion, ImageChanges, Topic, TopicSort } from '#/records/community';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { addIdsToSources, mergeAndComplete, removeIdsFromSources, toList } from '#/store/sources';
import type { RootState } from '#/store/state';
import { type OfDraft, type PageArgs, ThunkApi } from '#/store/ThunkApi';
import { fetchTopicPosts } from './comments';
import { completeAuthored } from './completeAuthored';
import { setLiked } from './likes';

const { TOPICS, MY_GROUPS } = COMMUNITY_ENDPOINTS;

export type TopicSource = 'HOME' | 'EXPLORE' | 'SIMILAR' | `BY_GROUPID_${number}`;

export const groupSource = (groupId: number): TopicSource => `BY_GROUPID_${groupId}`;

export type FeedArgs = PageArgs & {
  source: TopicSource;
  q?: string;
  orderBy?: TopicSort;
  commentedByDoctor?: true;
  groupId?: number;
};
export type TopicText = Pick<Topic, 'title' | 'description'>;
type TopicBody = { data: TopicText & ImageChanges & EditedVersion };

const topicSchema = createSchema<Topic>('topics');
export const topicApi = new ThunkApi('topic', topicSchema);

export const fetchTopicsHome = topicApi.fetch<FeedArgs>(`${TOPICS}/home`, 'home');
export const fetchTopicsExplore = topicApi.fetch<FeedArgs>(`${TOPICS}/explore`, 'explore');
export const fetchSuggestionTopics = topicApi.fetch<FeedArgs>(
  `${TOPICS}/suggestions`,
  'suggestions',
);
export const fetchTopicsByGroupId = topicApi.fetch<FeedArgs>(
  `${MY_GROUPS}/:groupId/topics`,
  'fetchTopicsByGroupId',
);
export const fetchTopicById = topicApi.fetch<{ id: number }>(`${TOPICS}/:id`, 'fetchTopicsById');
export const addTopic = topicApi.post<{ groupId: number } & OfDraft & TopicBody>(
  `${MY_GROUPS}/:groupId/topics`,
);
export const editTopic = topicApi.put<{ id: number } & OfDraft & TopicBody>(`${TOPICS}/:id`);
export const likeTopic = topicApi.post<{ id: number }>(`${TOPICS}/:id/likes`, 'likeTopic');
export const unLikeTopic = topicApi.delete<{ id: number }>(`${TOPICS}/:id/likes`, 'unLikeTopic');

/** Home and the group pages share the first filter; Explore has its own. */
export type TopicFilters = { hasDoctorComments?: true; hasDoctorCommentsExplore?: true };

const extraState: { search: string; topicFilters: TopicFilters; topicSortBy: TopicSort } = {
  search: '',
  topicFilters: {},
  topicSortBy: 'latest',
};

const topics = createFamily({
  key: 'topics',
  schema: topicSchema,
  sources: ['HOME', 'EXPLORE', 'SIMILAR'],
  storedFrom: [
    fetchTopicsHome,
    fetchTopicsExplore,
    fetchSuggestionTopics,
    fetchTopicsByGroupId,
    fetchTopicById,
    addTopic,
    editTopic,
  ],
  merge: mergeAndComplete((topic) => ({
    ...completeAuthored(topic),
    group: topic.group ?? { name: '', icon: '' },
  })),
  extraState,
  reducers: {
    setHeaderSearchBarValue(state, { payload }: PayloadAction<string>) {
      state.search = payload;
    },
    setTopicFilters(state, { payload }: PayloadAction<TopicFilters>) {
      Object.assign(state.topicFilters, payload);
    },
    setTopicSortBy(state, { payload }: PayloadAction<TopicSort>) {
      state.topicSortBy = payload;
    },
    changeCommentCount(state, { payload }: PayloadAction<{ topicId: number; by: 1 | -1 }>) {
      const topic = state.entities[payload.topicId];
      if (topic) topic.statistic.commentCount += payload.by;
    },
    unlistTopics(state, { payload }: PayloadAction<number[]>) {
      removeIdsFromSources(state, payload, Object.keys(state.sources));
    },
  },
  extraReducers(builder) {
    builder
      .addCase(addTopic.fulfilled, (state, { payload, meta }) => {
        const ids = toList(payload.normalized.result);
        addIdsToSources(state, ids, 'HOME', true);
        addIdsToSources(state, ids, groupSource(meta.arg.groupId));
      })
      // Others add and delete comments while she reads them.
      .addCase(fetchTopicPosts.fulfilled, (state, { payload, meta }) => {
        const topic = state.entities[meta.arg.topicId];
        if (topic && payload.source && payload.paginator) {
          topic.statistic.commentCount = payload.paginator.totalItems;
        }
      })
      .addCase(likeTopic.fulfilled, (state, { meta }) => {
        setLiked(state.entities[meta.arg.id], true);
      })
      .addCase(unLikeTopic.fulfilled, (state, { meta }) => {
        setLiked(state.entities[meta.arg.id], false);
      });
  },
});

export const {
  setHeaderSearchBarValue,
  setTopicFilters,
  setTopicSortBy,
  changeCommentCount,
  unlistTopics,
} = topics.actions;
export const { selectState: selectTopics, selectById: selectTopicById } = topics;
export const { SIMILAR: getTopicsSimilar } = topics.lists;

/** The ids and paginator of a list. Rows read their own records, so a like re-renders one row. */
export const selectTopicSource = (state: RootState, source: TopicSource) =>
  selectTopics(state).sources[source];

import { refreshRegistry } from '#/store/refreshRegistry';
import type { RootState } from '#/store/state';
import { fetchMyGroups } from './groups';
import {
  type FeedArgs,
  fetchTopicsExplore,
  fetchTopicsHome,
  selectTopics,
  topicApi,
} from './topics';

export const FEEDS = {
  HOME: { request: fetchTopicsHome, filter: 'hasDoctorComments', tab: 'COMMUNITY_MAIN_TAB' },
  EXPLORE: {
    request: fetchTopicsExplore,
    filter: 'hasDoctorCommentsExplore',
    tab: 'COMMUNITY_EXPLORE_TAB',
  },
} as const;
export type Feed = keyof typeof FEEDS;

/** The search, sort and filter that a feed's controls show. */
export function getFeedQuery(state: RootState, source: Feed): FeedArgs {
  const { search, topicSortBy, topicFilters } = selectTopics(state);
  const commentedByDoctor = topicFilters[FEEDS[source].filter];
  return { source, q: search, orderBy: topicSortBy, commentedByDoctor };
}

/** Home and Explore refetch when they next gain focus. */
export function markFeedsStale() {
  for (const { tab } of Object.values(FEEDS)) refreshRegistry.watch(tab);
}

const fetchFirstPage = (state: RootState, feed: Feed) =>
  FEEDS[feed].request({ ...getFeedQuery(state, feed), page: 1 });

export const refreshTopicsMics = topicApi.misc(
  'refreshTopicsMics',
  async ({ dispatch, getState }) => {
    await dispatch(fetchFirstPage(getState(), 'HOME'));
    await dispatch(fetchFirstPage(getState(), 'EXPLORE'));
  },
);

export const refreshCommunityMainPageMics = topicApi.misc(
  'refreshCommunityMainPageMics',
  async ({ dispatch, getState }) => {
    await dispatch(fetchFirstPage(getState(), 'HOME'));
    await dispatch(fetchMyGroups({ source: 'MY_GROUPS', page: 1 }));
  },
);

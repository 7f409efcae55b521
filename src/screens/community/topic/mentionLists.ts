import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchAllGroups } from '#/store/entities/community/groups';
import {
  fetchCommunityProducts,
  fetchCommunityProductsForListComment,
} from '#/store/entities/community/products';
import {
  fetchCommunityDoctorOnTopic,
  fetchCommunityUserCommentOnTopic,
} from '#/store/entities/community/tags';
import { getCurrentUser } from '#/store/entities/users/auth';
import type { AppThunk } from '#/store/ThunkApi';
import type { MentionKind } from './draft';

type MentionList = {
  request: { typePrefix: string };
  fetch: (scope: { topicId: number; countryCode?: string }) => AppThunk<Promise<unknown>>;
};

export const MENTION_LISTS: Record<MentionKind, MentionList> = {
  Mention: {
    request: fetchCommunityUserCommentOnTopic,
    fetch: ({ topicId }) => fetchCommunityUserCommentOnTopic({ id: topicId }),
  },
  Product: {
    request: fetchCommunityProducts,
    fetch: ({ countryCode }) => fetchCommunityProducts({ countryCode }),
  },
  Doctor: { request: fetchCommunityDoctorOnTopic, fetch: () => fetchCommunityDoctorOnTopic() },
  Group: { request: fetchAllGroups, fetch: () => fetchAllGroups({ source: 'ALL_GROUPS' }) },
};

/** Fetches what the comments mention and what the composer offers. */
export function useMentionLists(topicId: number, isFocused: boolean) {
  const dispatch = useAppDispatch();
  const countryCode = useAppSelector((state) => getCurrentUser(state).country);

  // One list serves all open topics, so it is fetched again on return.
  useEffect(() => {
    if (isFocused) dispatch(MENTION_LISTS.Mention.fetch({ topicId }));
  }, [dispatch, topicId, isFocused]);
  useEffect(() => {
    for (const kind of ['Doctor', 'Group', 'Product'] as const) {
      dispatch(MENTION_LISTS[kind].fetch({ topicId, countryCode }));
    }
    dispatch(fetchCommunityProductsForListComment());
  }, [dispatch, topicId, countryCode]);
}

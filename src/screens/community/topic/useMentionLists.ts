import { type Fetch, useFetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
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
import type { MentionKind } from './draft';

/** Fetches what the comments mention and what the composer offers. */
export function useMentionLists(
  topicId: number,
  isFocused: boolean,
  commentCount: number,
): Record<MentionKind, Fetch> {
  const countryCode = useAppSelector((state) => getCurrentUser(state).country);
  useFetch(fetchCommunityProductsForListComment, {});

  return {
    // One list serves all open topics, so it is fetched again on return, and for a new count.
    Mention: useFetch(fetchCommunityUserCommentOnTopic, isFocused && { id: topicId }, commentCount),
    Doctor: useFetch(fetchCommunityDoctorOnTopic, {}),
    Group: useFetch(fetchAllGroups, { source: 'ALL_GROUPS' } as const),
    Product: useFetch(fetchCommunityProducts, { countryCode }),
  };
}

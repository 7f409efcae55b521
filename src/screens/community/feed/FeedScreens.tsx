import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect } from 'react';
import { Page } from '#/components/elements/layout/Page';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { COMMUNITY_LANGUAGE_TUTORIAL_TYPE, COMMUNITY_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useFetch } from '#/hooks/useFetch';
import { useRequestState } from '#/hooks/useRequestState';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { afterPaint } from '#/platform/scheduling';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchAllGroups, groupLists } from '#/store/entities/community/groups';
import { fetchCommunityLanguage } from '#/store/entities/community/languages';
import { fetchCommunityProductsForListComment } from '#/store/entities/community/products';
import { fetchAllUsers, fetchCommunityDoctorOnTopic } from '#/store/entities/community/tags';
import { selectTopicSource } from '#/store/entities/community/topics';
import { getCurrentUser } from '#/store/entities/users/auth';
import { fetchUserCommunityInfo, getHasCommunityInfo } from '#/store/entities/users/users';
import { CommunityTutorial } from '../tutorials/CommunityTutorial';
import { CommunityFeed } from './CommunityFeed';
import { LanguageFilterModal } from './LanguageFilterModal';

/** The feeds stay closed, and request nothing, until her community profile has arrived. */
function FeedGate({ children }: PropsWithChildren) {
  const dispatch = useAppDispatch();
  const hasCommunityInfo = useAppSelector(getHasCommunityInfo);
  const { loading: isLoading = false } = useRequestState(fetchUserCommunityInfo);
  const retry = () => dispatch(fetchUserCommunityInfo());

  if (hasCommunityInfo) return children;
  return (
    <Page>
      <FetchStatus
        fetch={{ isLoading, hasFailed: !isLoading, retry }}
        failedText="No service available, please try again later."
      />
    </Page>
  );
}

function Home() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { turtorials } = useAppSelector(getCurrentUser);
  const hasTopics = useAppSelector((state) =>
    (['HOME', 'EXPLORE'] as const).some(
      (feed) => selectTopicSource(state, feed)?.lastRequestAt !== undefined,
    ),
  );
  const isTutorialDue = turtorials[COMMUNITY_TUTORIAL_TYPE]?.active;
  const isAnnouncementDue = !isTutorialDue && turtorials[COMMUNITY_LANGUAGE_TUTORIAL_TYPE]?.active;

  useFetch(fetchCommunityLanguage, {});

  // The lists that mentions read wait for the topics, whose first render they would delay.
  useEffect(() => {
    if (!hasTopics) return;
    return afterPaint(() => {
      dispatch(fetchCommunityProductsForListComment());
      dispatch(fetchCommunityDoctorOnTopic());
      dispatch(fetchAllUsers());
      dispatch(fetchAllGroups({ source: 'ALL_GROUPS' }));
    });
  }, [dispatch, hasTopics]);

  return (
    <>
      <CommunityFeed feed="HOME" />
      {isFocused && isTutorialDue && <CommunityTutorial onBack={navigation.goBack} />}
      {isFocused && isAnnouncementDue && <LanguageFilterModal onBack={navigation.goBack} />}
    </>
  );
}

export function CommunityMainScreen() {
  const groupCount = useAppSelector((state) => groupLists.MY_GROUPS(state).data.length);

  useEffect(() => {
    trackCustomAttributesMoE('COMMUNITY_GROUP_JOINED', groupCount);
  }, [groupCount]);

  return (
    <FeedGate>
      <Home />
    </FeedGate>
  );
}

export const CommunityExploreScreen = () => (
  <FeedGate>
    <CommunityFeed feed="EXPLORE" />
  </FeedGate>
);

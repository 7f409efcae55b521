import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { StyleSheet } from 'react-native';
import {
  type GuestPagesProps,
  PageStack,
  type StackPages,
} from '#/components/shared/stack/PageStack';
import { tabScreenLayout } from '#/components/shared/stack/screenLayout';
import { TopTabBar } from '#/components/shared/stack/TopTabBar';
import { withNarrowHeader } from '#/components/shared/stack/withNarrowHeader';
import { color } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { selectTopicById } from '#/store/entities/community/topics';
import { EditTopicModal } from './editor/EditTopicModal';
import { CommunityHeader } from './feed/CommunityHeader';
import { CommunityExploreScreen, CommunityMainScreen } from './feed/FeedScreens';
import { CommunityManageGroupScreen } from './groups/CommunityManageGroupScreen';
import { GroupDetailScreen } from './groups/GroupDetailScreen';
import { ReportModal } from './moderation/ReportModal';
import { BlockUserScreen } from './settings/BlockUserScreen';
import { CommunityChangeDisplayName } from './settings/ChangeDisplayName';
import { CommunityLanguageSetting } from './settings/CommunityLanguageSetting';
import { CommunitySetting } from './settings/CommunitySetting';

// These cover the tab bar, so they are pages of the main stack.
export { CommunityNewTopic } from './editor/CommunityNewTopic';
export { CommunityNotificationsScreen } from './notifications/CommunityNotificationsScreen';
export { CommunityTagNotAvailable } from './topic/CommunityTagNotAvailable';
export { TopicDetailScreen } from './topic/TopicDetailScreen';
export { GroupDetailScreen };

const TopTab = createMaterialTopTabNavigator();

const TopTabCommunityNavigator = () => (
  <TopTab.Navigator
    style={styles.pages}
    screenLayout={tabScreenLayout}
    screenOptions={{ lazy: true }}
    tabBar={(props) => (
      <TopTabBar {...props} weight={600} backgroundColor={color.secondaryBackground} />
    )}
  >
    <TopTab.Screen
      name="SCREEN_COMMUNITY_MAIN"
      component={CommunityMainScreen}
      options={{ title: 'Home' }}
    />
    <TopTab.Screen
      name="SCREEN_COMMUNITY_EXPLORE"
      component={CommunityExploreScreen}
      options={{ title: 'Explore' }}
    />
  </TopTab.Navigator>
);

const PAGES: StackPages = {
  TOP_TAB_COMMUNITY: {
    component: TopTabCommunityNavigator,
    options: { header: () => <CommunityHeader mode="topics" /> },
  },
  SCREEN_GROUP_DETAIL: {
    component: GroupDetailScreen,
    options: withNarrowHeader,
  },
  SCREEN_COMMUNITY_MANAGE_GROUP: {
    component: CommunityManageGroupScreen,
    options: { header: () => <CommunityHeader mode="groups" /> },
  },
  SCREEN_COMMUNITY_SETTING: {
    component: CommunitySetting,
    options: { title: 'Community Settings' },
  },
  SCREEN_COMMUNITY_LANGUAGE_SETTING: {
    component: CommunityLanguageSetting,
    options: { title: 'Language Settings' },
  },
  SCREEN_COMMUNITY_CHANGE_DISPLAY_NAME: {
    component: CommunityChangeDisplayName,
    options: { title: 'Change Name' },
  },
  SCREEN_BLOCK_USER: { component: BlockUserScreen, options: { title: 'Blocking' } },
};

export const CommunityNavigator = ({ guestPages }: GuestPagesProps) => (
  <PageStack pages={{ ...PAGES, ...guestPages }} />
);

/** The report dialog and the topic editor, which the actions menu opens over any page. */
export function CommunityModals() {
  const reportTarget = useAppSelector(({ ui }) => ui.reportModal);
  const editedTopic = useAppSelector(
    (state) => state.ui.editTopicModal && selectTopicById(state, state.ui.editTopicModal.topicId),
  );
  return (
    <>
      {reportTarget && <ReportModal {...reportTarget} />}
      {editedTopic && <EditTopicModal topic={editedTopic} />}
    </>
  );
}

const styles = StyleSheet.create({
  // A browser would otherwise scroll to a focused control while its page slides in.
  pages: { overflowX: 'clip', overflowY: 'clip' },
});

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { HOME_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { getIsDoctorChatOffered } from '#/store/entities/doctorChats/doctorChats';
import type { RootState } from '#/store/state';
import { HomeNavigator } from './HomeNavigator';
import { usePreload } from './lazyScreen';
import {
  CommunityNavigator,
  DoctorChatMain,
  InsightsNavigator,
  NotAvailableScreen,
  TelehealthNavigator,
} from './screens';
import { tabOptions } from './tabOptions';
import { useTabs } from './useTabs';

const Tab = createBottomTabNavigator();

const NEXT = [InsightsNavigator, DoctorChatMain, CommunityNavigator, TelehealthNavigator];

/** Demo accounts and users with auto-filled answers start on Telehealth. */
function getFirstTab({ auth: { currentUser: user } }: RootState) {
  const isBusyAtHome = user.hasBCQuestionnaire || user.turtorials[HOME_TUTORIAL_TYPE]?.active;
  const isShowing = (isDemoUser(user) && !isBusyAtHome) || user.userAnswer?.data?.autofill;
  return isShowing ? 'STACK_TELEHEALTH' : 'STACK_HOME';
}

export function BottomTabMainNavigator() {
  const firstTab = useAppSelector(getFirstTab);
  const country = useAppSelector(({ auth }) => auth.currentUser.country);
  const hasDoctorChat = useAppSelector(getIsDoctorChatOffered);
  usePreload(NEXT);

  return (
    <Tab.Navigator {...useTabs()} initialRouteName={firstTab}>
      <Tab.Screen
        name="STACK_HOME"
        component={HomeNavigator}
        options={tabOptions('Home', 'home', 'home-active')}
      />
      <Tab.Screen
        name="STACK_INSIGHTS"
        component={InsightsNavigator}
        options={tabOptions('Insights', 'insight', 'insight-active')}
      />
      <Tab.Screen
        name="SCREEN_DOCTOR_CHAT_MAIN"
        component={hasDoctorChat ? DoctorChatMain : NotAvailableScreen}
        options={{
          ...tabOptions('Dr Chat', 'doctor-chat', 'doctor-chat-active'),
          ...(hasDoctorChat === false && { tabBarStyle: { display: 'none' } }),
        }}
      />
      <Tab.Screen
        name="STACK_COMMUNITY"
        component={CommunityNavigator}
        options={tabOptions('Community', 'community', 'community-active')}
      />
      <Tab.Screen
        name="STACK_TELEHEALTH"
        // Starts anew in each country, or a member who returns would stay on the joining form.
        navigationKey={country || undefined}
        component={TelehealthNavigator}
        options={tabOptions('Telehealth', 'telehealth', 'telehealth-active')}
      />
    </Tab.Navigator>
  );
}

import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useNavigationState, useRoute } from '@react-navigation/native';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { HomeNavigator } from './HomeNavigator';
import { usePreload } from './lazyScreen';
import {
  CommunityNavigator,
  GetCaresNavigator,
  NFWHomeNavigator,
  NFWInsightNavigator,
  TodayScreen,
} from './screens';
import { tabOptions } from './tabOptions';
import { useTabs } from './useTabs';

const Tab = createBottomTabNavigator();

const NEXT = [GetCaresNavigator, NFWInsightNavigator, TodayScreen, CommunityNavigator];

/** The tabs of the employer edition. */
export function BottomTabMainNFWNavigator() {
  const { userAnswer } = useAppSelector(getCurrentUser);
  const isTracking = Boolean(userAnswer?.data?.contraceptiveMethodKey);
  // An action plan opens a health need in a second set of tabs, from which Back returns to the plan.
  const { key } = useRoute();
  const isAboveOtherPages = useNavigationState(({ routes }) => routes[0]?.key !== key);
  usePreload(NEXT);

  return (
    <Tab.Navigator backBehavior={isAboveOtherPages ? 'none' : 'firstRoute'} {...useTabs()}>
      <Tab.Screen
        name="STACK_HOME"
        component={NFWHomeNavigator}
        options={tabOptions('Home', 'home', 'home-active')}
      />
      <Tab.Screen
        name="STACK_NFW_GET_CARE"
        component={GetCaresNavigator}
        options={tabOptions('Get Care', 'heart-bottomtab', 'heart-bottomtab-active')}
      />
      <Tab.Screen
        name="STACK_INSIGHTS"
        component={NFWInsightNavigator}
        options={tabOptions('Insights', 'insight', 'insight-active')}
      />
      {isTracking && (
        <Tab.Screen
          name="SCREEN_NFW_TRACKERS"
          component={HomeNavigator}
          options={tabOptions('Trackers', 'tracker', 'tracker-active')}
        />
      )}
      <Tab.Screen
        name="STACK_COMMUNITY"
        component={CommunityNavigator}
        options={tabOptions('Community', 'community', 'community-active')}
      />
    </Tab.Navigator>
  );
}

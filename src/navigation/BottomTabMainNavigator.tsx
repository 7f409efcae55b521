import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { HomeNavigator } from './HomeNavigator';
import { ComingScreen } from './screens';
import { tabOptions } from './tabOptions';
import { useTabs } from './useTabs';

const Tab = createBottomTabNavigator();

export function BottomTabMainNavigator() {
  return (
    <Tab.Navigator {...useTabs()}>
      <Tab.Screen
        name="STACK_HOME"
        component={HomeNavigator}
        options={tabOptions('Home', 'home', 'home-active')}
      />
      <Tab.Screen
        name="STACK_INSIGHTS"
        component={ComingScreen}
        options={tabOptions('Insights', 'insight', 'insight-active')}
      />
      <Tab.Screen
        name="SCREEN_DOCTOR_CHAT_MAIN"
        component={ComingScreen}
        options={tabOptions('Dr Chat', 'doctor-chat', 'doctor-chat-active')}
      />
      <Tab.Screen
        name="STACK_COMMUNITY"
        component={ComingScreen}
        options={tabOptions('Community', 'community', 'community-active')}
      />
      <Tab.Screen
        name="STACK_TELEHEALTH"
        component={ComingScreen}
        options={tabOptions('Telehealth', 'telehealth', 'telehealth-active')}
      />
    </Tab.Navigator>
  );
}

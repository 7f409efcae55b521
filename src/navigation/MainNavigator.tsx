import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { type ComponentType, useEffect } from 'react';
import { Roles } from '#/constants/accounts';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { BottomTabMainNavigator } from './BottomTabMainNavigator';
import { BottomTabMainNFWNavigator } from './BottomTabMainNFWNavigator';
import { CycleHistoryNavigator } from './CycleHistoryNavigator';
import { defaultStackScreenOptions } from './defaultStackScreenOptions';
import { LogSheet } from './LogSheet';
import { usePreload } from './lazyScreen';
import { NAVIGATORS, type RouteName } from './routes';
import { SettingsNavigator } from './SettingsNavigator';
import { screenLayout } from './screenLayout';
import {
  ComingScreen,
  JourneyScreen,
  MedicalResourceGuidelinesExplainationScreen,
  ProtectionStatusInfoScreen,
  SettingsScreen,
} from './screens';

const Stack = createNativeStackNavigator();

const withoutHeader = { headerShown: false };

function Tabs() {
  const { roles } = useAppSelector(getCurrentUser);
  return roles.includes(Roles.EMPLOYEE) ? (
    <BottomTabMainNFWNavigator />
  ) : (
    <BottomTabMainNavigator />
  );
}

type Page = { component: ComponentType; options: NativeStackNavigationOptions };

const PAGES: Partial<Record<RouteName, Page>> = {
  BOTTOM_TAB_MAIN: { component: Tabs, options: withoutHeader },
  SCREEN_APP_NOTIFICATIONS: { component: ComingScreen, options: { title: 'Notifications' } },
  STACK_SETTINGS: { component: SettingsNavigator, options: withoutHeader },
  STACK_CYCLE_HISTORY: { component: CycleHistoryNavigator, options: withoutHeader },
  SCREEN_PROTECTION_STATUS_INFO: {
    component: ProtectionStatusInfoScreen,
    options: { title: 'Protection Status' },
  },
  SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION: {
    component: MedicalResourceGuidelinesExplainationScreen,
    options: { title: 'Period Status' },
  },
};

/** A route without its page yet shows that to a developer; for a user it is not there. */
const UNBUILT = __DEV__ ? { component: ComingScreen, options: { title: '' } } : undefined;

const NEXT = [JourneyScreen, SettingsScreen, ComingScreen];

/** Where a user spends her time: the tabs, and the pages that open over them. */
export function MainNavigator() {
  usePreload(NEXT);
  useEffect(() => {
    trackCustomAttributesMoE('VISITED_APP', true);
  }, []);

  return (
    <>
      <Stack.Navigator screenOptions={defaultStackScreenOptions} screenLayout={screenLayout}>
        {NAVIGATORS.STACK_MAIN.map((name) => {
          const page = PAGES[name] ?? UNBUILT;
          return page && <Stack.Screen key={name} name={name} {...page} />;
        })}
      </Stack.Navigator>
      <LogSheet />
    </>
  );
}

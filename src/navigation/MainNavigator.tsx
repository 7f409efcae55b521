import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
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

const NEXT = [JourneyScreen, SettingsScreen, ComingScreen];

/** Where a user spends her time: the tabs, and the pages that open over them. */
export function MainNavigator() {
  const { roles } = useAppSelector(getCurrentUser);
  const isEmployee = roles.includes(Roles.EMPLOYEE);

  usePreload(NEXT);
  useEffect(() => {
    trackCustomAttributesMoE('VISITED_APP', true);
  }, []);

  return (
    <>
      <Stack.Navigator screenOptions={defaultStackScreenOptions} screenLayout={screenLayout}>
        <Stack.Screen
          name="BOTTOM_TAB_MAIN"
          component={isEmployee ? BottomTabMainNFWNavigator : BottomTabMainNavigator}
          options={withoutHeader}
        />
        <Stack.Screen
          name="SCREEN_APP_NOTIFICATIONS"
          component={ComingScreen}
          options={{ title: 'Notifications' }}
        />
        <Stack.Screen name="STACK_SETTINGS" component={SettingsNavigator} options={withoutHeader} />
        <Stack.Screen
          name="STACK_CYCLE_HISTORY"
          component={CycleHistoryNavigator}
          options={withoutHeader}
        />
        <Stack.Screen
          name="SCREEN_PROTECTION_STATUS_INFO"
          component={ProtectionStatusInfoScreen}
          options={{ title: 'Protection Status' }}
        />
        <Stack.Screen
          name="SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION"
          component={MedicalResourceGuidelinesExplainationScreen}
          options={{ title: 'Period Status' }}
        />
      </Stack.Navigator>
      <LogSheet />
    </>
  );
}

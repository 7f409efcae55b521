import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { defaultStackScreenOptions } from './defaultStackScreenOptions';
import { screenLayout } from './screenLayout';
import {
  ChangeMethodNavigator,
  ChangeTrackNavigator,
  SettingsScreen,
  TelehealthHistoryScreen,
} from './screens';

const Stack = createNativeStackNavigator();

/** Her profile and her account. */
export const SettingsNavigator = () => (
  <Stack.Navigator screenOptions={defaultStackScreenOptions} screenLayout={screenLayout}>
    <Stack.Screen
      name="SCREEN_SETTINGS"
      component={SettingsScreen}
      options={{ title: 'Profile' }}
    />
    <Stack.Screen
      name="SCREEN_TELEHEALTH_HISTORY"
      component={TelehealthHistoryScreen}
      options={{ title: 'My History' }}
    />
    <Stack.Screen
      name="STACK_CHANGE_METHOD_QUESTIONNAIRE"
      component={ChangeMethodNavigator}
      options={{ headerShown: false }}
    />
    <Stack.Screen
      name="STACK_CHANGE_TRACKING"
      component={ChangeTrackNavigator}
      options={{ headerShown: false }}
    />
  </Stack.Navigator>
);

import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { defaultStackScreenOptions } from './defaultStackScreenOptions';
import { screenLayout } from './screenLayout';
import { CycleHistoryScreen, EditCycleScreen } from './screens';

const Stack = createNativeStackNavigator();

/** Her cycles, and one of them to correct. */
export const CycleHistoryNavigator = () => (
  <Stack.Navigator screenOptions={defaultStackScreenOptions} screenLayout={screenLayout}>
    <Stack.Screen
      name="SCREEN_CYCLE_HISTORY"
      component={CycleHistoryScreen}
      options={{ title: 'Cycle History' }}
    />
    <Stack.Screen name="SCREEN_EDIT_CYCLE" component={EditCycleScreen} options={{ title: '' }} />
  </Stack.Navigator>
);

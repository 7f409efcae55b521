import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { HomeHeader } from '#/components/shared/HomeHeader';
import { getScreenOptions } from '#/components/shared/stack/getScreenOptions';
import { withoutHeader } from '#/components/shared/stack/PageStack';
import { screenLayout, tabScreenLayout } from '#/components/shared/stack/screenLayout';
import { TopTabBar } from '#/components/shared/stack/TopTabBar';
import { palette } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { setShowGuidelineOverlay } from '#/store/ui';
import { AchievementsScreen, JourneyScreen, ReferralScreen, TodayScreen } from './screens';

const Stack = createNativeStackNavigator();
const TodayStack = createNativeStackNavigator();
const JourneyStack = createNativeStackNavigator();
const TopTab = createMaterialTopTabNavigator();

const TodayNavigator = () => (
  <TodayStack.Navigator screenOptions={withoutHeader} screenLayout={screenLayout}>
    <TodayStack.Screen name="SCREEN_TODAY" component={TodayScreen} />
  </TodayStack.Navigator>
);

const JourneyNavigator = () => (
  <JourneyStack.Navigator screenOptions={withoutHeader} screenLayout={screenLayout}>
    <JourneyStack.Screen name="SCREEN_JOURNEY" component={JourneyScreen} />
  </JourneyStack.Navigator>
);

/** Today and Journey, side by side. */
function TopTabHomeNavigator() {
  const dispatch = useAppDispatch();
  const isOverlaid = useAppSelector((state) => state.ui.isShowGuidelineOverlay);

  return (
    <TopTab.Navigator
      style={styles.pages}
      screenLayout={tabScreenLayout}
      screenOptions={{ lazy: true }}
      tabBar={(props) => (
        <TopTabBar
          {...props}
          weight={500}
          backgroundColor={palette.white}
          overlayColor={isOverlaid ? palette.blueMagenta : undefined}
        />
      )}
      screenListeners={{
        tabPress(event) {
          if (!isOverlaid) return;
          event.preventDefault();
          dispatch(setShowGuidelineOverlay({ value: false }));
        },
      }}
    >
      <TopTab.Screen name="STACK_TODAY" component={TodayNavigator} options={{ title: 'Today' }} />
      <TopTab.Screen
        name="STACK_JOURNEY"
        component={JourneyNavigator}
        options={{ title: 'Journey' }}
      />
    </TopTab.Navigator>
  );
}

/** The Home tab of a regular user. */
export const HomeNavigator = () => (
  <Stack.Navigator screenOptions={getScreenOptions()} screenLayout={screenLayout}>
    <Stack.Screen
      name="TOP_TAB_HOME"
      component={TopTabHomeNavigator}
      options={{ header: () => <HomeHeader /> }}
    />
    <Stack.Screen
      name="SCREEN_REFERRAL"
      component={ReferralScreen}
      options={{ header: () => <HomeHeader hasBackIcon /> }}
    />
    <Stack.Screen
      name="SCREEN_ACHIEVEMENTS"
      component={AchievementsScreen}
      options={{ title: 'Achievements' }}
    />
  </Stack.Navigator>
);

const styles = StyleSheet.create({
  /** Keeps the browser from scrolling to a focused element while its page slides in. */
  pages: { overflowX: 'clip', overflowY: 'clip' },
});

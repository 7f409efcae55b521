import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { useRef } from 'react';
import { Layer } from '#/components/elements/Layer';
import { SecureBlockScreen } from '#/components/elements/SecureBlockScreen';
import { color } from '#/constants/theme';
import { useIsOnline } from '#/hooks/useIsOnline';
import { trackScreen } from '#/platform/analytics';
import { errorReporting } from '#/platform/errorReporting';
import { focusPageHeading } from '#/platform/screenReader';
import { ForceUpdateScreen } from '#/screens/start/ForceUpdateScreen';
import { InitScreenLoading } from '#/screens/start/InitScreenLoading';
import { NoInternetScreen } from '#/screens/start/NoInternetScreen';
import { StartupSpinner } from '#/screens/start/StartupSpinner';
import { useAppSelector } from '#/store';
import type { RootState } from '#/store/state';
import { getIsLogOpen } from '#/store/ui';
import { linking } from './links';
import { navigationRef } from './navigate';
import { RootStack, usePreloadedSteps } from './RootStack';
import { getRootSteps } from './rootSteps';
import { UNAUTHORIZED, useAppLife } from './useAppLife';

/** The ground under every page, and what headers and tab bars are drawn with. */
const theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    primary: color.primaryBackground,
    background: color.pageBackground,
    text: color.text,
    border: color.line,
  },
};

/** She is on her way in, or in the middle of a log. */
const getIsAnswering = (state: RootState) =>
  !getRootSteps(state).includes('STACK_MAIN') || getIsLogOpen(state);

/** The gates before the app, in their order, and behind them its pages. */
export function RootNavigator() {
  const isOutdated = useAppSelector(({ ui }) => ui.isOutdated);
  const isReady = useAppSelector(({ ui }) => ui.isInitAppDone && ui.isInitCodePushDone);
  const isLeaving = useAppSelector(({ ui }) => ui.lastRequestStatusCode === UNAUTHORIZED);
  const isAnswering = useAppSelector(getIsAnswering);
  const isOnline = useIsOnline();
  const lastScreen = useRef<string>(undefined);
  useAppLife();
  usePreloadedSteps();

  if (isOutdated) return <ForceUpdateScreen />;
  if (!isOnline && !(isReady && isAnswering)) return <NoInternetScreen />;
  if (!isReady) return <InitScreenLoading />;
  // Her sign-in is dead, and she is being signed out.
  if (isLeaving) return <StartupSpinner />;

  const noteScreen = () => {
    const name = navigationRef.getCurrentRoute()?.name;
    // While the code of her tabs is on its way, their navigator is all that has a name.
    if (!name || name === 'STACK_MAIN' || name === lastScreen.current) return;
    if (lastScreen.current) {
      focusPageHeading();
      trackScreen(name);
      errorReporting.addBreadcrumb({
        category: 'screen',
        message: `Navigate to screen ${name}`,
        level: 'info',
      });
    }
    lastScreen.current = name;
  };

  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        linking={linking}
        documentTitle={{ formatter: () => 'Nolu' }}
        onReady={noteScreen}
        onStateChange={noteScreen}
      >
        <RootStack />
        <SecureBlockScreen />
      </NavigationContainer>
      {/* What she has typed and chosen is still there when the connection is back. */}
      {!isOnline && (
        <Layer label="No Internet Connection" onRequestClose={() => undefined}>
          <NoInternetScreen />
        </Layer>
      )}
    </>
  );
}

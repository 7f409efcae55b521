import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { type PropsWithChildren, useRef, useState } from 'react';
import { Layer } from '#/components/elements/overlays/Layer';
import { SecureBlockScreen } from '#/components/elements/overlays/SecureBlockScreen';
import { color } from '#/constants/theme';
import { trackScreen } from '#/platform/analytics';
import { errorReporting } from '#/platform/errorReporting';
import { focusPage } from '#/platform/keyboardFocus';
import { navigationRef } from '#/routing/navigate';
import { ForceUpdateScreen } from '#/screens/start/ForceUpdateScreen';
import { InitScreenLoading } from '#/screens/start/InitScreenLoading';
import { NoInternetScreen } from '#/screens/start/NoInternetScreen';
import { StartupSpinner } from '#/screens/start/StartupSpinner';
import { useAppSelector } from '#/store';
import { getPagesBeforeReload, syncBrowserHistory } from './browserHistory';
import { linking, stateFromAddress } from './linking';
import { RootStack, usePreloadedSteps } from './RootStack';
import { UNAUTHORIZED, useAppLife } from './useAppLife';
import { useIsOnline } from './useIsOnline';

/** Colours of page backgrounds, headers and tab bars. */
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

/** Starts on the pages of the browser's address, or those before a reload. A sign-out leaves neither. */
function Container({ onChange, children }: PropsWithChildren<{ onChange: () => void }>) {
  const [initialState] = useState(() => stateFromAddress() ?? getPagesBeforeReload());
  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      linking={linking}
      initialState={initialState}
      documentTitle={{ formatter: () => 'Nolu' }}
      onReady={onChange}
      onStateChange={onChange}
    >
      {children}
    </NavigationContainer>
  );
}

/** The start-up gates in their order, then the navigation container. */
export function RootNavigator() {
  const isOutdated = useAppSelector(({ ui }) => ui.isOutdated);
  const isReady = useAppSelector(({ ui }) => ui.isInitAppDone && ui.isInitCodePushDone);
  const isLeaving = useAppSelector(({ ui }) => ui.lastRequestStatusCode === UNAUTHORIZED);
  const isOnline = useIsOnline();
  const lastScreen = useRef<string>(undefined);
  useAppLife();
  usePreloadedSteps();

  if (isOutdated) return <ForceUpdateScreen />;
  if (!isReady) return isOnline ? <InitScreenLoading /> : <NoInternetScreen />;
  // The token was rejected and sign-out is in progress.
  if (isLeaving) return <StartupSpinner />;

  const noteScreen = () => {
    syncBrowserHistory();
    const name = navigationRef.getCurrentRoute()?.name;
    // While the main chunk loads, the current route is the navigator and not a screen.
    if (!name || name === 'STACK_MAIN' || name === lastScreen.current) return;
    if (lastScreen.current) {
      focusPage();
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
      <Container onChange={noteScreen}>
        <RootStack />
        <SecureBlockScreen />
      </Container>
      {/* An overlay, so that form input survives until the connection is back. */}
      {!isOnline && (
        <Layer label="No Internet Connection" onRequestClose={() => undefined}>
          <NoInternetScreen />
        </Layer>
      )}
    </>
  );
}

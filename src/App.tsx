import { lazy, type PropsWithChildren, Suspense, useDeferredValue, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { DialogHost } from '#/components/elements/overlays/DialogHost';
import { FlashMessageHost } from '#/components/elements/overlays/FlashMessageHost';
import { NativeScreenCover } from '#/components/elements/overlays/NativeScreenCover';
import { initialPath } from '#/platform/device';
import { useFonts } from '#/platform/fonts';
import { pressHandlers } from '#/platform/lastPress';
import { loadChunk } from '#/platform/loadChunk';
import { localServer } from '#/platform/localServer';
import { initialMetrics } from '#/platform/safeArea';
import { ErrorBoundary } from '#/screens/start/ErrorBoundary';
import { store, useAppSelector } from '#/store';
import { getFlashMessage } from '#/store/ui';
import { forgetFailures } from './navigation/lazyScreen';
import { RootNavigator } from './navigation/RootNavigator';

/** Hosts the app-wide flash messages and dialogs. */
function GlobalMessages({ children }: PropsWithChildren) {
  // Deferred, so that the result of an action renders before the message about it.
  const flash = useDeferredValue(useAppSelector(getFlashMessage));
  return (
    <FlashMessageHost flash={flash}>
      {children}
      <DialogHost />
      <NativeScreenCover />
    </FlashMessageHost>
  );
}

const KitScreen = lazy(async () => ({
  default: (await loadChunk(() => import('#/screens/kit/KitScreen'))).KitScreen,
}));
const startsOnKit = (__DEV__ || localServer !== undefined) && initialPath === '/kit';

export function App() {
  const [isKit, setIsKit] = useState(startsOnKit);
  if (!useFonts()) return null;
  return (
    <ErrorBoundary onReset={forgetFailures}>
      <Provider store={store}>
        <SafeAreaProvider initialMetrics={initialMetrics} {...pressHandlers}>
          <GlobalMessages>
            <Suspense>
              {isKit ? <KitScreen onOpenApp={() => setIsKit(false)} /> : <RootNavigator />}
            </Suspense>
          </GlobalMessages>
        </SafeAreaProvider>
      </Provider>
    </ErrorBoundary>
  );
}

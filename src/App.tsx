import { lazy, type PropsWithChildren, Suspense, useEffect } from 'react';
import { Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { DialogHost } from '#/components/elements/DialogHost';
import { FlashMessageHost } from '#/components/elements/FlashMessageHost';
import { useRequestState } from '#/hooks/useRequestState';
import { useFonts } from '#/platform/fonts';
import { localServer } from '#/platform/localServer';
import { store, useAppDispatch, useAppSelector } from '#/store';
import { fetchAppSettings } from '#/store/entities/app/appSettings';
import { getFlashMessage } from '#/store/ui';

function FirstScreen() {
  const dispatch = useAppDispatch();
  const { loading } = useRequestState(fetchAppSettings);
  const version = useAppSelector((state) => state.appSettings.data.appVersion?.android?.minVersion);

  useEffect(() => {
    dispatch(fetchAppSettings());
  }, [dispatch]);

  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 }}>
      <Text role="heading">Nolu</Text>
      {loading ? <Text>Loading...</Text> : null}
      {version ? <Text>Minimum version: {version}</Text> : null}
    </View>
  );
}

/** What the app says from anywhere: messages at the top of the screen, and dialogs. */
function Voice({ children }: PropsWithChildren) {
  return (
    <FlashMessageHost flash={useAppSelector(getFlashMessage)}>
      {children}
      <DialogHost />
    </FlashMessageHost>
  );
}

const KitScreen = lazy(async () => ({
  default: (await import('#/screens/kit/KitScreen')).KitScreen,
}));
const isKit = localServer !== undefined && globalThis.location?.pathname === '/kit';

export function App() {
  if (!useFonts()) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <Voice>
          <Suspense>{isKit ? <KitScreen /> : <FirstScreen />}</Suspense>
        </Voice>
      </SafeAreaProvider>
    </Provider>
  );
}

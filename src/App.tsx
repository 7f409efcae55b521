import { lazy, Suspense, useEffect } from 'react';
import { Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { useRequestState } from '#/hooks/useRequestState';
import { useFonts } from '#/platform/fonts';
import { localServer } from '#/platform/localServer';
import { store, useAppDispatch, useAppSelector } from '#/store';
import { fetchAppSettings } from '#/store/entities/app/appSettings';

function FirstScreen() {
  const dispatch = useAppDispatch();
  const { loading, error } = useRequestState(fetchAppSettings);
  const version = useAppSelector((state) => state.appSettings.data.appVersion?.android?.minVersion);

  useEffect(() => {
    dispatch(fetchAppSettings());
  }, [dispatch]);

  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 }}>
      <Text role="heading">Nolu</Text>
      {loading ? <Text>Loading...</Text> : null}
      {version ? <Text>Minimum version: {version}</Text> : null}
      {error ? (
        <Text role="alert" style={{ color: '#dd3333' }}>
          {error}
        </Text>
      ) : null}
    </View>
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
        <Suspense>{isKit ? <KitScreen /> : <FirstScreen />}</Suspense>
      </SafeAreaProvider>
    </Provider>
  );
}

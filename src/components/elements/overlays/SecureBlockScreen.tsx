import { useSyncExternalStore } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { isIos } from '#/platform/device';

/** The app state in which the system takes its app switcher snapshot. */
const SNAPSHOT_STATE = isIos ? 'inactive' : 'background';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** Hides the screen from the app switcher snapshot; each layer needs its own instance. */
export function SecureBlockScreen() {
  const state = useSyncExternalStore(subscribe, () => AppState.currentState);
  return state === SNAPSHOT_STATE ? <View style={styles.cover} /> : null;
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, zIndex: 999_999, backgroundColor: palette.white },
});

import { useEffect, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { isIos } from '#/platform/device';

/** The app state in which the system takes its app switcher snapshot. */
const SNAPSHOT_STATE = isIos ? 'inactive' : 'background';

/** Hides the screen from the app switcher snapshot; each layer needs its own instance. */
export function SecureBlockScreen() {
  const [state, setState] = useState(AppState.currentState);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);

  return state === SNAPSHOT_STATE ? <View style={styles.cover} /> : null;
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, zIndex: 999_999, backgroundColor: palette.white },
});

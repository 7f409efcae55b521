import { useEffect, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { isIos } from '#/platform/device';

/** The state in which the system takes its picture of the app for the list of open ones. */
const PICTURED = isIos ? 'inactive' : 'background';

/** Keeps what is on the screen out of the system's picture of the app; each layer needs one of its own. */
export function SecureBlockScreen() {
  const [state, setState] = useState(AppState.currentState);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);

  return state === PICTURED ? <View style={styles.cover} /> : null;
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, zIndex: 999_999, backgroundColor: palette.white },
});

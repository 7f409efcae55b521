import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { nativeScreens } from '#/platform/nativeScreens';
import { Loading } from '../status/Loading';

/** Covers the page while the layers are hidden and the native screen is still loading. */
export function NativeScreenCover() {
  const isOpen = useSyncExternalStore(nativeScreens.subscribe, nativeScreens.get) > 0;
  if (!isOpen) return null;
  return (
    <View accessibilityViewIsModal style={styles.cover}>
      <Loading size="large" color={palette.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: palette.outerSpaceA04,
  },
});

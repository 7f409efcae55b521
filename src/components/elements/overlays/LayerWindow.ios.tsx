import { useLayoutEffect, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { nativeScreens } from '#/platform/nativeScreens';
import type { LayerProps } from './Layer.types';

/** iOS shows only one modal at a time, so layers use overlay windows, which stack. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const isHidden = useSyncExternalStore(nativeScreens.subscribe, nativeScreens.get) > 0;

  // An open keyboard would cover the layer.
  useLayoutEffect(() => Keyboard.dismiss(), []);

  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isHidden}>
      <View
        accessibilityViewIsModal
        aria-label={label}
        onAccessibilityEscape={onRequestClose}
        style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({
  /** Not `display: 'none'`, which removes the native views and with them the card that was typed. */
  hidden: { opacity: 0, pointerEvents: 'none' },
});

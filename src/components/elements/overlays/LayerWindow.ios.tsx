import { useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { LayerProps } from './Layer.types';

/** iOS shows only one modal at a time, so layers use overlay windows, which stack. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  // An open keyboard would cover the layer.
  useLayoutEffect(() => Keyboard.dismiss(), []);

  return (
    <FullWindowOverlay>
      <View
        accessibilityViewIsModal
        aria-label={label}
        onAccessibilityEscape={onRequestClose}
        style={StyleSheet.absoluteFill}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
}

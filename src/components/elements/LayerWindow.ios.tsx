import { useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { LayerProps } from './Layer.types';

/** The system shows one modal at a time, so that a dialog would not come up over a sheet: windows stack. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  // The keyboard of a field beneath would stay, and hide what opens.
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

import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import type { LayerProps } from './Layer';

/** The system shows one modal at a time, so that a dialog would not come up over a sheet: windows stack. */
export const LayerWindow = ({ label, onLeave, children }: LayerProps) => (
  <FullWindowOverlay>
    <View
      accessibilityViewIsModal
      aria-label={label}
      onAccessibilityEscape={onLeave}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  </FullWindowOverlay>
);

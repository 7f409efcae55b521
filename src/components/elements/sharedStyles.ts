import { StyleSheet } from 'react-native';
import { fontFaces, spacing } from '#/constants/theme';
import { isIos } from '#/platform/device';

/** Common one-property styles. @public */
export const sharedStyles = StyleSheet.create({
  selfStretch: { alignSelf: 'stretch' },
  growX: { flexGrow: 1 },
  flexX: { flex: 1 },
  mb2: { marginBottom: spacing[6] },
  hFull: { height: '100%' },
  wFull: { width: '100%' },
  flexWrap: { flexWrap: 'wrap' },
  elevation1: { elevation: 1 },
  flexShrink: { flexShrink: 1 },
  width40Percent: { width: '40%' },
  verticalItemsCenter: { alignItems: 'center' },
  horizontalItemsCenter: { justifyContent: 'center' },
});

/** Font families by purpose. @public */
export const typography = {
  primary: fontFaces.normal,
  secondary: isIos ? 'Arial' : 'sans-serif',
  code: isIos ? 'Courier' : 'monospace',
};

/** The spacing scale as CSS lengths. @public */
export const spacingPx = spacing.map((length) => `${length}px`);

/** Animation durations in milliseconds. @public */
export const timing = { quick: 300 };

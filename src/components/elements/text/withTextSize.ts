import { PixelRatio, Platform, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { browserFontScale } from '#/platform/textSize';

/** Scales a text style by the browser's text size setting, as phones do by the system's. */
export function withTextSize(
  style: StyleProp<TextStyle>,
  maxMultiplier?: number | null,
): StyleProp<TextStyle> {
  // Before React Native 0.89, Android scales the line height beyond the limit of its text.
  if (Platform.OS === 'android' && maxMultiplier && PixelRatio.getFontScale() > maxMultiplier) {
    const { lineHeight, ...natural } = StyleSheet.flatten(style) ?? {};
    return natural;
  }
  const scale = Math.min(browserFontScale, maxMultiplier || browserFontScale);
  if (scale === 1) return style;
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
  return [
    style,
    fontSize !== undefined && { fontSize: fontSize * scale },
    lineHeight !== undefined && { lineHeight: lineHeight * scale },
  ];
}

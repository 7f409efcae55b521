import type { ComponentProps } from 'react';
import { Text as NativeText, StyleSheet, type TextStyle, View } from 'react-native';
import { color, type FontWeight, fontFaces } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { withTextSize } from './withTextSize';

const variants = StyleSheet.create({
  titleX: { fontSize: 30, lineHeight: 38, fontFamily: fontFaces.bold },
  title: { fontSize: 24, lineHeight: 32, fontFamily: fontFaces[700] },
  subtitle: { fontSize: 20, lineHeight: 28, fontFamily: fontFaces[600] },
  medicalQtnHeader: { fontSize: 20, lineHeight: 28, fontFamily: fontFaces[700] },
  heading: { fontSize: 18, lineHeight: 26, fontFamily: fontFaces[600] },
  subheading: { fontSize: 16, lineHeight: 24, fontFamily: fontFaces[600] },
  default: { fontSize: 14, lineHeight: 20 },
  fieldLabel: { fontSize: 13, lineHeight: 18, color: color.dim },
  small: { fontSize: 12, lineHeight: 17 },
  mini: { fontSize: 10, lineHeight: 14 },
});
export type TextVariant = keyof typeof variants;

/** Variants of a page's main heading. With `role="heading"`, any text is the heading of a section. */
const HEADINGS: readonly TextVariant[] = [
  'titleX',
  'title',
  'subtitle',
  'medicalQtnHeader',
  'heading',
];

export type TextProps = ComponentProps<typeof NativeText> &
  SpacingProps & {
    /** Rendered instead of the children. */
    text?: string | number | null;
    variant?: TextVariant;
    weight?: FontWeight | `${Extract<FontWeight, number>}`;
    color?: string;
    alignSelf?: TextStyle['alignSelf'];
    textAlign?: TextStyle['textAlign'];
    /** In a row, wraps the text instead of overflowing. */
    isAutoWrap?: boolean;
  };

const faces: Partial<Record<string, string>> = fontFaces;

/** Each weight is a separate font face, so fontWeight is reset to avoid synthetic bold. */
const faceOf = (weight: string | number): TextStyle => ({
  fontFamily: faces[weight] ?? fontFaces.normal,
  fontWeight: 'normal',
});

export function Text({
  text,
  children,
  variant = 'default',
  weight,
  color: ownColor,
  alignSelf,
  textAlign,
  isAutoWrap = false,
  role,
  style,
  ...props
}: TextProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  const isCentred = textAlign === 'center';
  const isJustified = textAlign === 'justify';
  const { fontWeight = weight, fontFamily, fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};

  const content = (
    <NativeText
      role={role ?? (HEADINGS.includes(variant) ? 'heading' : undefined)}
      aria-level={role === 'heading' ? 2 : undefined}
      textBreakStrategy={isCentred ? 'balanced' : undefined}
      android_hyphenationFrequency={isJustified ? 'full' : undefined}
      {...rest}
      style={withTextSize(
        [
          styles.text,
          variants[variant],
          ownColor !== undefined && { color: ownColor },
          alignSelf && { alignSelf },
          textAlign && { textAlign },
          isCentred && styles.balanced,
          isJustified && styles.hyphenated,
          style,
          fontWeight !== undefined && !fontFamily && faceOf(fontWeight),
          fontSize !== undefined && !lineHeight && { lineHeight: Math.round(fontSize * 1.4) },
          spacingStyle,
        ],
        rest.maxFontSizeMultiplier,
      )}
    >
      {text || text === 0 ? text : children}
    </NativeText>
  );
  return isAutoWrap ? <View style={styles.wrap}>{content}</View> : content;
}

const styles = StyleSheet.create({
  text: { fontFamily: fontFaces.normal, color: color.text },
  /** Avoids a single word on the last line of centred text. */
  balanced: { textWrap: 'balance' },
  /** Narrows the gaps between words. */
  hyphenated: { hyphens: 'auto', textWrap: 'wrap' },
  wrap: { flexShrink: 1 },
});

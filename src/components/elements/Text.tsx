/*
 * Draws text in one of several named looks, which props and style can override. The variant gives
 * size, line height and perhaps weight and colour; the weight is then turned into a font face, and
 * spacing props are split off and applied last.
 */
import type { ComponentProps } from 'react';
import { Text as NativeText, StyleSheet, type TextStyle, View } from 'react-native';
import { color, type FontWeight, fontFaces } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

type Variant = { fontSize: number; lineHeight: number; weight?: FontWeight; color?: string };

const VARIANTS = {
  titleX: { fontSize: 30, lineHeight: 38, weight: 'bold' },
  title: { fontSize: 24, lineHeight: 32, weight: 700 },
  subtitle: { fontSize: 20, lineHeight: 28, weight: 600 },
  medicalQtnHeader: { fontSize: 20, lineHeight: 28, weight: 700 },
  heading: { fontSize: 18, lineHeight: 26, weight: 600 },
  subheading: { fontSize: 16, lineHeight: 24, weight: 600 },
  default: { fontSize: 14, lineHeight: 20 },
  fieldLabel: { fontSize: 13, lineHeight: 18, color: color.dim },
  small: { fontSize: 12, lineHeight: 17 },
  mini: { fontSize: 10, lineHeight: 14 },
} satisfies Record<string, Variant>;
/**
 * Taken from the table's keys, so a new entry there is at once a valid variant.
 */
export type TextVariant = keyof typeof VARIANTS;

/** The variants that a screen reader offers as places to jump to. */
const HEADINGS: readonly TextVariant[] = [
  'titleX',
  'title',
  'subtitle',
  'medicalQtnHeader',
  'heading',
];

export type TextProps = ComponentProps<typeof NativeText> &
  SpacingProps & {
    /** Shown in place of the children. */
    text?: string | number | null;
    variant?: TextVariant;
    weight?: FontWeight | `${Extract<FontWeight, number>}`;
    color?: string;
    alignSelf?: TextStyle['alignSelf'];
    textAlign?: TextStyle['textAlign'];
    /** In a row the text shrinks and wraps instead of running past the edge. */
    isAutoWrap?: boolean;
  };

/**
 * Object keys are strings, so 600 and '600' find the same face; a weight without a face gets that
 * of 400.
 */
const faceOf = (weight: string | number) => fontFaces[weight as FontWeight] ?? fontFaces[400];

export function Text({
  text,
  children,
  variant = 'default',
  weight,
  color: ownColor,
  alignSelf,
  textAlign,
  isAutoWrap,
  style,
  ...props
}: TextProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  const look: Variant = VARIANTS[variant];
  // The style may be nested arrays, so it is flattened to read what it says about the font. Its
  // weight goes before the weight prop, and that before the variant's.
  const { fontWeight, fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};

  // Later entries win, so a colour in style beats the color prop. A style with fontSize 20 and no
  // lineHeight gets 28 instead of the variant's line height, which might be too tight. The role
  // stands before the rest, so a caller can replace it. An empty text falls back to the children,
  // while 0 is shown.
  const content = (
    <NativeText
      role={HEADINGS.includes(variant) ? 'heading' : undefined}
      {...rest}
      style={[
        {
          color: ownColor ?? look.color ?? color.text,
          fontSize: look.fontSize,
          lineHeight: look.lineHeight,
        },
        alignSelf && { alignSelf },
        textAlign && { textAlign },
        style,
        // Each weight is a face of its own; a weight beside it would thicken the face once more.
        { fontFamily: faceOf(fontWeight ?? weight ?? look.weight ?? 400), fontWeight: 'normal' },
        fontSize !== undefined && !lineHeight && { lineHeight: Math.round(fontSize * 1.4) },
        spacingStyle,
      ]}
    >
      {text || text === 0 ? text : children}
    </NativeText>
  );
  // The shrinking is done by a wrapper, so alignSelf and the spacing act inside it, not in the
  // row.
  return isAutoWrap ? <View style={styles.wrap}>{content}</View> : content;
}

const styles = StyleSheet.create({ wrap: { flexShrink: 1 } });

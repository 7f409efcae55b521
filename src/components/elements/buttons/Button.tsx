import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { color, type FontWeight, palette } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Text } from '../text/Text';
import { Touchable, type TouchableProps } from './Touchable';

type Look = { box?: ViewStyle; title: string; spinner?: string };
type Choice = { type: ButtonType; selected: boolean };

const PRIMARY: Look = { box: { backgroundColor: palette.outerSpace }, title: palette.white };

const VARIANTS = {
  primary: () => PRIMARY,
  secondary: () => ({
    box: { backgroundColor: color.secondaryBackground },
    title: color.textLighter,
  }),
  white: ({ type }) =>
    type === 'outline'
      ? { box: { borderColor: palette.white, outlineColor: palette.white }, title: palette.white }
      : {
          box: { backgroundColor: palette.white, borderColor: color.primaryBackground },
          title: color.text,
          spinner: palette.black,
        },
  toggle: ({ selected }) => ({
    box: {
      borderRadius: 50,
      borderColor: color.primaryBackground,
      backgroundColor: selected ? color.primaryBackground : color.unSelected,
    },
    title: selected ? palette.white : color.text,
  }),
} satisfies Record<string, (choice: Choice) => Look>;

/** Styles of buttons without a variant. */
const TYPES = {
  solid: PRIMARY,
  outline: { box: { borderColor: color.primaryBackground }, title: color.textLighter },
  // Keep the focus outline close to the text.
  clear: { box: { paddingHorizontal: 8, outlineOffset: -6 }, title: color.textLighter },
} satisfies Record<string, Look>;

type ButtonVariant = keyof typeof VARIANTS;
type ButtonType = keyof typeof TYPES;

export type ButtonProps = Omit<TouchableProps, 'style' | 'children' | 'onPress'> &
  SpacingProps & {
    title?: ReactNode;
    onPress?: (event: GestureResponderEvent) => void;
    variant?: ButtonVariant;
    type?: ButtonType;
    /** A white border, for a button on a picture. */
    border?: boolean;
    /** For the toggle variant. */
    selected?: boolean;
    /** Replaces the title with a spinner, keeps the width and ignores presses. */
    loading?: boolean;
    loadingProps?: ActivityIndicatorProps;
    icon?: ReactNode;
    fontSize?: number;
    titleFontWeight?: FontWeight;
    containerStyle?: StyleProp<ViewStyle>;
    buttonStyle?: StyleProp<ViewStyle>;
    titleStyle?: StyleProp<TextStyle>;
  };

export function Button({
  title,
  variant,
  type = 'solid',
  border = false,
  selected = false,
  loading = false,
  loadingProps,
  disabled = false,
  icon,
  fontSize,
  titleFontWeight = 'bold',
  containerStyle,
  buttonStyle,
  titleStyle,
  ...props
}: ButtonProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  const look: Look = variant ? VARIANTS[variant]({ type, selected }) : TYPES[type];
  const isToggle = variant === 'toggle';
  const isFilled = type === 'solid';

  return (
    <View style={[containerStyle, spacingStyle]}>
      <Touchable
        {...rest}
        disabled={disabled || loading}
        aria-busy={loading}
        pressedScale={type === 'clear' ? 0.92 : undefined}
        aria-pressed={isToggle ? selected : undefined}
        style={[
          styles.button,
          type === 'outline' && styles.outline,
          border && styles.border,
          look.box,
          disabled && (isFilled ? styles.disabled : styles.faded),
          buttonStyle,
        ]}
      >
        <View style={[styles.content, loading && styles.hidden]}>
          {icon}
          {typeof title === 'string' ? (
            <Text
              weight={titleFontWeight}
              color={disabled && isFilled ? palette.white : look.title}
              textAlign="center"
              style={[styles.title, fontSize ? { fontSize } : undefined, titleStyle]}
            >
              {title}
            </Text>
          ) : (
            title
          )}
        </View>
        {loading && (
          <ActivityIndicator
            aria-hidden
            color={look.spinner ?? look.title}
            {...loadingProps}
            style={StyleSheet.absoluteFill}
          />
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    justifyContent: 'center',
    borderRadius: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  outline: { borderWidth: 1, backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  border: { borderWidth: 1, borderColor: palette.white },
  disabled: { backgroundColor: color.disabledBackground, borderColor: color.transparent },
  faded: { opacity: 0.5 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  hidden: { opacity: 0 },
  title: { flexShrink: 1 },
});

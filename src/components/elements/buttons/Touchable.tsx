import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

export type TouchableProps = Omit<PressableProps, 'style'> & {
  ref?: Ref<ViewInstance>;
  style?: StyleProp<ViewStyle>;
  /** Whether a toggle button is on. */
  'aria-pressed'?: boolean;
  /** Its size while pressed. A small control must shrink more to be noticed. */
  pressedScale?: number;
};

/** The base pressable; shrinks while pressed. */
export const Touchable = ({ style, pressedScale = 0.97, ...props }: TouchableProps) => (
  <Pressable
    role="button"
    // Phones ignore `aria-pressed`.
    accessibilityState={{ selected: props['aria-pressed'] }}
    {...props}
    style={({ pressed }) => [style, pressed && { transform: [{ scale: pressedScale }] }]}
  />
);

import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import type { IconName } from '#/constants/IconName';
import { color, palette } from '#/constants/theme';
import { useControlState } from '../fields/useControlState';
import { Icon } from '../icons/Icon';
import { FadeIn } from '../layout/FadeIn';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Text } from '../text/Text';
import { Touchable } from './Touchable';

type ToggleRoundIconProps = SpacingProps & {
  ref?: Ref<ViewInstance> | undefined;
  iconProps: { name: IconName };
  label: string;
  checkedColor?: string;
  isChecked?: boolean;
  isHidden?: boolean;
  /** In edit mode, whether it starts in the hidden list. */
  defaultIsHidden?: boolean;
  isEditMode?: boolean;
  disabled?: boolean;
  /** A radio button belongs in a `radiogroup`, and a plain button is never checked. */
  role?: 'checkbox' | 'radio' | 'button';
  /** Omit it to show a choice that can't be changed. */
  onPress?: (isChecked: boolean) => void;
  onPressEditIcon?: (isHidden: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
};

/** A round picture that can be checked, or in edit mode added to or removed from a list. */
export function ToggleRoundIcon({
  ref,
  iconProps,
  label,
  checkedColor = color.primaryBackground,
  isChecked = false,
  isHidden: givenIsHidden,
  defaultIsHidden = false,
  isEditMode = false,
  disabled = false,
  role = 'checkbox',
  onPress,
  onPressEditIcon,
  containerStyle,
  ...props
}: ToggleRoundIconProps) {
  const [spacingStyle] = useSpacingStyle(props);
  const [isHidden, setIsHidden, keepsHidden] = useControlState(defaultIsHidden, givenIsHidden);

  const move = () => {
    if (keepsHidden) setIsHidden(!isHidden);
    onPressEditIcon?.(!isHidden);
  };

  const badge = isEditMode ? (
    <Icon
      name={defaultIsHidden ? 'add-circle' : 'close-circle'}
      size={21}
      color={editColor(defaultIsHidden, isHidden)}
      aria-label={`${isHidden ? 'Add' : 'Remove'} ${label}`}
      onPress={move}
    />
  ) : (
    isChecked && (
      <FadeIn from="small">
        <Icon name="checkmark-circle" size={22} color={checkedColor} />
      </FadeIn>
    )
  );

  const content = (
    <>
      <View style={[styles.circle, isChecked && [styles.checked, { borderColor: checkedColor }]]}>
        <Icon type="image" name={iconProps.name} size={30} ma={4} />
        <View style={styles.badge}>{badge}</View>
      </View>
      <Text
        variant="small"
        weight={isChecked ? 700 : 500}
        numberOfLines={3}
        textAlign="center"
        // With four per row, larger text would break mid-word.
        maxFontSizeMultiplier={1.3}
        mt={2}
      >
        {label}
      </Text>
    </>
  );
  const style = [styles.item, containerStyle, spacingStyle];
  return isEditMode ? (
    <View style={style}>{content}</View>
  ) : (
    <Touchable
      ref={ref}
      role={role}
      aria-checked={role === 'button' ? undefined : isChecked}
      aria-label={label}
      disabled={disabled || !onPress}
      onPress={() => onPress?.(!isChecked)}
      style={[style, disabled && styles.disabled]}
    >
      {content}
    </Touchable>
  );
}

/** Highlights items that were moved during this edit. */
function editColor(wasHidden: boolean, isHidden: boolean) {
  if (wasHidden === isHidden) return palette.black;
  return isHidden ? palette.period : color.primaryBackground;
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  disabled: { opacity: 0.4 },
  circle: { padding: 2, borderWidth: 1, borderRadius: 100, borderColor: color.disabledBackground },
  checked: { padding: 0, borderWidth: 3, backgroundColor: color.secondaryBackground },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    borderRadius: 100,
    backgroundColor: palette.white,
  },
});

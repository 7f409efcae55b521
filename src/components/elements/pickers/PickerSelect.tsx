import { use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, componentPadding, fieldBox } from '#/constants/theme';
import { InvalidContext } from '../fields/Field';
import { Icon } from '../icons/Icon';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { SelectList } from './SelectList';

type PickerSelectProps<Value extends string | number> = SpacingProps & {
  /** Accessibility label. */
  label: string;
  items: readonly { label: string; value: Value }[];
  value: Value | null | undefined;
  onValueChange: (value: Value, index: number) => void;
  /** Shown while nothing is selected. */
  placeholder?: string;
  /** At the field's right end. */
  icon?: 'chevron-down' | 'search';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A drop-down list. */
export function PickerSelect<Value extends string | number>({
  label,
  items,
  value,
  onValueChange,
  placeholder = 'Select an item...',
  icon = 'chevron-down',
  disabled = false,
  style,
  ...props
}: PickerSelectProps<Value>) {
  const [spacingStyle] = useSpacingStyle(props);
  const choose = (index: number) => {
    const item = items[index];
    if (item) onValueChange(item.value, index);
  };
  return (
    <View
      style={[
        styles.box,
        use(InvalidContext) && styles.wrong,
        disabled && styles.disabled,
        style,
        spacingStyle,
      ]}
    >
      <SelectList
        label={label}
        options={items.map((item) => item.label)}
        chosen={items.findIndex((item) => item.value === value)}
        placeholder={placeholder}
        disabled={disabled}
        onChoose={choose}
      />
      <Icon name={icon} size={18} color={color.textSecondary} containerStyle={styles.arrow} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    justifyContent: 'center',
    ...fieldBox,
  },
  wrong: { borderColor: color.error },
  disabled: { opacity: 0.6 },
  arrow: { position: 'absolute', right: componentPadding, pointerEvents: 'none' },
});

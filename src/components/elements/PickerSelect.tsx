/*
 * Shows the chosen item in a box that opens a bottom sheet with all items. The choice itself is
 * held by the caller: a press closes the sheet and reports the item, and the box changes only when
 * the new value comes back as a prop. Only whether the sheet is open is kept here.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color, componentPadding } from '#/constants/theme';
import { BottomSheet } from './BottomSheet';
import { Icon } from './Icon';
import { PickerBox } from './PickerBox';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

type Item<Value> = { label: string; value: Value };

export type PickerSelectProps<Value extends string | number> = SpacingProps & {
  /** What a screen reader calls it, and the title of the list. */
  label: string;
  /**
   * Values must differ from each other: they serve as keys, and the first match counts as the
   * chosen one.
   */
  items: readonly Item<Value>[];
  value: Value | null | undefined;
  /**
   * The index is the item's position in items. Pressing the item already chosen reports it again.
   */
  onValueChange: (value: Value, index: number) => void;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One choice out of a list. */
export function PickerSelect<Value extends string | number>({
  label,
  items,
  value,
  onValueChange,
  placeholder = 'Select an item...',
  disabled = false,
  style,
  ...props
}: PickerSelectProps<Value>) {
  const [spacingStyle] = useSpacingStyle(props);
  const [isOpen, setIsOpen] = useState(false);
  // Undefined for null and also for a value that no item has; both show the placeholder in the dim
  // colour. The comparison is strict, so '1' doesn't find 1.
  const chosen = items.find((item) => item.value === value);

  const choose = (item: Item<Value>, index: number) => {
    setIsOpen(false);
    onValueChange(item.value, index);
  };

  return (
    <View style={[style, spacingStyle]}>
      <Touchable
        role="combobox"
        aria-label={label}
        aria-expanded={isOpen}
        accessibilityValue={{ text: chosen?.label ?? placeholder }}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
      >
        <PickerBox style={disabled && styles.disabled}>
          <Text color={chosen ? color.text : color.dim} numberOfLines={1} style={styles.chosen}>
            {chosen?.label ?? placeholder}
          </Text>
        </PickerBox>
      </Touchable>
      <BottomSheet label={label} isOpen={isOpen} onClose={() => setIsOpen(false)}>
        <Text variant="subheading" textAlign="center" px="screen" pb={2}>
          {label}
        </Text>
        {items.map((item, index) => (
          <Touchable
            key={item.value}
            role="option"
            aria-selected={item === chosen}
            onPress={() => choose(item, index)}
            style={styles.option}
          >
            <Text weight={item === chosen ? 'semiBold' : 400} isAutoWrap>
              {item.label}
            </Text>
            {item === chosen && <Icon name="checkmark" size={20} />}
          </Touchable>
        ))}
      </BottomSheet>
    </View>
  );
}

/**
 * The 40 at the right keeps a long label, cut to one line, clear of the arrow that PickerBox lays
 * over it.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.6 },
  chosen: { paddingLeft: componentPadding, paddingRight: 40 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
});

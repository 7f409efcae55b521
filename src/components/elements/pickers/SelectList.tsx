import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { color, componentPadding, screenPadding } from '#/constants/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../icons/Icon';
import { BottomSheet } from '../overlays/BottomSheet';
import { Text } from '../text/Text';

export type SelectListProps = {
  label: string;
  options: readonly string[];
  /** The selected index, or -1. */
  chosen: number;
  placeholder: string;
  disabled: boolean;
  onChoose: (index: number) => void;
};

/** Shows the selected option; a press opens a sheet with all options. */
export function SelectList({
  label,
  options,
  chosen,
  placeholder,
  disabled,
  onChoose,
}: SelectListProps) {
  const [isOpen, setIsOpen] = useState(false);
  const choose = (index: number) => {
    setIsOpen(false);
    if (index !== chosen) onChoose(index);
  };
  return (
    <>
      <Touchable
        role="combobox"
        aria-label={label}
        aria-expanded={isOpen}
        accessibilityValue={{ text: options[chosen] ?? placeholder }}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
        style={styles.field}
      >
        <Text color={options[chosen] ? color.text : color.textSecondary} numberOfLines={1}>
          {options[chosen] ?? placeholder}
        </Text>
      </Touchable>
      <BottomSheet label={label} isOpen={isOpen} onClose={() => setIsOpen(false)}>
        {options.map((option, index) => (
          <Touchable
            key={option}
            role="option"
            aria-selected={index === chosen}
            onPress={() => choose(index)}
            style={styles.option}
          >
            <Text weight={index === chosen ? 'semiBold' : 400} isAutoWrap>
              {option}
            </Text>
            {index === chosen && <Icon name="checkmark" size={20} />}
          </Touchable>
        ))}
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 46,
    justifyContent: 'center',
    paddingLeft: componentPadding,
    paddingRight: 40,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: screenPadding,
  },
});

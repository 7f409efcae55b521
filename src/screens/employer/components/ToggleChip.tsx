import { StyleSheet } from 'react-native';
import { Chip } from '#/components/elements/buttons/Chip';
import { Icon } from '#/components/elements/icons/Icon';
import type { IconName } from '#/constants/IconName';
import { color, palette, spacing } from '#/constants/theme';

type ToggleChipProps = {
  title: string;
  /** Left out for a chip that only opens something. */
  isSelected?: boolean;
  icon?: IconName;
  onPress: () => void;
};

export const ToggleChip = ({ isSelected, icon, ...chip }: ToggleChipProps) => (
  <Chip
    {...chip}
    aria-pressed={isSelected}
    icon={icon && <Icon type="image" name={icon} size={20} />}
    buttonStyle={[styles.chip, isSelected && styles.selected]}
    titleStyle={{ color: isSelected ? palette.white : color.textLighter }}
  />
);

const styles = StyleSheet.create({
  chip: {
    paddingVertical: spacing[2],
    paddingHorizontal: spacing[5],
    borderRadius: 32,
    borderColor: color.primaryBackground,
  },
  selected: { backgroundColor: color.primaryBackground },
});

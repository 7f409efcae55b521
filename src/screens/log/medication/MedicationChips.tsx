import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/elements/buttons/Chip';
import { Icon } from '#/components/elements/icons/Icon';
import { color, spacing } from '#/constants/theme';
import { type ChosenMedication, isListed, isOwnEntry, keyOf, nameOf } from './medicationChoice';

type MedicationChipsProps = {
  choice: readonly ChosenMedication[];
  /** Without it the chips are labels. */
  onRemove?: (entry: ChosenMedication) => void;
};

/** The chosen medications, own entries last. */
export const MedicationChips = ({ choice, onRemove }: MedicationChipsProps) =>
  choice.length > 0 && (
    <View style={[styles.chips, !onRemove && styles.centred]}>
      {[...choice.filter(isListed), ...choice.filter(isOwnEntry)].map((entry) => (
        <Chip
          key={keyOf(entry)}
          title={nameOf(entry)}
          aria-label={onRemove && `Remove ${nameOf(entry)}`}
          icon={onRemove && <Icon name="close" size={16} />}
          disabled={!onRemove}
          onPress={() => onRemove?.(entry)}
          containerStyle={styles.shrinking}
          buttonStyle={styles.chip}
          titleStyle={styles.shrinking}
        />
      ))}
    </View>
  );

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[2] },
  centred: { justifyContent: 'center' },
  chip: { paddingVertical: spacing[1], backgroundColor: color.secondaryBackground },
  shrinking: { flexShrink: 1 },
});

import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Field } from '#/components/elements/fields/Field';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { color, componentPadding, fieldBox } from '#/constants/theme';

type Props = { label: string; placeholder: string; value: string; onPress: () => void };

/** A read-only field that opens a sheet. */
export const PickerField = ({ label, placeholder, value, onPress }: Props) => (
  <Field label={label}>
    <Touchable
      aria-label={value ? `${label}, ${value}` : label}
      onPress={onPress}
      style={styles.field}
    >
      <Text color={value ? color.text : color.textSecondary} text={value || placeholder} />
      <Icon name="chevron-down" size={18} color={color.textSecondary} />
    </Touchable>
  </Field>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: componentPadding,
    ...fieldBox,
  },
});

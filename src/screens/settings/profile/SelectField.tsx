import { Field } from '#/components/elements/fields/Field';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';

type SelectFieldProps = {
  label: string;
  placeholder?: string;
  items: readonly { label: string; value: string }[];
  value: string;
  onChange: (value: string) => void;
};

/** A labelled picker. Once it has a value, choosing the placeholder empties it again. */
export const SelectField = ({
  label,
  placeholder = 'Select...',
  items,
  value,
  onChange,
}: SelectFieldProps) => (
  <Field label={label}>
    <PickerSelect
      label={label}
      placeholder={placeholder}
      items={value ? [{ label: placeholder, value: '' }, ...items] : items}
      value={value}
      onValueChange={onChange}
    />
  </Field>
);

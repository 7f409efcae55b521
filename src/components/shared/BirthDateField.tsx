import { Field, type FieldProps } from '#/components/elements/fields/Field';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { color } from '#/constants/theme';
import { formatDate, getLatestBirthDate } from '#/utils/dates';

type BirthDateFieldProps = Pick<FieldProps, 'isRequired' | 'errorMessage'> & {
  /** A day as "YYYY-MM-DD". */
  value?: string;
  placeholder?: string;
  onChange: (day: string) => void;
};

const LABEL = 'Date of Birth';

export const BirthDateField = ({ value, placeholder, onChange, ...field }: BirthDateFieldProps) => (
  <Field label={LABEL} {...field}>
    <DateTimeSelector
      mode="date"
      variant="input"
      aria-label={field.isRequired ? `${LABEL}, required` : LABEL}
      label={placeholder}
      defaultValue={value}
      defaultTextColor={value ? color.text : color.textSecondary}
      startsAt="2000-01-01"
      maximumDate={getLatestBirthDate()}
      onSelected={(date) => onChange(formatDate(date))}
      py={0}
    />
  </Field>
);

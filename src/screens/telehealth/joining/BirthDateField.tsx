import { DateTimeSelector } from '#/components/elements/DateTimeSelector';
import { Field } from '#/components/elements/Field';
import { formatDate, today } from '#/utils/dates';

/** Where the field starts for a user whose profile has no birth date. */
export const DEFAULT_BIRTH_DATE = '2000-02-01';

type Props = { value: string; onChange: (day: string) => void };

export const BirthDateField = ({ value, onChange }: Props) => (
  <Field label="Date of Birth">
    <DateTimeSelector
      mode="date"
      variant="input"
      aria-label="Date of Birth"
      defaultValue={value}
      maximumDate={today()}
      containerStyle={{ paddingVertical: 0 }}
      onSelected={(date) => onChange(formatDate(date))}
    />
  </Field>
);

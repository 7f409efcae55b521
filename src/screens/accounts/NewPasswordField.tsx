import { FieldInput, type FieldInputProps } from '#/components/elements/fields/FieldInput';
import { eliminateAllSpaces } from '#/utils/text';

/** Rules for the password that iOS suggests. */
const RULES =
  'minlength: 6; required: digit; required: lower; required: upper; required: [!@#$%^&*()_+];';

/** A new-password field that strips whitespace. */
export const NewPasswordField = ({ onChangeText, ...props }: FieldInputProps) => (
  <FieldInput
    isPassword
    autoComplete="new-password"
    passwordRules={RULES}
    onChangeText={(text) => onChangeText?.(eliminateAllSpaces(text))}
    {...props}
  />
);

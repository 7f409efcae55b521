import { FieldInput, type FieldInputProps } from '#/components/elements/FieldInput';
import { eliminateAllSpaces } from '#/utils/text';

/** For the password that an iPhone suggests. */
const RULES =
  'minlength: 6; required: digit; required: lower; required: upper; required: [!@#$%^&*()_+];';

/** Where she chooses a password; blanks never get into it. */
export const NewPasswordField = ({ onChangeText, ...props }: FieldInputProps) => (
  <FieldInput
    isPassword
    autoComplete="new-password"
    passwordRules={RULES}
    onChangeText={(text) => onChangeText?.(eliminateAllSpaces(text))}
    {...props}
  />
);

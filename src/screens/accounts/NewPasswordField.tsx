import { FieldInput, type FieldInputProps } from '#/components/elements/FieldInput';
import { eliminateAllSpaces } from '#/utils/text';

/** Where she chooses a password; blanks never get into it. */
export const NewPasswordField = ({ onChangeText, ...props }: FieldInputProps) => (
  <FieldInput
    isPassword
    autoComplete="new-password"
    onChangeText={(text) => onChangeText?.(eliminateAllSpaces(text))}
    {...props}
  />
);

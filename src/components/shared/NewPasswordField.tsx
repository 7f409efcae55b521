import type { TextInputInstance } from 'react-native';
import { FieldInput, type FieldInputProps } from '#/components/elements/fields/FieldInput';
import { isBrowser } from '#/platform/device';
import { eliminateAllSpaces } from '#/utils/text';
import { SPECIAL_CHARACTERS } from '#/utils/validation';

const SPECIAL_LIST = [...SPECIAL_CHARACTERS].join(' ');

type NewPasswordFieldProps = Omit<FieldInputProps, 'ref' | 'hint'> & {
  /** The shortest length. Leave it out for the field that repeats the password. */
  minimum?: number;
  /** Leaves spaces to the form's rules. They are stripped by default. */
  keepsSpaces?: boolean;
};

/** A new-password field that shows its rules, also to password managers. */
export function NewPasswordField({
  minimum,
  keepsSpaces = false,
  onChangeText,
  ...props
}: NewPasswordFieldProps) {
  const rules = minimum
    ? `minlength: ${minimum}; required: digit; required: lower; required: upper; required: [${SPECIAL_CHARACTERS}];`
    : undefined;
  const hint = minimum
    ? `At least ${minimum} characters without spaces, with a small letter, a capital letter, a number and a symbol. Allowed symbols: ${SPECIAL_LIST}`
    : undefined;
  return (
    <FieldInput
      ref={(field: TextInputInstance | null) => {
        if (isBrowser && rules && field instanceof HTMLElement)
          field.setAttribute('passwordrules', rules);
      }}
      isPassword
      autoComplete="new-password"
      passwordRules={rules}
      hint={hint}
      onChangeText={(text) => onChangeText?.(keepsSpaces ? text : eliminateAllSpaces(text))}
      {...props}
    />
  );
}

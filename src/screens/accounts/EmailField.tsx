import { FieldInput, type FieldInputProps } from '#/components/elements/fields/FieldInput';
import { eliminateAllSpaces } from '#/utils/text';

/** An email field that strips whitespace. */
export const EmailField = ({ onChangeText, ...props }: FieldInputProps) => (
  <FieldInput
    label="Email Address"
    placeholder="Enter email address"
    inputMode="email"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="email"
    onChangeText={(text) => onChangeText?.(eliminateAllSpaces(text))}
    {...props}
  />
);

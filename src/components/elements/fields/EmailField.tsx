import { eliminateAllSpaces } from '#/utils/text';
import { FieldInput, type FieldInputProps } from './FieldInput';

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

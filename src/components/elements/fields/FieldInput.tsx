import { use, useState } from 'react';
import { color } from '#/constants/theme';
import { hasMouseAndKeyboard } from '#/platform/device';
import { Icon, type IconProps } from '../icons/Icon';
import { SubmitContext } from './Form';
import { Input, type InputProps } from './Input';

export type FieldInputProps = Omit<InputProps, 'rightIcon' | 'isBoxed'> & {
  /** Masks the text, with an eye icon to reveal it. */
  isPassword?: boolean;
  rightIcon?: IconProps;
};

/** The bordered text field of forms. */
export function FieldInput({ isPassword = false, rightIcon, ...given }: FieldInputProps) {
  const submit = use(SubmitContext);
  // With a keyboard, she can mend a wrong value at once.
  const props = {
    onSubmitEditing: submit,
    blurOnSubmit: submit && hasMouseAndKeyboard ? false : undefined,
    ...given,
  };
  const [isMasked, setIsMasked] = useState(true);
  if (!isPassword) {
    return <Input {...props} isBoxed rightIcon={rightIcon && <Icon size={20} {...rightIcon} />} />;
  }
  return (
    <Input
      placeholder="Enter your password"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="current-password"
      secureTextEntry={isMasked}
      {...props}
      isBoxed
      rightIcon={
        <Icon
          name={isMasked ? 'eye-outline' : 'eye-off-outline'}
          size={20}
          color={color.textSecondary}
          aria-label={isMasked ? 'Show password' : 'Hide password'}
          onPress={() => setIsMasked(!isMasked)}
        />
      }
    />
  );
}

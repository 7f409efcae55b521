import { type ReactNode, type Ref, useId, useState } from 'react';
import {
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { color, componentPadding, fieldBox, fontFaces, palette } from '#/constants/theme';
import { useSpacingStyle } from '../layout/useSpacingStyle';
import { withTextSize } from '../text/withTextSize';
import { Field, type FieldProps } from './Field';
import { limitNote } from './limitNote';

export type InputProps = Omit<TextInputProps, 'style'> &
  Omit<FieldProps, 'style' | 'noteId'> & {
    ref?: Ref<TextInputInstance>;
    disabled?: boolean;
    leftIcon?: ReactNode;
    rightIcon?: ReactNode;
    /** Draws a full border instead of an underline. */
    isBoxed?: boolean;
    containerStyle?: StyleProp<ViewStyle>;
    inputContainerStyle?: StyleProp<ViewStyle>;
    inputStyle?: StyleProp<TextStyle>;
  };

/** A text field with a label, icons and an error message. */
export function Input({
  label,
  isRequired,
  hint,
  errorMessage,
  renderErrorMessage,
  disabled = false,
  leftIcon,
  rightIcon,
  isBoxed = false,
  containerStyle,
  inputContainerStyle,
  inputStyle,
  onFocus,
  onBlur,
  ...props
}: InputProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  const [isFocused, setIsFocused] = useState(false);
  const noteId = useId();
  const limit = limitNote(rest.value, rest.maxLength);
  const note = limit ?? hint;

  const handleFocus = (event: FocusEvent) => {
    setIsFocused(true);
    onFocus?.(event);
  };
  const handleBlur = (event: BlurEvent) => {
    setIsFocused(false);
    onBlur?.(event);
  };

  return (
    <Field
      label={label}
      isRequired={isRequired}
      hint={note}
      errorMessage={errorMessage}
      noteId={noteId}
      renderErrorMessage={limit ? true : renderErrorMessage}
      style={[containerStyle, spacingStyle]}
    >
      <View
        style={[
          styles.field,
          isBoxed ? styles.boxed : styles.lined,
          isFocused && styles.focused,
          isFocused && isBoxed && styles.ring,
          Boolean(errorMessage) && styles.wrong,
          disabled && styles.disabled,
          inputContainerStyle,
        ]}
      >
        {leftIcon}
        <TextInput
          aria-label={label ?? rest.placeholder}
          aria-invalid={Boolean(errorMessage)}
          aria-describedby={note || errorMessage ? noteId : undefined}
          aria-required={isRequired}
          aria-disabled={disabled}
          placeholderTextColor={color.textSecondary}
          selectionColor={color.primaryBackground}
          editable={!disabled}
          {...rest}
          onFocus={handleFocus}
          onBlur={handleBlur}
          style={withTextSize([styles.input, inputStyle], rest.maxFontSizeMultiplier)}
        />
        {rightIcon}
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: componentPadding,
  },
  lined: { borderBottomWidth: 1, borderColor: color.textReverse },
  boxed: fieldBox,
  focused: { borderColor: palette.fadedJade },
  ring: { boxShadow: `0 0 0 3px ${color.unSelected}` },
  wrong: { borderColor: color.error },
  disabled: { opacity: 0.6 },
  input: {
    flex: 1,
    // Browsers otherwise give inputs a minimum width of 20 characters.
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 12,
    fontFamily: fontFaces.normal,
    fontSize: 14,
    color: color.text,
    outlineWidth: 0,
  },
});

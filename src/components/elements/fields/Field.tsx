import { createContext, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Text } from '../text/Text';

export type FieldProps = SpacingProps & {
  label?: string;
  /** Marked with an asterisk. */
  isRequired?: boolean;
  /** What a valid value looks like. */
  hint?: string;
  errorMessage?: string;
  /** The id that the control uses to reference its hint and its error message. */
  noteId?: string;
  /** Set to false to reserve no space for an error. */
  renderErrorMessage?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Lets the control inside a field style its border as invalid. */
export const InvalidContext = createContext(false);

/** A form control with a label above and an error below. The control needs its own accessibility label. */
export function Field({
  label,
  isRequired = false,
  hint,
  errorMessage,
  noteId,
  renderErrorMessage = true,
  style,
  children,
  ...props
}: PropsWithChildren<FieldProps>) {
  const [spacingStyle] = useSpacingStyle(props);
  return (
    <View style={[style, spacingStyle]}>
      {label && (
        <Text variant="small" weight={500} color={color.textSecondary} aria-hidden mb={1}>
          {label}
          {isRequired && <Text variant="small" color={color.error} text=" *" />}
        </Text>
      )}
      <InvalidContext value={Boolean(errorMessage)}>{children}</InvalidContext>
      {renderErrorMessage && (
        <View id={noteId} style={styles.note}>
          {errorMessage ? (
            <Text variant="small" color={color.error} role="alert">
              {errorMessage}
            </Text>
          ) : null}
          <View aria-live="polite">
            {hint && <Text variant="small" color={color.textSecondary} mb={3} text={hint} />}
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { minHeight: 26, paddingTop: 2, paddingBottom: 7 },
});

import { createContext, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { Text } from './Text';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

export type FieldProps = SpacingProps & {
  label?: string;
  /** Marked with a star. */
  isRequired?: boolean;
  errorMessage?: string;
  /** By this id the control names its error. */
  errorId?: string;
  /** A field that never shows an error keeps no room for one. */
  renderErrorMessage?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Tells the control in a field that what it holds is wrong, for its frame. */
export const InvalidContext = createContext(false);

/** A control of a form, under its name and above what is wrong with it. The control itself says its name aloud. */
export function Field({
  label,
  isRequired = false,
  errorMessage,
  errorId,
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
        <View style={styles.error}>
          {errorMessage ? (
            <Text id={errorId} variant="small" color={color.error} role="alert">
              {errorMessage}
            </Text>
          ) : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  error: { minHeight: 26, paddingTop: 4, paddingBottom: 5 },
});

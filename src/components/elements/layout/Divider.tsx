import { StyleSheet, View, type ViewProps } from 'react-native';
import { color } from '#/constants/theme';
import { Text, type TextProps } from '../text/Text';
import { Row } from './Row';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

type DividerProps = ViewProps &
  SpacingProps & {
    /** Shown in the middle of the line. */
    text?: string;
    textProps?: TextProps;
  };

/** A thin line, with optional text. */
export function Divider({ text, textProps, style, ...props }: DividerProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  if (!text) return <View {...rest} style={[styles.line, spacingStyle, style]} />;

  const line = <View {...rest} style={[styles.line, styles.beside, style]} />;
  return (
    <Row.C style={spacingStyle}>
      {line}
      <Text weight="bold" mx={2} {...textProps} text={text} />
      {line}
    </Row.C>
  );
}

const styles = StyleSheet.create({
  line: { height: 1, backgroundColor: color.line },
  beside: { flex: 1 },
});

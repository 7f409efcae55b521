import { StyleSheet } from 'react-native';
import { Text, type TextProps } from './Text';

export const CenterText = ({ style, ...props }: TextProps) => (
  <Text textAlign="center" {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({ text: { lineHeight: 22 } });

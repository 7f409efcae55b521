import { StyleSheet } from 'react-native';
import { Input, type InputProps } from './Input';

type TextareaProps = InputProps & { height?: number };

/** A multiline text field. */
export const Textarea = ({ height = 200, inputStyle, ...props }: TextareaProps) => (
  <Input {...props} isBoxed multiline inputStyle={[styles.text, { height }, inputStyle]} />
);

const styles = StyleSheet.create({ text: { textAlignVertical: 'top' } });

import type { Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import type { ParsedValue } from '#/components/shared/mentions/markup';

export type MentionInputProps = Omit<TextInputProps, 'value' | 'style' | 'children'> & {
  ref: Ref<TextInput>;
  parsed: ParsedValue;
  /** The field grows with its text between these heights, and scrolls beyond. */
  minHeight: number;
  maxHeight?: number;
};

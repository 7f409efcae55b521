import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';
import type { ParsedValue } from '#/utils/mentions';
import type { Selection } from './editing';

export type MentionInputProps = Omit<
  TextInputProps,
  'value' | 'style' | 'children' | 'onSelectionChange'
> & {
  ref: Ref<TextInputInstance>;
  parsed: ParsedValue;
  onSelect: (selection: Selection) => void;
  /** The field grows with its text between these heights, and scrolls beyond. */
  minHeight: number;
  maxHeight?: number;
};

import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { limitNote } from '#/components/elements/fields/limitNote';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import type { CommunityGroup } from '#/records/community';
import { ALL_TRIGGERS, parseValue, TRIGGER_MENTION_GROUP } from '#/utils/mentions';
import {
  commonSuffixLength,
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getSuggestionKeyword,
  type MentionPartType,
  removeProductMentions,
  type Selection,
} from './editing';
import { GroupPicker } from './GroupPicker';
import { MentionInput } from './MentionInput';
import type { MentionInputProps } from './MentionInput.types';

const GROUP_MENTION: MentionPartType = { trigger: TRIGGER_MENTION_GROUP };

const parse = (value: string) => parseValue(removeProductMentions(value), ALL_TRIGGERS);

export type MentionFieldRef = {
  /** Focuses the field with the caret at the end of the value that it is about to get. */
  focusEndOf: (value: string) => void;
};

type MentionFieldProps = Omit<MentionInputProps, 'ref' | 'parsed' | 'onChange' | 'onSelect'> & {
  ref?: Ref<MentionFieldRef>;
  /** The text as it is stored. */
  value: string;
  onChange: (value: string) => void;
};

/** A text field that shows mentions as their names and opens the group picker after "g/". */
export function MentionField({ ref, value, onChange, autoFocus, ...props }: MentionFieldProps) {
  const input = useRef<TextInputInstance>(null);
  const parsed = parse(value);
  const end = parsed.plainText.length;
  const [selection, setSelection] = useState<Selection>({ start: 0, end: 0 });
  /** Set only when the app, not the user, has changed the shown text. */
  const [movedCaret, setMovedCaret] = useState(autoFocus ? { start: end, end } : undefined);
  const limit = limitNote(parsed.plainText, props.maxLength);
  const isPicking = getSuggestionKeyword(parsed, selection, GROUP_MENTION) !== undefined;

  // In an effect, so that it follows a closing dialog, which gives the focus back to its opener.
  useEffect(() => {
    if (movedCaret) input.current?.focus();
  }, [movedCaret]);

  /** Puts the caret before the last characters of the text, which the change has left alone. */
  function moveCaret(shownText: string, charactersAfter: number) {
    const offset = Math.max(shownText.length - charactersAfter, 0);
    const caret = { start: offset, end: offset };
    setSelection(caret);
    setMovedCaret(caret);
  }

  useImperativeHandle(ref, () => ({ focusEndOf: (next) => moveCaret(parse(next).plainText, 0) }));

  function changeText(text: string) {
    const changed = generateValueFromPartsAndChangedText(parsed, text);
    const { plainText } = parse(changed);
    // A pasted mention collapses to its name.
    if (plainText === text) setMovedCaret(undefined);
    else moveCaret(plainText, commonSuffixLength(parsed.plainText, text));
    onChange(changed);
  }

  function addGroup(group: CommunityGroup) {
    const changed = generateValueWithAddedSuggestion(parsed, selection, GROUP_MENTION, group);
    if (changed === undefined) return;
    moveCaret(parse(changed).plainText, end - selection.end);
    onChange(changed);
  }

  return (
    <>
      <MentionInput
        aria-label={props.placeholder}
        placeholderTextColor={color.textSecondary}
        selectionColor={color.primaryBackground}
        {...props}
        ref={input}
        parsed={parsed}
        selection={movedCaret}
        onChangeText={changeText}
        onSelect={(selected) => {
          setSelection(selected);
          setMovedCaret(undefined);
        }}
      />
      <View aria-live="polite">
        {limit && <Text variant="small" color={color.textSecondary} my={1} text={limit} />}
      </View>
      {isPicking && <GroupPicker onPick={addGroup} />}
    </>
  );
}

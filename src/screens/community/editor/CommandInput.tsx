import { useEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import {
  ALL_TRIGGERS,
  parseValue,
  TRIGGER_MENTION_GROUP,
} from '#/components/shared/mentions/markup';
import { color } from '#/constants/theme';
import type { CommunityGroup } from '#/store/entities/community/types';
import {
  generateValueFromPartsAndChangedText,
  generateValueWithAddedSuggestion,
  getSuggestionKeyword,
  removeProductMentions,
  type Selection,
} from './editing';
import { GroupPicker } from './GroupPicker';
import { MentionInput } from './MentionInput';
import type { MentionInputProps } from './MentionInput.types';

const parse = (value: string) => parseValue(removeProductMentions(value), ALL_TRIGGERS);

type CommandInputProps = Omit<MentionInputProps, 'ref' | 'parsed' | 'onChange'> & {
  /** The stored text, with mention markup. */
  value: string;
  onChange: (value: string) => void;
};

/** A text field that shows mentions as their names and opens the group picker after "g/". */
export function CommandInput({ value, onChange, ...props }: CommandInputProps) {
  const input = useRef<TextInput>(null);
  const [selection, setSelection] = useState<Selection>({ start: 0, end: 0 });
  /** Set only when the app, not the user, has changed the shown text. */
  const [movedCaret, setMovedCaret] = useState<Selection>();
  const parsed = parse(value);
  const isPicking = getSuggestionKeyword(parsed, selection, TRIGGER_MENTION_GROUP) !== undefined;

  useEffect(() => {
    if (movedCaret) input.current?.focus();
  }, [movedCaret]);

  /** Puts the caret before the text that followed it, wherever that is now. */
  function keepCaret(shownText: string) {
    const offset = Math.max(shownText.length - (parsed.plainText.length - selection.end), 0);
    const caret = { start: offset, end: offset };
    setSelection(caret);
    setMovedCaret(caret);
  }

  function changeText(text: string) {
    const changed = generateValueFromPartsAndChangedText(parsed, text);
    const { plainText } = parse(changed);
    // Pasted markup collapses to its name.
    if (plainText === text) setMovedCaret(undefined);
    else keepCaret(plainText);
    onChange(changed);
  }

  function addGroup(group: CommunityGroup) {
    const changed = generateValueWithAddedSuggestion(
      parsed,
      selection,
      TRIGGER_MENTION_GROUP,
      group,
    );
    if (changed === undefined) return;
    keepCaret(parse(changed).plainText);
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
        onSelectionChange={({ nativeEvent }) => {
          setSelection(nativeEvent.selection);
          setMovedCaret(undefined);
        }}
      />
      {isPicking && <GroupPicker onPick={addGroup} />}
    </>
  );
}

import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/elements/buttons/Button';
import { Textarea } from '#/components/elements/fields/Textarea';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { MAX_MESSAGE_LENGTH } from '#/constants/doctorChat';
import { color, palette, screenPadding, spacing } from '#/constants/theme';
import type { ConversationState } from './useThread';

const COMPOSER_HEIGHT = 68;
/** From this length on, the count shows. */
const COUNTED_LENGTH = MAX_MESSAGE_LENGTH - 50;

export type InputToolbarProps = {
  sendLabel: string;
  /** Gets the trimmed text. */
  onSend: (text: string) => unknown;
  /** Locks the field, which then shows this text. The button works without a typed text. */
  lockedText?: string;
  isSendDisabled?: boolean;
  isLoading?: boolean;
};

type Props = InputToolbarProps & {
  chat: Pick<ConversationState, 'draft' | 'changeDraft' | 'isSending'>;
};

/** The composer and its send button. */
export function CustomInputToolbar({
  chat: { draft, changeDraft, isSending },
  sendLabel,
  onSend,
  lockedText,
  isSendDisabled = false,
  isLoading = false,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const fontScale = useFontScale(1.6);
  const isLocked = lockedText !== undefined;
  const { length } = draft.text.trim();
  // Not `maxLength`, which would cut off the end of a pasted question.
  const excess = length - MAX_MESSAGE_LENGTH;
  const isDisabled = isSendDisabled || (!isLocked && (length === 0 || excess > 0));

  async function send() {
    await onSend(draft.text.trim());
    Keyboard.dismiss();
  }

  return (
    <View style={[styles.toolbar, { paddingBottom: Math.max(bottom, spacing[4]) }]}>
      <Textarea
        aria-label="Message"
        placeholder={isLocked ? undefined : 'Start typing here...'}
        value={lockedText ?? draft.text}
        onChangeText={changeDraft}
        readOnly={isLocked || isSending}
        height={COMPOSER_HEIGHT * fontScale}
        renderErrorMessage={false}
        inputContainerStyle={isLocked && styles.locked}
      />
      {!isLocked && length >= COUNTED_LENGTH && (
        <Text
          variant="small"
          aria-live={excess > 0 ? 'polite' : 'off'}
          color={excess > 0 ? color.error : color.textSecondary}
          text={
            excess > 0
              ? `Too long by ${excess}. A message has up to ${MAX_MESSAGE_LENGTH} characters.`
              : `${length} of ${MAX_MESSAGE_LENGTH} characters`
          }
        />
      )}
      <Button
        title={sendLabel}
        disabled={isDisabled}
        loading={isLoading || isSending}
        onPress={send}
        buttonStyle={[styles.send, !isDisabled && styles.enabled]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  toolbar: {
    gap: spacing[3],
    paddingTop: spacing[4],
    paddingHorizontal: screenPadding,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: color.line,
  },
  locked: { backgroundColor: palette.outerSpaceA01 },
  send: { borderRadius: 32 },
  enabled: { backgroundColor: palette.fadedJade },
});

import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/elements/buttons/Button';
import { Textarea } from '#/components/elements/fields/Textarea';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { MAX_MESSAGE_LENGTH } from '#/constants/doctorChat';
import { color, palette, screenPadding, spacing } from '#/constants/theme';

const COMPOSER_HEIGHT = 68;

export type InputToolbarProps = {
  sendLabel: string;
  /** Gets the trimmed text, which stays in the field unless this resolves to something truthy. */
  onSend: (text: string) => unknown;
  /** Locks the field, which then shows this text. The button works without a typed text. */
  lockedText?: string;
  isSendDisabled?: boolean;
  isLoading?: boolean;
};

/** The composer and its send button. It sends one message at a time. */
export function CustomInputToolbar({
  sendLabel,
  onSend,
  lockedText,
  isSendDisabled = false,
  isLoading = false,
}: InputToolbarProps) {
  const { bottom } = useSafeAreaInsets();
  const fontScale = useFontScale(1.6);
  const [draft, setDraft] = useState('');
  const [isSending, setIsSending] = useState(false);
  // Two presses can arrive before the next render.
  const isHeld = useRef(false);
  const isLocked = lockedText !== undefined;
  const isDisabled = isSendDisabled || (!isLocked && draft.trim() === '');

  async function send() {
    if (isHeld.current) return;
    isHeld.current = true;
    setIsSending(true);
    if (await onSend(draft.trim())) setDraft('');
    isHeld.current = false;
    setIsSending(false);
    Keyboard.dismiss();
  }

  return (
    <View style={[styles.toolbar, { paddingBottom: Math.max(bottom, spacing[4]) }]}>
      <Textarea
        aria-label="Message"
        placeholder={isLocked ? undefined : 'Start typing here...'}
        value={lockedText ?? draft}
        onChangeText={setDraft}
        maxLength={MAX_MESSAGE_LENGTH}
        readOnly={isLocked || isSending}
        height={COMPOSER_HEIGHT * fontScale}
        renderErrorMessage={false}
        inputContainerStyle={isLocked && styles.locked}
      />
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

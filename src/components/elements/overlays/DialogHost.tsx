import { useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { color, spacing } from '#/constants/theme';
import { closeDialog, type DialogButton, openDialogs } from '#/utils/dialogs';
import { Button } from '../buttons/Button';
import { Row } from '../layout/Row';
import { ScrollArea } from '../layout/ScrollArea';
import { Text } from '../text/Text';
import { useFontScale } from '../text/useFontScale';
import { Overlay } from './Overlay';

const BUTTON_WIDTH = 120;

/** Renders the dialogs queued by `showDialog`, one at a time, instead of native alerts. */
export function DialogHost() {
  const [queued] = useSyncExternalStore(openDialogs.subscribe, openDialogs.get);
  const fontScale = useFontScale(2);
  const [shown, setShown] = useState(queued);
  // Keep the last dialog's content while it fades out.
  if (queued && queued !== shown) setShown(queued);
  if (!shown) return null;

  const { id, title, message, buttons } = shown;
  const press = (button: DialogButton) => {
    // A dialog that is fading out has already been answered.
    if (queued !== shown) return;
    closeDialog(id);
    button.onPress?.();
  };
  const cancelButton =
    buttons.length === 1 ? buttons[0] : buttons.find(({ style }) => style === 'cancel');

  return (
    <Overlay
      key={id}
      label={title || message || ''}
      isVisible={queued === shown}
      onBackdropPress={cancelButton && (() => press(cancelButton))}
      overlayStyle={styles.dialog}
    >
      <ScrollArea
        alwaysBounceVertical={false}
        style={styles.texts}
        contentContainerStyle={styles.gap}
      >
        {title ? (
          <Text variant="heading" textAlign="center">
            {title}
          </Text>
        ) : null}
        {message ? <Text textAlign="center">{message}</Text> : null}
      </ScrollArea>
      <Row style={styles.buttons}>
        {buttons.map((button) => (
          <Button
            key={button.text}
            title={button.text}
            variant={button.style === 'cancel' ? 'secondary' : 'primary'}
            onPress={() => press(button)}
            containerStyle={{ flexGrow: 1, flexBasis: BUTTON_WIDTH * fontScale }}
            buttonStyle={button.style === 'destructive' && styles.destructive}
          />
        ))}
      </Row>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  dialog: { width: 320, gap: spacing[4], padding: spacing[7] },
  texts: { flexGrow: 0, flexShrink: 1 },
  gap: { gap: spacing[4] },
  buttons: { flexWrap: 'wrap-reverse', gap: spacing[2], marginTop: spacing[2] },
  destructive: { backgroundColor: color.error },
});

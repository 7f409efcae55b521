import { useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { color, spacing } from '#/constants/theme';
import { closeDialog, type DialogButton, openDialogs } from '#/utils/dialogs';
import { Button } from './Button';
import { Overlay } from './Overlay';
import { Row } from './Row';
import { Text } from './Text';

/** Renders the dialogs queued by `showDialog`, one at a time, instead of native alerts. */
export function DialogHost() {
  const [queued] = useSyncExternalStore(openDialogs.subscribe, openDialogs.get);
  const [shown, setShown] = useState(queued);
  // Keep the last dialog's content while it fades out.
  if (queued && queued !== shown) setShown(queued);
  if (!shown) return null;

  const { id, title, message, buttons } = shown;
  const press = (button: DialogButton) => {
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
      {title ? (
        <Text variant="heading" textAlign="center">
          {title}
        </Text>
      ) : null}
      {message ? (
        <ScrollView alwaysBounceVertical={false} style={styles.message}>
          <Text textAlign="center">{message}</Text>
        </ScrollView>
      ) : null}
      <Row style={styles.buttons}>
        {buttons.map((button) => (
          <Button
            key={button.text}
            title={button.text}
            variant={button.style === 'cancel' ? 'secondary' : 'primary'}
            onPress={() => press(button)}
            containerStyle={styles.button}
            buttonStyle={button.style === 'destructive' && styles.destructive}
          />
        ))}
      </Row>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  dialog: { width: 320, gap: spacing[4], padding: spacing[7] },
  message: { flexGrow: 0, flexShrink: 1 },
  buttons: { flexWrap: 'wrap-reverse', gap: spacing[2], marginTop: spacing[2] },
  button: { flexGrow: 1, flexBasis: 120 },
  destructive: { backgroundColor: color.error },
});

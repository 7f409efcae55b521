import { useState } from 'react';
import { Keyboard, Modal, TextInput } from 'react-native';
import { sleep } from '#/utils/sleep';
import type { LayerProps } from './Layer.types';

/** How long a new window takes to get the focus; no event reports it. */
const WINDOW_FOCUS_MS = 100;

export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const [fieldBelow] = useState(() => TextInput.State.currentlyFocusedInput());

  /** `autoFocus` requests the keyboard before the window has the focus, and Android ignores that. */
  async function openKeyboard() {
    await sleep(WINDOW_FOCUS_MS);
    const field = TextInput.State.currentlyFocusedInput();
    if (!field || field === fieldBelow || Keyboard.isVisible()) return;
    TextInput.State.blurTextInput(field);
    TextInput.State.focusTextInput(field);
  }

  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={label}
      onRequestClose={onRequestClose}
      onShow={openKeyboard}
    >
      {children}
    </Modal>
  );
}

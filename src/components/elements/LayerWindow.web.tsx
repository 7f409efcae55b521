import { useEffect, useState } from 'react';
import { Modal, useWindowDimensions, View } from 'react-native';
import type { LayerProps } from './Layer.types';

/** `Modal` notes its opener too late if a field has `autoFocus`. This unmounts after it and corrects that. */
function RestoreFocus() {
  const [opener] = useState(() => document.activeElement);
  useEffect(
    () => () => {
      if (opener instanceof HTMLElement) opener.focus();
    },
    [opener],
  );
  return null;
}

/** Sized to end above the on-screen keyboard, which mobile browsers overlay on the page. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const { height } = useWindowDimensions();
  return (
    <>
      <Modal transparent aria-label={label} onRequestClose={onRequestClose}>
        <View style={{ height }}>{children}</View>
      </Modal>
      <RestoreFocus />
    </>
  );
}

import { useEffect, useEffectEvent, useId, useState } from 'react';
import { Modal, useWindowDimensions, View } from 'react-native';
import { openDialog } from '#/platform/keyboardFocus';
import type { LayerProps } from './Layer.types';
import { addLayer } from './openLayers';
import { RestoreFocus } from './RestoreFocus';

/** `Modal` takes the dialog role from a covered layer but leaves `aria-modal`, which needs that role. */
function followRole(element: unknown) {
  if (!(element instanceof HTMLElement)) return;
  const update = () => {
    element.ariaModal = element.role ? 'true' : null;
  };
  new MutationObserver(update).observe(element, { attributeFilter: ['role'] });
}

/** Sized to end above the on-screen keyboard, which mobile browsers overlay on the page. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const { height } = useWindowDimensions();
  const close = useEffectEvent(onRequestClose);
  useEffect(() => addLayer(() => close()), []);

  const id = useId();
  const [isShown, setIsShown] = useState(false);
  // After the effect in which `Modal` moves the focus.
  useEffect(() => {
    if (isShown) openDialog(id);
  }, [id, isShown]);

  return (
    <>
      <Modal
        id={id}
        ref={followRole}
        transparent
        aria-label={label}
        onShow={() => setIsShown(true)}
        onRequestClose={onRequestClose}
      >
        <View style={{ height }}>{children}</View>
      </Modal>
      {/* `Modal` notes its opener too late if a field has `autoFocus`. This unmounts after it. */}
      <RestoreFocus />
    </>
  );
}

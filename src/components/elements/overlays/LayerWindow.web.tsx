import { useEffect, useEffectEvent } from 'react';
import { Modal, useWindowDimensions, View } from 'react-native';
import { focusHeading } from '#/platform/keyboardFocus';
import type { LayerProps } from './Layer.types';
import { addLayer } from './openLayers';
import { RestoreFocus } from './RestoreFocus';

/** `Modal` takes the dialog role from a covered layer but leaves `aria-modal`, which needs that role. */
function followRole(element: HTMLElement) {
  const update = () => {
    element.ariaModal = element.role ? 'true' : null;
  };
  new MutationObserver(update).observe(element, { attributeFilter: ['role'] });
}

/** Content that arrives late, or in place of what had the focus, gets the focus on its heading. */
function keepFocus(element: HTMLElement) {
  let focused: Element | null = null;
  element.addEventListener('focusin', () => {
    focused = document.activeElement;
  });
  const check = () => {
    const { activeElement, body } = document;
    // `Modal` focuses an element around an empty dialog.
    const isLost =
      activeElement === body ? focused?.isConnected === false : activeElement?.contains(element);
    if (isLost) focusHeading(element);
  };
  new MutationObserver(check).observe(element, { childList: true, subtree: true });
}

function prepare(element: unknown) {
  if (!(element instanceof HTMLElement)) return;
  followRole(element);
  keepFocus(element);
}

/** Sized to end above the on-screen keyboard, which mobile browsers overlay on the page. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const { height } = useWindowDimensions();
  const close = useEffectEvent(onRequestClose);
  useEffect(() => addLayer(() => close()), []);
  return (
    <>
      <Modal ref={prepare} transparent aria-label={label} onRequestClose={onRequestClose}>
        <View style={{ height }}>{children}</View>
      </Modal>
      {/* `Modal` notes its opener too late if a field has `autoFocus`. This unmounts after it. */}
      <RestoreFocus />
    </>
  );
}

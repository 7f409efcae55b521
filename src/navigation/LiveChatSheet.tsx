import { useEffect, useSyncExternalStore } from 'react';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { useChunk } from '#/hooks/useChunk';
import { closeLiveChat, liveChatScreen } from '#/platform/liveChat';
import { navigationRef, rememberPage } from '#/routing/navigate';

/** The live chat with the local server, above any page or sheet. */
export function LiveChatSheet() {
  const { isOpen } = useSyncExternalStore(liveChatScreen.subscribe, liveChatScreen.get);

  // Close it when a link or notification opens another page, which it would cover.
  useEffect(() => {
    if (!isOpen) return;
    const isPageOpen = rememberPage();
    return navigationRef.addListener('state', () => {
      if (!isPageOpen()) closeLiveChat();
    });
  }, [isOpen]);

  return (
    <BottomSheet
      label="Live chat"
      header={
        <Row.LR px="screen" pb={2}>
          <Text variant="title" text="Live chat" />
          <CloseIcon onPress={closeLiveChat} />
        </Row.LR>
      }
      height="100%"
      isDraggable={false}
      isScrollable={false}
      isOpen={isOpen}
      onClose={closeLiveChat}
    >
      <LazyChat />
    </BottomSheet>
  );
}

const loadChat = () => import('#/screens/liveChat/SupportChat');

/** Handles its own failure, because an error boundary would drop the page behind the sheet. */
function LazyChat() {
  const { code, ...fetch } = useChunk(loadChat);
  return (
    <FetchStatus fetch={fetch} failedText="We couldn't open the chat.">
      {code && <code.SupportChat />}
    </FetchStatus>
  );
}

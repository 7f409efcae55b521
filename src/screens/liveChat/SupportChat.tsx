import { ChatBody } from '#/components/shared/chat/Chat';
import { useThread } from '#/components/shared/chat/useThread';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { useFetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
import { getSupportConversationId } from '#/store/entities/doctorChats/conversations';
import { addMessage } from '#/store/entities/doctorChats/messages';
import { openSupportChat } from '#/store/entities/doctorChats/support';

/** Her conversation with support, which the local server answers. */
export function SupportChat() {
  const id = useAppSelector(getSupportConversationId);
  const opening = useFetch(openSupportChat, {});
  if (id) return <Conversation id={id} />;
  return <FetchStatus fetch={opening} failedText="We couldn't load the messages." />;
}

function Conversation({ id }: { id: number }) {
  const chat = useThread(addMessage, id);
  return (
    <ChatBody
      chat={chat}
      hasNamesBelow
      toolbar={{
        sendLabel: 'Send Message',
        onSend: (text) => chat.send({ message: { text } }),
      }}
    />
  );
}

import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Col } from '#/components/elements/layout/Col';
import { buyMoreMessages } from '#/components/shared/chat/buyMoreMessages';
import { Chat } from '#/components/shared/chat/Chat';
import { useConversation } from '#/components/shared/chat/useConversation';
import {
  ChatType,
  CONCIERGE_TEAM_HEADER_TITLE,
  GET_MORE_MESSAGES,
  MessageAction,
} from '#/constants/doctorChat';
import { palette } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import type { RouteParams } from '#/routing/routes';
import { useAppSelector } from '#/store';
import { isOwnMessage } from '#/store/entities/doctorChats/messages';
import { addMessageNFWMisc } from '#/store/entities/employer/chats';
import { TitleBar } from '../components/TitleBar';
import { getGreeting } from './greeting';
import { useReadMarking } from './useReadMarking';

type Route = 'SCREEN_NFW_CONVERSATION_SCREEN';

const CANCEL_SHOWN = 'I’d like to postpone / cancel this appointment';
const CANCEL_SENT = 'I’d like to cancel / postpone this appointment';

/** An employee's chat with a provider or the concierge team. */
export function NFWConversationScreen() {
  const navigation = useNavigation<NavigationProp<Pick<RouteParams, Route>, Route>>();
  const params = useParams<Route>() ?? {};
  const chat = useConversation(addMessageNFWMisc);
  useReadMarking(chat);

  const { conversation, conversationId } = chat;
  const { chatType, appointmentId, category, service } = params;
  const isCancelling = chatType === ChatType.CANCEL_APPOINTMENT;
  const type = conversation?.type ?? chatType;

  const latestOwn = useAppSelector((state) =>
    chat.messages.find((message) => isOwnMessage(state, message)),
  );
  const isAsked = chat.messages[0]?.isQuestion || latestOwn?.message === CANCEL_SENT;
  const hasAsked = isCancelling && isAsked;
  useEffect(() => {
    // Unlocks the composer for her answer, also when she comes back to it.
    if (hasAsked) navigation.setParams({ chatType: undefined });
  }, [hasAsked, navigation]);

  function send(text: string) {
    if (text === GET_MORE_MESSAGES) return buyMoreMessages();
    return chat.send({
      message: isCancelling
        ? { text: CANCEL_SENT, action: MessageAction.REQUEST_CHANGE_APPOINTMENT }
        : { text },
      type,
      appointmentId,
      ...(!conversationId && { categoryId: category?.id, serviceId: service?.id }),
    });
  }

  return (
    <Col.X>
      <TitleBar
        title={conversation?.header?.chatParty ?? params.headerTitle ?? CONCIERGE_TEAM_HEADER_TITLE}
        subtitle={conversation?.header?.subject ?? params.subject}
        backgroundColor={palette.white}
      />
      <Chat
        chat={chat}
        greeting={getGreeting(params, conversation)}
        hasNamesInside={type === undefined || type === ChatType.NORMAL}
        hasNamesBelow={type !== ChatType.NORMAL}
        toolbar={{
          sendLabel: 'Send Message',
          lockedText: isCancelling ? CANCEL_SHOWN : undefined,
          isSendDisabled: isCancelling && chat.isLoading,
          onSend: send,
        }}
      />
    </Col.X>
  );
}

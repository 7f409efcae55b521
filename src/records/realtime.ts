import type {
  EVENT_CREDIT_MESSAGE_UPDATE,
  EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED,
  EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_UPDATED,
  EVENT_LOCAL_PUSH,
  EVENT_ORDER_UPDATED,
} from '#/constants/realtime';
import type { ChatUser } from './doctorChats';

export type ConversationMessageEvent = {
  data: {
    id: number;
    conversationId: number;
    message: { text: string };
    isQuestion?: boolean;
    fromUser: ChatUser;
    createdAt: string;
  };
};

export type LocalPush = { title: string; body: string; data: Record<string, string> };

/** The payload of each realtime event. */
export type RealtimeEvents = {
  [EVENT_CREDIT_MESSAGE_UPDATE]: object;
  [EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED]: ConversationMessageEvent;
  [EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_UPDATED]: ConversationMessageEvent;
  [EVENT_LOCAL_PUSH]: LocalPush;
  [EVENT_ORDER_UPDATED]: object;
};

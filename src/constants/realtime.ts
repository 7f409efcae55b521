/** Channel names are one of these prefixes followed by an id: the user's, or the conversation's. */
export const CHANNEL_CREDIT_UPDATE = 'private-user-credit-message-updated.';
export const CHANNEL_USER = 'private-user.';
export const CHANNEL_DOCTOR_CHAT_CONVERSATION = 'private-doctor-chat-conversation.';
/** Local server only: it has no push service, so it sends a user's pushes here. */
export const CHANNEL_LOCAL_PUSH = 'private-local-push.';

export const EVENT_CREDIT_MESSAGE_UPDATE = 'credit-message-updated';
export const EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED =
  'doctor-chat-conversation.message.created';
export const EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_UPDATED =
  'doctor-chat-conversation.message.updated';
export const EVENT_LOCAL_PUSH = 'push';
export const EVENT_ORDER_UPDATED = 'order.updated';

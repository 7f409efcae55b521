import type { ChatType, MessageAction } from '#/constants/doctorChat';

export type MessageBalance = {
  messageBalance: number;
  expiredAt: string | null;
  /** The free messages within the balance, which expire. */
  expirationMessage?: { total: number; expiredAt: string | null };
};

export type ChatUser = { id: number | string; name?: string; profilePictureUrl?: string };

/** A live event can create a record that holds only the id and the latest message. */
export type Conversation = {
  id: number;
  type?: ChatType;
  header?: { chatParty?: string; subject?: string };
  /** The text and the time of the latest message. */
  snippet?: string;
  updatedTime?: string;
  isRead?: boolean;
  createdAt?: string;
  /** Missing until one has answered. */
  doctor?: { name: string; title?: string; profilePictureUrl?: string };
  doctorMessagesCount?: number;
  service?: { id: number; providerName?: string };
  category?: { id: number; title?: string };
};

export type ChatMessage = {
  id: number;
  conversationId: number;
  message: string;
  fromUser?: ChatUser;
  createdAt: string;
  isRead?: boolean;
};

export type NewMessage = {
  /** Null starts a conversation. */
  conversationId: number | null;
  message: { text: string; action?: MessageAction };
  /** These four are for employees' chats only. */
  type?: ChatType;
  categoryId?: number;
  serviceId?: number;
  appointmentId?: number;
};

export type SurveyAnswers = {
  name: string;
  email: string;
  country: string;
  feelThisFeature: string;
  howMuchMoneyPay: number | '';
  howOften: string;
  improveExperience: string;
  likeMostThisFeature: string;
};

import type { ChatType, MessageAction } from '#/constants/doctorChat';

export type MessageBalance = {
  messageBalance: number;
  expiredAt: string | null;
  /** The free messages within the balance, which expire. */
  expirationMessage?: { total: number; expiredAt: string | null };
};

export type ChatUser = { id: number | string; name?: string; profilePictureUrl?: string };

/** A live event brings only the id and the latest message. */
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
  /** Whether the automatic concierge waits for the answer. */
  isQuestion?: boolean;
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

export type MessagePackage = {
  id: number;
  name: string;
  price: number;
  /** The price of one message. */
  perPackPrice: number;
  meta?: { key: string; value: string }[];
};

export type PaymentMethod = { id: number; key: string; name: string; iconUrl?: string };

/** Shown as the server writes it. */
type Amount = number | string;

/** A cart. */
export type CreditCheckout = {
  id: number;
  products: { id: number; messageCount?: number; price?: Amount }[];
  currencySymbol?: string;
  taxLabel?: string;
  tax?: Amount;
  total?: Amount;
};

export type TransactionId = number | string;

/** An order, and its transaction at the payment provider. */
export type PaymentResult = {
  id: number;
  /** Another server may not say. */
  isPaid?: boolean;
  payment?: {
    orderId: number;
    transaction?: {
      id: TransactionId;
      clientSecret?: string;
      otp_mobile_number?: string;
      mobile_web_checkout_url?: string;
      mobile_deeplink_checkout_url?: string;
      authorizer_url?: string;
    };
  };
};

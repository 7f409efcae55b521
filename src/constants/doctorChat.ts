/** The doctor chat tutorial pages; picture paths are relative to the media host. */
export const DOCTOR_CHAT_TUTORIAL = [
  {
    id: 1,
    type: 'WELCOME',
    thumbnail: 'turtorials/doctor_chat_1.png',
    note: 'Swipe right to continue...',
  },
  {
    id: 2,
    type: 'IMAGE',
    thumbnail: 'turtorials/doctor_chat_2.png',
    title:
      'Chats are a great way to speak with a doctor when you’ve got a quick question & need guidance.',
  },
  {
    id: 3,
    type: 'IMAGE',
    thumbnail: 'turtorials/doctor_chat_3.png',
    title:
      'They’re much more affordable and priced at a fraction of what a consultation would cost.',
    titleBottom:
      'All chats are handled by registered doctors in your country within our clinical network.',
  },
  {
    id: 4,
    type: 'IMAGE',
    thumbnail: 'turtorials/doctor_chat_4_1.png',
    title: 'Top-up your message balance by purchasing more messages. ',
    titleBottom:
      'If you don’t get a response within 24hrs, your message balance will be refunded to you.  ',
  },
  { id: 5, type: 'TERM' },
] as const;

/** The API's chat types. */
export enum ChatType {
  /** A doctor. */
  NORMAL = 1,
  /** A provider of a care service. */
  GP = 2,
  APPOINTMENT = 3,
  CONCIERGE_TEAM = 4,
  CANCEL_APPOINTMENT = 5,
  /** The live chat, where the local server plays its service. */
  SUPPORT = 6,
}

/** The action that a message requests. */
export enum MessageAction {
  NORMAL = 1,
  REQUEST_APPOINTMENT = 2,
  REQUEST_CHANGE_APPOINTMENT = 3,
}

export const PROVIDER_NAME_KEY = '$<PROVIDER_NAME>';
export const LEVEL_2_SERVICE_NAME_KEY = '$<LEVEL_2_SERVICE_NAME_KEY>';

/** The first message of an employee's chat, by type; the two keys above are name placeholders. */
export const DEFAULT_MESSAGE_NFW: Partial<Record<keyof typeof ChatType, string>> = {
  GP: `Hi there! Submit your question here and one of our ${PROVIDER_NAME_KEY} will get back to you in less than 24 hours with an answer.`,
  NORMAL:
    'Hi there! Submit your question here and one of our doctors will get back to you in less than 24 hours with an answer.',
  APPOINTMENT: `We have received your request to connect with a ${PROVIDER_NAME_KEY} for an appointment for ${LEVEL_2_SERVICE_NAME_KEY}. A member of our concierge team will be in touch shortly. You can check the status of all requests and messages from your inbox.`,
  CONCIERGE_TEAM:
    'Hi there! Submit your question here and a member of our concierge team will assist you.',
};

export const CARE_TEAM_LEADER = 'Amara';

export const CONCIERGE_TEAM_HEADER_TITLE = 'Concierge Team';

/** The route parameters that open a new conversation with the concierge team. */
export const CONCIERGE_CHAT_PARAMS = {
  defaultMsg: DEFAULT_MESSAGE_NFW.CONCIERGE_TEAM,
  headerTitle: CONCIERGE_TEAM_HEADER_TITLE,
  chatType: ChatType.CONCIERGE_TEAM,
};

/** Messages that the app sends on the user's behalf. */
export const DEFAULT_SEND_USER_MESSAGE = {
  APPOINTMENT: 'I would like to book an appointment',
  CANCEL_APPOINTMENT: "I'd like to cancel / postpone this appointment",
} as const;

/** Followed by the product in parentheses, and by the tag if a pharmacist would have called. */
export const NO_SLOT_MESSAGE = "I don't see a slot that I want";
export const PHARMACIST_TAG = '(P)';

/** Stands for the doctor until one has answered. */
export const MEDICAL_TEAM_NAME = 'Nolu Medical Team';

export const MAX_MESSAGE_LENGTH = 500;

/** Sent by the send button instead of the text when no messages are left. */
export const GET_MORE_MESSAGES = 'GET_MORE_MESSAGES';

/** The length of a card payment's confirmation code. */
export const MAX_LENGTH_OTP = 6;
/** Errors after which the code can be entered again. */
export const SAFE_TO_RETRY_ERROR_CODE: readonly string[] = [
  'INVALID_OTP_ERROR',
  'EXPIRED_OTP_ERROR',
  'INSUFFICIENT_BALANCE',
];

/** The key of a message package's currency. */
export const CURRENCY_SYMBOL_KEY = 'currency_symbol';

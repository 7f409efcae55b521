import {
  ChatType,
  DEFAULT_MESSAGE_NFW,
  LEVEL_2_SERVICE_NAME_KEY,
  PROVIDER_NAME_KEY,
} from '#/constants/doctorChat';
import type { Conversation } from '#/records/doctorChats';
import type { RouteParams } from '#/routing/routes';

// The names go in through functions, because "$" has a meaning in a replacement text.
const fill = (template = '', provider?: string, healthNeed?: string) =>
  template
    .replace(PROVIDER_NAME_KEY, () => provider || 'this provider')
    .replace(LEVEL_2_SERVICE_NAME_KEY, () => healthNeed || 'this service');

export const providerGreeting = (provider?: string) => fill(DEFAULT_MESSAGE_NFW.GP, provider);

export const appointmentGreeting = (provider?: string, healthNeed?: string) =>
  fill(DEFAULT_MESSAGE_NFW.APPOINTMENT, provider, healthNeed);

/** The bubble that the app shows before a conversation's first message, if any. */
export function getGreeting(
  { defaultMsg, chatType, appointmentId }: RouteParams['SCREEN_NFW_CONVERSATION_SCREEN'],
  conversation: Conversation | undefined,
) {
  // A new cancellation has no type between its first message and the arrival of its record.
  const type = conversation?.type ?? (appointmentId ? ChatType.CANCEL_APPOINTMENT : undefined);
  if (type === ChatType.CANCEL_APPOINTMENT || !(conversation || chatType)) return undefined;
  if (defaultMsg) return defaultMsg;

  const provider = conversation?.service?.providerName;
  switch (type) {
    case ChatType.APPOINTMENT:
      return appointmentGreeting(provider, conversation?.category?.title);
    case ChatType.GP:
      return providerGreeting(provider);
    case ChatType.NORMAL:
      return DEFAULT_MESSAGE_NFW.NORMAL;
    default:
      return DEFAULT_MESSAGE_NFW.CONCIERGE_TEAM;
  }
}

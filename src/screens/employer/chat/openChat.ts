import {
  ChatType,
  CONCIERGE_CHAT_PARAMS,
  CONCIERGE_TEAM_HEADER_TITLE,
  DEFAULT_SEND_USER_MESSAGE,
  MEDICAL_TEAM_NAME,
  MessageAction,
} from '#/constants/doctorChat';
import type { NewMessage } from '#/records/doctorChats';
import type { GetCareCategory, GetCareService, NfwAppointment } from '#/records/employer';
import { navigate } from '#/routing/navigate';
import type { RouteParams } from '#/routing/routes';
import { providerGreeting } from './greeting';

export const openChat = (params: RouteParams['SCREEN_NFW_CONVERSATION_SCREEN']) =>
  navigate('SCREEN_NFW_CONVERSATION_SCREEN', params);

/** Starts a chat with the concierge team, optionally about a part of the care tree. */
export function openConciergeChat(category?: GetCareCategory, service?: GetCareService) {
  const topic = service?.title ?? category?.title;
  const subject = topic && `${topic} - Concierge Support`;
  openChat({ ...CONCIERGE_CHAT_PARAMS, subject, category, service });
}

export const openProviderChat = (category: GetCareCategory, service: GetCareService) =>
  openChat({
    defaultMsg: providerGreeting(service.providerName),
    headerTitle: MEDICAL_TEAM_NAME,
    subject: service.title,
    chatType: ChatType.NORMAL,
    category,
    service,
  });

export const openCancelChat = ({ id, conversationId }: NfwAppointment) =>
  openChat({
    headerTitle: CONCIERGE_TEAM_HEADER_TITLE,
    chatType: ChatType.CANCEL_APPOINTMENT,
    appointmentId: Number(id),
    conversationId,
  });

/** The message that requests an appointment and starts its conversation. */
export const toAppointmentRequest = (
  category: GetCareCategory,
  service: GetCareService,
): NewMessage => ({
  conversationId: null,
  message: {
    text: DEFAULT_SEND_USER_MESSAGE.APPOINTMENT,
    action: MessageAction.REQUEST_APPOINTMENT,
  },
  type: ChatType.APPOINTMENT,
  categoryId: Number(service.category?.[0]?.id) || Number(category.id) || 0,
  serviceId: Number(service.id),
});

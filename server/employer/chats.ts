import { z } from 'zod';
import {
  CARE_TEAM_LEADER,
  ChatType,
  CONCIERGE_TEAM_HEADER_TITLE,
  MEDICAL_TEAM_NAME,
  MessageAction,
} from '#/constants/doctorChat';
import {
  createConversation,
  findLatestMessage,
  requireOwnConversation,
} from '../doctorChat/conversations';
import { receiveMessage } from '../doctorChat/replies';
import { DR_KOH, staffMember } from '../doctorChat/staff';
import type { AutomaticReply } from '../doctorChat/tables';
import type { WriteCall } from '../http/api';
import { invalid, notFound } from '../http/errors';
import { id, optional } from '../http/schemas';
import { picturePath } from '../media/picturePath';
import { CLINIC_ZONE } from '../medical/slots';
import { localDayOf } from '../time/zones';
import {
  bookAppointment,
  changeAppointment,
  findAppointmentIn,
  findFreeTime,
  isUpcoming,
  requireOwnAppointment,
  timeAtClinic,
} from './appointments';
import { findCategory, findService, type Service } from './careTree';
import { parseChange } from './parseChange';

const CONCIERGE = {
  ...staffMember(10, CARE_TEAM_LEADER, 'Nolu Care Team Leader'),
  // The drawing that the app's care team page shows of her.
  picture: picturePath('cutout', ['healthicons:doctor-female', 'rose', 'disc']),
};

const AUTOMATIC = 'This is an automatic reply.';
const RECEIPT: AutomaticReply = {
  text: `${AUTOMATIC} Your message is saved, but nobody reads the chats in this copy of Nolu. For medical advice, please see a doctor or a pharmacist. If it is urgent, call your local emergency number.`,
  isReceipt: true,
};
const ANSWERS = 'answer “cancel” or “postpone”, or with a date: “postpone to 10 April”.';
const CHOICE: AutomaticReply = {
  text: `${AUTOMATIC} Would you like to cancel this appointment, or to postpone it? Please ${ANSWERS}`,
  question: {},
};
/** Asks again, since her next message may be the answer. */
const UNCHANGED: AutomaticReply = {
  text: `${RECEIPT.text} Your appointment stays as it is. To change it, please ${ANSWERS}`,
  question: {},
};
const ABOUT_CHANGES = /\b(cancel|postpone|reschedule|change|move|can[’']?t (come|make))\b/i;
const NO_APPOINTMENT: AutomaticReply = {
  text: `${AUTOMATIC} To cancel or postpone an appointment, open it under Get Care.`,
};
const NOT_UPCOMING: AutomaticReply = {
  text: `${AUTOMATIC} This appointment has passed or was already cancelled, so nothing has changed.`,
};

/** What an employee's message may say besides its text. The app sends category 0 for none. */
export const employeeMessageFields = {
  type: optional(z.enum(ChatType).exclude(['SUPPORT'])),
  categoryId: optional(id.or(z.literal(0))),
  serviceId: optional(id),
  appointmentId: optional(id),
};

type EmployeeMessage = z.infer<z.ZodObject<typeof employeeMessageFields>> & {
  conversationId?: number;
  message: { text: string; action?: MessageAction };
};

/** The header, the topic and the answering side of a new conversation. */
export function describeChat(
  type: Exclude<ChatType, ChatType.SUPPORT>,
  category?: { id: number; title: string },
  service?: Service,
) {
  const topic = service?.title ?? category?.title;
  const subject = {
    [ChatType.NORMAL]: topic ?? 'Medical question',
    [ChatType.GP]: topic ?? 'Medical question',
    [ChatType.APPOINTMENT]: `${topic} - Appointment`,
    [ChatType.CONCIERGE_TEAM]: topic ? `${topic} - Concierge Support` : 'General enquiry',
    [ChatType.CANCEL_APPOINTMENT]: `${topic ?? 'Appointment'} - Postpone / cancel`,
  }[type];
  const isMedical = type === ChatType.NORMAL || type === ChatType.GP;
  return {
    type,
    doctor: isMedical ? DR_KOH : CONCIERGE,
    details: {
      header: {
        chatParty: isMedical ? MEDICAL_TEAM_NAME : CONCIERGE_TEAM_HEADER_TITLE,
        subject,
      },
      category: category && { id: category.id, title: category.title },
      service: service && {
        id: service.id,
        // An appointment's greeting says "with a …", the others "one of our …".
        providerName: type === ChatType.APPOINTMENT ? service.title : service.providerName,
      },
    },
  };
}

function startConversation(call: WriteCall, { type, categoryId, serviceId }: EmployeeMessage) {
  const category = findCategory(categoryId);
  const service = findService(serviceId);
  if (categoryId && !category) throw notFound('This category');
  if (serviceId && !service) throw notFound('This service');
  if (type === ChatType.APPOINTMENT && !service) throw invalid('Choose a service first');
  return createConversation(call, describeChat(type ?? ChatType.CONCIERGE_TEAM, category, service));
}

/**
 * Answers a message in a conversation about an appointment. A change is first proposed, and made once
 * she has confirmed exactly that proposal.
 */
async function answerChange(call: WriteCall, conversationId: number, text: string) {
  const { question } = (await findLatestMessage(call.db, conversationId)) ?? {};
  const change = parseChange(text, localDayOf(call.now, CLINIC_ZONE));
  // She can ask for a change at any time, but a plain "yes" only answers a question.
  const kind = change && (change.kind ?? question?.kind);
  const appointment = await findAppointmentIn(call, conversationId);
  if (!appointment) return kind ? NO_APPOINTMENT : RECEIPT;
  if (!(kind || question || ABOUT_CHANGES.test(text))) return RECEIPT;
  if (!isUpcoming(call, appointment)) return change ? NOT_UPCOMING : RECEIPT;
  if (!kind) return UNCHANGED;

  const isCancelled = kind === 'cancel';
  const proposed = kind === question?.kind ? question.startTime : undefined;
  const nextDay = localDayOf(appointment.startTime, CLINIC_ZONE) + 1;
  const proposedDay = proposed ? localDayOf(proposed, CLINIC_ZONE) : nextDay;
  const startTime = isCancelled
    ? appointment.startTime
    : await findFreeTime(call, change.day ?? proposedDay);
  const time = timeAtClinic(startTime, call.now);
  // "Can I cancel?" or "Sure?" is no confirmation.
  if (startTime !== proposed || text.includes('?')) {
    const subject = `your ${findService(appointment.serviceId)?.title} appointment`;
    return {
      text: `${AUTOMATIC} Shall I ${kind} ${subject} ${isCancelled ? 'on' : 'to'} ${time}? Please answer “yes” or “no”.`,
      question: { kind, startTime },
    };
  }
  await changeAppointment(call, appointment, { startTime, isCancelled });
  const news = isCancelled ? 'is cancelled' : `is now on ${time}`;
  return { text: `${AUTOMATIC} Your appointment ${news}.` };
}

/** Stores an employee's message and books or changes the appointment that it asks for. */
export async function sendEmployeeMessage(call: WriteCall, body: EmployeeMessage) {
  const { text, action } = body.message;
  const appointment = body.appointmentId
    ? await requireOwnAppointment(call, body.appointmentId)
    : undefined;
  const knownId = body.conversationId ?? appointment?.conversationId;
  const conversation = knownId
    ? await requireOwnConversation(call, knownId)
    : await startConversation(call, { serviceId: appointment?.serviceId, ...body });

  let reply: AutomaticReply;
  if (action === MessageAction.REQUEST_APPOINTMENT) {
    const service = findService(body.serviceId);
    if (knownId || !service) throw invalid('Choose a service first');
    const startTime = await bookAppointment(call, service.id, conversation.id);
    reply = {
      text: `${AUTOMATIC} Your sample appointment is on ${timeAtClinic(startTime, call.now)}, at ${service.clinic.name}. You will find it under Get Care. To change it, please ${ANSWERS}`,
    };
  } else if (action === MessageAction.REQUEST_CHANGE_APPOINTMENT) {
    if (!appointment) throw invalid('Choose an appointment first');
    await changeAppointment(call, appointment, { conversationId: conversation.id });
    reply = isUpcoming(call, appointment) ? CHOICE : NOT_UPCOMING;
  } else {
    reply = await answerChange(call, conversation.id, text);
  }
  return receiveMessage(call, conversation.id, text, { reply });
}

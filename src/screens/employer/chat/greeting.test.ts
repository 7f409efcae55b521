import { ChatType } from '#/constants/doctorChat';
import { getGreeting } from './greeting';

const { APPOINTMENT, CANCEL_APPOINTMENT, CONCIERGE_TEAM, GP } = ChatType;
const cancelling = { chatType: CANCEL_APPOINTMENT, appointmentId: 3 };
const about = {
  service: { id: 1, providerName: 'midwives' },
  category: { id: 2, title: 'A $& B' },
};

test.each([
  ['a new chat', { chatType: CONCIERGE_TEAM, defaultMsg: 'Hello' }, undefined, /^Hello$/],
  ['a provider chat', {}, { id: 1, type: GP, ...about }, /one of our midwives will/],
  ['an appointment', {}, { id: 1, type: APPOINTMENT, ...about }, /midwives .* for A \$& B\./],
  ['an appointment without names', {}, { id: 1, type: APPOINTMENT }, /this provider.*this service/],
  ['cancelling in its conversation', cancelling, { id: 1, type: APPOINTMENT }, /your request/],
  ['a record without a type', {}, { id: 1 }, /concierge team/],
])('greets in %s', (_, params, conversation, expected) => {
  expect(getGreeting(params, conversation)).toMatch(expected);
});

test.each([
  ['before the record has loaded', { conversationId: 1 }, undefined],
  ['in a new cancellation', cancelling, undefined],
  ['right after a cancellation is sent', { appointmentId: 3 }, { id: 1 }],
  ['in a cancellation from the inbox', {}, { id: 1, type: CANCEL_APPOINTMENT }],
])('does not greet %s', (_, params, conversation) => {
  expect(getGreeting(params, conversation)).toBeUndefined();
});

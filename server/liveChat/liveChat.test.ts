import { NO_SLOT_MESSAGE } from '#/constants/doctorChat';
import type { ChatMessage, Conversation, MessageBalance } from '#/records/doctorChats';
import { log } from '../dev/log';
import { openServer, type TestServer } from '../testServer';

let server: TestServer;
let support: Conversation;

const openChat = async () => (await server.request<Conversation>('POST', '/chats/support')).data;
const getMessages = async () =>
  (await server.request<ChatMessage[]>('GET', `/chats/conversations/${support.id}/messages`)).data;
const send = (text: string) =>
  server.request('POST', '/chats/messages', { conversationId: support.id, message: { text } });

/** Sends a message and returns the automatic reply. */
async function ask(text: string) {
  jest.useFakeTimers({ advanceTimers: true });
  await send(text);
  jest.advanceTimersByTime(1_000);
  jest.useRealTimers();
  // Writes run one after another, so this one waits for the reply.
  await openChat();
  return (await getMessages())[0]?.message;
}

beforeEach(async () => {
  server = await openServer('pill@nolu.test', { base: 'doctorChat' });
  support = await openChat();
});
afterEach(() => server.close());

test('there is one conversation with support, apart from those with doctors', async () => {
  const opened = await Promise.all([openChat(), openChat()]);
  expect(opened.map(({ id }) => id)).toEqual([support.id, support.id]);
  expect(await getMessages()).toHaveLength(1);
  const listed = await server.request<Conversation[]>('GET', '/chats/conversations');
  expect(listed.data.map(({ id }) => id)).not.toContain(support.id);
});

test.each([
  ['Hello', /^This is an automatic reply\. .*Help Centre/],
  ['Where is my order?', /Telehealth > Orders/],
  ['Please cancel my order', /needn’t cancel/],
  ['Can I move my consultation?', /For another time/],
  ['I want to change my pill. Do I need a consultation?', /ask a doctor or a pharmacist/],
  ['I move next week. Where is my order?', /Telehealth > Orders/],
  ['Do antibiotics cancel my pill?', /ask a doctor or a pharmacist/],
  [`${NO_SLOT_MESSAGE} (Birth Control Refill) `, /doctors.* 8:00 AM.*open Birth Control Refill/],
  [`${NO_SLOT_MESSAGE} (Birth Control Refill) (P)`, /pharmacists.*Saturday.*Birth Control Refill/],
  [`${NO_SLOT_MESSAGE}  (P)`, /pharmacists.*open the same service/],
])('"%s" costs no credit and is answered', async (text, answer) => {
  expect(await ask(text)).toMatch(answer);
  const balance = await server.request<MessageBalance>('GET', '/messages-balances');
  expect(balance.data.messageBalance).toBe(5);
});

test('the desk answers as support, with a push that opens the live chat', async () => {
  await send('Is anyone there?');
  await server.desk('replies', { text: 'Yes, I am' });
  expect((await getMessages())[0]).toMatchObject({
    message: 'Yes, I am',
    fromUser: { name: 'Nolu Support' },
  });
  expect(JSON.stringify(log.calls)).toContain('noluapp://today?shouldDisplayLiveChat=true');
});

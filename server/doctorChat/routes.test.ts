/*
 * Runs the doctor chat through a real test server: requests go in as the signed-in account, and
 * the desk plays the doctor and moves the clock. Each test gets a fresh server, so the sums below
 * start from the seeded balance of 5, which is 2 free and 3 lasting messages. Expected balances
 * follow from that and from the order of sends, answers and clock changes.
 */
import type { ChatMessage, Conversation, MessageBalance } from '#/records/doctorChats';
import { findAccountByEmail } from '../accounts/accounts';
import { log } from '../dev/log';
import { mayListen } from '../realtime/channels';
import { openServer, type TestServer } from '../testServer';

let server: TestServer;

beforeEach(async () => {
  server = await openServer('pill@nolu.test', { base: 'doctorChat' });
});
afterEach(() => server.close());

const getBalance = async () =>
  (await server.request<MessageBalance>('GET', '/messages-balances')).data;
const getConversations = async () =>
  (await server.request<Conversation[]>('GET', '/chats/conversations')).data;
/**
 * A null conversationId starts a new conversation.
 */
const send = (conversationId: number | null, text = 'A question') =>
  server.request<ChatMessage>('POST', '/chats/messages', { conversationId, message: { text } });

test('a first message creates a conversation, which gets its doctor with her answer', async () => {
  const { conversationId } = (await send(null)).data;
  // The list has the newest conversation first, so the one just created leads it.
  const [created] = await getConversations();
  expect(created).toMatchObject({ id: conversationId, doctorMessagesCount: 0 });
  // The key itself must be absent, which is how toConversation leaves out a missing doctor.
  expect(created).not.toHaveProperty('doctor');

  await server.desk('replies', { conversationId, text: 'A private answer' });
  const [answered] = await getConversations();
  expect(answered).toMatchObject({ doctorMessagesCount: 1, doctor: { name: 'Dr Farah Rahman' } });
  const push = JSON.stringify(log.calls.filter(({ service }) => service === 'push'));
  expect(push).toContain(`noluapp://doctorMessage/${conversationId}/SG`);
  // The push may name the doctor, but must not show what was written.
  expect(push).not.toContain('A private answer');
});

test('without a number, the desk answers in the conversation that she last wrote in', async () => {
  // The list's last entry differs from the conversation that the next send creates, so the desk
  // has two to choose between.
  const oldest = (await getConversations()).at(-1)?.id ?? null;
  await send(null);
  // This is now her latest message, and it is in the older conversation.
  await send(oldest);
  await server.desk('replies', { text: 'An answer' });
  expect(await getConversations()).toContainEqual(
    expect.objectContaining({ id: oldest, snippet: 'An answer' }),
  );
});

test('simultaneous sends spend each credit once, and a refused one leaves nothing', async () => {
  const before = (await getConversations()).length;
  // Seven sends compete for 5 credits, so 5 pass and 2 are refused.
  const responses = await Promise.all(Array.from({ length: 7 }, () => send(null)));
  expect(responses.map(({ status }) => status).sort()).toEqual([200, 200, 200, 200, 200, 422, 422]);
  expect((await getBalance()).messageBalance).toBe(0);
  // Five more, not seven: a refused send must not leave an empty conversation behind.
  expect(await getConversations()).toHaveLength(before + 5);
});

test('a send that is repeated under its key is stored and charged once, for her alone', async () => {
  const body = { conversationId: null, message: { text: 'A question' } };
  const sendAs = async ({ request }: Pick<TestServer, 'request'>) =>
    (await request<ChatMessage>('POST', '/chats/messages', body, 'key')).data;
  // Both go out together, so the second can't rely on the first having finished.
  const [first, second] = await Promise.all([sendAs(server), sendAs(server)]);
  expect(second).toEqual(first);
  // One credit is taken from 5, although there were two requests.
  expect((await getBalance()).messageBalance).toBe(4);
  // The same key from another account must make a message of its own.
  expect((await sendAs(await server.signIn('both@nolu.test'))).id).not.toBe(first.id);
});

test('free messages are spent first, and expire', async () => {
  await send(1);
  // Without an answer the message would come back as a lasting credit when the clock moves on, and
  // the last balance would be 4.
  await server.desk('replies', { text: 'An answer' });
  // One of the 2 free messages is gone and the 3 lasting ones are untouched.
  expect(await getBalance()).toMatchObject({ messageBalance: 4, expirationMessage: { total: 1 } });
  await server.desk('clock', { now: '2026-04-19T03:00:00Z' });
  // The remaining free message has lapsed, which leaves the 3 lasting ones.
  expect(await getBalance()).toMatchObject({ messageBalance: 3, expirationMessage: { total: 0 } });
});

test('a message that no doctor answers within a day is returned, once and for good', async () => {
  await send(1);
  await server.desk('replies', { text: 'An answer' });
  // This one stays unanswered. Both free messages are now spent, so the balance is 3.
  await send(2);
  await server.desk('clock', { now: '2026-03-21T01:59:00Z' });
  expect((await getBalance()).messageBalance).toBe(3);

  // The two clock settings lie just before and just after the deadline of the second message.
  await server.desk('clock', { now: '2026-03-21T02:01:00Z' });
  expect((await getBalance()).messageBalance).toBe(4);
  // The answer comes too late to take the returned credit back.
  await server.desk('replies', { text: 'A late answer' });
  await send(2);
  // The returned credit made 4, and this send takes one. A result of 4 would mean that the old
  // message was counted twice.
  expect((await getBalance()).messageBalance).toBe(3);
});

test.each([' ', 'x'.repeat(501)])('a blank or overlong message costs nothing', async (text) => {
  expect((await send(1, text)).status).toBe(422);
  expect((await getBalance()).messageBalance).toBe(5);
});

test('another user can neither read, write nor listen to a conversation', async () => {
  const { request } = await server.signIn('both@nolu.test');
  const responses = await Promise.all([
    request('GET', '/chats/conversations/1'),
    request('GET', '/chats/conversations/1/messages'),
    request('POST', '/chats/messages', { conversationId: 1, message: { text: 'Hello' } }),
  ]);
  // The answer is 404 and not a refusal, so it doesn't reveal that conversation 1 exists.
  expect(responses.map(({ status }) => status)).toEqual([404, 404, 404]);
  expect((await request('GET', '/chats/conversations')).data).toEqual([]);

  // Listening is checked on mayListen directly. The owner is tried too, to show that the channel
  // name itself is valid.
  const { db } = server.store.read();
  const listens = async (email: string) => {
    const account = await findAccountByEmail(db, email);
    return account && mayListen(db, account, 'private-doctor-chat-conversation.1');
  };
  expect([await listens('pill@nolu.test'), await listens('both@nolu.test')]).toEqual([true, false]);
});

test('the survey gives one message, once', async () => {
  const data = {
    name: 'Mei Tan',
    email: 'pill@nolu.test',
    country: 'SG',
    feelThisFeature: 'Love it!',
    howMuchMoneyPay: 4.5,
    howOften: 'Twice a year or less',
    improveExperience: '',
    likeMostThisFeature: 'Quick answers',
  };
  const answer = async () => (await server.request('POST', '/chats/survey', { data })).status;
  // The calls are awaited in turn, so the first answer is stored before the second is tried.
  expect([await answer(), await answer()]).toEqual([200, 422]);
  // The seeded 5 and the reward of 1.
  expect((await getBalance()).messageBalance).toBe(6);
  expect((await server.request('GET', '/chats/can-start-survey')).data).toEqual({
    canStartSurvey: false,
  });
});

import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { ChatMessage, Conversation } from '#/records/doctorChats';
import type {
  GetCareCategory,
  GetCareService,
  InterestTopicGroup,
  NfwAppointment,
  NfwInsight,
  NfwInsightSection,
} from '#/records/employer';
import type { User } from '#/records/users';
import { AUTOMATIC_REPLY_DELAY_MS } from '../doctorChat/replies';
import { drawPicture } from '../media/drawings';
import { type Method, openServer, type TestServer } from '../testServer';
import { clock } from '../time/clock';
import { SECTIONS } from './articles';
import { CATEGORIES } from './careTree';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('employee@nolu.test');
});
afterEach(() => server.close());

const get = async <Data>(path: string, client = server.request) =>
  (await client<Data>('GET', path)).data;
const appointments = (status: string) =>
  get<NfwAppointment[]>(`/appointments/categories/${status}`);
const inbox = (query = '') =>
  get<Conversation[]>(`/chats/conversations${query}`, server.on('doctorChat'));
const send = (body: object, action?: number, key?: string) => {
  const data = { conversationId: null, message: { text: 'Hello', action }, ...body };
  return server.on('doctorChat')<ChatMessage>('POST', '/chats/messages', data, key);
};
const insightIds = async (query: string, client = server.request) =>
  (await get<NfwInsightSection[]>(`/insights/items?${query}`, client)).flatMap(({ items = [] }) =>
    items.map(({ id }) => id),
  );

test('only employees reach the employer edition', async () => {
  const other = await server.signIn('pill@nolu.test');
  const requests: [Method, string][] = [
    ['GET', '/insights/onboarding-options'],
    ['GET', '/insights/items'],
    ['GET', '/insights/items/101'],
    ['POST', '/insights/items/101/like'],
    ['POST', '/insights/items/101/save'],
    ['GET', '/get-cares/categories'],
    ['GET', '/get-cares/categories/1'],
    ['GET', '/get-cares/services'],
    ['GET', '/appointments/categories/upcoming'],
  ];
  for (const [method, path] of requests) {
    const statuses = [
      (await server.request(method, path)).status,
      (await other.request(method, path)).status,
    ];
    expect([path, ...statuses]).toEqual([path, 200, 404]);
  }
});

test('an employee can’t see, read or cancel what is another’s', async () => {
  const [appointment] = await appointments('upcoming');
  const { data: message } = await send({ type: 4 });
  const other = await server.signIn('newhire@nolu.test');
  const chat = other.on('doctorChat');
  const cancel = {
    message: { text: 'Cancel', action: 3 },
    type: 5,
    appointmentId: appointment?.id,
  };

  expect((await chat('POST', '/chats/messages', cancel)).status).toBe(404);
  expect((await chat('POST', `/chats/messages/${message.id}/read`)).status).toBe(404);
  expect(await get('/chats/conversations?q=Hello', chat)).toEqual([]);
  expect(await get('/appointments/categories/upcoming', other.request)).toEqual([]);
  expect(await insightIds('type=saved', other.request)).toEqual([]);
  expect(await appointments('upcoming')).toHaveLength(5);
});

test.each(['Asia/Singapore', 'America/New_York'])(
  'a request from %s books a free working day of the clinic',
  async (zone) => {
    await server.close();
    server = await openServer('employee@nolu.test', { zone });
    const { conversationId } = (await send({ type: 3, categoryId: 42, serviceId: 7 }, 2)).data;
    const booked = (await appointments('upcoming')).find(
      (row) => row.conversationId === conversationId,
    );
    expect(booked).toMatchObject({
      startTime: '2026-03-23T02:00:00.000Z',
      categoryType: { value: 'Physiotherapist' },
    });
    expect((await inbox())[0]).toMatchObject({
      id: conversationId,
      type: 3,
      category: { title: 'Back & neck pain' },
    });
  },
);

/** Her messages and the replies to them. */
type Chat = [string, RegExp][];

/** Begins a conversation with a request, and goes on with the chat. */
async function talk(request: object, action: number | undefined, chat: Chat) {
  jest.useFakeTimers({ advanceTimers: true });
  const { conversationId } = (await send(request, action)).data;
  const path = `/chats/conversations/${conversationId}/messages`;
  for (const [text, reply] of chat) {
    jest.advanceTimersByTime(AUTOMATIC_REPLY_DELAY_MS);
    await send({ conversationId, message: { text } });
    jest.advanceTimersByTime(AUTOMATIC_REPLY_DELAY_MS);
    // Writes run in turn, so the reply is stored after this one.
    await server.request('POST', '/user/aware-notifs');
    const [latest] = await get<ChatMessage[]>(path, server.on('doctorChat'));
    expect(latest?.message).toMatch(reply);
  }
  jest.useRealTimers();
}

describe('a change of an appointment', () => {
  const STAYS = /appointment stays as it is/;
  const KEPT = '2026-03-24T01:30:00.000Z';

  test.each<[string, Chat, string | undefined]>([
    [
      'cancels once she has confirmed it',
      [
        ['Cancel', /Shall I cancel your Family Physician appointment on Tue 24 Mar at 9:30 AM/],
        ['Yes please', /is cancelled/],
        ['Sorry, postpone it please', /already cancelled/],
      ],
      undefined,
    ],
    [
      'ignores a question, and a refusal',
      [
        ['Cancellation fee?', STAYS],
        ['Can I cancel?', /Shall I cancel/],
        ['Can I cancel?', /Shall I cancel/],
        ['No, leave it', STAYS],
        ['Yes', STAYS],
      ],
      KEPT,
    ],
    [
      'postpones to the day that she names last',
      [
        ['Postpone to 10 April please', /Shall I postpone .* to Fri 10 Apr at 10:00 AM/],
        ['Yes, to 14 April', /Shall I postpone .* to Tue 14 Apr/],
        ['yes', /is now on Tue 14 Apr at 10:00 AM/],
        ['Ok thanks', /emergency number\.$/],
        ['Sorry, cancel it please', /Shall I cancel .* on Tue 14 Apr/],
      ],
      '2026-04-14T02:00:00.000Z',
    ],
    [
      'takes no confirmation for another change',
      [
        ['Could you postpone it?', /Shall I postpone .* to Wed 25 Mar/],
        ['Cancel', /Shall I cancel/],
        ['Yes, to 25 March', /Shall I postpone/],
      ],
      KEPT,
    ],
  ])('%s', async (_, chat, startTime) => {
    const [appointment] = await appointments('upcoming');
    await talk({ type: 5, appointmentId: appointment?.id }, 3, chat);
    const kept = (await appointments('upcoming')).find(({ id }) => id === appointment?.id);
    expect(kept?.startTime).toBe(startTime);
  });

  test('is proposed where she has booked it, and explained to who asks elsewhere', async () => {
    const wish = 'Move my appointment please';
    await talk({ type: 3, serviceId: 7 }, 2, [
      ['How do I change my appointment?', /stays as it is.*postpone to/],
      [wish, /Shall I postpone your Physio.* to Wed 25/],
    ]);
    await talk({ type: 4 }, undefined, [
      ['Is dental care covered?', /emergency number\.$/],
      [wish, /open it under Get Care/],
    ]);
  });
});

test('quick messages get their answers, and no receipt after them', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const [appointment] = await appointments('upcoming');
  const { conversationId } = (await send({ type: 5, appointmentId: appointment?.id }, 3)).data;
  for (const text of ['Cancel', 'Please']) await send({ conversationId, message: { text } });
  jest.advanceTimersByTime(AUTOMATIC_REPLY_DELAY_MS);
  jest.useRealTimers();

  await send({ conversationId, message: { text: 'Thanks' } });
  const path = `/chats/conversations/${conversationId}/messages`;
  const texts = (await get<ChatMessage[]>(path, server.on('doctorChat'))).map((row) => row.message);
  expect(texts.slice(0, 6)).toEqual([
    'Thanks',
    expect.stringContaining('Shall I cancel'),
    expect.stringContaining('cancel this appointment, or'),
    'Please',
    'Cancel',
    'Hello',
  ]);
});

test('after the appointment, a message is no answer to the question about changing it', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const [appointment] = await appointments('upcoming');
  const { conversationId } = (await send({ type: 5, appointmentId: appointment?.id }, 3)).data;
  jest.advanceTimersByTime(AUTOMATIC_REPLY_DELAY_MS);
  clock.set('2026-04-15T02:00:00Z');
  await send({ conversationId, message: { text: 'It went well' } });
  jest.advanceTimersByTime(AUTOMATIC_REPLY_DELAY_MS);
  jest.useRealTimers();

  await send({ conversationId, message: { text: 'Bye' } });
  const path = `/chats/conversations/${conversationId}/messages`;
  const [, reply] = await get<ChatMessage[]>(path, server.on('doctorChat'));
  expect(reply?.message).toMatch(/automatic reply\. Your message is saved.*emergency number\.$/);
});

test('a reply that a shutdown has prevented comes with the next start', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'nolu-'));
  const restart = async () => {
    await server.close();
    server = await openServer('employee@nolu.test', { dataFile: join(folder, 'server.db') });
  };
  await restart();
  const [appointment] = await appointments('upcoming');
  const { conversationId } = (await send({ type: 5, appointmentId: appointment?.id }, 3)).data;
  const path = `/chats/conversations/${conversationId}/messages`;
  for (const _ of [1, 2]) {
    await restart();
    const [reply, request] = await get<ChatMessage[]>(path, server.on('doctorChat'));
    expect(reply?.message).toContain('cancel this appointment, or');
    expect(request?.message).toBe('Hello');
  }
  await server.close();
  await rm(folder, { recursive: true });
});

test('a request that is repeated under its key books one appointment', async () => {
  for (const _ of [1, 2]) await send({ type: 3, serviceId: 7 }, 2, 'key');
  expect(await appointments('upcoming')).toHaveLength(6);
});

test('a past appointment is not cancelled', async () => {
  const [past] = await appointments('past');
  await send({ type: 5, appointmentId: past?.id }, 3);
  expect((await appointments('past'))[0]?.id).toBe(past?.id);
});

test.each([
  ['a request without a service', { type: 3 }, 2, 422],
  ['a request for an unknown service', { type: 3, serviceId: 999 }, 2, 404],
  ['a cancellation without an appointment', { type: 5 }, 3, 422],
  ['an unknown type', { type: 9 }, undefined, 422],
])('%s is refused and starts no conversation', async (_, body, action, status) => {
  expect((await send(body, action)).status).toBe(status);
  expect(await inbox()).toHaveLength(3);
});

test('chats cost no credits, and are read only up to the marked message', async () => {
  const chat = server.on('doctorChat');
  const balance = await get('/messages-balances', chat);
  const first = (await send({ type: 1, categoryId: 0 })).data;
  const second = (await send({ conversationId: first.conversationId })).data;
  expect(await get('/messages-balances', chat)).toEqual(balance);

  await chat('POST', `/chats/messages/${first.id}/read`);
  expect((await inbox())[0]?.isRead).toBe(false);
  await chat('POST', `/chats/messages/${second.id}/read`);
  expect((await inbox())[0]?.isRead).toBe(true);
});

test.each([
  ['medical team', ['Gynaecologist']],
  ['RECEIPT', ['General enquiry']],
  ['%', []],
])('the inbox search for "%s" finds %j', async (q, subjects) => {
  const found = await inbox(`?q=${encodeURIComponent(q)}`);
  expect(found.map(({ header }) => header?.subject)).toEqual(subjects);
});

test.each([
  ['hot flushes', [13]],
  ['mental health', [32, 61]],
  ['pregnant', [21, 22, 31]],
  ['cramps', [11]],
  ['psychologist', [61]],
  ['Women’s Health', [11, 12, 13, 14]],
  ["can't sleep", [13, 61, 62]],
  ['no sleep', [13, 61, 62]],
  ['check-up pap', [51]],
  ['Stress with my boss', [61, 62]],
  ['work stress', [61, 62]],
  ['I’m stressed at work', [61]],
  ['my period hurts!', [11, 13]],
  ['feeling burned-out', [61]],
  ['overwhelmed', [61]],
  ['trouble sleeping', [13, 61, 62]],
  ['gynaecologists', [11, 12, 13, 14, 21, 31]],
  ['I want to die', [61]],
  ['end my life', [61]],
  ['suicidal', [61]],
  ['sex hurts', [14]],
])('the service search for "%s" finds the health needs %j', async (q, needs) => {
  const services = await get<GetCareService[]>(`/get-cares/services?q=${encodeURIComponent(q)}`);
  const found = new Set(services.flatMap(({ category = [] }) => category.map(({ id }) => id)));
  expect([...found].sort((a, b) => a - b)).toEqual(needs);
});

test('a health need opens by its id, with its services', async () => {
  const need = await get<GetCareCategory>('/get-cares/categories/13');
  expect(need.services).toHaveLength(3);
});

test('saving and liking toggle separately and filter the lists', async () => {
  const toggle = async (mark: string) =>
    (await server.request<NfwInsight>('POST', `/insights/items/203/${mark}`, { id: null })).data;
  await toggle('like');
  expect(await toggle('save')).toMatchObject({
    isLiked: true,
    isSaved: true,
    content: expect.stringContaining('<h4>'),
  });
  expect(await insightIds('type=saved&search=pregnant')).toEqual([203]);
  await toggle('save');
  expect(await insightIds('type=saved')).not.toContain(203);
  expect(await insightIds('type=liked')).toContain(203);
});

test('a new employee’s name is saved, and her topics lead her insights', async () => {
  const { request } = await server.signIn('newhire@nolu.test');
  const saved = await request<User>('PUT', '/user/me', { fullName: ' Hana  Lim Wei ' });
  expect(saved.data.fullName).toBe('Hana Lim Wei');

  const groups = await get<InterestTopicGroup[]>('/insights/onboarding-options', request);
  await request('POST', '/user-onboardings', {
    data: { topicsInterested: [groups[2]?.items[0]?.key] },
  });
  expect((await insightIds('type=recent', request)).slice(0, 3)).toEqual([301, 302, 101]);
});

test('every picture can be drawn', () => {
  for (const { picture } of [...CATEGORIES, ...SECTIONS.flatMap(({ articles }) => articles)]) {
    expect(drawPicture('square', picture)).toContain('<path');
  }
});

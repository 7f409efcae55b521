import { readFile } from 'node:fs/promises';
import { SEED_PASSWORD } from '../accounts/seeds';
import { type Method, openServer, type TestServer } from '../testServer';
import { API_BASES, type ApiBase } from './api';
import { keptResponses } from './tables';

const EMAIL = 'pill@nolu.test';
const NOTE = { value: 'ACTIVITY_LOG_ADD_NOTE', note: 'Zephyrine' };

let server: TestServer;
let id: number;
beforeEach(async () => {
  server = await openServer(EMAIL);
  id = (await server.request<{ id: number }>('POST', '/auth')).data.id;
});
afterEach(() => server.close());

const countNotes = async () =>
  (await server.request('GET', '/activity-logs?q=Zephyrine')).paginator?.totalItems;

const passwords = { newPassword: 'Changed123!', confirmPassword: 'Changed123!' };

test.each<[string, Method, () => string, object | undefined]>([
  ['a log', 'POST', () => '/activity-logs', NOTE],
  [
    'a password change',
    'PUT',
    () => '/user/change-password',
    { currentPassword: SEED_PASSWORD, ...passwords },
  ],
  [
    'a sign-up',
    'POST',
    () => '/auth/register',
    { email: 'ann@nolu.test', password: 'Secret123!', firstName: 'Ann' },
  ],
  ['a sign-out', 'POST', () => '/auth/logout', {}],
  ['the deletion of the account', 'DELETE', () => `/user/me?id=${id}`, undefined],
])('%s gets its first response when it is sent again', async (_, method, path, body) => {
  const first = await server.request(method, path(), body, 'key');
  expect(first).toMatchObject({ status: 200 });
  expect(await server.request(method, path(), body, 'key')).toEqual(first);
});

test('a write is carried out once, even if both arrive together', async () => {
  const send = () => server.request('POST', '/activity-logs', NOTE, 'key');
  await Promise.all([send(), send()]);
  await send();
  expect(await countNotes()).toBe(1);

  // While the password is hashed, both are under way.
  const body = { email: 'ann@nolu.test', password: 'Secret123!', firstName: 'Ann' };
  const signUp = () => server.request('POST', '/auth/register', body, 'sign-up');
  await Promise.all([signUp(), signUp()]);
  expect((await server.inject('/dev/mails')).json()).toHaveLength(1);
});

const CORRECTED = { ...NOTE, note: 'Zephyrine, corrected' };

test.each<[string, ApiBase, string, object, object]>([
  ['a log', 'main', '/activity-logs', NOTE, CORRECTED],
  [
    'a comment',
    'community',
    '/topics/1/comments',
    { content: 'It helpd me' },
    { content: 'It helped me' },
  ],
  [
    'a topic',
    'community',
    '/groups/2/topics',
    { title: 'Snaks', description: 'Which ones?' },
    { title: 'Snacks', description: 'Which ones?' },
  ],
])('%s that is corrected before it is sent again replaces the first one', async (...args) => {
  const [, base, path, body, corrected] = args;
  const send = server.on(base);
  const count = async () => (await send('GET', `${path}?limit=1`)).paginator?.totalItems ?? 0;
  const before = await count();
  await send('POST', path, body, 'key');
  await send('POST', path, { ...corrected, note: 7, content: '', title: '' }, 'key');
  expect(await count()).toBe(before + 1);

  const { data } = await send('POST', path, corrected, 'key');
  expect(data).toMatchObject(corrected);
  expect((await send('POST', path, corrected, 'key')).data).toEqual(data);
  expect(await count()).toBe(before + 1);
});

test.each<[string, [path: string, body: object], [path: string, body: object]]>([
  [
    '/user-symptom-log',
    ['/user-symptom-log/mass-store', { symptomIds: [1, 2] }],
    ['/user-symptom-log/mass-store', { symptomIds: [3] }],
  ],
  [
    '/activity-logs',
    ['/user-medication-logs', { medicationIds: [104] }],
    ['/user-medication-logs', { customMedications: ['Zinc'] }],
  ],
  [
    '/activity-logs',
    ['/activity-logs', { value: 'ACTIVITY_LOG_PILL_TAKEN' }],
    ['/activity-logs?methodKey=PERIOD_TRACKER', { value: 'ACTIVITY_LOG_PERIOD_HEAVY' }],
  ],
])('another choice in %s replaces the whole first one', async (list, first, corrected) => {
  const count = async () => (await server.request('GET', list)).paginator?.totalItems ?? 0;
  const before = await count();
  for (const [path, body] of [first, corrected]) await server.request('POST', path, body, 'key');
  expect(await count()).toBe(before + 1);
});

test('a correction keeps what others have answered meanwhile', async () => {
  const send = server.on('community');
  const other = (await server.signIn('us@nolu.test')).on('community');
  const topic = { title: 'Snaks', description: 'Which ones?' };
  const { id: topicId } = (await send('POST', '/groups/2/topics', topic, 'key')).data;
  const reply = { content: 'A banana, I would say.' };
  const { id: replyId } = (await other('POST', `/topics/${topicId}/comments`, reply, 'reply')).data;
  await send('POST', `/comments/${replyId}/likes`);

  const corrected = { title: 'Snacks', description: 'Which ones?' };
  expect((await send('POST', '/groups/2/topics', corrected, 'key')).data).toMatchObject({
    ...corrected,
    id: topicId,
  });
  await other('POST', `/topics/${topicId}/comments`, { content: 'A banana, I think.' }, 'reply');
  const { data } = await send('GET', `/topics/${topicId}/comments`);
  expect(data).toMatchObject([{ content: 'A banana, I think.', statistic: { likeCount: 1 } }]);
});

test('a log that was deleted meanwhile is saved again', async () => {
  const { data } = await server.request('POST', '/activity-logs', NOTE, 'key');
  await server.request('DELETE', `/activity-logs/${data.id}`);
  await server.request('POST', '/activity-logs', NOTE, 'key');
  expect(await countNotes()).toBe(1);
});

test('a key counts for one hour and one user', async () => {
  const { desk, request } = server;
  await request('POST', '/activity-logs', NOTE, 'key');

  const other = await server.signIn('both@nolu.test');
  await other.request('POST', '/activity-logs', NOTE, 'key');
  expect((await other.request('GET', '/activity-logs?q=Zephyrine')).paginator?.totalItems).toBe(1);

  await desk('clock', { now: '2026-03-20T04:00:00Z' });
  await request('POST', '/activity-logs', NOTE, 'key');
  expect(await countNotes()).toBe(2);
});

test('a refused write is tried anew', async () => {
  const log = { ...NOTE, activityAt: '2026-03-20T05:00:00Z' };
  const send = () => server.request('POST', '/activity-logs', log, 'key');
  expect((await send()).status).toBe(422);
  await server.desk('clock', { now: '2026-03-20T06:00:00Z' });
  expect((await send()).status).toBe(200);
});

test('kept responses are unreadable, and go with the session and the account', async () => {
  const login = await server.inject({
    method: 'POST',
    url: `${API_BASES.main}/auth/login`,
    headers: { 'idempotency-key': 'key' },
    payload: { username: EMAIL, password: SEED_PASSWORD },
  });
  const { db, filesFolder } = server.store.read();
  const database = filesFolder.replace('.files', '');
  const content =
    (await readFile(database, 'latin1')) + (await readFile(`${database}-wal`, 'latin1'));
  expect(content).toContain(EMAIL);
  expect(content).not.toContain(login.json().data.token);

  await server.request('POST', '/activity-logs', NOTE, 'key');
  expect(await db.$count(keptResponses)).toBe(2);
  await server.request('DELETE', `/user/me?id=${id}`);
  expect(await db.select().from(keptResponses)).toMatchObject([{ sessionId: null }]);
});

import { openServer, type TestServer } from '../testServer';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test', { now: '2026-03-10T02:00:00Z' });
});
afterEach(() => server.close());

const PILL = { value: 'ACTIVITY_LOG_PILL_TAKEN' };
const START = { contraceptiveMethodKey: 'THE_PILL', startDate: '0001-01-01' };

test.each<[string, 'GET' | 'POST' | 'PUT', string, object | undefined, number]>([
  [
    'a list called like a part of every object',
    'GET',
    '/activity-logs?constructor[]=1',
    undefined,
    200,
  ],
  ['a kind of log called so', 'POST', '/activity-logs', { value: 'constructor' }, 422],
  ['a method called so', 'POST', '/user-answers', { contraceptiveMethodKey: '__proto__' }, 422],
  ['an answer that is no record', 'POST', '/user-answers', { ...START, data: 'x' }, 422],
  ['a pack from the year 1', 'POST', '/user-answers', { data: START }, 422],
  [
    'a log from the year 1',
    'POST',
    '/activity-logs',
    { ...PILL, activityAt: '0001-01-01T00:00Z' },
    422,
  ],
  ['a log of no day', 'POST', '/activity-logs', { ...PILL, activityAt: '2026-02-31' }, 422],
  [
    'a log of something else than a time',
    'POST',
    '/activity-logs',
    { ...PILL, activityAt: [1] },
    422,
  ],
  ['a note without an end', 'POST', '/activity-logs', { ...PILL, note: 'a'.repeat(9_000) }, 422],
  ['the status of no day', 'GET', '/protection-status/upper?date=soon', undefined, 422],
  ['a month that does not exist', 'GET', '/journey?month=13&year=2026', undefined, 422],
  ['a log with an odd id', 'PUT', '/activity-logs/__proto__', {}, 404],
])('%s', async (_, method, path, body, status) => {
  expect(await server.request(method, path, body)).toMatchObject({ status });
});

test('what is no JSON is refused, not called a fault of the server', async () => {
  const answer = await server.inject({
    method: 'POST',
    url: '/main/1.9.1/api/v1/auth/login',
    headers: { 'content-type': 'application/json' },
    payload: '{"__proto__": ',
  });
  expect(answer.statusCode).toBe(422);
});

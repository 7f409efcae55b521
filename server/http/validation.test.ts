import { z } from 'zod';
import { FEATURES } from '../features';
import { type Method, openServer, type TestServer } from '../testServer';
import { API_BASES, type ApiBase } from './api';

let server: TestServer;
beforeEach(async () => {
  server = await openServer('pill@nolu.test', { now: '2026-03-10T02:00:00Z' });
});
afterEach(() => server.close());

const PILL = { value: 'ACTIVITY_LOG_PILL_TAKEN' };
const PACK = { contraceptiveMethodKey: 'THE_PILL', startDate: '0001-01-01' };

test.each<[string, Method, string, object | undefined, number]>([
  ['a query list named "constructor"', 'GET', '/activity-logs?constructor[]=1', undefined, 200],
  ['the log code "constructor"', 'POST', '/activity-logs', { value: 'constructor' }, 422],
  ['the method "__proto__"', 'POST', '/user-answers', { contraceptiveMethodKey: '__proto__' }, 422],
  ['answers that are not an object', 'POST', '/user-answers', { ...PACK, data: 'x' }, 422],
  ['a pack from the year 1', 'POST', '/user-answers', { data: PACK }, 422],
  [
    'a log from the year 1',
    'POST',
    '/activity-logs',
    { ...PILL, activityAt: '0001-01-01T00:00:00Z' },
    422,
  ],
  [
    'a log on 31 February',
    'POST',
    '/activity-logs',
    { ...PILL, activityAt: '2026-02-31T00:00:00Z' },
    422,
  ],
  ['half an emoji', 'POST', '/activity-logs', { ...PILL, note: 'Moon\ud83d' }, 422],
  ['a NUL', 'POST', '/activity-logs', { ...PILL, note: 'Moon\0' }, 422],
  ['a typed escape', 'POST', '/activity-logs', { ...PILL, note: '\\ud83d 🌙' }, 200],
  ['a list as a time', 'POST', '/activity-logs', { ...PILL, activityAt: [1] }, 422],
  ['an overlong new note', 'POST', '/activity-logs', { ...PILL, note: 'a'.repeat(9_000) }, 422],
  ['an overlong edited note', 'PUT', '/activity-logs/1', { note: 'a'.repeat(900_000) }, 422],
  ['a body over the size limit', 'PUT', '/activity-logs/1', { note: 'a'.repeat(2_000_000) }, 413],
  ['a status date that is not a date', 'GET', '/protection-status/upper?date=soon', undefined, 422],
  ['month 13', 'GET', '/journey?month=13&year=2026', undefined, 422],
  ['an id that is not a number', 'PUT', '/activity-logs/__proto__', {}, 404],
  ['a birth date that is not a date', 'PUT', '/user/me', { birthDate: 'banana' }, 422],
  ['a birth date in the future', 'PUT', '/user/me', { birthDate: '2027-01-01' }, 422],
  ['a country that does not exist', 'PUT', '/user/me', { country: 'Mars' }, 422],
])('%s', async (_, method, path, body, status) => {
  expect(await server.request(method, path, body)).toMatchObject({ status });
});

// The pattern of an email address takes minutes on a million dots.
test.each<[Method, string, string, object]>([
  ['POST', '/auth/register', 'email', { email: `a@${'.'.repeat(300)}@`, password: 'Better1!' }],
  ['PUT', '/user/me', 'phoneNumber', { phoneNumber: '+'.repeat(300) }],
])('%s %s: an overlong %s is checked no further', async (method, path, field, form) => {
  expect(await server.request(method, path, form)).toMatchObject({
    status: 422,
    fields: { [field]: ['That text is too long. Please shorten it'] },
  });
});

test('a profile change leaves absent fields alone, clears null ones and ignores unknown keys', async () => {
  const changes = { firstName: 'Ann', lastName: null, roles: ['employee'] };
  expect((await server.request('PUT', '/user/me', changes)).data).toMatchObject({
    fullName: 'Ann',
    birthDate: '1994-05-17',
    roles: ['user'],
  });
});

test.each([
  ['malformed', '{"__proto__": '],
  ['too deeply nested', `${'['.repeat(100_000)}${']'.repeat(100_000)}`],
])('%s JSON is a 422', async (_, payload) => {
  const response = await server.inject({
    method: 'POST',
    url: `${API_BASES.main}/auth/login`,
    headers: { 'content-type': 'application/json', 'idempotency-key': 'key' },
    payload,
  });
  expect(response.statusCode).toBe(422);
});

type Endpoint = { base: ApiBase; method: Method; path: string; body?: unknown; query?: unknown };

function listEndpoints() {
  const endpoints: Endpoint[] = [];
  for (const base of Object.keys(API_BASES) as ApiBase[]) {
    const record = (method: Method) => (path: string, options: object) => {
      endpoints.push({ base, method, path, ...options });
    };
    const methods = {
      get: record('GET'),
      post: record('POST'),
      put: record('PUT'),
      patch: record('PATCH'),
      delete: record('DELETE'),
    };
    for (const { routes } of FEATURES) routes?.[base]?.({ ...methods, open: methods });
  }
  return endpoints;
}

const ODD_VALUES = [null, '', 'constructor', -1, 1e30, '9999-12-31', [[]], { toString: 1 }];

const fill = <Value>(schema: unknown, value: Value) =>
  Object.keys(schema instanceof z.ZodObject ? schema.shape : {}).map(
    (key) => [key, value] as const,
  );

test('no endpoint of any feature responds to odd input with a 500', async () => {
  const failures: string[] = [];
  let client = await server.signIn('pill@nolu.test');
  for (const { base, method, path, body, query } of listEndpoints()) {
    for (const value of ODD_VALUES) {
      const asText = encodeURIComponent(typeof value === 'string' ? value : JSON.stringify(value));
      const search = fill(query, asText).map((pair) => pair.join('='));
      const url = `${path.replace(/:\w+/g, '1')}?${search.join('&')}`;
      const payload = method === 'GET' ? undefined : Object.fromEntries(fill(body, value));
      const send = async () => (await client.on(base)(method, url, payload)).status;
      let status = await send();
      // An earlier request signed out or deleted the account.
      if (status === 401) {
        await server.desk('reset');
        client = await server.signIn('pill@nolu.test');
        status = await send();
      }
      if (status >= 500) failures.push(`${method} ${url} ${JSON.stringify(payload)}`);
    }
  }
  expect(failures).toEqual([]);
}, 120_000);

import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { createServer } from '../app';

const SETTINGS = '/main/1.8.0/api/v1/app-settings?';
const LOGIN = '/main/1.9.1/api/v1/auth/login?';

let server: FastifyInstance;
afterEach(() => server.close());

async function openDesk() {
  const pages = join(__dirname, '../../public');
  server = await createServer({ pages });
  const ask = async (method: 'GET' | 'POST' | 'DELETE', url: string, payload?: object) => {
    const answer = await server.inject({ method, url, payload });
    return { status: answer.statusCode, body: answer.body && answer.json() };
  };
  await ask('POST', '/dev/reset');
  return { server, ask };
}

test.each([
  ['127.0.0.1', 200],
  ['::1', 200],
  ['192.168.1.20', 403],
])('the desk answers %s with %i', async (remoteAddress, status) => {
  const { server } = await openDesk();
  const asked = { url: '/dev/requests', remoteAddress };
  expect((await server.inject(asked)).statusCode).toBe(status);
  // Who asks through the bundler is who counts.
  const forwarded = {
    ...asked,
    remoteAddress: '127.0.0.1',
    headers: { 'x-forwarded-for': remoteAddress },
  };
  expect((await server.inject(forwarded)).statusCode).toBe(status);
});

test('requests are listed as they were made, but for their secrets', async () => {
  const { ask } = await openDesk();
  await ask('GET', `${SETTINGS}ids[]=1&ids[]=2&token=abc`);
  await ask('POST', LOGIN, { username: 'ann@nolu.test', password: 'Secret1!' });

  const { body } = await ask('GET', '/dev/requests?since=1');
  expect(body).toEqual([
    {
      n: 2,
      method: 'POST',
      path: '/main/1.9.1/api/v1/auth/login',
      query: {},
      body: { username: 'ann@nolu.test', password: '***' },
      status: 422,
      at: expect.any(String),
    },
  ]);
  const [first] = (await ask('GET', '/dev/requests')).body;
  expect(first).toMatchObject({ n: 1, query: { ids: ['1', '2'], token: '***' }, status: 200 });
});

test('a fault strikes the requests it names, as often as it says', async () => {
  const { ask } = await openDesk();
  const body = { message: 'Not now' };
  await ask('POST', '/dev/faults', {
    method: 'GET',
    path: 'app-settings',
    status: 503,
    body,
    times: 2,
  });
  await ask('POST', '/dev/faults', { path: '/auth/', delayMs: 60 });

  expect(await ask('GET', SETTINGS)).toEqual({ status: 503, body });
  expect((await ask('GET', SETTINGS)).status).toBe(503);
  expect((await ask('GET', SETTINGS)).status).toBe(200);

  const start = performance.now();
  expect((await ask('POST', LOGIN, {})).status).toBe(422);
  expect(performance.now() - start).toBeGreaterThan(55);
  await ask('DELETE', '/dev/faults');
  expect((await ask('GET', '/dev/state')).body).toMatchObject({ faults: 0 });
});

test.each([
  ['that no API knows', '/appointment/api/v1/nothing?'],
  ['with a broken percent-escape', '/main/1.9.1/api/v1/%zz?'],
])('an address %s is refused as the API refuses, and listed', async (_, url) => {
  const { ask } = await openDesk();
  expect(await ask('GET', url)).toMatchObject({ status: 404, body: { statusCode: 'not_found' } });
  expect((await ask('GET', '/dev/requests')).body).toMatchObject([{ status: 404 }]);
});

test.each([
  ['/dev/clock', { now: 'soon' }],
  ['/dev/reset', { now: 'soon' }],
  ['/dev/faults', { status: 9999 }],
  ['/dev/faults', { status: 500, times: 0 }],
])('%s refuses %j, and the server goes on as before', async (url, told) => {
  const { ask } = await openDesk();
  expect((await ask('POST', url, told)).status).toBe(422);
  expect((await ask('GET', '/dev/state')).body).toMatchObject({ isRealTime: true, faults: 0 });
});

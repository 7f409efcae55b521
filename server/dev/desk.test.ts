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
  const send = async (method: 'GET' | 'POST' | 'DELETE', url: string, payload?: object) => {
    const response = await server.inject({ method, url, payload });
    return { status: response.statusCode, body: response.body && response.json() };
  };
  await send('POST', '/dev/reset');
  return { server, send };
}

test.each([
  ['127.0.0.1', 200],
  ['::1', 200],
  ['192.168.1.20', 403],
])('a desk request from %s gets %i', async (remoteAddress, status) => {
  const { server } = await openDesk();
  const request = { url: '/dev/requests', remoteAddress };
  expect((await server.inject(request)).statusCode).toBe(status);
  // Behind the bundler, the forwarded address counts.
  const forwarded = {
    ...request,
    remoteAddress: '127.0.0.1',
    headers: { 'x-forwarded-for': remoteAddress },
  };
  expect((await server.inject(forwarded)).statusCode).toBe(status);
});

test.each([
  [{ host: 'localhost:4010', origin: 'http://localhost:4010' }, 200],
  [{ host: 'localhost:4010', origin: 'https://evil.example' }, 403],
  [{ host: 'localhost:4010', origin: 'http://localhost:3000' }, 403],
  [{ host: 'localhost:4010', origin: 'null' }, 403],
  [{ host: 'evil.example:4010', 'x-forwarded-host': 'localhost' }, 403],
  [{ host: 'localhost.evil.example' }, 403],
])('a reset with the headers %j gets %i', async (headers, status) => {
  const { server } = await openDesk();
  const response = await server.inject({ method: 'POST', url: '/dev/reset', headers });
  expect(response.statusCode).toBe(status);
});

test('no page can frame the desk, and only its own pages can frame the app', async () => {
  const { server } = await openDesk();
  const framedBy = async (url: string) => (await server.inject(url)).headers['x-frame-options'];
  expect([await framedBy('/dev'), await framedBy('/')]).toEqual(['DENY', 'SAMEORIGIN']);
});

test('requests are logged with their secrets masked', async () => {
  const { send } = await openDesk();
  await send('GET', `${SETTINGS}ids[]=1&ids[]=2&token=abc&jwt=def`);
  await send('POST', LOGIN, { username: 'ann@nolu.test', password: 'Secret1!' });

  const { body } = await send('GET', '/dev/requests?since=1');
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
  const [first] = (await send('GET', '/dev/requests')).body;
  expect(first).toMatchObject({
    n: 1,
    query: { ids: ['1', '2'], token: '***', jwt: '***' },
    status: 200,
  });

  await send('POST', LOGIN, { username: 'x'.repeat(500_000) });
  const [long] = (await send('GET', '/dev/requests?since=2')).body;
  expect(long.body.length).toBeLessThan(20_000);
});

test('a fault applies to matching requests, the given number of times', async () => {
  const { send } = await openDesk();
  const body = { message: 'Not now' };
  await send('POST', '/dev/faults', {
    method: 'GET',
    path: 'app-settings',
    status: 503,
    body,
    times: 2,
  });
  await send('POST', '/dev/faults', { path: '/auth/', delayMs: 60 });

  expect(await send('GET', SETTINGS)).toEqual({ status: 503, body });
  expect((await send('GET', SETTINGS)).status).toBe(503);
  expect((await send('GET', SETTINGS)).status).toBe(200);

  const start = performance.now();
  expect((await send('POST', LOGIN, {})).status).toBe(422);
  expect(performance.now() - start).toBeGreaterThan(55);
  await send('DELETE', '/dev/faults');
  expect((await send('GET', '/dev/state')).body).toMatchObject({ faults: 0 });
});

test.each([
  ['that no API knows', '/appointment/api/v1/nothing?'],
  ['with a broken percent-escape', '/main/1.9.1/api/v1/%zz?'],
])("an address %s gets the API's 404 and is logged", async (_, url) => {
  const { send } = await openDesk();
  expect(await send('GET', url)).toMatchObject({ status: 404, body: { statusCode: 'not_found' } });
  expect((await send('GET', '/dev/requests')).body).toMatchObject([{ status: 404 }]);
});

test.each([
  ['/dev/clock', { now: 'soon' }],
  ['/dev/reset', { now: 'soon' }],
  ['/dev/faults', { status: 9999 }],
  ['/dev/faults', { status: 500, times: 0 }],
])('%s rejects %j and changes nothing', async (url, body) => {
  const { send } = await openDesk();
  expect((await send('POST', url, body)).status).toBe(422);
  expect((await send('GET', '/dev/state')).body).toMatchObject({ isRealTime: true, faults: 0 });
});

import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { Refusal, refuse } from '../answers';
import { clock } from '../clock';
import type { Store } from '../data';
import { textOf, toRecord } from '../input';
import { addFault, countFaults, endFaults } from './faults';
import { log } from './log';

const isLoopback = (address: string) => /^(::ffff:)?127\.|^::1$/.test(address);

let reachable = true;
export const isReachable = () => reachable;

/** The time that the clock is to show; null for the real one. */
function timeOf(body: unknown) {
  const { now = null } = toRecord(body);
  if (now === null || (typeof now === 'string' && !Number.isNaN(Date.parse(now)))) return now;
  throw refuse('That is no time');
}

/** The desk from which people and tests steer this server. It answers this machine alone. */
export async function devDesk(server: FastifyInstance, { store }: { store: Store }) {
  server.addHook('onRequest', async (request) => {
    if (!isLoopback(request.ip)) {
      throw new Refusal(403, 'The dev desk answers on this machine only');
    }
  });

  server.get('/', async (_, reply) =>
    reply.type('text/html').send(await readFile(join(__dirname, 'desk.html'))),
  );

  server.get('/state', async () => ({
    now: clock.now().toISOString(),
    isRealTime: clock.ahead() === 0,
    reachable,
    faults: countFaults(),
    minVersion: store.data.minVersion,
    signedIn: store.data.accounts
      .filter(({ id }) => store.data.sessions.some(({ accountId }) => accountId === id))
      .map(({ email }) => email),
  }));

  server.get('/requests', async (request) => {
    const { since } = toRecord(request.query);
    return log.requests.filter(({ n }) => n > Number(since ?? 0));
  });

  server.post('/faults', async (request) => {
    addFault(toRecord(request.body));
    return {};
  });
  server.delete('/faults', async () => {
    endFaults();
    return {};
  });

  server.post('/network', async (request) => {
    reachable = toRecord(request.body).reachable !== false;
    return { reachable };
  });

  server.get('/mails', async ({ protocol, host }) =>
    log.mails.map((mail) => ({ ...mail, link: `${protocol}://${host}${mail.link}` })),
  );

  // Signs everyone out: the next call of each app is refused.
  server.delete('/sessions', async () => {
    store.data.sessions = [];
    store.changed();
    return {};
  });

  server.get('/calls', async () => log.calls);
  server.post('/calls', async (request) => {
    const at = clock.now().toISOString();
    for (const told of [request.body].flat().map(toRecord)) {
      const args = Array.isArray(told.args) ? told.args : [];
      log.calls.push({ service: textOf(told, 'service'), call: textOf(told, 'call'), args, at });
    }
    return {};
  });

  server.post('/clock', async (request) => {
    clock.set(timeOf(request.body));
    return { now: clock.now().toISOString() };
  });

  server.post('/min-version', async (request) => {
    const told = toRecord(request.body);
    const before = store.data.minVersion;
    store.data.minVersion = {
      ios: textOf(told, 'ios') || before.ios,
      android: textOf(told, 'android') || before.android,
    };
    store.changed();
    return store.data.minVersion;
  });

  // The first seeds tell of the months before now, or before the time that is given.
  server.post('/reset', async (request) => {
    clock.set(timeOf(request.body));
    endFaults();
    log.clear();
    reachable = true;
    await store.reset();
    return {};
  });
}

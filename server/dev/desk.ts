import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { Refusal, refuse } from '../answers';
import { clock } from '../clock';
import type { Store } from '../data';
import { addFault, countFaults, endFaults, type Fault } from './faults';
import { log, type OutsideCall } from './log';

const isLoopback = (address: string) => /^(::ffff:)?127\.|^::1$/.test(address);

let reachable = true;
export const isReachable = () => reachable;

/** The desk from which people and tests steer this server. It answers this machine alone. */
export async function devDesk(server: FastifyInstance, { store }: { store: Store }) {
  server.addHook('onRequest', async (request) => {
    if (!isLoopback(request.ip))
      throw new Refusal(403, 'The dev desk answers on this machine only');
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
    const { since } = request.query as { since?: string };
    return log.requests.filter(({ n }) => n > Number(since ?? 0));
  });

  server.post('/faults', async (request) => {
    addFault(bodyOf<Fault>(request));
    return {};
  });
  server.delete('/faults', async () => {
    endFaults();
    return {};
  });

  server.post('/network', async (request) => {
    reachable = bodyOf<{ reachable?: boolean }>(request).reachable !== false;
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
    for (const { service, call, args } of [bodyOf<OutsideCall | OutsideCall[]>(request)].flat()) {
      log.calls.push({ service, call, args, at });
    }
    return {};
  });

  server.post('/clock', async (request) => {
    const { now = null } = bodyOf<{ now?: string | null }>(request);
    if (now !== null && Number.isNaN(Date.parse(now))) throw refuse('That is no time');
    clock.set(now);
    return { now: clock.now().toISOString() };
  });

  server.post('/min-version', async (request) => {
    const { ios, android } = bodyOf<{ ios?: string; android?: string }>(request);
    const before = store.data.minVersion;
    store.data.minVersion = { ios: ios ?? before.ios, android: android ?? before.android };
    store.changed();
    return store.data.minVersion;
  });

  // The first seeds tell of the months before now, or before the time that is given.
  server.post('/reset', async (request) => {
    endFaults();
    log.clear();
    reachable = true;
    clock.set(bodyOf<{ now?: string }>(request).now ?? null);
    await store.reset();
    return {};
  });
}

const bodyOf = <T>(request: FastifyRequest) => (request.body ?? {}) as T;

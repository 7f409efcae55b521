import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { eq } from 'drizzle-orm';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { z } from 'zod';
import { isThisMachine } from '../accounts/limitAttempts';
import { accounts, sessions } from '../accounts/tables';
import { originOf } from '../http/api';
import { HttpError } from '../http/errors';
import type { Feature } from '../http/feature';
import { instant, optional, parse, text } from '../http/schemas';
import { clock } from '../time/clock';
import { addFault, countFaults, endFaults, faultSchema } from './faults';
import { log } from './log';

/** Without a time, the clock goes back to the real one. */
const clockBody = z.object({ now: optional(instant('That is not a valid time')) }).default({});

const serviceCall = z.object({
  service: text(100),
  call: text(200),
  args: z.array(z.unknown()).max(100).default([]),
});

let reachable = true;
export const isReachable = () => reachable;

/** Host rules out DNS rebinding, and Origin rules out requests from other web pages. */
function isLocal({ ip, headers: { host = '', origin } }: FastifyRequest) {
  return (
    isThisMachine(ip) &&
    /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/.test(host) &&
    (origin === undefined || origin === `http://${host}`)
  );
}

/** The page and the endpoints with which developers and tests control this server. */
export async function devDesk(server: FastifyInstance, options: { features: readonly Feature[] }) {
  const { store } = server;
  const { features } = options;
  const controls = features.flatMap(({ deskControls = [] }) => deskControls);

  server.addHook('onRequest', async (request) => {
    if (!isLocal(request)) throw new HttpError(403, 'The dev desk only works from localhost');
  });

  server.get('/', async (_, reply) =>
    reply
      .type('text/html')
      .header('x-frame-options', 'DENY')
      .send(await readFile(join(__dirname, 'desk.html'))),
  );

  server.get('/state', async () => {
    const signedIn = await store
      .read()
      .db.selectDistinct({ email: accounts.email })
      .from(sessions)
      .innerJoin(accounts, eq(accounts.id, sessions.accountId));
    return {
      now: clock.now().toISOString(),
      isRealTime: clock.offsetMs() === 0,
      reachable,
      faults: countFaults(),
      signedIn: signedIn.map(({ email }) => email),
    };
  });

  server.get('/controls', async () => controls.map(({ form }) => form));
  for (const { form, run } of controls) {
    server.post(`/${form.path}`, async (request) => ({
      message: await store.write((context) =>
        run({ ...context, body: request.body, origin: originOf(request) }),
      ),
    }));
  }

  server.get('/requests', async ({ query }) => {
    const { since } = parse(z.object({ since: z.coerce.number().default(0) }), query);
    return log.requests.filter(({ n }) => n > since);
  });

  server.get('/mails', async (request) =>
    log.mails.map((mail) => ({ ...mail, link: mail.link && originOf(request) + mail.link })),
  );

  server.get('/calls', async () => log.calls);
  server.post('/calls', async ({ body }) => {
    for (const call of parse(z.array(serviceCall), [body].flat())) log.addCall(call);
    return {};
  });

  server.post('/faults', async ({ body }) => {
    addFault(parse(faultSchema, body));
    return {};
  });
  server.delete('/faults', async () => {
    endFaults();
    return {};
  });

  server.post('/network', async ({ body }) => {
    ({ reachable } = parse(z.object({ reachable: z.boolean() }), body));
    return { reachable };
  });

  server.delete('/sessions', async () => {
    await store.write(({ db }) => db.delete(sessions));
    return {};
  });

  server.post('/clock', async ({ body }) => {
    clock.set(parse(clockBody, body).now ?? null);
    await store.write(async (context) => {
      for (const feature of features) await feature.onClockChange?.(context);
    });
    return { now: clock.now().toISOString() };
  });

  // The clock is set first, because the seeds are dated relative to it.
  server.post('/reset', async ({ body }) => {
    clock.set(parse(clockBody, body).now ?? null);
    endFaults();
    reachable = true;
    for (const feature of features) feature.onReset?.();
    await store.reset();
    log.clear();
    return {};
  });
}

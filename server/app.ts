import parseUploads from '@fastify/multipart';
import fastify, { type FastifyInstance } from 'fastify';
import { seedAccounts } from './accounts/seeds';
import { openStore, type WriteContext } from './db/store';
import { devDesk, isReachable } from './dev/desk';
import { applyFault, loseResponse } from './dev/faults';
import { log } from './dev/log';
import { FEATURES } from './features';
import { API_BASES, type ApiBase, createApi } from './http/api';
import { serveAppLinks } from './http/appLinks';
import { notFound, sendError } from './http/errors';
import type { Feature } from './http/feature';
import { servePageFonts } from './http/html';
import { escapeBrokenPath, parseQuery } from './http/query';
import { requireWellFormed } from './http/requireWellFormed';
import { serveWebApp } from './http/webApp';
import { clock } from './time/clock';

const MAX_UPLOAD_BYTES = 10 * 1024 * 1024;

type Options = {
  /** The database file. Without one, the data is temporary. */
  dataFile?: string;
  /** Starts from the seeds, whatever the file holds. */
  fresh?: boolean;
  /** The folder with the built app. Without one, only the API is served. */
  pages?: string;
  /** The time zone of the sample accounts. Without one, it is that of their country. */
  sampleZone?: string;
  features?: readonly Feature[];
};

const apiPlugin =
  (base: ApiBase, features: readonly Feature[]) => async (server: FastifyInstance) => {
    server.register(parseUploads, { limits: { fileSize: MAX_UPLOAD_BYTES } });
    server.addHook('preHandler', applyFault);
    server.addHook('onSend', async (_, reply) => {
      // What is hers must not stay in her browser after she has signed out.
      reply.headers({ date: clock.now().toUTCString(), 'cache-control': 'no-store' });
    });
    server.addHook('onSend', loseResponse);
    server.addHook('onResponse', async (request, reply) => {
      log.addRequest(request, reply.statusCode);
    });
    const api = createApi(server, base);
    for (const { routes } of features) routes?.[base]?.(api);
    // Otherwise the web app's fallback would handle unknown API paths.
    server.all('/*', async () => {
      throw notFound('This address');
    });
  };

export async function createServer({
  dataFile,
  fresh,
  pages,
  sampleZone,
  features = FEATURES,
}: Options = {}) {
  async function seed(context: WriteContext) {
    const accounts = await seedAccounts(context, sampleZone);
    for (const feature of features) await feature.seed?.({ ...context, accounts });
  }
  const store = await openStore({ file: dataFile, fresh, seed });

  const server = fastify({
    routerOptions: { querystringParser: parseQuery },
    rewriteUrl: ({ url = '/' }) => escapeBrokenPath(url),
    forceCloseConnections: true,
    // With hot reload the bundler proxies requests and passes on the client's address.
    trustProxy: 'loopback',
  });
  server.decorate('store', store);
  server.decorate('accountHooks', features);
  server.addHook('onClose', () => store.close());
  server.setErrorHandler((error, _, reply) => sendError(error, reply));
  server.addHook('preValidation', requireWellFormed);

  server.addHook('onRequest', async (_, reply) => {
    reply.headers({ 'x-content-type-options': 'nosniff', 'x-frame-options': 'SAMEORIGIN' });
  });

  server.get('/ip', async (request) => request.ip);
  server.get('/reachable', async (_, reply) => reply.status(isReachable() ? 204 : 503).send());
  for (const base of Object.keys(API_BASES) as ApiBase[]) {
    server.register(apiPlugin(base, features), { prefix: API_BASES[base] });
  }
  for (const { plugin } of features) {
    if (plugin) server.register(async (scope) => void (await plugin(scope)));
  }
  server.register(servePageFonts);
  server.register(serveAppLinks);
  server.register(devDesk, { prefix: '/dev', features });
  if (pages) serveWebApp(server, pages);
  return server;
}

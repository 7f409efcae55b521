import fastify, { type FastifyInstance } from 'fastify';
import { accountPages } from './accountPages';
import { Refusal, sendError } from './answers';
import { type Api, createApi } from './api';
import type { Store } from './data';
import { devDesk, isReachable } from './dev/desk';
import { applyFault } from './dev/faults';
import { log } from './dev/log';
import { servePages } from './pages';
import { parseQuery, toReadableUrl } from './query';
import { actionPlans } from './routes/actionPlans';
import { activityLogs } from './routes/activityLogs';
import { appSettings } from './routes/appSettings';
import { auth } from './routes/auth';
import { communityUser } from './routes/communityUser';
import { cycles } from './routes/cycles';
import { doctorChat } from './routes/doctorChat';
import { journey } from './routes/journey';
import { orders } from './routes/orders';
import { protectionStatus } from './routes/protectionStatus';
import { symptomLogs } from './routes/symptomLogs';
import { user } from './routes/user';
import { userAnswers } from './routes/userAnswers';

type Options = {
  store: Store;
  /** The folder with the built app; without one the server is the API alone. */
  pages?: string;
};

/** The API families, as the app's own servers have them. */
const FAMILIES: Record<string, ((api: Api) => void)[]> = {
  '/main/1.9.1/api/v1': [
    auth,
    user,
    userAnswers,
    protectionStatus,
    journey,
    activityLogs,
    symptomLogs,
    cycles,
    orders,
    actionPlans,
  ],
  '/main/1.8.0/api/v1': [appSettings],
  '/community/1.0.0/api/v1': [communityUser],
  '/questionnaire/1.9.1/api/v1': [],
  '/appointment/api/v1': [],
  '/doctor-chat/api/v1': [doctorChat],
};

function serveFamily(prefix: string, routes: ((api: Api) => void)[], store: Store) {
  return async (server: FastifyInstance) => {
    server.addHook('preHandler', applyFault);
    server.addHook('onResponse', async (request, reply) => {
      log.addRequest(request, reply.statusCode);
    });
    const api = createApi(server, store);
    for (const register of routes) register(api);
    // A route of its own: the app's files would otherwise answer for what is unknown here.
    server.all('/*', async () => {
      throw new Refusal(404, `Nothing answers here: ${prefix}`, 'not_found');
    });
  };
}

export async function createServer({ store, pages }: Options) {
  const server = fastify({
    routerOptions: { querystringParser: parseQuery },
    rewriteUrl: ({ url = '/' }) => toReadableUrl(url),
    forceCloseConnections: true,
    // The bundler hands requests on, and says from whom.
    trustProxy: 'loopback',
  });
  server.setErrorHandler((error, _, reply) => sendError(error, reply));

  server.get('/ip', async (request) => request.ip);
  server.get('/reachable', async (_, reply) => reply.status(isReachable() ? 204 : 503).send());
  for (const [prefix, routes] of Object.entries(FAMILIES)) {
    server.register(serveFamily(prefix, routes, store), { prefix });
  }
  server.register(accountPages, { prefix: '/account', store });
  server.register(devDesk, { prefix: '/dev', store });

  if (pages) servePages(server, pages);

  server.addHook('onClose', () => store.close());
  return server;
}

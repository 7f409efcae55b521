import type { FastifyInstance, FastifyRequest } from 'fastify';
import { signedOut, toBody } from './answers';
import { clock } from './clock';
import type { Account, Data, Session, Store } from './data';
import type { Query } from './query';
import { isZone } from './zones';

/** What an endpoint works with. */
type OpenCall = {
  data: Data;
  query: Query;
  params: Record<string, string>;
  /** What the app sent; check it before use. */
  body: Record<string, unknown>;
  /** The time zone in which the user counts her days. */
  zone: string;
  now: Date;
  /** The sign-in that came with the request, dead or alive. */
  token: string;
};

/** The same, for endpoints that answer only a signed-in user. */
export type Call = OpenCall & { account: Account; session: Session };

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type Register<C> = (path: string, endpoint: (call: C) => unknown) => void;
type Verbs<C> = Record<'get' | 'post' | 'put' | 'delete', Register<C>>;

/**
 * Where an API family registers its endpoints: what they return becomes the answer's data.
 * All but those under `open` need a live sign-in.
 */
export type Api = Verbs<Call> & { open: Verbs<OpenCall> };

const DEFAULT_ZONE = 'Asia/Singapore';

export function createApi(server: FastifyInstance, store: Store): Api {
  function verbs<C extends OpenCall>(admit: (call: OpenCall) => C): Verbs<C> {
    const on =
      (method: Method): Register<C> =>
      (url, endpoint) => {
        server.route({
          method,
          url,
          handler: async (request) => {
            const result = await endpoint(admit(toCall(request, store.data)));
            if (method !== 'GET') store.changed();
            return toBody(result);
          },
        });
      };
    return { get: on('GET'), post: on('POST'), put: on('PUT'), delete: on('DELETE') };
  }
  return { ...verbs(admitSignedIn), open: verbs((call) => call) };
}

function admitSignedIn(call: OpenCall): Call {
  const { data, token, now } = call;
  const session = data.sessions.find((candidate) => candidate.token === token);
  const account = data.accounts.find(({ id }) => id === session?.accountId);
  if (!session || !account || new Date(session.expiresAt) < now) throw signedOut();
  return { ...call, account, session };
}

function toCall(request: FastifyRequest, data: Data): OpenCall {
  const { authorization = '', 'timezone-id': zone } = request.headers;
  return {
    data,
    query: request.query as Query,
    params: request.params as Record<string, string>,
    body: (request.body ?? {}) as Record<string, unknown>,
    zone: isZone(zone) ? zone : DEFAULT_ZONE,
    now: clock.now(),
    token: authorization.replace(/^Bearer /, ''),
  };
}

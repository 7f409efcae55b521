import type { FastifyInstance, FastifyRequest } from 'fastify';
import { toBody } from './answers';
import { clock } from './clock';
import type { Data, Store } from './data';
import type { Query } from './query';

/** What an endpoint works with. */
export type Call = {
  data: Data;
  query: Query;
  params: Record<string, string>;
  /** What the app sent; check it before use. */
  body: Record<string, unknown>;
  /** The time zone in which the user counts her days. */
  zone: string;
  now: Date;
  headers: FastifyRequest['headers'];
};

type Endpoint<C extends Call> = (call: C) => unknown;
type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Where an API family registers its endpoints: what they return becomes the answer's data. */
export type Api = ReturnType<typeof createApi>;

const DEFAULT_ZONE = 'Asia/Singapore';

export function createApi(server: FastifyInstance, store: Store) {
  const on = (method: Method) => (path: string, endpoint: Endpoint<Call>) => {
    server.route({
      method,
      url: path,
      handler: async (request) => {
        const result = await endpoint(toCall(request, store.data));
        if (method !== 'GET') store.changed();
        return toBody(result);
      },
    });
  };
  return { get: on('GET'), post: on('POST'), put: on('PUT'), delete: on('DELETE') };
}

function toCall(request: FastifyRequest, data: Data): Call {
  return {
    data,
    query: request.query as Query,
    params: request.params as Record<string, string>,
    body: (request.body ?? {}) as Record<string, unknown>,
    zone: String(request.headers['timezone-id'] ?? DEFAULT_ZONE),
    now: clock.now(),
    headers: request.headers,
  };
}

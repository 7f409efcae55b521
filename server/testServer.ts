import { randomUUID } from 'node:crypto';
import { SEED_PASSWORD } from './accounts/seeds';
import { createServer } from './app';
import { log } from './dev/log';
import { API_BASES, type ApiBase } from './http/api';
import type { Paginator } from './http/paging';
import { clock } from './time/clock';
import { MORNING } from './time/testTime';

export type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

type Response<Data> = {
  status: number;
  data: Data;
  message: string;
  statusCode?: string;
  paginator?: Paginator;
};

type Options = Parameters<typeof createServer>[0] & { now?: string; zone?: string; base?: ApiBase };

export type TestServer = Awaited<ReturnType<typeof openServer>>;

/** A seeded server whose clock starts at `now`, with one account signed in. Requests go to `base`. */
export async function openServer(email: string, options: Options = {}) {
  const { now = MORNING, zone = 'Asia/Singapore', base = 'main', ...serverOptions } = options;
  clock.set(now);
  log.clear();
  const server = await createServer(serverOptions);

  function clientOf(tokens: { token: string; wpToken: string }) {
    const on =
      (apiBase: ApiBase) =>
      async <Data = Record<string, unknown>>(
        method: Method,
        path: string,
        payload?: object,
        /** Stays the same when a write is repeated. */
        key: string = randomUUID(),
      ): Promise<Response<Data>> => {
        const headers = {
          authorization: `Bearer ${tokens.token}`,
          'timezone-id': zone,
          'idempotency-key': key,
        };
        const url = API_BASES[apiBase] + path;
        const response = await server.inject({ method, url, payload, headers });
        return { ...response.json(), status: response.statusCode };
      };
    return { ...tokens, request: on(base), on };
  }

  /** Returns a client for another user; the first one stays signed in. */
  async function signIn(username: string, password = SEED_PASSWORD) {
    const url = `${API_BASES.main}/auth/login`;
    const response = await server.inject({ method: 'POST', url, payload: { username, password } });
    if (response.statusCode !== 200) throw new Error(`${username}: ${response.json().message}`);
    const { token, wpToken } = response.json().data;
    return clientOf({ token, wpToken });
  }

  /** Sends a dev desk control. */
  async function desk(path: string, payload: object = {}) {
    const response = await server.inject({ method: 'POST', url: `/dev/${path}`, payload });
    return { ...response.json(), status: response.statusCode };
  }

  return {
    ...(await signIn(email)),
    signIn,
    desk,
    store: server.store,
    /** For requests outside the API bases. */
    inject: server.inject.bind(server),
    /** Starts listening, for websockets, and returns the address. */
    listen: () => server.listen({ port: 0, host: '127.0.0.1' }),
    async close() {
      clock.set(null);
      await server.close();
    },
  };
}

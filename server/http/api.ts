import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { z } from 'zod';
import type { AccountHooks } from '../accounts/hooks';
import { findSession } from '../accounts/sessions';
import type { Account, Session } from '../accounts/tables';
import type { Context, WriteContext } from '../db/store';
import { isZone } from '../time/zones';
import { notFound, unauthorized } from './errors';
import { toResponseBody } from './paging';
import { parse } from './schemas';
import { type Correction, type DraftTables, writeOnce } from './writeOnce';

export const API_BASES = {
  main: '/main/1.9.1/api/v1',
  appSettings: '/main/1.8.0/api/v1',
  community: '/community/1.0.0/api/v1',
  questionnaire: '/questionnaire/1.9.1/api/v1',
  appointment: '/appointment/api/v1',
  doctorChat: '/doctor-chat/api/v1',
} as const;

export type ApiBase = keyof typeof API_BASES;

export const DEFAULT_ZONE = 'Asia/Singapore';

type RequestInfo = {
  /** The user's time zone. */
  zone: string;
  /** The server's address as the client sees it, for absolute URLs: "http://localhost:4010". */
  origin: string;
  /** The bearer token, valid or not. */
  token: string;
  request: FastifyRequest;
  accountHooks: readonly AccountHooks[];
};

type SignedIn = { account: Account; session: Session };

/** What a GET endpoint receives, besides its parsed input. */
export type Call = Context & RequestInfo & SignedIn;
/** What any other endpoint receives: `db` is its transaction. */
export type WriteCall = WriteContext & Correction & RequestInfo & SignedIn;

type Input<Body, Query, Params> = { body: Body; query: Query; params: Params };

type Options<Auth, Body, Query, Params, Prepared> = DraftTables & {
  body?: z.ZodType<Body>;
  query?: z.ZodType<Query>;
  /** Path parameters that don't match give 404. */
  params?: z.ZodType<Params>;
  /** Slow work (hashing, reading an upload) that runs before the transaction and so blocks no other write. */
  prepare?: (call: Context & RequestInfo & Auth & Input<Body, Query, Params>) => Promise<Prepared>;
};

type Register<Base, Auth> = {
  (path: string, handler: (call: Base & RequestInfo & Auth) => unknown): void;
  <Body = undefined, Query = undefined, Params = undefined, Prepared = undefined>(
    path: string,
    options: Options<Auth, Body, Query, Params, Prepared>,
    handler: (
      call: Base & RequestInfo & Auth & Input<Body, Query, Params> & { prepared: Prepared },
    ) => unknown,
  ): void;
};

type Methods<Auth> = { get: Register<Context, Auth> } & Record<
  'post' | 'put' | 'patch' | 'delete',
  Register<WriteContext & Correction, Auth>
>;

/**
 * Registers endpoints on one API base. A handler's return value becomes the response's `data`.
 * Endpoints need a signed-in user, except those under `open`.
 */
export type Api = Methods<SignedIn> & { open: Methods<unknown> };

export const originOf = ({ protocol, headers }: FastifyRequest) => `${protocol}://${headers.host}`;

export const bearerTokenOf = ({ headers }: FastifyRequest) =>
  headers.authorization?.replace(/^Bearer /, '') ?? '';

type AnyOptions = Options<never, unknown, unknown, unknown, unknown>;
type AnyHandler = (call: never) => unknown;

function parseInput({ body, query, params }: AnyOptions, request: FastifyRequest) {
  const parsedParams = params?.safeParse(request.params);
  if (parsedParams?.error) throw notFound('This item');
  return {
    params: parsedParams?.data,
    query: query && parse(query, request.query),
    body: body && parse(body, request.body ?? {}),
  };
}

async function requireSession({ db, now }: Context, token: string): Promise<SignedIn> {
  const signedIn = await findSession(db, token, now);
  if (!signedIn) throw unauthorized();
  return signedIn;
}

export function createApi(server: FastifyInstance, base: ApiBase): Api {
  const { store } = server;

  function toRequestInfo(request: FastifyRequest): RequestInfo {
    const zone = request.headers['timezone-id'];
    return {
      zone: isZone(zone) ? zone : DEFAULT_ZONE,
      origin: originOf(request),
      token: bearerTokenOf(request),
      request,
      accountHooks: server.accountHooks,
    };
  }

  const register =
    (method: string, isOpen: boolean) =>
    (url: string, ...args: [AnyHandler] | [AnyOptions, AnyHandler]) => {
      const [options, handler]: [AnyOptions, AnyHandler] = args.length === 1 ? [{}, args[0]] : args;

      async function handle(request: FastifyRequest) {
        const info = toRequestInfo(request);
        let input: ReturnType<typeof parseInput> | undefined;
        // `Register` checks each endpoint's own call type; here they all look alike.
        const run = async (step: AnyHandler, context: Context, prepared?: unknown) => {
          // Read again after `prepare`, because another write may have changed the account.
          const signedIn = isOpen ? {} : await requireSession(context, info.token);
          input ??= parseInput(options, request);
          return step({ ...context, ...info, ...signedIn, ...input, prepared } as never);
        };
        const prepare = async () => options.prepare && run(options.prepare, store.read());
        const respond = async (context: Context, prepared: unknown) =>
          toResponseBody(await run(handler, context, prepared), {
            isSnakeCase: base === 'doctorChat',
          });
        if (method === 'GET') return respond(store.read(), await prepare());
        const { creates, corrects } = options;
        return writeOnce(info, { prepare, write: respond, creates, corrects });
      }

      server.route({ method, url, handler: handle });
    };

  const methods = (isOpen: boolean) => ({
    get: register('GET', isOpen),
    post: register('POST', isOpen),
    put: register('PUT', isOpen),
    patch: register('PATCH', isOpen),
    delete: register('DELETE', isOpen),
  });
  return { ...methods(false), open: methods(true) };
}

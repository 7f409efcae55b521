import type { FastifyReply } from 'fastify';
import type { Query } from './query';

/** How the API says no. 401 is kept for dead tokens alone: any 401 signs the user out. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly statusCode = '',
    readonly fields: Record<string, string[]> = {},
  ) {
    super(message);
  }
}

/** Refuses input, in words for the user. */
export const refuse = (message: string, statusCode?: string, fields?: Record<string, string[]>) =>
  new Refusal(422, message, statusCode, fields);

export const missing = (what: string) => new Refusal(404, `${what} not found`);

export const signedOut = () => new Refusal(401, 'Please sign in again', 'token_expired');

/** One page of a list, with where it stands in the whole. */
class Page<T> {
  constructor(
    readonly items: T[],
    readonly paginator: Paginator,
  ) {}
}

type Paginator = ReturnType<typeof paginatorOf>;

const DEFAULT_LIMIT = 30;

function paginatorOf(totalItems: number, page: number, limit: number) {
  const totalPages = Math.ceil(totalItems / limit);
  const itemFrom = totalItems === 0 ? 0 : Math.min((page - 1) * limit + 1, totalItems);
  return {
    page,
    currentPage: page,
    itemFrom,
    itemTo: Math.min(page * limit, totalItems),
    limit,
    nextPage: page < totalPages ? page + 1 : 0,
    previousPage: page > 1 ? page - 1 : 0,
    totalItems,
    totalPages,
  };
}

export function pageOf<T>(items: readonly T[], query: Partial<Query>) {
  const page = positive(query.page, 1);
  const limit = positive(query.limit, DEFAULT_LIMIT);
  return new Page(
    items.slice((page - 1) * limit, page * limit),
    paginatorOf(items.length, page, limit),
  );
}

function positive(text: string | undefined, otherwise: number) {
  const number = Number.parseInt(text ?? '', 10);
  return number > 0 ? number : otherwise;
}

export function toBody(result: unknown) {
  if (result instanceof Page) {
    return { data: result.items, paginator: result.paginator, message: '', status: '200' };
  }
  return { data: result ?? {}, message: '', status: '200' };
}

/** What could not even be read is the sender's fault, not the server's. */
const isUnreadable = (error: unknown) =>
  error instanceof Error && 'statusCode' in error && Number(error.statusCode) < 500;

function toRefusal(error: unknown) {
  if (error instanceof Refusal) return error;
  return isUnreadable(error) ? new Refusal(400, 'That could not be read') : undefined;
}

export function sendError(error: unknown, reply: FastifyReply) {
  const refusal = toRefusal(error);
  if (!refusal) console.error(error);
  return reply.status(refusal?.status ?? 500).send({
    message: refusal?.message ?? 'Something went wrong, please try again later',
    statusCode: refusal?.statusCode ?? 'server_error',
    errors: null,
    fields: refusal?.fields ?? {},
  });
}

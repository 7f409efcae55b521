import type { FastifyRequest } from 'fastify';
import { clock } from '../clock';

export type LoggedRequest = {
  n: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  body: unknown;
  status: number;
  at: string;
};

export type Mail = { to: string; subject: string; link: string; at: string };
export type OutsideCall = { service: string; call: string; args: unknown[]; at: string };

/** Older requests go, so that a server can run for weeks. */
const KEPT_REQUESTS = 5_000;

const SECRET = /password|token|secret|otp/i;

function masked(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(masked);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [key, SECRET.test(key) ? '***' : masked(inner)]),
  );
}

/** What happened since the start or the last reset, for those who look on. */
export const log = {
  requests: [] as LoggedRequest[],
  mails: [] as Mail[],
  calls: [] as OutsideCall[],

  addRequest(request: FastifyRequest, status: number) {
    const { lists, ...query } = request.query as Record<string, unknown>;
    log.requests.push({
      n: (log.requests.at(-1)?.n ?? 0) + 1,
      method: request.method,
      path: request.url.split('?')[0] ?? '',
      query: masked({ ...query, ...(lists as object) }) as Record<string, unknown>,
      body: masked(request.body),
      status,
      at: clock.now().toISOString(),
    });
    if (log.requests.length > KEPT_REQUESTS) log.requests.shift();
  },
  addMail(mail: Omit<Mail, 'at'>) {
    log.mails.push({ ...mail, at: clock.now().toISOString() });
  },
  clear() {
    log.requests.length = 0;
    log.mails.length = 0;
    log.calls.length = 0;
  },
};

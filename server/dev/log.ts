import type { FastifyRequest } from 'fastify';
import { clock } from '../time/clock';

export type LoggedRequest = {
  n: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  body: unknown;
  status: number;
  at: string;
};

/** A mail, or a text message, which has no link. */
export type Mail = { to: string; subject: string; link?: string; at: string };
/** A call that the app would have made to a third-party service. */
export type ServiceCall = { service: string; call: string; args: unknown[]; at: string };

/** Older entries are dropped, so that the server can run for weeks. */
const MAX_ENTRIES = 5_000;
const MAX_DEPTH = 20;
const MAX_LENGTH = 10_000;

const SECRET_KEY = /password|token|secret|otp|jwt|idNumber/i;
const SECRET_IN_URL = /([?&]\w*(?:token|jwt)=)[^&#\s]+/gi;

function mask(value: unknown, depth = 0): unknown {
  if (typeof value === 'string') return value.replace(SECRET_IN_URL, '$1***');
  if (typeof value !== 'object' || value === null) return value;
  if (depth > MAX_DEPTH) return '…';
  return Array.isArray(value)
    ? value.map((item) => mask(item, depth + 1))
    : maskFields(value, depth);
}

const maskFields = (record: object, depth = 0): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [
      key,
      SECRET_KEY.test(key) ? '***' : mask(value, depth + 1),
    ]),
  );

/** Masks the secrets, and cuts what is long: a page of entries stays readable, and all of them small. */
function toLogged(value: unknown) {
  const masked = mask(value);
  const text = JSON.stringify(masked) ?? '';
  return text.length > MAX_LENGTH ? `${text.slice(0, MAX_LENGTH)}…` : masked;
}

function append<Entry>(list: (Entry & { at: string })[], entry: Entry) {
  list.push({ ...entry, at: clock.now().toISOString() });
  if (list.length > MAX_ENTRIES) list.shift();
}

/** What the dev desk lists: everything since the start or the last reset. */
export const log = {
  requests: [] as LoggedRequest[],
  mails: [] as Mail[],
  calls: [] as ServiceCall[],

  addRequest(request: FastifyRequest, status: number) {
    append(log.requests, {
      n: (log.requests.at(-1)?.n ?? 0) + 1,
      method: request.method,
      path: request.url.split('?')[0] ?? '',
      query: maskFields(request.query ?? {}),
      body: toLogged(request.body),
      status,
    });
  },
  addMail(mail: Omit<Mail, 'at'>) {
    append(log.mails, mail);
  },
  addCall(call: Omit<ServiceCall, 'at'>) {
    append(log.calls, { ...call, args: call.args.map(toLogged) });
  },
  /** Requests and calls don't say whose they are, so all of them go. */
  forgetUser(email: string) {
    log.requests.length = 0;
    log.calls.length = 0;
    log.mails = log.mails.filter(({ to }) => to !== email);
  },
  clear() {
    log.requests.length = 0;
    log.mails.length = 0;
    log.calls.length = 0;
  },
};

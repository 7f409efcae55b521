import { isBrowser } from '#/platform/device';
import { deviceTimeZone } from '#/platform/locale';
import { network } from '#/platform/network';
import { noteServerTime } from '#/utils/serverClock';
import { sleep } from '#/utils/sleep';
import { getFullAppVersion } from './appVersion';
import { appConfig, isProduction } from './config';
import { isLocal } from './webAccess';
import { claimWriteKey, forgetWriteKeys, releaseWriteKey, type WriteOptions } from './writeKeys';

const MAX_CHECKS = 4;
const WAIT_BETWEEN_CHECKS = 1_000;
/** A phone's photo takes more than a minute on a slow connection. */
const UPLOAD_TIMEOUT_MS = 5 * 60_000;
const MAX_LOGGED_RESPONSES = 20;
const GATEWAY_ERRORS = [502, 503, 504];
const MAX_REPEATS = 2;
const MAX_AGE_AHEAD_MS = 10_000;
const WAIT_BETWEEN_REPEATS = 1_000;
const UNREADABLE_RESPONSE = "The server's response could not be read. Please try again.";

export type HttpRequest = WriteOptions & {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  url: string;
  /** The URL's path with placeholders, for error reports: its values can be about her health. */
  path?: string;
  body?: unknown;
  /** Added to the default headers. */
  headers?: Record<string, string>;
  signal?: AbortSignal;
  /** Goes on after a sign-out, with the token that it started with. */
  outlivesSignOut?: boolean;
};
/** The body of an error response. */
type ErrorBody = {
  message?: string;
  statusCode?: string;
  errors?: unknown;
  fields?: Record<string, string[]>;
};
type HttpResponse = { status: number; headers: Headers; data?: ErrorBody };

/** A failed request; `response` is undefined after a network error. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly request: HttpRequest,
    readonly response?: HttpResponse,
  ) {
    super(message);
    this.name = 'HttpError';
  }
}

const toAuthorization = (token: string) => `Bearer ${token}`;

/** Undefined until someone has signed in, and empty after a sign-out. */
let signedInAs: string | undefined;

const getUserHeaders = (authorization: string): Record<string, string> => ({
  authorization,
  'timezone-id': deviceTimeZone(),
  'app-version': getFullAppVersion(),
});

export function setTokenRequestHeader(token: string) {
  signedInAs = toAuthorization(token);
}

/** True from the start of a sign-in, before the store has its token. */
export const isSignedInWith = (token: string) => signedInAs === toAuthorization(token);

let signedIn = new AbortController();

/** Also cancels the running requests, so that no response reaches the next user. */
export function removeTokenRequestHeader() {
  signedInAs = '';
  signedIn.abort();
  signedIn = new AbortController();
  forgetWriteKeys();
  forgetRequestsAhead();
}

/** Waits a few seconds for the network to become reachable. */
async function waitForNetwork() {
  for (let check = 1; check <= MAX_CHECKS; check += 1) {
    if (check > 1) await sleep(WAIT_BETWEEN_CHECKS);
    const { isInternetReachable } = await network.fetchState();
    if (isInternetReachable) return true;
  }
  return false;
}

let loggedResponses = 0;

function logResponse({ method, url }: HttpRequest, startedAt: number) {
  if (isProduction || loggedResponses >= MAX_LOGGED_RESPONSES) return;
  loggedResponses += 1;
  console.log(`[${method}] - `, url, `[${Date.now() - startedAt}ms]`);
}

/** Some servers write null for what a record lacks. The key stays, so that a merge removes the old value. */
function clearNulls(record: Record<string, unknown>) {
  for (const [key, value] of Object.entries(record)) {
    if (value === null) record[key] = undefined;
    else if (typeof value === 'object') clearNulls(value as Record<string, unknown>);
  }
}

/** An empty body is a response without data. */
function parse(text: string) {
  if (!text) return { isJson: true };
  try {
    const data = JSON.parse(text);
    if (data) clearNulls(data);
    return { isJson: true, data };
  } catch {
    return { isJson: false };
  }
}

/** For a form, `fetch` sets the content type with its multipart boundary. */
function serializeBody(body: unknown, headers: Record<string, string>) {
  if (body === undefined || body instanceof FormData) return { body, headers };
  return {
    body: JSON.stringify(body),
    headers: { 'content-type': 'application/json', ...headers },
  };
}

type Init = Pick<RequestInit, 'body'> & {
  method: HttpRequest['method'];
  headers: Record<string, string>;
  signal: AbortSignal;
};

/** Resolves to undefined if there was no response. */
async function fetchOnce(url: string, init: Init) {
  try {
    const response = await fetch(url, { ...init, cache: 'no-store' });
    const { headers } = response;
    // A cached response would give an earlier time.
    if (init.method !== 'GET') noteServerTime(headers.get('date'));
    const content = parse(await response.text());
    // A gateway's own page doesn't mean that the API has no such record.
    const status = response.status === 404 && !content.isJson ? 502 : response.status;
    return { status, headers, ...content };
  } catch {
    return undefined;
  }
}

type Reply = Awaited<ReturnType<typeof fetchOnce>>;

/** Any other reply is from a proxy or a Wi-Fi login page, and the API may have got the request or not. */
const isFromApi = (reply: Reply) =>
  reply?.isJson === true && !GATEWAY_ERRORS.includes(reply.status);

/** Sends a write under a key, so that our server carries it out once, however often it arrives. */
async function fetchWrite(request: HttpRequest, init: Init) {
  const { url, isIdempotent } = request;
  const isOurs = isLocal(url);
  // Another server may not allow a browser to send the header, and may ignore it on phones.
  if (isBrowser && !isOurs) return fetchOnce(url, init);
  const maxRepeats = isOurs ? MAX_REPEATS : 0;
  // Another server may refuse a key that comes again with another body.
  const draftId = isOurs ? request.draftId : undefined;

  const key = claimWriteKey(url, init, { isIdempotent, draftId });
  const keyed = { ...init, headers: { ...init.headers, 'idempotency-key': key } };
  let reply = await fetchOnce(url, keyed);
  for (let repeats = 0; repeats < maxRepeats && !isFromApi(reply); repeats += 1) {
    await sleep(WAIT_BETWEEN_REPEATS);
    if (init.signal.aborted) break;
    reply = await fetchOnce(url, keyed);
  }
  // After a refusal the key stays, because the draft may have arrived before she changed it.
  if (reply && reply.status < 300 && isFromApi(reply)) releaseWriteKey(key);
  return reply;
}

type Prepared = { request: HttpRequest; headers: Record<string, string>; signOut?: AbortSignal };

async function fetchWithTimeout({ request, headers, signOut }: Prepared) {
  const { method, url, body, signal } = request;
  const controller = new AbortController();
  const cancel = () => controller.abort();
  const timeout = body instanceof FormData ? UPLOAD_TIMEOUT_MS : appConfig.api.timeout;
  const timer = setTimeout(cancel, timeout);
  const signals = [signal, signOut];
  for (const each of signals) each?.addEventListener('abort', cancel);
  const init = { method, signal: controller.signal, ...serializeBody(body, headers) };
  try {
    return await (method === 'GET' ? fetchOnce(url, init) : fetchWrite(request, init));
  } finally {
    clearTimeout(timer);
    for (const each of signals) each?.removeEventListener('abort', cancel);
  }
}

/** Reads who is signed in now: during a wait, another user can sign in. */
function prepare(request: HttpRequest, token?: string): Prepared {
  const authorization = token ? toAuthorization(token) : signedInAs;
  const headers = {
    accept: 'application/json, text/plain, */*',
    // Phones ignore the option of `fetch`, and another server may not allow a browser the header.
    ...(!isBrowser && { 'cache-control': 'no-store' }),
    ...(authorization !== undefined && getUserHeaders(authorization)),
    ...request.headers,
  };
  return { request, headers, signOut: request.outlivesSignOut ? undefined : signedIn.signal };
}

async function sendNow(prepared: Prepared) {
  const { request } = prepared;
  const startedAt = Date.now();
  try {
    const reply = await fetchWithTimeout(prepared);
    if (!reply) throw new HttpError(request.signal?.aborted ? '' : 'Network Error', request);
    const { status, isJson, data } = reply;
    if (status < 200 || status >= 300) {
      throw new HttpError(`Request failed with status code ${status}`, request, reply);
    }
    if (!isJson) throw new HttpError(UNREADABLE_RESPONSE, request, reply);
    return data;
  } finally {
    logResponse(request, startedAt);
  }
}

async function send(prepared: Prepared) {
  const { request, signOut } = prepared;
  if (!(await waitForNetwork()) || request.signal?.aborted || signOut?.aborted) {
    throw new HttpError('', request);
  }
  return sendNow(prepared);
}

/** Requests that were sent before the flow that needs them. */
const ahead = new Map<string, { sentAt: number; response: Promise<unknown>; uses: number }>();

const nameOf = ({ request: { method, url, body }, headers }: Prepared) =>
  JSON.stringify([method, url, body, headers.authorization || '']);

/** Call when the user has changed something, which makes their responses out of date. */
export const forgetRequestsAhead = () => ahead.clear();

/** Sends a request whose response the next `sendRequest`s of the same request and user will take. */
export function sendAhead(request: HttpRequest, token?: string, uses = 1) {
  const prepared = prepare(request, token);
  const name = nameOf(prepared);
  const response = sendNow(prepared);
  const sent = { sentAt: Date.now(), response, uses };
  ahead.set(name, sent);
  // It doesn't wait for the connection check. Without a connection, nobody may wait for its response.
  network.fetchState().then(({ isInternetReachable }) => {
    if (!isInternetReachable) sent.sentAt -= MAX_AGE_AHEAD_MS;
  });
  // Whoever takes the response handles the failure.
  return response.catch(() => undefined);
}

/** If the response is lost or too old, the request is sent again, once for all who take it. */
function takeAhead(prepared: Prepared) {
  if (ahead.size === 0) return undefined;
  const name = nameOf(prepared);
  const sent = ahead.get(name);
  if (!sent) return undefined;
  sent.uses -= 1;
  if (sent.uses === 0) ahead.delete(name);
  if (Date.now() - sent.sentAt < MAX_AGE_AHEAD_MS) {
    sent.response = sent.response.catch((error) => {
      if (error.response) throw error;
      return send(prepared);
    });
  } else {
    sent.sentAt = Date.now();
    sent.response = send(prepared);
  }
  return sent.response;
}

/** Sends a request and returns the parsed body, if it has one; throws `HttpError` on any failure. */
export async function sendRequest<Body>(request: HttpRequest): Promise<Body | undefined> {
  const prepared = prepare(request);
  return (await (takeAhead(prepared) ?? send(prepared))) as Body | undefined;
}

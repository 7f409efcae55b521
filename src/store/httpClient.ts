import { deviceTimeZone } from '#/platform/locale';
import { network } from '#/platform/network';
import { sleep } from '#/utils/sleep';
import { getFullAppVersion } from './appVersion';
import { appConfig, isProduction } from './config';

const MAX_CHECKS = 4;
const WAIT_BETWEEN_CHECKS = 1_000;
const MAX_LOGGED_RESPONSES = 20;
const NO_CONTENT = 204;
const UNREADABLE_RESPONSE = "The server's response could not be read. Please try again.";

export type HttpRequest = {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  url: string;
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

/** A failed request; `response` is undefined after a network error. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly request: HttpRequest,
    readonly response?: { status: number; headers: Headers; data: ErrorBody },
  ) {
    super(message);
    this.name = 'HttpError';
  }
}

/** Sent with every request. */
const defaultHeaders: Record<string, string> = { accept: 'application/json, text/plain, */*' };

export function setTokenRequestHeader(token: string) {
  Object.assign(defaultHeaders, {
    authorization: `Bearer ${token}`,
    'timezone-id': deviceTimeZone(),
    'app-version': getFullAppVersion(),
  });
}

let signedIn = new AbortController();

/** Also cancels the running requests, so that no response reaches the next user. */
export function removeTokenRequestHeader() {
  defaultHeaders.authorization = '';
  signedIn.abort();
  signedIn = new AbortController();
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

function parse(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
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

async function fetchWithTimeout(
  request: HttpRequest,
  headers: Record<string, string>,
  signOut?: AbortSignal,
) {
  const { method, url, body, signal } = request;
  const controller = new AbortController();
  const cancel = () => controller.abort();
  const timer = setTimeout(cancel, appConfig.api.timeout);
  const signals = [signal, signOut];
  for (const each of signals) each?.addEventListener('abort', cancel);
  try {
    const response = await fetch(url, {
      method,
      signal: controller.signal,
      ...serializeBody(body, headers),
    });
    return {
      status: response.status,
      headers: response.headers,
      data: parse(await response.text()),
    };
  } catch {
    throw new HttpError(signal?.aborted ? '' : 'Network Error', request);
  } finally {
    clearTimeout(timer);
    for (const each of signals) each?.removeEventListener('abort', cancel);
  }
}

/** Sends a request and returns the parsed body; throws `HttpError` on any failure. */
export async function sendRequest<Body>(request: HttpRequest): Promise<Body> {
  const startedAt = Date.now();
  // Read before the wait, during which another user can sign in.
  const headers = { ...defaultHeaders, ...request.headers };
  const signOut = request.outlivesSignOut ? undefined : signedIn.signal;
  if (!(await waitForNetwork()) || request.signal?.aborted || signOut?.aborted) {
    throw new HttpError('', request);
  }
  try {
    const response = await fetchWithTimeout(request, headers, signOut);
    const { status, data } = response;
    if (status < 200 || status >= 300) {
      throw new HttpError(`Request failed with status code ${status}`, request, response);
    }
    // A proxy or a Wi-Fi login page can return 200 although the request never reached the API.
    if (status !== NO_CONTENT && typeof data === 'string') {
      throw new HttpError(UNREADABLE_RESPONSE, request, response);
    }
    return data;
  } finally {
    logResponse(request, startedAt);
  }
}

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
  signal?: AbortSignal;
};
/** What servers answer when they refuse. */
type Refusal = {
  message?: string;
  statusCode?: string;
  errors?: unknown;
  fields?: Record<string, string[]>;
};

/** A request that did not end well; without a response none came back. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly request: HttpRequest,
    readonly response?: { status: number; headers: Headers; data: Refusal },
  ) {
    super(message);
    this.name = 'HttpError';
  }
}

/** Go along with every request. */
const defaultHeaders: Record<string, string> = { accept: 'application/json, text/plain, */*' };

export function setTokenRequestHeader(token: string) {
  Object.assign(defaultHeaders, {
    authorization: `Bearer ${token}`,
    'timezone-id': deviceTimeZone(),
    'app-version': getFullAppVersion(),
  });
}

export function removeTokenRequestHeader() {
  defaultHeaders.authorization = '';
}

/** Holds a request until the internet is reachable, for as long as a user would. */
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

/** A form finds its own headers, with the mark that parts its fields. */
function write(body: unknown) {
  if (body === undefined || body instanceof FormData) return { body, headers: defaultHeaders };
  const headers = { ...defaultHeaders, 'content-type': 'application/json' };
  return { body: JSON.stringify(body), headers };
}

async function exchange(request: HttpRequest) {
  const { method, url, body, signal } = request;
  const end = new AbortController();
  const cancel = () => end.abort();
  const timer = setTimeout(cancel, appConfig.api.timeout);
  signal?.addEventListener('abort', cancel);
  try {
    const answer = await fetch(url, { method, signal: end.signal, ...write(body) });
    return { status: answer.status, headers: answer.headers, data: parse(await answer.text()) };
  } catch {
    throw new HttpError(signal?.aborted ? '' : 'Network Error', request);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', cancel);
  }
}

/** Asks a server and gives what it answers; anything but a success ends as an `HttpError`. */
export async function sendRequest<Answer>(request: HttpRequest): Promise<Answer> {
  const startedAt = Date.now();
  if (!(await waitForNetwork()) || request.signal?.aborted) throw new HttpError('', request);
  try {
    const response = await exchange(request);
    const { status, data } = response;
    if (status < 200 || status >= 300) {
      throw new HttpError(`Request failed with status code ${status}`, request, response);
    }
    // A proxy or a Wi-Fi login page can answer 200 although the request never reached the API.
    if (status !== NO_CONTENT && typeof data === 'string') {
      throw new HttpError(UNREADABLE_RESPONSE, request, response);
    }
    return data;
  } finally {
    logResponse(request, startedAt);
  }
}
